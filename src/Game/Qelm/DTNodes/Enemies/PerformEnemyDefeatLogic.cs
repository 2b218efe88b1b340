namespace Orvik.Qelm;

/// <summary>Runs what happens at the enemy's end.</summary>
public sealed class PerformEnemyDefeatLogic : EnemyDefeatDTNode
{
    /// <summary>Afterwards the enemy leaves the quest.</summary>
    [Saved] private Parameter<bool> _removeOnFinish = false;

    public PerformEnemyDefeatLogic() { }

    public PerformEnemyDefeatLogic(bool removeOnFinish) => _removeOnFinish = removeOnFinish;

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (Defeat(enemy, _removeOnFinish.Value ? Remove : null) != null) return NodeStatus.Running;
        if (_removeOnFinish.Value) GameController.Instance.RemoveEnemy(enemy);
        return GoOn();
    }

    /// <summary>The enemy's own logic may have removed it already.</summary>
    private void Remove(IProcess process)
    {
        process.OnProcessFinishedCallback -= Remove;
        // The callback is still there when players went back to before the defeat, and the tree now ends for another reason.
        if (Tree.ActiveNode != this) return;
        if (process.Context is SerializedEnemy enemy && GameEntity.Exists(enemy.GUID)) GameController.Instance.RemoveEnemy(enemy);
    }
}
