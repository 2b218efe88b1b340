/*
 * Moves the encounter camera between the board and the enemies when View is set. ShowEnemies
 * stores the camera's position, rotation and zoom, and ShowBoard puts them back, so the first has
 * to run before the second. The setter then brings the controls, the targeting arc and the enemy
 * view into line, as far as they are there.
 */
namespace Orvik.Core;

// The two ways to look at a quest: its board, and the line of its enemies.
public sealed partial class GameSceneController
{
    private const int EnemyLayers = 1 << (int)SceneLayer.Enemies;
    /// <summary>
    /// One bit for each of the layers 0, 7, 13, 14 and 16.
    /// </summary>
    private const int BoardLayers = 1 << 0 | 1 << 7 | 1 << 13 | 1 << 14 | 1 << 16;
    private const float EnemyViewZoom = 0.65f;
    private const float BoardZoomLimit = 0.8f;

    private GameView _curView;
    private Vector3 _prevCamPos;
    private Quaternion _prevCamRot;
    private float _prevCamZoom;

    public GameView View
    {
        get => _curView;
        set
        {
            // Without this, setting the enemy view twice would overwrite the stored board camera
            // with that of the enemy view.
            if (value == _curView) return;
            _curView = value;
            if (value == GameView.Enemy) ShowEnemies();
            else ShowBoard();
            if (UIGame.IsInitialized) UIGame.Instance.QuestControls.MarkView(value);
            // The enemy view draws the Enemies layer, so the arc goes there and comes back with
            // the board.
            if (TargetingArc.OrNone()?.LineRender is { } arc)
                arc.Object.Layer = (int)(value == GameView.Enemy ? SceneLayer.Enemies : SceneLayer.Board);
            if (EnemyView.IsInitialized) EnemyView.Instance.SetPreviewColliders(value == GameView.Enemy);
        }
    }

    public Transform? DefaultEncounterCameraTransform =>
        _curView == GameView.Normal ? DefaultEncounterCameraTransformNormalView : DefaultEncounterCameraTransformEnemyView;

    /// <summary>The layer that can be pressed in this view.</summary>
    public int GetCurrentCameraCullingMask() => _curView switch
    {
        GameView.Normal => 1,
        GameView.Enemy => EnemyLayers,
        _ => Rays.AllLayers,
    };

    private void ShowEnemies()
    {
        InputSystem.OrbitInputEnabled = false;
        InputSystem.ZoomInputEnabled = true;
        // The camera's state has to be taken before the zoom and the tween below change it.
        GameCamera camera = CameraEncounter;
        (_prevCamPos, _prevCamRot, _prevCamZoom) = (camera.Transform.Position, camera.Transform.Rotation, camera.ZoomPercent);
        ApplyZoom(EnemyViewZoom, EnemyViewZoom);
        if (DefaultEncounterCameraTransformEnemyView.OrNone() is { } anchor) camera.TweenTo(anchor, 0);
        // Takes the board's bits out, then puts the enemies' in; other layers stay as they are.
        // ShowBoard does the reverse.
        if (camera.Camera is { } eye) eye.Layers = eye.Layers & ~BoardLayers | EnemyLayers;
        if (!EnemyView.IsInitialized) return;
        EnemyView.Instance.SyncTo(null);
        camera.FocusOn(EnemyView.Instance.Transform.Position, duration: 0);
    }

    private void ShowBoard()
    {
        InputSystem.OrbitInputEnabled = InputSystem.ZoomInputEnabled = true;
        GameCamera camera = CameraEncounter;
        ApplyZoom(_prevCamZoom, BoardZoomLimit);
        // Zooming tilts the camera, so its old place comes last.
        (camera.Transform.Position, camera.Transform.Rotation) = (_prevCamPos, _prevCamRot);
        if (camera.Camera is { } eye) eye.Layers = eye.Layers & ~EnemyLayers | BoardLayers;
    }

    private void ApplyZoom(float zoom, float limit)
    {
        // The limit is set before the zoom: on the way back to a stored zoom of 0.7, SetZoomTo
        // already runs under 0.8 and no longer under 0.65.
        CameraEncounter.CancelAllMovement();
        CameraEncounter.ZoomFactorMax = limit;
        CameraEncounter.SetZoomTo(zoom);
    }
}
