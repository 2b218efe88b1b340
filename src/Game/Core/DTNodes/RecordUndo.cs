namespace Orvik.Core;

/// <summary>Makes the noted state a step that the players can return to.</summary>
public sealed class RecordUndo : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        UndoController.Instance.RecordUndo();
        Continue();
        return NodeStatus.Success;
    }
}
