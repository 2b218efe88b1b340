namespace Orvik.Qelm.Tasks;

/// <summary>Something done to every enemy in play.</summary>
public abstract class ForEachEnemyTaskBase : ActionTask
{
    protected sealed override void OnExecute()
    {
        foreach (SerializedEnemy enemy in GameData.Game.Enemies) PerformTask(enemy);
        EndAction();
    }

    protected abstract void PerformTask(SerializedEnemy enemy);
}
