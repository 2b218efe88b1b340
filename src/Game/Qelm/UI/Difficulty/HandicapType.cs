namespace Orvik.Qelm;

/// <summary>What a difficulty changes about the enemies.</summary>
public enum HandicapType
{
    EnemyHealth = 0,
    EnemyDamage = 1,
    EnemyDefence = 2,
    EnemyTactics = 3,
}
