namespace Orvik.Qelm;

/// <summary>What heroes can inflict on an enemy.</summary>
[Flags]
public enum EnemyConditions
{
    Dazed = 1,
    Enfeebled = 2,
    Afflicted = 4,
    Slowed = 8,
    Exposed = 16,
    Doomed = 32,
    Confused = 64
}
