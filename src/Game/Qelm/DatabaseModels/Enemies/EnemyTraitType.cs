namespace Orvik.Qelm;

/// <summary>Whether a damage trait hurts an enemy more or less.</summary>
public enum EnemyTraitType
{
    Resistance = -1,
    Weakness = 1
}
