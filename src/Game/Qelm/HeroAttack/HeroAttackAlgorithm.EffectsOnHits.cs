/*
 * Applies weapon abilities that change an attack's damage, hits or threat, or hurt the enemies
 * around the target. ChangeHits holds those that don't look at the target, ChangeHitsByEnemy those
 * that depend on it or on the other enemies. Both find the ability by name and change the running
 * values of the attack, such as _dmg, _hitCount and _data, so the order in which abilities are
 * applied can alter the outcome. The result says whether the name was known, not whether anything
 * changed.
 */
using static Orvik.Qelm.SerializedEnemy.BoolFields;

namespace Orvik.Qelm;

// Abilities that make an attack stronger.
public sealed partial class HeroAttackAlgorithm
{
    /// <summary>
    /// A name that belongs to ChangeHitsByEnemy gives false here and changes nothing, so the two
    /// methods can be asked in turn.
    /// </summary>
    private bool ChangeHits(string name, bool isUpgrade)
    {
        int usualBonus = isUpgrade ? GameConstants.DEFAULT_WP_DMG_INCREASE_UPGRADED : GameConstants.DEFAULT_WP_DMG_INCREASE;
        switch (name)
        {
            case "C_SPEAR_4": _dmg += usualBonus; return true;
            case "GRAVE_IMPACT":
                Inflict(IsDazed);
                _dmg += usualBonus;
                return true;
            case "EQUITY":
                if (_player.HealthState is HeroHealth.MinorInjury or HeroHealth.MajorInjury) _dmg += usualBonus;
                return true;
            case "MAXIMUM_IMPACT":
                _dmg += isUpgrade ? GameConstants.MAXIMUM_IMPACT_DMG_INCREASE_UPGRADED : GameConstants.MAXIMUM_IMPACT_DMG_INCREASE;
                return true;
            case "C_GAUNTLET_4":
                _dmg += isUpgrade
                    ? GameConstants.WEAPON_ABILITY_C_GAUNTLET_4_DMG_INCREASE_UPGRADED
                    : GameConstants.WEAPON_ABILITY_C_GAUNTLET_4_DMG_INCREASE;
                return true;
            case "SERRATED":
                Inflict(IsSlowed, IsAfflicted);
                if (isUpgrade) _dmg += GameConstants.SERRATED_DAMAGE_INCREASE_UPGRADED;
                return true;
            case "FIRM_GRIP":
                // The lower bound is the same with and without the upgrade, which raises the top
                // of the range alone.
                _dmg += RandomGenerator.Rules.Int(GameConstants.DEFAULT_WP_DMG_INCREASE, isUpgrade
                    ? GameConstants.FIRM_GRIP_MAX_DMG_INCREASE_UPGRADED
                    : GameConstants.FIRM_GRIP_MAX_DMG_INCREASE);
                return true;
            case "FROM_THE_DARKNESS":
                // Multiplies the damage gathered so far: a bonus added before this is multiplied
                // too, one added afterwards isn't.
                _dmg *= GameConstants.DEFAULT_DMG_MULTIPLIER;
                if (isUpgrade) _hitCount++;
                return true;
            case "BLOODLINE":
                _dmg += _player.HealthState switch
                {
                    HeroHealth.MinorInjury => GameConstants.BLOODLINE_DAMAGE_INCREASE_MINOR_INJURY,
                    HeroHealth.MajorInjury => GameConstants.BLOODLINE_DAMAGE_INCREASE_MAJOR_INJURY,
                    _ => GameConstants.DEFAULT_WP_DMG_INCREASE
                };
                return true;
            case "B_WARHAMMER_5":
                int round = GameController.Instance.RoundCount;
                // Set rather than added, so applying it again in the same round doesn't pile up.
                // Without the upgrade a fraction counts as a whole point.
                _data.DamageFromWeaponAbilityPartB =
                    isUpgrade ? round : (int)MathF.Ceiling(round * GameConstants.WEAPON_ABILITY_B_WARHAMMER_5_ROUND_MULTIPLIER);
                return true;
            case "DEVASTATION_LM" or "DEVASTATION_PXW": _weaknessModifier += usualBonus; return true;
            case "UNSEEN_STRIKE": _data.ThreatGenerated = GameConstants.UNSEEN_STRIKE_THREAT; return true;
            case "RESONATOR_QV" or "RESONATOR_ZB": _resonatorTriggered = true; return true;
            // The text gets the count as it is now; hits that are added later don't show in it.
            case "PATHLESS_WARRIOR": AddArgument(OrvikTools.GetNumeralString(_hitCount)); return true;
            default: return false;
        }
    }

