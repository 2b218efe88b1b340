namespace Orvik.Core;

/// <summary>
/// Turns touches, mouse and keys into what happens on the board: presses on things, and a camera that is pushed, turned
/// and brought closer.
/// </summary>
public sealed partial class InputController : Component
{
    public const string TAG_LOG = "InputController";

    private const float RAYCAST_MAX_DIST = 100;
    private const float DefaultClickThreshold = 3;
    private const float ReturnSeconds = 0.5f;

    private static readonly RayHit[] s_hits = new RayHit[4];

    /// <summary>A press on the ground must begin over it to meet its cell again.</summary>
    private static readonly Vector3 AboveFloor = new(0, 0.1f, 0);

    /// <summary>Offered every press before the board gets it; true keeps the press.</summary>
    public Func<Vector2, bool, bool>? ClickHandler;

    /// <summary>Hears of each thing that was clicked.</summary>
    public Action<IClickable>? ObjectClicked;

    public float PanSpeedMouse = 10;
    public float PanSpeedTouch = 10;
    public float PanSpeedKeyboard = 16;
    public float ZoomSpeedMouse = 1;
    public float ZoomSpeedTouch = 0.01f;
    public float ZoomSpeedKeyboard = 0.03f;
    public float OrbitSpeedMouse = 2;
    public float OrbitSpeedTouch = 5;
    public float OrbitSpeedKeyboard = 12;

    /// <summary>Zooms about the pointer, not about the middle of the screen.</summary>
    public bool PointZoom;

    public bool CanPanOverUI;
    public bool CanZoomOverUI;

    /// <summary>In pixels: a held mouse moves the board only when it has left its place.</summary>
    public float DragThreshold = 3;

    /// <summary>In pixels for the mouse, in degrees for two fingers.</summary>
    public float OrbitThreshold = 3;

    public GameCamera? InputCamera;
    [NotSaved] public bool OrbitInputEnabled = true;
    [NotSaved] public bool ZoomInputEnabled = true;
    [NotSaved] public bool EnableInputs = true;

    private float _clickThreshold = DefaultClickThreshold;
    private Vector2 _clickStart, _panDelta;
    private Vector3 _zoomPoint;
    private float _scrollDelta, _orbitDelta;
    private bool _isTouching, _isPanning, _isClicking;

    /// <summary>Whoever drags from a page or a card onto the board doesn't mean the board.</summary>
    private bool _beganOnPage;

    public static bool SupportsTouch => TouchScreen.IsSupported;

    public bool IsScrolling { get; private set; }

    public bool IsOrbiting { get; private set; }

    public bool CanRotateCamera => InputCamera.Exists() && !InputCamera.IsResettingOrbit;

    /// <summary>The nearer the camera, the slower it goes.</summary>
    public float PanSpeedKeyboardWithMultiplier =>
        GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Normal
            ? PanSpeedKeyboard * (1 - GameSceneController.Instance.CameraEncounter.ZoomPercent)
            : PanSpeedKeyboard;

    public float OrbitSpeedKeyboardWithMultiplier =>
        GameSceneController.IsInitialized
            ? OrbitSpeedKeyboard * (GameSceneController.Instance.CameraEncounter.ZoomPercent + 1)
            : OrbitSpeedKeyboard;

    /// <summary>What the ray meets in the present view, at most four things, the nearest first. The next call uses the same list.</summary>
    public static int RaycastScreen(Ray ray, out RayHit[] results)
    {
        results = s_hits;
        int layers = GameSceneController.IsInitialized ? GameSceneController.Instance.GetCurrentCameraCullingMask() : Rays.AllLayers;
        return Rays.Cast(ray, RAYCAST_MAX_DIST, layers, s_hits);
    }

    /// <summary>A press and its release in the same place click what lies there.</summary>
    public void Press(Vector2 screenPosition, bool pressed)
    {
        if (pressed)
        {
            // Whoever keeps the press may be gone by its release, which then mustn't click the board.
            _clickStart = ClickHandler?.Invoke(screenPosition, true) == true ? new Vector2(float.PositiveInfinity) : screenPosition;
            return;
        }
        if (Vector2.Distance(screenPosition, _clickStart) >= _clickThreshold) return;
        if (ClickHandler?.Invoke(screenPosition, false) == true || InputCamera.OrNone()?.Camera is not { } camera) return;
        Ray press = camera.ScreenRay(screenPosition);
        int count = RaycastScreen(press, out RayHit[] hits);
        // A press on a shelf means the cell that it stands on, not the one that it hides.
        int thing = Array.FindIndex(hits, 0, count, hit => IsSeen(hit, press));
        Ray toCell = thing < 0 ? press : new Ray(hits[thing].Point + AboveFloor, -Vector3.UnitY);
        // A click may cast rays of its own.
        foreach (RayHit hit in hits.AsSpan(0, count).ToArray())
        {
            if (hit.Collider.OrNone()?.Object.FindAbove<IClickable>() is not { } clicked || !clicked.Click()) continue;
            ObjectClicked?.Invoke(clicked);
            if (clicked is GameVisibility { IsScenery: true }) break;
            return;
        }
        if (GameSceneController.IsInitialized && !GameSceneController.Instance.MultiTouchDetected
            && BoardPress.Reaches(GameView.Normal, duringMessage: true))
            GameSceneController.Instance.NameCell(toCell);
    }

