namespace Orvik.Qelm;

/// <summary>The extra effect of a damage card.</summary>
public enum DamageAbilityTypes
{
    None = 0,
    Move = 1,
    Stun = 2
}
