namespace Orvik.Qelm;

/// <summary>How an enemy fights; random spawns choose by it.</summary>
[Flags]
public enum EnemyMechanicalTraits
{
    Melee = 1,
    Ranged = 2,
    Striker = 4,
    Tank = 8,
    Support = 16,
    Debuffer = 32,
    Fast = 64,
    Slow = 128,
    Flying = 256,
    Huge = 512,
    Small = 1024
}
