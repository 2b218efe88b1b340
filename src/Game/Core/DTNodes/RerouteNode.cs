namespace Orvik.Core;

/// <summary>Leads on to the next node.</summary>
public sealed class RerouteNode : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Continue();
        return NodeStatus.Success;
    }
}