    private bool ChangeHitsByEnemy(string name, bool isUpgrade)
    {
        switch (name)
        {
            case "UNDERTAKER_HL" or "UNDERTAKER_YM":
                int conditions = _enemy.GetConditionCount();
                // Conditions were counted before one is given, so an upgraded attack on an enemy
                // without any adds a condition but no damage. With three conditions, _dmg rises by
                // 3.
                if (isUpgrade && conditions == 0) _enemy.GiveRandomConditions(1);
                else _dmg += conditions;
                return true;
            case "UNREASONABLE_SIZE":
                _dmg += GameConstants.DEFAULT_WP_DMG_INCREASE;
                if (_enemy.Model?.HasAny(EnemyMechanicalTraits.Huge) == true) _hitCount += isUpgrade ? 2 : 1;
                return true;
            case "RECOMPENSE" when _enemy.Model?.HasAny(EnemyThemeTraits.Grevask) == true:
                _dmg += GameConstants.DEFAULT_WP_DMG_INCREASE;
                if (isUpgrade) Inflict(IsDazed);
                return true;
            // Reached when the guard above fails, also for an enemy without a model. The ability
            // leaves the applied list, yet the name still counts as known.
            case "RECOMPENSE": Withdraw(_abilityC); return true;
            case "B_DRAGONSBANE" when IsDragonkind(_enemy):
                _dmg += GameConstants.DEFAULT_WP_DMG_INCREASE;
                _hitCount++;
                return true;
            case "B_DRAGONSBANE": Withdraw(_abilityB); return true;
            case "VICIOUS":
                // Works on _dmgForHit and leaves _dmg alone. The half is rounded down: 5 becomes
                // 7, or 10 with the upgrade.
                if (!_enemy.WasAttackedThisRound) _dmgForHit += isUpgrade ? _dmgForHit : _dmgForHit / 2;
                return true;
            // Equal health doesn't count: against a target with 4, others with 6, 5 and 4 give two
            // more hits.
            case "B_DUAL_BLADES_5": _hitCount += Others.Count(other => other.Health > _enemy.Health); return true;
            case "PRACTICED_PRECISION": if (IsEnemyWeak) _hitCount++; return true;
            case "MARK_TARGET": StrikeAgainIf(isUpgrade && _enemy.IsExposed, IsExposed); return true;
            case "OMEN_TOUCHED_FY" or "OMEN_TOUCHED_WJ": StrikeAgainIf(isUpgrade && _enemy.IsDoomed, IsDoomed); return true;
            case "ELDER_TOUCHED": StrikeAgainIf(isUpgrade && _enemy.IsDazed, IsDazed); return true;
            case "B_SUNBURST":
                // Adds to what part B already does. MathF.Round takes a half to the even number,
                // so 2.5 gives 2.
                _data.DamageFromWeaponAbilityPartB += (int)MathF.Round(_enemy.Health * GameConstants.SUNBURST_ENEMY_HEALTH_PERCENTAGE);
                return true;
            case "RESOUNDING": HurtOthers(); return true;
            default: return false;
        }
    }

    private IEnumerable<SerializedEnemy> Others => GameData.Game.Enemies.Where(other => other.GUID != _enemy.GUID);

    /// <summary>
    /// Callers read the condition before this runs, so the one inflicted here can't earn its own
    /// extra hit.
    /// </summary>
    private void StrikeAgainIf(bool hadCondition, SerializedEnemy.BoolFields condition)
    {
        if (hadCondition) _hitCount++;
        Inflict(condition);
    }

    /// <summary>The enemy is none of those whom the ability is made for, so nobody shall read that it acted.</summary>
    private void Withdraw(PartAbility ability) => _data.AppliedWeaponAbilities.Remove(ability.Model!);

    /// <summary>What the ability's text names this time.</summary>
    private void AddArgument(string text) => _data.AppliedAbilityArguments[_data.AppliedAbilityArguments[0] == null ? 0 : 1] = text;

    private void HurtOthers()
    {
        // Taken from their health at once, not gathered in _data: with _hitCount at 3, the others
        // lose 3 each. The views are synced after the loop, when the new values stand.
        foreach (SerializedEnemy other in Others) other.Health -= _hitCount;
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.SyncTo(GameData.Game.Enemies);
        RefreshEnemyView();
    }
}
