namespace Orvik.Qelm;

/// <summary>Lets the enemy react to a hero's attack before it takes place.</summary>
public abstract class EnemyReactionDTNode : EnemyDTNode
{
    private const int WithoutEnemy = 1;

    /// <summary>Gets whether the reaction failed.</summary>
    [Saved, Output] private protected Parameter<bool> _failure = new();

    public override int MaxOutConnections => 2;

    protected abstract DialogueTreeController? FindTree(SerializedEnemy enemy);

    protected override void OnBeforeExecute() => _failure.Value = false;

    protected override NodeStatus Skip() => GoOn(WithoutEnemy);

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (FindTree(enemy) is not { } tree) return GoOn();
        tree.TellOfEnd(OnLogicFinished);
        return RunEnemyLogic(tree, enemy);
    }

    protected virtual void OnLogicFinished(bool succeeded) => _failure.Value = !succeeded;
}
