namespace Orvik.Qelm.DTNodes.WorldMap;

/// <summary>Leaves the camera of the map where it is.</summary>
public sealed class WorldMapStopCameraTravel : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        WorldMapSceneController.Instance.CameraWorld.OrNone()?.CancelFocus();
        Continue();
        return NodeStatus.Success;
    }
}
