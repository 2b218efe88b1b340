namespace Orvik.Qelm.Tasks;

/// <summary>Gives every enemy a new turn.</summary>
public sealed class ResetEnemyActivationFlags : ForEachEnemyTaskBase
{
    protected override void PerformTask(SerializedEnemy enemy) => enemy.HasActivated = false;
}
