namespace Orvik.Qelm.Tasks;

/// <summary>Ends the defence that enemies had for a round.</summary>
public sealed class ResetTemporaryRoundDefense : ForEachEnemyTaskBase
{
    protected override void PerformTask(SerializedEnemy enemy) => enemy.TemporaryRoundDefense = 0;
}
