namespace Orvik.Qelm;

/// <summary>A saved game with the scene around it. The fields after the game hold something only in saves of a quest.</summary>
public sealed class SerializedGameScene
{
    public List<SerializedSceneEntity> SceneEntities = [];
    public SerializedGame? GameState;

    /// <summary>Cells of the board that something blocks for the time being.</summary>
    public List<Cell3> BlockedCoordinates = [];

    public List<Cell3> HighlightCoordinates = [];
    public Vector3 CameraFocusPoint;
    public float CameraZoom;
    public float CameraOrbitValue;
}
