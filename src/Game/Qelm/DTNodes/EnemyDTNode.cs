namespace Orvik.Qelm;

/// <summary>A step that is about one enemy: the one whom the tree's variable "EnemyGUID" names, unless the author says otherwise.</summary>
public abstract class EnemyDTNode : DTNode
{
    protected const string EnemyVariable = "EnemyGUID";

    [Saved] private protected Parameter<string> _enemyGUID = Parameter<string>.Of(EnemyVariable);

    /// <summary>True where it is no author's mistake that the enemy has left.</summary>
    protected virtual bool MayBeGone => false;

    protected SerializedEnemy? GetEnemy() => GameEntity.GetEntity(_enemyGUID.Value) as SerializedEnemy;

    protected sealed override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (MayBeGone && !GameEntity.Exists(_enemyGUID.Value)) return Skip();
        if (GetEnemy() is { } enemy) return Execute(enemy);
        OrvikDebug.LogWarning("No enemy, skipping...");
        return Skip();
    }

    protected abstract NodeStatus Execute(SerializedEnemy enemy);

    /// <summary>What happens when there is nobody to act on.</summary>
    protected virtual NodeStatus Skip() => GoOn();

    protected NodeStatus GoOn(int outConnection = 0)
    {
        Continue(outConnection);
        return NodeStatus.Success;
    }

    /// <summary>Runs a tree for the enemy. This one goes on when that has ended.</summary>
    protected static NodeStatus RunEnemyLogic(DialogueTreeController tree, SerializedEnemy enemy, OnFinishedDelegate? finished = null)
    {
        tree.Blackboard?.SetValue(EnemyVariable, enemy.GUID);
        tree.Run(enemy, finished);
        return NodeStatus.Running;
    }
}
