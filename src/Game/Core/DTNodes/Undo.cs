namespace Orvik.Core;

/// <summary>Takes a step back. That moves this tree too, so the node doesn't continue it.</summary>
public sealed class Undo : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        UndoController.Instance.PerformUndo();
        return NodeStatus.Success;
    }
}
