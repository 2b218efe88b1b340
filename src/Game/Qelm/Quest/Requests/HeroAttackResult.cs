namespace Orvik.Qelm;

/// <summary>What an attack of a hero did, as the trees that follow it need to know.</summary>
public record struct HeroAttackResult
{
    public bool Cancelled;
    public short HitCount;

    /// <summary>Below 0 when the enemy loses health.</summary>
    public short DeltaHealth;

    public short DeltaShield;
    public byte AttackerThreatGenerated;
    public byte GroupThreatGenerated;

    /// <summary>The part of the damage from weaknesses that went beyond the enemy's health.</summary>
    public byte ExcessWeaknessDamage;

    public byte TotalWeaknessDamage;

    /// <summary>The place in the party of whom the enemy turns to.</summary>
    public short NewTargetIndex;

    public bool IsTargetStunned;
    public TargetRanges WeaponRange;
}
