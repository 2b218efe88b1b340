namespace Orvik.Qelm.Tasks;

/// <summary>Something done to one enemy, whom a variable of the tree names.</summary>
public abstract class EnemyActionTask : ActionTask
{
    [Saved] private protected Parameter<string> _enemyGUID = new();

    protected virtual SerializedEnemy? GetEnemy() => FindEnemy(_enemyGUID, this, Tree);

    /// <summary>False, with a warning, for a place where no hero can be, such as the -1 of a manual defeat.</summary>
    protected bool IsHero(int playerIndex)
    {
        if (playerIndex is >= 0 and < GameConstants.MAX_NUMBER_HEROES) return true;
        OrvikDebug.LogWarning($"No hero at index {playerIndex} in '{Tree}'. Task name: {GetType().Name}");
        return false;
    }

    /// <summary>Null, with a warning, for somebody who isn't there; null alone for something that is no enemy.</summary>
    internal static SerializedEnemy? FindEnemy(Parameter<string> guid, TreeTask task, DialogueTree tree)
    {
        if (GameEntity.Exists(guid.Value)) return GameEntity.GetEntity(guid.Value) as SerializedEnemy;
        OrvikDebug.LogWarning($"Enemy Entity not found in '{tree}'. Task name: {task.GetType().Name}");
        return null;
    }
}
