namespace Orvik.Qelm;

/// <summary>Lets the enemy act before it is attacked. The second way is for when that prevents the attack.</summary>
public sealed class PerformEnemyPreemptiveLogic : EnemyDTNode, IResumeData
{
    private const int AfterFailure = 1;

    /// <summary>Gets whether the attack is prevented.</summary>
    [Saved] private Parameter<bool> _failure = new();

    private int _outConnectionIndex;

    public override int MaxOutConnections => 2;

    public int OutConnectionIndex => _outConnectionIndex;

    protected override void OnBeforeExecute() => _failure.Value = false;

    protected override NodeStatus Skip() => GoOn(AfterFailure);

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (FindTree(enemy) is not { } tree) return GoOn();
        tree.TellOfEnd(OnLogicFinished);
        return RunEnemyLogic(tree, enemy);
    }

    private void OnLogicFinished(bool succeeded)
    {
        _outConnectionIndex = succeeded ? 0 : AfterFailure;
        _failure.Value = !succeeded;
        Status = NodeStatus.Success;
    }

    private static DialogueTreeController? FindTree(SerializedEnemy enemy) =>
        GameController.FindOwnLogic(enemy.PreemptiveLogicOverrideGUID, "preemptive") ?? GameController.Instance.GetDefaultPreemptiveDT(enemy.Model);
}
