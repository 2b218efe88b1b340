namespace Orvik.Qelm.Tasks;

/// <summary>For a text that has just moved every figure: no card or reminder may send them back.</summary>
public sealed class ForgetSpawnPositions : ForEachEnemyTaskBase
{
    protected override void PerformTask(SerializedEnemy enemy) => enemy.SpawnPositions.Clear();
}
