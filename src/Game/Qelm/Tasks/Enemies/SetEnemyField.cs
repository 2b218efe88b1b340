namespace Orvik.Qelm.Tasks;

/// <summary>Changes something of an enemy, and shows the change.</summary>
public abstract class SetEnemyField : EnemyActionTask
{
    protected sealed override void OnExecute()
    {
        if (GetEnemy() is { } enemy && SetField(enemy)) UpdateUI(enemy);
        EndAction();
    }

    /// <summary>Whether anything changed.</summary>
    protected abstract bool SetField(SerializedEnemy enemy);

    protected static void UpdateUI(SerializedEnemy enemy) => enemy.RefreshViews();
}
