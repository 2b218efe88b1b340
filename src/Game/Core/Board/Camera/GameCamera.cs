namespace Orvik.Core;

/// <summary>
/// The rig that carries a camera over the board or the map. It can be moved, turned around what it looks at, and brought
/// closer; after a push it glides on for a while.
/// </summary>
public sealed partial class GameCamera : Component
{
    /// <summary>Gets half of the height that an orthographic camera shows.</summary>
    public Signal<float> OnZoomChanged = new();

    public Signal OnCameraMove = new();

    public float InertiaStrength = 5;
    public float ZoomVelocitySpeed = 0.025f;

    /// <summary>The camera moves over the ground; otherwise across its own picture.</summary>
    public bool Is3DCamera = true;

    /// <summary>With <see cref="FocalPlanePoint"/>, the plane of what the camera looks at.</summary>
    public Vector3 FocalPlaneNormal = Vector3.UnitY;

    public Vector3 FocalPlanePoint;

    public float ZoomFactorMin;
    public float ZoomFactorMax = 0.75f;
    public float OrthoSizeMin = 5;
    public float OrthoSizeMax = 50;
    public bool CanMove = true;
    public bool CanZoom = true;

    [Saved] private Camera? _camera;

    /// <summary>Where a perspective camera stands, seen from the rig, when it is farthest away.</summary>
    [Saved] private Transform? _zoomOutBounds;

    [Saved] private Transform? _zoomInBounds;

    /// <summary>How much steeper it looks down on a board, in degrees: a tall window has the height for it.</summary>
    [Saved] private float _lean;

    /// <summary>From 0, far away, to 1.</summary>
    public float ZoomPercent = 0.5f;

    /// <summary>How far the players have turned the camera around, in degrees.</summary>
    [NotSaved] public float OrbitAngle;

    /// <summary>What the camera stays on, whatever the players do.</summary>
    [NotSaved] public Transform? FollowTarget;

    /// <summary>Off while somebody holds the board.</summary>
    [NotSaved] public bool InertiaEnabled = true;

    [NotSaved] public Vector3 MoveVelocity;
    [NotSaved] public float OrbitVelocity;
    [NotSaved] public float ZoomVelocity;

    /// <summary>The point of the screen that the last zoom was about; zero for its middle.</summary>
    [NotSaved] public Vector3 ZoomingToPosition;

    private float? _firstZoom;
    private float _duration;
    private int _tweenMoveId;

    /// <summary>The eye that the rig carries.</summary>
    public Camera Camera => (_camera = _camera.OrNone() ?? Object.FindBelow<Camera>(includeInactive: true) ?? Camera.Main)!;

    /// <summary>How near it was when the board was framed.</summary>
    private float FirstZoom => _firstZoom ??= ZoomPercent;

    /// <summary>The camera is on its way to what it should look at.</summary>
    public bool IsOnFocus { get; private set; }

    public bool IsFollowing => FollowTarget.Exists();

    public bool IsMoving => _duration > 0 || Glide.IsMoving;

    public bool IsResettingOrbit { get; private set; }

    private CameraGlide Glide => field ??= new CameraGlide(this);

    /// <summary>What an orthographic camera can see.</summary>
    public Box GetOrthoBounds()
    {
        if (Camera is not { } camera)
        {
            OrvikDebug.LogError("Camera is null.");
            return default;
        }
        if (!camera.IsOrthographic)
        {
            OrvikDebug.LogError("Camera is not orthographic.");
            return default;
        }
        float height = 2 * camera.OrthographicSize, width = MathF.Min(camera.Aspect, 16f / 9) * height;
        Vector3 middle = camera.Transform.Position + camera.Transform.Forward * (camera.FarClip / 2);
        return Box.Around(middle, new Vector3(width, height, camera.FarClip));
    }

    protected override void OnLateUpdate()
    {
        if (FollowTarget.OrNone() is { } target)
        {
            FocusOn(target.Position, duration: 0);
            return;
        }
        if (_duration > 0)
        {
            _duration = MathF.Max(0, _duration - Clock.FrameTime);
            return;
        }
        Glide.Advance();
    }
}
