/*
 * Switches the shared board camera between the board and the enemies. Setting Current drives it
 * all: entering the enemy view stores the camera's place, zoom and visible board layers, then
 * shows the line-up, and any other view puts the stored state back. The quest controls, targeting
 * arc and preview colliders follow after the camera. ShowLineUp can also be called by itself, to
 * return from a close-up.
 */
namespace Orvik.Core;

/// <summary>Leads between the two ways to look at a quest: its board, and the line of its enemies.</summary>
internal sealed class ViewSwitch(GameSceneController board)
{
    private const int EnemyLayers = 1 << (int)SceneLayer.Enemies;
    private const int BoardLayers = 1 << 0 | 1 << 7 | 1 << (int)SceneLayer.FloorMarks
        | 1 << (int)SceneLayer.CellNames | 1 << (int)SceneLayer.Burial | 1 << 13 | 1 << 14 | 1 << 16;
    /// <summary>
    /// Both the starting zoom and the upper limit of the enemy view, so the line-up opens at its
    /// limit.
    /// </summary>
    private const float EnemyViewZoom = 0.65f;
    private const float BoardZoomLimit = 0.8f;

    private GameView _current;
    /// <summary>
    /// Written only by ShowEnemies, and read by BoardLook and ShowBoard.
    /// </summary>
    private Vector3 _boardPosition, _boardFocus;
    private Quaternion _boardRotation;
    private float _boardZoom;
    private int _boardLayers;

    public GameView Current
    {
        get => _current;
        set
        {
            // Entering the enemy view twice would store the enemy camera as the board's, and 0 as
            // its layers, since they are already hidden by then.
            if (value == _current) return;
            _current = value;
            if (value == GameView.Enemy) ShowEnemies();
            else ShowBoard();
            if (UIGame.IsInitialized) UIGame.Instance.QuestControls.MarkView(value);
            if (board.TargetingArc.OrNone()?.LineRender is { } arc)
                arc.Object.Layer = (int)(value == GameView.Enemy ? SceneLayer.Enemies : SceneLayer.Board);
            if (EnemyView.IsInitialized) EnemyView.Instance.SetPreviewColliders(value == GameView.Enemy);
        }
    }

    /// <summary>What the camera shows of the board, and how near; among the enemies, what it will show again.</summary>
    public (Vector3 Focus, float Zoom) BoardLook => _current == GameView.Enemy
        ? (_boardFocus, _boardZoom)
        : (board.CameraEncounter.GetFocalPoint(), board.CameraEncounter.ZoomPercent);

    /// <summary>The layers that can be pressed in this view.</summary>
    public int PressedLayers => _current switch
    {
        GameView.Normal => 1,
        GameView.Enemy => EnemyLayers,
        _ => Rays.AllLayers,
    };

    private void ShowEnemies()
    {
        board.InputSystem.OrbitInputEnabled = false;
        board.InputSystem.ZoomInputEnabled = true;
        // Has to be read before ShowLineUp moves and zooms this same camera.
        GameCamera camera = board.CameraEncounter;
        (_boardPosition, _boardRotation, _boardZoom) = (camera.Transform.Position, camera.Transform.Rotation, camera.ZoomPercent);
        _boardFocus = camera.GetFocalPoint();
        // Keeps only the board layers that were on: with bits 0 and 7 set and 13 clear, ShowBoard
        // later brings back 0 and 7 and leaves 13 off. Layers outside both masks stay as they are.
        if (camera.Camera is { } eye) (_boardLayers, eye.Layers) = (eye.Layers & BoardLayers, eye.Layers & ~BoardLayers | EnemyLayers);
        if (EnemyView.IsInitialized) EnemyView.Instance.SyncTo(null);
        ShowLineUp();
    }

    /// <summary>Leads back from one enemy to all of them.</summary>
    public void ShowLineUp()
    {
        // Stores nothing, so repeated calls leave the remembered board camera intact.
        GameCamera camera = board.CameraEncounter;
        ApplyZoom(camera, EnemyViewZoom, EnemyViewZoom);
        if (board.DefaultEncounterCameraTransformEnemyView.OrNone() is { } anchor) camera.TweenTo(anchor, 0);
        if (!EnemyView.IsInitialized) return;
        EnemyView.Instance.CloseUp = null;
        camera.FocusOn(EnemyView.Instance.Transform.Position, duration: 0);
    }

    private void ShowBoard()
    {
        board.InputSystem.OrbitInputEnabled = board.InputSystem.ZoomInputEnabled = true;
        GameCamera camera = board.CameraEncounter;
        ApplyZoom(camera, _boardZoom, BoardZoomLimit);
        // Zooming tilts the camera, so its old place comes last.
        (camera.Transform.Position, camera.Transform.Rotation) = (_boardPosition, _boardRotation);
        // Changes made to other layers among the enemies survive the return.
        if (camera.Camera is { } eye) eye.Layers = eye.Layers & ~EnemyLayers | _boardLayers;
    }

    private static void ApplyZoom(GameCamera camera, float zoom, float limit)
    {
        camera.CancelAllMovement();
        // The limit differs between the views, so it is set before the zoom that belongs to it.
        camera.ZoomFactorMax = limit;
        camera.SetZoomTo(zoom);
    }
}
