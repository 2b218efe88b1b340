/*
 * Applies weapon abilities, picked by name, to the attack that is being put together. Two switches
 * share the work: ChangeHits deals mostly with the hero, the round and fixed bonuses,
 * ChangeHitsByEnemy with the state of the enemies. Both change the shared attack in place, so an
 * ability that reads its damage or hit count sees only what was applied before it. An ability
 * whose condition isn't met is taken off the list of applied ones again by Withdraw.
 */
using static Orvik.Qelm.SerializedEnemy.BoolFields;

namespace Orvik.Qelm;

// Abilities that make an attack stronger.
internal sealed partial class AbilityEffects
{
    /// <summary>
    /// True means that the name is known here, even if the ability was withdrawn; false leaves the
    /// attack untouched.
    /// </summary>
    private bool ChangeHits(string name, bool isUpgrade, WeaponAbilityModel ability)
    {
        int usualBonus = isUpgrade ? GameConstants.DEFAULT_WP_DMG_INCREASE_UPGRADED : GameConstants.DEFAULT_WP_DMG_INCREASE;
        switch (name)
        {
            case "C_SPEAR_4": attack.Damage += usualBonus; return true;
            case "GRAVE_IMPACT":
                attack.Inflict(IsDazed);
                attack.Damage += usualBonus;
                return true;
            // The guarded case has to stand before the plain one of the same name, which catches a
            // hero in any other state of health.
            case "EQUITY" when attack.Player.HealthState is HeroHealth.MinorInjury or HeroHealth.MajorInjury:
                attack.Damage += usualBonus;
                return true;
            case "EQUITY": Withdraw(ability); return true;
            case "MAXIMUM_IMPACT":
                attack.Damage += isUpgrade ? GameConstants.MAXIMUM_IMPACT_DMG_INCREASE_UPGRADED : GameConstants.MAXIMUM_IMPACT_DMG_INCREASE;
                return true;
            case "C_GAUNTLET_4":
                attack.Damage += isUpgrade
                    ? GameConstants.WEAPON_ABILITY_C_GAUNTLET_4_DMG_INCREASE_UPGRADED
                    : GameConstants.WEAPON_ABILITY_C_GAUNTLET_4_DMG_INCREASE;
                return true;
            case "SERRATED":
                attack.Inflict(IsSlowed, IsAfflicted);
                if (isUpgrade) attack.Damage += GameConstants.SERRATED_DAMAGE_INCREASE_UPGRADED;
                return true;
            case "FIRM_GRIP":
                // Rolled once: the same number goes into the damage and into the record that
                // players read.
                AddVaryingDamage(ability, RandomGenerator.Rules.Int(GameConstants.DEFAULT_WP_DMG_INCREASE, isUpgrade
                    ? GameConstants.FIRM_GRIP_MAX_DMG_INCREASE_UPGRADED
                    : GameConstants.FIRM_GRIP_MAX_DMG_INCREASE));
                return true;
            case "FROM_THE_DARKNESS":
                // Multiplies the damage gathered so far. A bonus of 1 on a damage of 3 is
                // multiplied too if it came earlier, as 4 times the factor, but not if it comes
                // later.
                attack.Damage *= GameConstants.DEFAULT_DMG_MULTIPLIER;
                if (isUpgrade) attack.HitCount++;
                return true;
            case "BLOODLINE":
                // The hero's health alone sets the amount; an upgrade makes no difference here.
                AddVaryingDamage(ability, attack.Player.HealthState switch
                {
                    HeroHealth.MinorInjury => GameConstants.BLOODLINE_DAMAGE_INCREASE_MINOR_INJURY,
                    HeroHealth.MajorInjury => GameConstants.BLOODLINE_DAMAGE_INCREASE_MAJOR_INJURY,
                    _ => GameConstants.DEFAULT_WP_DMG_INCREASE
                });
                return true;
            case "B_WARHAMMER_5":
                int round = GameController.Instance.RoundCount;
                // Replaces the value, where B_SUNBURST adds to it. Without the upgrade the product
                // is rounded up, so 1.5 counts as 2.
                attack.Data.DamageFromWeaponAbilityPartB =
                    isUpgrade ? round : (int)MathF.Ceiling(round * GameConstants.WEAPON_ABILITY_B_WARHAMMER_5_ROUND_MULTIPLIER);
                return true;
            case "DEVASTATION_LM" or "DEVASTATION_PXW": attack.WeaknessModifier += usualBonus; return true;
            case "UNSEEN_STRIKE": attack.Data.ThreatGenerated = GameConstants.UNSEEN_STRIKE_THREAT; return true;
            case "RESONATOR_QV" or "RESONATOR_ZB": attack.IsAbilityCRepeated = true; return true;
            // The text takes the hit count as it stands now; hits added later don't appear in it.
            case "PATHLESS_WARRIOR": AddArgument(OrvikTools.GetNumeralString(attack.HitCount)); return true;
            default: return false;
        }
    }

