namespace Rendmark.Engine.Graphs;

/// <summary>Takes the first of its branches that is open. In a script, the next step follows when none is.</summary>
public sealed class ConditionNode : DTNode
{
    public ConditionNode() { }

    public ConditionNode(params List<Branch> branches) => Branches = branches;

    public override int MaxOutConnections => -1;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Continue();
        return NodeStatus.Success;
    }
}
