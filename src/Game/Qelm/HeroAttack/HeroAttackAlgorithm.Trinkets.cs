using static Orvik.Qelm.TrinketModel.TrinketAbilityType;

namespace Orvik.Qelm;

// What the heroes' trinkets add to an attack.
public sealed partial class HeroAttackAlgorithm
{
    private const int DamageOfUpgrade = 1;

    private const int NoEncounter = -1;

    /// <summary>
    /// To be called when an encounter begins, or goes on from a save. Shadow bracers help a few times in each encounter.
    /// The count stands in the saved game, so that an attack that is taken back costs nothing.
    /// </summary>
    public static void ResetAttackAlgorithm(bool isResuming)
    {
        if (!isResuming) GameData.Game.HeroAttackAlgorithm.SetShadowBracerData(NoEncounter, 0);
    }

    /// <summary>Whether the hero's shadow bracers will help in the next attack.</summary>
    public static bool IsShadowBracerActive(SerializedPlayer player) =>
        player.EquippedTrinket is { AbilityType: ShadowBracers } bracers
        && GameData.Game.HeroAttackAlgorithm.shadowBracerUseCount < GetShadowBracerUses(bracers);

    /// <summary>Gives what the attacker's trinket adds to each hit, and lets it do what it does before them.</summary>
    private int UseTrinketForHits()
    {
        if (_player.EquippedTrinket is not { } trinket) return 0;
        int damage = trinket.IsUpgrade ? DamageOfUpgrade : 0;
        switch (trinket.AbilityType)
        {
            case WarRune: return IsEnemyHealthiest ? damage + 1 : 0;
            case RustedNail:
                GetNewRandomDamageTrait();
                return damage;
            case CrackedMirror when !WasEnemyAttackedThisRound:
                _enemy.GiveRandomConditions(1);
                break;
        }
        if (!trinket.IsUpgrade || GetTraitOfUpgrade(trinket.AbilityType) is not { } trait) return 0;
        AddTrait(trait);
        return damage;
    }

    private static DamageTraits? GetTraitOfUpgrade(TrinketModel.TrinketAbilityType ability) => ability switch
    {
        ManaWeave => DamageTraits.Brinel,
        IronboundRune => DamageTraits.Clodar,
        WandersStone => DamageTraits.Zephyl,
        PrescientCharm => DamageTraits.Kairel,
        CrackedMirror => DamageTraits.Helcor,
        BoltOfBlood => DamageTraits.Zoelan,
        _ => null
    };

    private bool IsEnemyHealthiest => !GameData.Game.Enemies.Exists(other => other.GUID != _enemy.GUID && other.Health >= _enemy.Health);

    /// <summary>Friends' pendants strike before the attacker's own trinket.</summary>
    private void AddTrinketDamage()
    {
        _data.TrinketExtraDamageOnTotal = UseTrinketAfterHits();
        if (!_player.HasTrinketEquipped(StormboundPendant) && !WasEnemyAttackedThisRound)
            foreach (SerializedPlayer player in GameData.Game.ActivePlayers)
                if (player.EquippedTrinket is { AbilityType: StormboundPendant, IsUpgrade: true })
                    DealAsHit(_data.StormBoundPendantDamage = RollPendant(GameConstants.STORMBOUND_PENDANT_MAX_DMG));
        if (_data.TrinketExtraDamageOnTotal > 0) DealAsHit(_data.TrinketExtraDamageOnTotal);
    }

    private int UseTrinketAfterHits()
    {
        if (_player.EquippedTrinket is not { } trinket) return 0;
        return trinket.AbilityType switch
        {
            BloodthirstyBracers when _enemy.IsDamaged => trinket.IsUpgrade
                ? GameConstants.BLOODTHIRSTY_BRACER_DAMAGE_UPGRADED
                : GameConstants.BLOODTHIRSTY_BRACER_DAMAGE,
            ShadowBracers => UseShadowBracers(trinket),
            StormboundPendant when !WasEnemyAttackedThisRound => RollPendant(trinket.IsUpgrade
                ? GameConstants.STORMBOUND_PENDANT_MAX_DMG_UPGRADED
                : GameConstants.STORMBOUND_PENDANT_MAX_DMG),
            _ => 0
        };
    }

    private static int RollPendant(int limit) => RandomGenerator.Rules.Int(GameConstants.STORMBOUND_PENDANT_MIN_DMG, limit);

    private int UseShadowBracers(TrinketModel bracers)
    {
        SerializedHeroAttackAlgorithm uses = GameData.Game.HeroAttackAlgorithm;
        int encounter = GameController.Instance.EncounterIndex;
        if (encounter > uses.shadowBracerIndex) uses.SetShadowBracerData(encounter, 0);
        if (uses.shadowBracerUseCount >= GetShadowBracerUses(bracers)) return 0;
        uses.shadowBracerUseCount++;
        if (!bracers.IsUpgrade) return GameConstants.SHADOW_BRACER_DMG;
        Inflict(SerializedEnemy.BoolFields.IsDazed);
        return GameConstants.SHADOW_BRACER_DMG_UPGRADED;
    }

    private static int GetShadowBracerUses(TrinketModel bracers) => bracers.IsUpgrade
        ? GameConstants.SHADOW_BRACER_MAX_TRIGGER_COUNT_UPGRADED
        : GameConstants.SHADOW_BRACER_MAX_TRIGGER_COUNT;

    /// <summary>Unknown is one of the kinds, and hurts nobody more.</summary>
    private void GetNewRandomDamageTrait()
    {
        List<DamageTraits> candidates = [.. Enum.GetValues<DamageTraits>()];
        while (candidates.Count > 0)
        {
            DamageTraits trait = OrvikTools.GetRandomElement(candidates);
            if (AllTraits.Contains(trait)) candidates.Remove(trait);
            else
            {
                _data.TemporaryDamageTraits.Add(trait);
                return;
            }
        }
    }
}
