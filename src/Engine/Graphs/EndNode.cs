namespace Rendmark.Engine.Graphs;

/// <summary>Ends the tree. Whoever waits for it hears whether it succeeded.</summary>
public sealed class EndNode : DTNode
{
    [Saved] private bool _succeeded = true;

    public EndNode() { }

    public EndNode(bool succeeded) => _succeeded = succeeded;

    public override int MaxOutConnections => 0;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Tree.Stop(_succeeded);
        return _succeeded ? NodeStatus.Success : NodeStatus.Failure;
    }
}
