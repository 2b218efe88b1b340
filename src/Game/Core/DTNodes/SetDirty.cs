namespace Orvik.Core;

/// <summary>Notes the present state, for a step to be made of it later.</summary>
public sealed class SetDirty : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        UndoController.Instance.CaptureSnapshot();
        Continue();
        return NodeStatus.Success;
    }
}
