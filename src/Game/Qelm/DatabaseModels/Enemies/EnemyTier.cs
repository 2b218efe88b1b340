namespace Orvik.Qelm;

/// <summary>How strong an enemy is in one tier.</summary>
public sealed class EnemyTier
{
    public int Tier;
    public int StartingHealth;
    public int Defense;
    public int BaseAttack;
}
