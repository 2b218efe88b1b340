namespace Orvik.Qelm.Tasks;

/// <summary>Reads something of an enemy into a variable. Without the enemy the variable stays as it is.</summary>
public abstract class GetEnemyField : EnemyActionTask
{
    protected sealed override void OnExecute()
    {
        if (GetEnemy() is { } enemy) GetField(enemy);
        EndAction();
    }

    protected abstract void GetField(SerializedEnemy enemy);
}
