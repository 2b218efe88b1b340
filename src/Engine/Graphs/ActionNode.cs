namespace Rendmark.Engine.Graphs;

/// <summary>
/// Does one or several things in order. When one fails, the tree goes on through the second way, or ends as failed
/// if there is none.
/// </summary>
public sealed class ActionNode : DTNode
{
    private const int AfterFailure = 1;

    [Saved, Parts] private List<ActionTask> _actions = [];

    private Routine? _waiting;

    public ActionNode() { }

    public ActionNode(params List<ActionTask> actions) => _actions = actions;

    public IReadOnlyList<ActionTask> Actions => _actions;

    public override int MaxOutConnections => 2;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard) => Perform(0);

    protected internal override void OnGraphPaused() => _waiting?.Stop();

    protected override void OnReset() => _waiting?.Stop();

    private NodeStatus Perform(int first)
    {
        for (int i = first; i < _actions.Count; i++)
        {
            switch (_actions[i].Execute())
            {
                case null:
                    _waiting = Start(WaitRoutine(i));
                    return NodeStatus.Running;
                case false:
                    return Fail();
            }
            // The action may have stopped the tree; a pause lets the others do their work all the same.
            if (Tree.ActiveNode != this) return NodeStatus.Success;
        }
        Continue();
        return NodeStatus.Success;
    }

    private IEnumerator WaitRoutine(int at)
    {
        bool? result;
        do yield return Wait.Frame;
        while ((result = _actions[at].Update()) == null);
        Status = result.Value ? Perform(at + 1) : Fail();
    }

    private NodeStatus Fail()
    {
        if (!IsWaiting) return NodeStatus.Failure;
        if (OutConnections.Count > AfterFailure) Continue(AfterFailure);
        else Tree.Stop(false);
        return NodeStatus.Failure;
    }
}
