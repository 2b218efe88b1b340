namespace Orvik.Qelm.Tasks;

/// <summary>Gives every enemy its defence back.</summary>
public sealed class ResetEnemyDefenseDisableCount : ForEachEnemyTaskBase
{
    protected override void PerformTask(SerializedEnemy enemy) => enemy.DefenseDisableCount = 0;
}
