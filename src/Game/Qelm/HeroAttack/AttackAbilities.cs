namespace Orvik.Qelm;

/// <summary>Finds out which abilities of the weapon's parts happen in an attack, and lets each act once, when its moment comes.</summary>
internal sealed class AttackAbilities
{
    private const string RuneMarkedDefense = "ENEMY_DEFEND_SPECTER_RUNEMARKED";
    public const float ShareOfChanceAgainstSpecters = 0.5f;

    private const string AbilityOfWeakness = "WEAPON_ABILITY_C_SPEAR_4";

    private readonly AttackInProgress _attack;
    private readonly AbilityEffects _effects;
    private readonly IBlackboard _heroAttackBB;
    private readonly PartAbility _abilityB;
    private readonly PartAbility _abilityC;
    private bool _resonatorApplied;

    /// <param name="attack">The attack in which they act.</param>
    /// <param name="heroAttackBB">The variables of the attack's tree, which carries out what only a tree can.</param>
    public AttackAbilities(AttackInProgress attack, IBlackboard heroAttackBB)
    {
        (_attack, _effects, _heroAttackBB) = (attack, new AbilityEffects(attack), heroAttackBB);
        _abilityB = new PartAbility(attack.Weapon.PartB?.Ability, HeroAttackAlgorithm.ABILITY_B_VARIABLE);
        _abilityC = new PartAbility(attack.Weapon.PartC?.Ability, HeroAttackAlgorithm.ABILITY_C_VARIABLE);
    }

    /// <param name="dialog">Where the players may have said which abilities happen.</param>
    public void Roll(UIHeroAttackDialog dialog)
    {
        bool isWeaknessFound = IsCertainAtWeakness(_abilityC.Model) && _attack.IsEnemyWeak;
        Roll(_abilityB, IsChosen(0));
        Roll(_abilityC, IsChosen(1) || isWeaknessFound);

        bool IsChosen(int index) => dialog.ToggleAbilities.ElementAtOrDefault(index) is { ToggleElement.IsOn: true };
    }

    private void Roll(PartAbility ability, bool isCertain)
    {
        if (ability.Model is not { } model) return;
        float chance = GetUsualChance(model, _attack.Player, _attack.Enemy);
        if (AreHalvedAgainst(_attack.Enemy)) chance *= ShareOfChanceAgainstSpecters;
        // A certain ability costs its draw too.
        bool isLucky = RandomGenerator.Rules.Float(0, 1) < chance;
        if (!isLucky && !isCertain) return;
        ability.IsTriggered = true;
        _attack.Data.AppliedWeaponAbilities.Add(model);
    }

    /// <summary>Against an enemy that doesn't halve it.</summary>
    public static float GetUsualChance(WeaponAbilityModel ability, SerializedPlayer player, SerializedEnemy enemy)
    {
        if (AreIdleAgainst(enemy)) return 0;
        bool isWoven = player.HasTrinketEquipped(TrinketModel.TrinketAbilityType.ManaWeave);
        return isWoven ? ability.Chance + GameConstants.MANA_WEAVE_PROC_INCREASE : ability.Chance;
    }

    /// <summary>Whether the ability of a part C always happens when the weapon finds a weakness.</summary>
    public static bool IsCertainAtWeakness(WeaponAbilityModel? ability) => ability?.Id.Contains(AbilityOfWeakness) == true;

    /// <summary>Whether an enemy's defence lets no ability happen.</summary>
    public static bool AreIdleAgainst(SerializedEnemy enemy) => enemy.GetDefenseKey() == RuneMarkedDefense;

    /// <summary>Whether abilities happen half as often against an enemy.</summary>
    public static bool AreHalvedAgainst(SerializedEnemy enemy) => enemy.Model?.Type == EnemyTypes.Specter;

    /// <summary>Lets the abilities act whose moment this is.</summary>
    public void CheckForApplyEffect(EffectTiming timing)
    {
        Apply(_abilityB, timing);
        Apply(_abilityC, timing);
        if (!_attack.IsAbilityCRepeated || _resonatorApplied || _abilityC.Model?.EffectTiming != timing) return;
        _resonatorApplied = true;
        if (timing != EffectTiming.None) _effects.ApplyEffect(_abilityC.Model, _abilityB.Model!.IsUpgrade);
        else if (_abilityC.IsTriggered) _heroAttackBB.SetValue(HeroAttackAlgorithm.ABILITY_C_AGAIN_VARIABLE, true);
        else _heroAttackBB.SetValue(HeroAttackAlgorithm.ABILITY_C_VARIABLE, _abilityC.Model.Id);
    }

    private void Apply(PartAbility ability, EffectTiming timing)
    {
        if (!ability.IsTriggered || ability.IsApplied || ability.Model!.EffectTiming != timing) return;
        ability.IsApplied = true;
        _heroAttackBB.SetValue(ability.Variable, ability.Model.Id);
        _effects.ApplyEffect(ability.Model, ability.Model.IsUpgrade);
    }

    /// <summary>The ability of a part, if it has one, and what has become of it in this attack.</summary>
    private sealed class PartAbility(WeaponAbilityModel? model, string variable)
    {
        public readonly WeaponAbilityModel? Model = model;
        public readonly string Variable = variable;
        public bool IsTriggered;
        public bool IsApplied;
    }
}
