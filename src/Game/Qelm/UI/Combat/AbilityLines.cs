/*
 * Writes the lines that tell which weapon abilities and trinkets took part in a hero's attack.
 * Tell adds lines for the weapon first, then for the trinkets, and makes them all smaller if there
 * are too many. It doesn't remove older lines, so Clear has to run between two attacks. Both work
 * on the pool passed to the constructor.
 */
namespace Orvik.Qelm;

/// <summary>The lines on the screen of an attack which tell what pieces of the weapon and trinkets did in it.</summary>
public sealed class AbilityLines(PrefabPool lines)
{
    /// <summary>So many have room to name their pieces too.</summary>
    private const int MostAtEase = 2;

    public void Tell(HeroAttackData attack, SerializedPlayer player, SerializedEnemy enemy, SerializedWeapon weapon)
    {
        TellPieces(attack, enemy, weapon);
        TellTrinkets(attack, player);
        // Decided once all lines are there, since ShareRoom takes away the piece names that
        // TellPieces has set. With two lines the names stay; with three, all lines lose them.
        if (lines.Count <= MostAtEase) return;
        foreach (SceneObject line in lines) line.Get<UIAbilityTrigger>()?.ShareRoom();
    }

    public void Clear()
    {
        // Blanked before they go back, because SyncTo doesn't touch the piece name and a trinket's
        // line would otherwise show that of an earlier weapon.
        foreach (SceneObject line in lines) line.Get<UIAbilityTrigger>()?.Reset();
        lines.ReturnAll();
    }

    private void TellPieces(HeroAttackData attack, SerializedEnemy enemy, SerializedWeapon weapon)
    {
        WeaponAbilityModel? abilityC = weapon.PartC?.Ability;
        // Counts on the enemy's health from before the blow: 5 net damage against 5 health is
        // fatal. Abilities that need a survivor then get no line.
        bool isFatal = attack.NetDamage >= enemy.Health;
        foreach (WeaponAbilityModel ability in attack.AppliedWeaponAbilities)
        {
            if (isFatal && AbilityEffects.NeedsSurvivor(ability)) continue;
            if (Spawn() is not { } line) return;
            if (ability.KeyName.Contains("RESONATOR") && abilityC != null) line.SyncTo(ability.KeyName, ability.KeyDesc, abilityC.KeyDesc);
            else line.SyncTo(ability.KeyName, ability.KeyDesc);
            // Replaces the whole description, including what was added from part C.
            if (attack.VaryingDamage.TryGetValue(ability, out int added))
                line.TellOutcome(OrvikLocalization.Format("UI_ADDED_TO_HITS", added));
            // An ability that isn't part B's is put down to part C; without a part C, no piece is
            // named.
            WeaponPartsModel? piece = weapon.PartB?.Ability == ability ? weapon.PartB : weapon.PartC;
            if (piece != null) line.NamePiece(ItemTexts.NameOf(piece));
        }
    }

    private void TellTrinkets(HeroAttackData attack, SerializedPlayer player)
    {
        // A kind of damage is nothing without damage.
        bool hasDrawn = attack.DrawnTrait != null && (attack.HitCount > 0 || attack.HasTrinketRevealed);
        if (player.EquippedTrinket is { } own && (attack.TrinketExtraDamagePerHit > 0 || attack.TrinketExtraDamageOnTotal > 0
            || attack.HasTrinketCursed || hasDrawn))
        {
            UIAbilityTrigger? line = Tell(own);
            if (attack.DrawnTrait is { } drawn) line?.TellOutcome(DescribeDraw(drawn, attack.HasTrinketRevealed));
        }
        if (attack.StormBoundPendantDamage <= 0) return;
        // The attacker's own trinket is dealt with above, so only upgraded pendants of the other
        // active players get a line here.
        foreach (SerializedPlayer other in GameData.Game.ActivePlayers)
            if (other != player && other.EquippedTrinket is
                {
                    AbilityType: TrinketModel.TrinketAbilityType.StormboundPendant,
                    IsUpgrade: true
                } pendant)
                Tell(pendant);
    }

    private UIAbilityTrigger? Tell(TrinketModel trinket)
    {
        UIAbilityTrigger? line = Spawn();
        line?.SyncTo(trinket.KeyName, trinket.AbilityKey);
        return line;
    }

    private static string DescribeDraw(DamageTraits drawn, bool hasRevealed)
    {
        string added = drawn == DamageTraits.Unknown
            ? OrvikLocalization.Get("UI_DREW_NO_TRAIT")
            : OrvikLocalization.Format("UI_DREW_TRAIT", UIDamageTypeIcon.NameOf(drawn));
        return hasRevealed ? $"{added} {OrvikLocalization.Get("UI_DREW_WEAKNESS")}" : added;
    }

    /// <summary>
    /// May return null, which callers must allow for. Moving the line to the end keeps the lines in
    /// the order in which they are told.
    /// </summary>
    private UIAbilityTrigger? Spawn()
    {
        var line = lines.Spawn<UIAbilityTrigger>(active: true);
        line?.Object.MoveToLast();
        return line;
    }
}