    private bool ChangeHitsByEnemy(string name, bool isUpgrade, WeaponAbilityModel ability)
    {
        switch (name)
        {
            case "UNDERTAKER_HL" or "UNDERTAKER_YM":
                // Counted before anything is inflicted: three conditions add 3 damage, while the
                // random one that the upgrade gives to an enemy without any adds none to this
                // attack.
                int conditions = attack.Enemy.GetConditionCount();
                if (conditions > 0)
                {
                    AddVaryingDamage(ability, conditions);
                    return true;
                }
                if (isUpgrade) attack.Enemy.GiveRandomConditions(1);
                else Withdraw(ability);
                return true;
            case "UNREASONABLE_SIZE":
                attack.Damage += GameConstants.DEFAULT_WP_DMG_INCREASE;
                // An enemy without a model compares as null, not true, and so gets no further hit.
                if (attack.Enemy.Model?.HasAny(EnemyMechanicalTraits.Huge) == true) attack.HitCount += isUpgrade ? 2 : 1;
                return true;
            case "RECOMPENSE" when attack.Enemy.Model?.HasAny(EnemyThemeTraits.Grevask) == true:
                attack.Damage += GameConstants.DEFAULT_WP_DMG_INCREASE;
                if (isUpgrade) attack.Inflict(IsDazed);
                return true;
            case "RECOMPENSE": Withdraw(ability); return true;
            case "B_DRAGONSBANE" when IsDragonkind(attack.Enemy):
                attack.Damage += GameConstants.DEFAULT_WP_DMG_INCREASE;
                attack.HitCount++;
                return true;
            case "B_DRAGONSBANE": Withdraw(ability); return true;
            case "VICIOUS" when !attack.Enemy.WasAttackedThisRound:
                // On a hit of 6 this adds 6 with the upgrade and 3 without.
                attack.DamageOfHit += isUpgrade ? attack.DamageOfHit : attack.DamageOfHit / 2;
                return true;
            case "VICIOUS": Withdraw(ability); return true;
            case "B_DUAL_BLADES_5":
                // Only strictly greater health counts. If the target has 5 and the others 7, 5 and
                // 9, the attack gains two hits.
                int healthier = Others.Count(other => other.Health > attack.Enemy.Health);
                attack.HitCount += healthier;
                if (healthier == 0) Withdraw(ability);
                return true;
            case "PRACTICED_PRECISION": attack.HitCount++; return true;
            case "MARK_TARGET": InflictOrStrikeAgain(EnemyConditions.Exposed, IsExposed, isUpgrade); return true;
            case "OMEN_TOUCHED_FY" or "OMEN_TOUCHED_WJ": InflictOrStrikeAgain(EnemyConditions.Doomed, IsDoomed, isUpgrade); return true;
            case "ELDER_TOUCHED": InflictOrStrikeAgain(EnemyConditions.Dazed, IsDazed, isUpgrade); return true;
            case "B_SUNBURST":
                // MathF.Round takes halves to the even neighbour, so 2.5 gives 2 and 3.5 gives 4.
                attack.Data.DamageFromWeaponAbilityPartB +=
                    (int)MathF.Round(attack.Enemy.Health * GameConstants.SUNBURST_ENEMY_HEALTH_PERCENTAGE);
                return true;
            case "RESOUNDING" when OthersToHurt.Any(): HurtOthers(); return true;
            case "RESOUNDING": Withdraw(ability); return true;
            default: return false;
        }
    }

    /// <summary>
    /// Evaluated anew at each use, so it follows the current list of enemies. The target is told
    /// apart by GUID, not by reference.
    /// </summary>
    private IEnumerable<SerializedEnemy> Others => GameData.Game.Enemies.Where(other => other.GUID != attack.Enemy.GUID);

    /// <summary>
    /// Whoever can't be defeated by hand isn't hurt in passing either: such an enemy is a host, a golem that parries or a helper, and
    /// the quest has to hear of each blow.
    /// </summary>
    private IEnumerable<SerializedEnemy> OthersToHurt => Others.Where(other => !other.IsUnkillableByManualDefeat);

    /// <summary>Where the enemy had the condition before the attack, the upgraded ability strikes once more instead.</summary>
    private void InflictOrStrikeAgain(EnemyConditions condition, SerializedEnemy.BoolFields field, bool isUpgrade)
    {
        // The condition and the field must name the same thing, such as Exposed and IsExposed. The
        // field is inflicted in both cases; the further hit comes on top.
        if (isUpgrade && attack.HadBefore(condition)) attack.HitCount++;
        attack.Inflict(field);
    }

    /// <summary>Players read afterwards how much it was this time.</summary>
    private void AddVaryingDamage(WeaponAbilityModel ability, int perHit)
    {
        attack.Damage += perHit;
        // Adds up if the same ability applies again: 2 and then 3 are recorded as 5. A missing
        // entry counts as 0.
        attack.Data.VaryingDamage[ability] = attack.Data.VaryingDamage.GetValueOrDefault(ability) + perHit;
    }

    /// <summary>It is not the case that the ability is made for, so nobody shall read that it acted.</summary>
    private void Withdraw(WeaponAbilityModel ability) => attack.Data.AppliedWeaponAbilities.Remove(ability);

    /// <summary>What the ability's text names this time.</summary>
    private void AddArgument(string text)
    {
        string?[] arguments = attack.Data.AppliedAbilityArguments;
        // The first text goes into slot 0 and later ones into slot 1, so the array needs room for
        // two.
        arguments[arguments[0] == null ? 0 : 1] = text;
    }

    private void HurtOthers()
    {
        // Each loses one health per hit counted so far, 3 for three hits. The views are refreshed
        // once, after all the values are set.
        foreach (SerializedEnemy other in OthersToHurt) other.Health -= attack.HitCount;
        SerializedEnemy.RefreshAllViews();
    }
}
