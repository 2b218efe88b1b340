namespace Orvik.Qelm;

// Which abilities of the weapon's parts happen, and when they act.
public sealed partial class HeroAttackAlgorithm
{
    /// <summary>Names the ability of part B that acted, for the tree of the attack: it carries out what only a tree can.</summary>
    public const string ABILITY_B_VARIABLE = "Secondary Ability B";

    public const string ABILITY_C_VARIABLE = "Secondary Ability C";

    /// <summary>Tells the tree that the ability of part C acts twice.</summary>
    public const string ABILITY_C_AGAIN_VARIABLE = "Secondary Ability C Second Trigger";

    private const string RuneMarkedDefense = "ENEMY_DEFEND_SPECTER_RUNEMARKED";
    private const float ShareOfChanceAgainstSpecters = 0.5f;

    /// <summary>Always happens when the weapon finds a weakness.</summary>
    private const string AbilityOfWeakness = "WEAPON_ABILITY_C_SPEAR_4";

    private readonly PartAbility _abilityB;
    private readonly PartAbility _abilityC;

    /// <summary>Part B makes the ability of part C act once more.</summary>
    private bool _resonatorTriggered;

    private bool _resonatorApplied;

    private void RollAbilities(UIHeroAttackDialog dialog)
    {
        bool isWeaknessFound = _abilityC.Model?.Id.Contains(AbilityOfWeakness) == true && IsEnemyWeak;
        Roll(_abilityB, IsChosen(0));
        Roll(_abilityC, IsChosen(1) || isWeaknessFound);

        bool IsChosen(int index) => dialog.ToggleAbilities.ElementAtOrDefault(index) is { ToggleElement.IsOn: true };
    }

    private void Roll(PartAbility ability, bool isCertain)
    {
        if (ability.Model is not { } model) return;
        // A certain ability costs its draw too.
        bool isLucky = RandomGenerator.Rules.Float(0, 1) < GetChance(model);
        if (!isLucky && !isCertain) return;
        ability.IsTriggered = true;
        _data.AppliedWeaponAbilities.Add(model);
    }

    private float GetChance(WeaponAbilityModel ability)
    {
        if (_enemy.GetDefenseKey() == RuneMarkedDefense) return 0;
        float chance = ability.Chance;
        if (_player.HasTrinketEquipped(TrinketModel.TrinketAbilityType.ManaWeave)) chance += GameConstants.MANA_WEAVE_PROC_INCREASE;
        return _enemy.Model?.Type == EnemyTypes.Specter ? chance * ShareOfChanceAgainstSpecters : chance;
    }

    /// <summary>Lets the abilities act whose moment this is, each once.</summary>
    private void CheckForApplyEffect(EffectTiming timing)
    {
        Apply(_abilityB, timing);
        Apply(_abilityC, timing);
        if (!_resonatorTriggered || _resonatorApplied || _abilityC.Model?.EffectTiming != timing) return;
        _resonatorApplied = true;
        if (timing != EffectTiming.None) ApplyEffect(_abilityC.Model.Id, _abilityB.Model!.IsUpgrade);
        else if (_abilityC.IsTriggered) _heroAttackBB.SetValue(ABILITY_C_AGAIN_VARIABLE, true);
        else _heroAttackBB.SetValue(ABILITY_C_VARIABLE, _abilityC.Model.Id);
    }

    private void Apply(PartAbility ability, EffectTiming timing)
    {
        if (!ability.IsTriggered || ability.IsApplied || ability.Model!.EffectTiming != timing) return;
        ability.IsApplied = true;
        _heroAttackBB.SetValue(ability.Variable, ability.Model.Id);
        if (timing != EffectTiming.None) ApplyEffect(ability.Model.Id, ability.Model.IsUpgrade);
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
