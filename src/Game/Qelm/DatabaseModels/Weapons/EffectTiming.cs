namespace Orvik.Qelm;

/// <summary>The moment of an attack at which the ability of a weapon part acts.</summary>
public enum EffectTiming
{
    None = 0,
    HitLoopBeforeDamageCalculation = 1,
    HitLoopAfterDamageCalculation = 2,
    AfterHitLoop = 3,
    AfterDefenseCalculation = 4
}
