namespace Orvik.Qelm;

/// <summary>A weakness or resistance of an enemy to one kind of damage.</summary>
public record struct AppliedDamageTrait
{
    public DamageTraits TraitValue;
    public EnemyTraitType TraitType;
    public EnemyTraitActive TraitIs;

    public AppliedDamageTrait(EnemyTraitType traitType, DamageTraits traitValue)
    {
        TraitType = traitType;
        TraitValue = traitValue;
        TraitIs = EnemyTraitActive.AlwaysOn;
    }
}
