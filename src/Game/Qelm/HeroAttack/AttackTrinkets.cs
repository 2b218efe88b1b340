/*
 * Works out what trinkets add to an attack, in one step before the hits and one after them.
 * UseForHits may add kinds of damage or conditions, and returns a bonus for each hit. AddDamage
 * then deals the extra sums as hits of their own. The static methods judge a trinket without
 * changing an attack.
 */
using static Orvik.Qelm.TrinketModel.TrinketAbilityType;

namespace Orvik.Qelm;

/// <summary>What the heroes' trinkets add to an attack.</summary>
internal sealed class AttackTrinkets(AttackInProgress attack)
{
    private const int DamageOfUpgrade = 1;

    /// <summary>Gives what the attacker's trinket adds to each hit, and lets it do what it does before them.</summary>
    public int UseForHits()
    {
        if (attack.Player.EquippedTrinket is not { } trinket) return 0;
        switch (trinket.AbilityType)
        {
            case RustedNail:
                GetNewRandomDamageTrait();
                break;
            // When the enemy was already attacked this round no case matches, but an upgraded
            // mirror still gives its kind of damage below.
            case CrackedMirror when !attack.WasEnemyAttackedThisRound:
                attack.Enemy.GiveRandomConditions(1);
                attack.Data.HasTrinketCursed = true;
                break;
        }
        if (GetTraitOfUpgrade(trinket) is { } trait) attack.AddTrait(trait);
        // The bonus doesn't depend on AddTrait having added anything: a weapon that already has
        // the kind still gets the extra damage.
        return GetDamagePerHit(trinket, attack.Enemy);
    }

    /// <summary>What a trinket adds to each hit on an enemy.</summary>
    public static int GetDamagePerHit(TrinketModel trinket, SerializedEnemy enemy)
    {
        // An upgraded WarRune gives 1 + 1 = 2 against the healthiest enemy, a plain one 1, and
        // both give 0 against others. An upgraded StormboundPendant gives 0, since it has no kind
        // of damage in GetTraitOfUpgrade.
        int damage = trinket.IsUpgrade ? DamageOfUpgrade : 0;
        return trinket.AbilityType switch
        {
            WarRune => IsHealthiest(enemy) ? damage + 1 : 0,
            RustedNail => damage,
            _ => GetTraitOfUpgrade(trinket) != null ? damage : 0
        };
    }

    /// <summary>What a trinket adds to the kinds of damage, which only some do, and only in their better form.</summary>
    public static DamageTraits? GetTraitOfUpgrade(TrinketModel trinket) => !trinket.IsUpgrade ? null : trinket.AbilityType switch
    {
        ManaWeave => DamageTraits.Brinel,
        IronboundRune => DamageTraits.Clodar,
        WandersStone => DamageTraits.Zephyl,
        PrescientCharm => DamageTraits.Kairel,
        CrackedMirror => DamageTraits.Helcor,
        BoltOfBlood => DamageTraits.Zoelan,
        _ => null
    };

    /// <summary>
    /// A tie counts against it: of two enemies with 8 health neither is the healthiest. An enemy
    /// that stands alone is.
    /// </summary>
    private static bool IsHealthiest(SerializedEnemy enemy) =>
        !GameData.Game.Enemies.Exists(other => other.GUID != enemy.GUID && other.Health >= enemy.Health);

    /// <summary>Friends' pendants strike before the attacker's own trinket.</summary>
    public void AddDamage()
    {
        // The attacker's own amount is worked out first, though dealt last, so ShadowBracerUses
        // sees the attack before the friends' pendants add to it.
        attack.Data.TrinketExtraDamageOnTotal = UseAfterHits();
        // An attacker with a pendant shuts out those of friends. The loop needn't leave out the
        // attacker, who has none once this test passes.
        if (!attack.Player.HasTrinketEquipped(StormboundPendant) && !attack.WasEnemyAttackedThisRound)
            foreach (SerializedPlayer player in GameData.Game.ActivePlayers)
                if (player.EquippedTrinket is { AbilityType: StormboundPendant, IsUpgrade: true })
                    attack.DealAsHit(attack.Data.StormBoundPendantDamage = RollPendant(GameConstants.STORMBOUND_PENDANT_MAX_DMG));
        // Without the test, a trinket that adds nothing would show a 0 among the hits.
        if (attack.Data.TrinketExtraDamageOnTotal > 0) attack.DealAsHit(attack.Data.TrinketExtraDamageOnTotal);
    }

    /// <summary>
    /// A trinket whose condition isn't met falls through to the last arm and adds 0.
    /// </summary>
    private int UseAfterHits()
    {
        if (attack.Player.EquippedTrinket is not { } trinket) return 0;
        return trinket.AbilityType switch
        {
            BloodthirstyBracers when attack.Enemy.IsDamaged => trinket.IsUpgrade
                ? GameConstants.BLOODTHIRSTY_BRACER_DAMAGE_UPGRADED
                : GameConstants.BLOODTHIRSTY_BRACER_DAMAGE,
            ShadowBracers => ShadowBracerUses.Use(trinket, attack),
            StormboundPendant when !attack.WasEnemyAttackedThisRound => RollPendant(trinket.IsUpgrade
                ? GameConstants.STORMBOUND_PENDANT_MAX_DMG_UPGRADED
                : GameConstants.STORMBOUND_PENDANT_MAX_DMG),
            _ => 0
        };
    }

    private static int RollPendant(int limit) => RandomGenerator.Rules.Int(GameConstants.STORMBOUND_PENDANT_MIN_DMG, limit);

    private void GetNewRandomDamageTrait()
    {
        List<DamageTraits> candidates = [.. Enum.GetValues<DamageTraits>()];
        // Each miss takes a kind out of the draw, so the loop ends; if the attack has them all,
        // nothing is added and DrawnTrait stays as it was.
        while (candidates.Count > 0)
        {
            DamageTraits trait = OrvikTools.GetRandomElement(candidates);
            if (attack.AllTraits.Contains(trait)) candidates.Remove(trait);
            else
            {
                // A plain Add makes no duplicate, because AllTraits, tested above, includes this
                // list.
                attack.Data.TemporaryDamageTraits.Add(trait);
                attack.Data.DrawnTrait = trait;
                return;
            }
        }
    }
}
