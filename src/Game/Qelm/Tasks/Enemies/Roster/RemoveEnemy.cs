namespace Orvik.Qelm.Tasks;

/// <summary>Takes an enemy off the board.</summary>
public sealed class RemoveEnemy : EnemyActionTask
{
    protected override void OnExecute()
    {
        if (GetEnemy() is { } enemy) GameController.Instance.RemoveEnemy(enemy);
        EndAction();
    }
}
