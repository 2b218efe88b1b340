/*
 * Turns the Id of a weapon ability into changes to the attack and its enemies. AttackAbilities
 * calls ApplyEffect when the moment of a triggered ability comes, and once more for part C if part
 * B repeats it. ApplyEffect cuts the Id down to a bare name, withdraws abilities that can do
 * nothing here, and offers the name to one Change method after another until one knows it. The
 * static questions need only the ability's Id, so they can be asked without an attack.
 */
using static Orvik.Qelm.SerializedEnemy.BoolFields;

namespace Orvik.Qelm;

/// <summary>What each ability of a weapon does to an attack. Better parts have the same ability, with a plus behind its name.</summary>
internal sealed partial class AbilityEffects(AttackInProgress attack)
{
    private const string AbilityPrefix = "WEAPON_ABILITY_";

    /// <summary>The tree of the attack carries these out.</summary>
    private static readonly HashSet<string> AbilitiesOfTree =
    [
        "B_BOW_5", "B_CROSSBOW_5", "B_GAUNTLET_4", "B_HAMMER_4", "B_HAMMER_5", "B_SPEAR_4", "B_SPEAR_5", "B_STAFF_5", "B_SWORD_5",
        "B_WAND_4", "B_WARBELL_4", "B_WARBELL_5", "B_WARHAMMER_4", "C_CROSSBOW_5", "C_SPEAR_5", "C_STAFF_5", "C_SWORD_4", "C_SWORD_5",
        "C_WAND_4", "C_WAND_5", "C_WARBELL_4", "C_WARBELL_5", "GREED", "C_FEAR", "C_SUNBURST",
    ];

    /// <summary>They do nothing to an enemy that isn't weak to the weapon.</summary>
    private static readonly HashSet<string> AbilitiesAgainstTheWeak = ["CRUEL_MARK", "BLEEDING_OUT", "PRACTICED_PRECISION"];

    /// <summary>They do nothing to an enemy without defence. One whose defence is only off for now will have it again.</summary>
    private static readonly HashSet<string> AbilitiesAgainstDefense = ["B_DUAL_BLADES_4", "B_WARHAMMER_4", "C_BOW_5", "PIERCING_SPIRAL"];

    /// <summary>
    /// ApplyEffect leaves the plus on these names, so "B_FEAR+" doesn't match the case "B_FEAR" in
    /// ChangeConditions.
    /// </summary>
    private static readonly HashSet<string> AbilitiesWithoutUpgrade =
        ["B_DRAGONSBANE", "C_DRAGONSBANE", "B_SUNBURST", "C_SUNBURST", "B_FEAR", "C_FEAR"];

    /// <summary>
    /// The set holds bare names, so the prefix is put back for the comparison and the plus is taken
    /// off the Id: "WEAPON_ABILITY_CRUEL_MARK+" matches "CRUEL_MARK".
    /// </summary>
    public static bool NeedsWeakness(WeaponAbilityModel ability) =>
        AbilitiesAgainstTheWeak.Any(name => ability.Id.TrimEnd('+') == AbilityPrefix + name);

    /// <summary>Pushes or pulls the enemy, or changes its next card or the next attack on it: no news once it has fallen.</summary>
    public static bool NeedsSurvivor(WeaponAbilityModel ability) => ability.Id.TrimEnd('+') is AbilityPrefix + "B_HAMMER_4"
        or AbilityPrefix + "C_CROSSBOW_5" or AbilityPrefix + "B_STAFF_5" or AbilityPrefix + "B_DUAL_BLADES_4";

    /// <summary>
    /// Whether the better form acts is decided by isUpgrade, not by the plus in the Id: when part C
    /// is repeated, AttackAbilities passes the upgrade of part B instead.
    /// </summary>
    public void ApplyEffect(WeaponAbilityModel ability, bool isUpgrade)
    {
        string key = ability.Id;
        string name = key.StartsWith(AbilityPrefix, StringComparison.Ordinal) ? key[AbilityPrefix.Length..] : "";
        // "WEAPON_ABILITY_REND+" has become "REND+" above and is "REND" from here on, so that one
        // case serves both forms.
        if (name.EndsWith('+') && !AbilitiesWithoutUpgrade.Contains(name[..^1])) name = name[..^1];
        // IsEnemyWeak also counts the kinds of damage gained so far, so an ability that acted
        // earlier in this attack can make this test pass.
        if (!attack.IsEnemyWeak && AbilitiesAgainstTheWeak.Contains(name))
        {
            Withdraw(ability);
            return;
        }
        // Both values must be gone: an enemy with a Defense of 3 and a PresentDefense of 0 is not
        // meant. Unlike the test above, this one doesn't return, so the effect is still carried
        // out.
        if (attack.Enemy is { Defense: <= 0, PresentDefense: 0 } && AbilitiesAgainstDefense.Contains(name)) Withdraw(ability);
        // The chain stops at the first method that returns true, so a case that forgot to do so
        // would end in the error below. AbilitiesOfTree does nothing itself; it only keeps the
        // tree's own abilities from being reported as unknown.
        bool isKnown = ChangeHits(name, isUpgrade, ability) || ChangeHitsByEnemy(name, isUpgrade, ability)
            || ChangeConditions(name, isUpgrade) || ChangeTraits(name, isUpgrade) || ChangeWeaknesses(name, isUpgrade, ability)
            || ChangeDefense(name, isUpgrade) || AbilitiesOfTree.Contains(name);
        if (!isKnown) OrvikDebug.LogError($"Weapon ability '{key}' not found.");
    }