    /// <summary>What takes presses is larger than what players see, and would stand in the way of the thing behind it.</summary>
    private static bool IsSeen(RayHit hit, Ray press) =>
        hit.Collider.OrNone()?.Object.FindAllBelow<MeshRenderer>().Exists(part => part.IsHitBy(press)) == true;

    public void PanCamera(Vector2 delta, float speed)
    {
        if (!InputCamera.Exists() || !EnableInputs) return;
        // A flat map stays under the finger that holds it, at any zoom.
        Camera eye = InputCamera.Camera;
        InputCamera.Move(eye.IsOrthographic ? delta * (2 * eye.OrthographicSize / Screen.Height) : delta / Screen.Size * speed);
    }

    public void ZoomCamera(float delta, float speed, Vector3 screenPoint) => InputCamera.OrNone()?.Zoom(delta * speed, screenPoint);

    public void ZoomCamera(float delta, float speed) => InputCamera.OrNone()?.Zoom(delta * speed);

    public void OrbitCamera(float delta) => InputCamera.OrNone()?.Orbit(delta);

    /// <summary>Turns the camera back the shorter way.</summary>
    public void ResetCameraOrientation() => InputCamera.OrNone()?.ResetOrientation(InputCamera!.OrbitAngle < 180 ? 0 : 360);

    /// <summary>Goes back to where the players first saw the board from, however far they have strayed.</summary>
    public void ShowWholeBoard()
    {
        if (GameSceneController.IsInitialized && GameSceneController.Instance is { View: GameView.Normal } board
            && board.DefaultEncounterCameraTransform.OrNone() is { } place)
            board.CameraEncounter.ResetOrientation(place, keepFocalPoint: false, ReturnSeconds);
        else ResetCameraOrientation();
    }

    protected override void OnFirstFrame()
    {
        _clickThreshold = OrvikPlayerPrefs.GetFloat(PlayerPrefConstants.PREF_CLICK_THRESHOLD, DefaultClickThreshold);
        EnableInputs = true;
    }

    protected override void OnUpdate()
    {
        _isTouching = _isPanning = _isClicking = IsOrbiting = IsScrolling = false;
        (_panDelta, _orbitDelta) = (Vector2.Zero, 0);
        if (EnableInputs && SupportsTouch) ProcessTouches();
        if (EnableInputs && !_isTouching && Pointer.IsPresent) ProcessMouse();
        if (!_isTouching) ProcessKeyboard();
        MoveCamera();
        if (!_isTouching) Pointer.IsCaptured = IsOrbiting && OrbitInputEnabled;
    }

    protected override void OnDisabled() => Pointer.IsCaptured = false;

    /// <summary>Whether a page or a card lies there. The signs on a map don't count: they move with it.</summary>
    private static bool IsOnPage(Vector2 point) =>
        HitTest.Foremost(point) is { } met && Canvas.Of(met.Object)?.Kind != CanvasKind.World;

    private void MoveCamera()
    {
        if (!InputCamera.Exists()) return;
        bool isHeld = _isPanning || _isClicking;
        InputCamera.InertiaEnabled = !isHeld;
        if (isHeld) InputCamera.MoveVelocity = Vector3.Zero;

        if (_isPanning)
        {
            var direction = new Vector2(Settings.InvertX ? -1 : 1, Settings.InvertY ? -1 : 1);
            PanCamera(_panDelta * direction, _isTouching ? PanSpeedTouch : PanSpeedMouse);
        }
        if (IsScrolling && ZoomInputEnabled)
        {
            float amount = _scrollDelta * KeyFrame, speed = _isTouching ? ZoomSpeedTouch : ZoomSpeedMouse;
            if (PointZoom) ZoomCamera(amount, speed, _zoomPoint);
            else ZoomCamera(amount, speed);
        }
        if (IsOrbiting && CanRotateCamera && OrbitInputEnabled)
            OrbitCamera(_orbitDelta * KeyFrame * (_isTouching ? OrbitSpeedTouch : OrbitSpeedMouse));
    }
}
