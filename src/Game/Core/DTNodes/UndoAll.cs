namespace Orvik.Core;

/// <summary>Takes everything back to where it was before the first step.</summary>
public sealed class UndoAll : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        UndoController.Instance.UndoAll();
        return NodeStatus.Success;
    }
}
