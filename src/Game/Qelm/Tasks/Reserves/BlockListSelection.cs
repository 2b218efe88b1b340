namespace Orvik.Qelm.Tasks;

/// <summary>What is kept out of random spawns: a whole type, or one model.</summary>
public enum BlockListSelection
{
    EnemyType = 0,
    EnemyModel = 1
}
