namespace Orvik.Qelm;

/// <summary>One card of damage that a hero deals.</summary>
public sealed class DamageCard
{
    public DamageEffectTypes Effect = DamageEffectTypes.Damage;
    public int EffectValue;
    public DamageTraits[] Traits = [];
    public DamageAbilityTypes Ability;
    public int AbilityValue;
    public DamageModifiers[] Modifiers = [];
}
