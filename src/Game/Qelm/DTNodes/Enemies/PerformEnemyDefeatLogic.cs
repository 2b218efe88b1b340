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
        if (Defeat(enemy) is { } tree)
        {
            tree.OnProcessFinishedCallback -= Remove;
            if (_removeOnFinish.Value) tree.OnProcessFinishedCallback += Remove;
            return NodeStatus.Running;
        }
        if (_removeOnFinish.Value) GameController.Instance.RemoveEnemy(enemy);
        return GoOn();
    }

    /// <summary>The enemy's own logic may have removed it already.</summary>
    private void Remove(IProcess process)
    {
        process.OnProcessFinishedCallback -= Remove;
        if (process.Context is SerializedEnemy enemy && GameEntity.Exists(enemy.GUID)) GameController.Instance.RemoveEnemy(enemy);
    }
}
