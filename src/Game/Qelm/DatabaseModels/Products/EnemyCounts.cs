namespace Orvik.Qelm;

/// <summary>How many figures of a type lie in a box.</summary>
public record struct EnemyCounts
{
    public EnemyTypes Type;
    public int Count;
}