    private bool ChangeConditions(string name, bool isUpgrade)
    {
        switch (name)
        {
            case "AFTERSHOCK" or "SYLVENAR_LASH": attack.Inflict(IsDazed); return true;
            case "IMPEDE": attack.Inflict(IsSlowed); return true;
            case "B_KNIVES_5": attack.Inflict(IsExposed); return true;
            case "C_DUAL_BLADES_4": attack.Inflict(IsConfused); return true;
            case "CRUEL_MARK": attack.Inflict(IsExposed); return true;
            case "BLEEDING_OUT": attack.Inflict(IsAfflicted); return true;
            case "B_FEAR": attack.Inflict(IsAfflicted, IsEnfeebled); return true;
            case "B_KNIVES_4" or "EVERGROWTH": attack.Inflict(IsSlowed, IsEnfeebled); return true;
            case "SNAG":
                attack.Inflict(IsSlowed);
                if (isUpgrade) attack.Inflict(IsEnfeebled);
                return true;
            case "OVERPOWER":
                // HadBefore looks at the conditions noted when the attack began. An enemy that
                // part B has just enfeebled is therefore not slowed, nor does the next line count
                // when the ability is repeated.
                if (isUpgrade && attack.HadBefore(EnemyConditions.Enfeebled)) attack.Inflict(IsSlowed);
                attack.Inflict(IsEnfeebled);
                return true;
            case "THREE_CURSES": attack.Enemy.GiveRandomConditions(GameConstants.THREE_CURSES_CONDITION_COUNT); return true;
            case "WHITEOUT": InflictOnAll(_ => true, IsEnfeebled); return true;
            case "OVERCHARGE": InflictOnAll(_ => true, IsDazed, IsExposed); return true;
            case "DRAGONBANE_COMMAND": InflictOnAll(IsDragonkind, IsDazed); return true;
            case "C_DRAGONSBANE": InflictOnAll(IsDragonkind, IsExposed, IsEnfeebled); return true;
            default: return false;
        }
    }

    private bool ChangeDefense(string name, bool isUpgrade)
    {
        switch (name)
        {
            case "B_DUAL_BLADES_4":
                // The larger count wins, so the int.MaxValue of an upgraded PIERCING_SPIRAL isn't
                // shortened.
                attack.Enemy.DefenseDisableCount = Math.Max(GameConstants.DEFAULT_DEFENSE_DISABLE_COUNT, attack.Enemy.DefenseDisableCount);
                return true;
            case "PIERCING_SPIRAL":
                attack.Enemy.DefenseDisableCount = isUpgrade ? int.MaxValue : GameConstants.DEFAULT_DEFENSE_DISABLE_COUNT;
                return true;
            case "C_BOW_5":
                // Subtracts from what is there, so uses add up: from 0, a reduction of 2 that acts
                // twice leaves -4.
                attack.Enemy.TemporaryDefense -= isUpgrade
                    ? GameConstants.WEAPON_ABILITY_C_BOW_5_DEFENSE_REDUCTION_UPGRADED
                    : GameConstants.WEAPON_ABILITY_C_BOW_5_DEFENSE_REDUCTION;
                return true;
            default: return false;
        }
    }

    /// <summary>
    /// Goes through all enemies in the game, so the attacked one is included if isMeant accepts it.
    /// A lambda can't capture the span of conditions, hence the plain loop.
    /// </summary>
    private static void InflictOnAll(Func<SerializedEnemy, bool> isMeant, params ReadOnlySpan<SerializedEnemy.BoolFields> conditions)
    {
        foreach (SerializedEnemy enemy in GameData.Game.Enemies)
            if (isMeant(enemy)) AttackInProgress.InflictOn(enemy, conditions);
    }

    /// <summary>
    /// The comparison with true makes an enemy without a model count as no dragonkind.
    /// </summary>
    private static bool IsDragonkind(SerializedEnemy enemy) => enemy.Model?.HasAny(EnemyThemeTraits.Dragonkind) == true;
}
