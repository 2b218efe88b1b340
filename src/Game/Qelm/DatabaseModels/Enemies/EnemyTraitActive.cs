namespace Orvik.Qelm;

/// <summary>When a weakness or resistance applies.</summary>
public enum EnemyTraitActive
{
    AlwaysOn = 0,
    AlwaysOff = 1,
    HighDifficultyOnly = 2
}
