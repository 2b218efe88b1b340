namespace Orvik.Qelm.Tasks;

/// <summary>Something done to one enemy, whom a variable of the tree names.</summary>
public abstract class EnemyActionTask : ActionTask
{
    [Saved] private protected Parameter<string> _enemyGUID = new();

    protected virtual SerializedEnemy? GetEnemy() => FindEnemy(_enemyGUID, this, Tree);

    /// <summary>Null, with a warning, for somebody who isn't there; null alone for something that is no enemy.</summary>
    internal static SerializedEnemy? FindEnemy(Parameter<string> guid, TreeTask task, DialogueTree tree)
    {
        if (GameEntity.Exists(guid.Value)) return GameEntity.GetEntity(guid.Value) as SerializedEnemy;
        OrvikDebug.LogWarning($"Enemy Entity not found in '{tree}'. Task name: {task.GetType().Name}");
        return null;
    }
}
