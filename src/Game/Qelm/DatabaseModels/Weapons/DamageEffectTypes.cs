namespace Orvik.Qelm;

/// <summary>What a damage card does.</summary>
public enum DamageEffectTypes
{
    Damage = 1
}
