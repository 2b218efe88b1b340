namespace Rendmark.Engine.Interface;

/// <summary>
/// The ground on which parts of the interface are drawn, from the first child to the last. Switching it off hides
/// them all and changes nothing else. One below another only groups parts.
/// </summary>
[InterfacePart]
public sealed class Canvas : Component
{
    private static readonly List<Canvas> Running = [];

    private static int s_screenVersion;

    [Saved] private CanvasKind _kind;
    [Saved] private int _sortOrder;
    [Saved] private Camera? _camera;

    private Matrix4x4 _shownView;

    /// <summary>The root canvases in play, from the rearmost to the foremost.</summary>
    public static IReadOnlyList<Canvas> InDrawingOrder => Running;

    public CanvasKind Kind
    {
        get => _kind;
        set
        {
            _kind = value;
            Reinsert();
            FitScreen();
        }
    }

    /// <summary>Higher ones are drawn later and get the pointer first.</summary>
    public int SortOrder
    {
        get => _sortOrder;
        set
        {
            _sortOrder = value;
            Reinsert();
        }
    }

    /// <summary>The camera that shows the canvas; null for one over the screen.</summary>
    public Camera? Camera
    {
        get => _kind == CanvasKind.Screen ? null : _camera.OrNone() ?? (_kind == CanvasKind.World ? Camera.Main : null);
        set
        {
            _camera = value;
            FitScreen();
        }
    }

    public LayoutRect Rect => (LayoutRect)Transform;

    /// <summary>Pixels for one unit. In the world, where the camera decides, it is the scale that parts are best painted in.</summary>
    public float Factor => Get<CanvasScaler>() is { Enabled: true } scaler ? scaler.Factor : 1;

    /// <summary>
    /// From the world to pixels from the screen's upper left corner, y down; null while no camera shows the canvas. For the
    /// screen it is written out, since code that multiplies matrices can't be compiled ahead.
    /// </summary>
    internal Matrix4x4? ToScreen =>
        _kind == CanvasKind.World ? SeenByCamera : new(1, 0, 0, 0, 0, -1, 0, 0, 0, 0, 1, 0, 0, Screen.Height, 0, 1);

    private Matrix4x4? SeenByCamera
    {
        get
        {
            Vector2 half = Screen.Size / 2;
            return Camera?.ViewProjection * Matrix4x4.CreateScale(half.X, -half.Y, 1) * Matrix4x4.CreateTranslation(half.X, half.Y, 0);
        }
    }

    private bool IsRoot => Object.Parent?.FindAbove<Canvas>(includeInactive: true) == null;

    /// <summary>The nearest canvas at or above an object.</summary>
    public static Canvas? Of(SceneObject thing) => thing.FindAbove<Canvas>(includeInactive: true);

    protected override void OnEnabled()
    {
        if (!IsRoot) return;
        Insert();
        FitScreen();
    }

    protected override void OnDisabled()
    {
        Running.Remove(this);
        Drawing.Touch();
    }

    /// <summary>After the window has changed its size, all canvases do.</summary>
    internal static void FollowScreen()
    {
        if (s_screenVersion == Screen.Version) return;
        s_screenVersion = Screen.Version;
        foreach (Canvas canvas in Running) canvas.FitScreen();
    }

    /// <summary>Whether canvases in the world lie elsewhere on the screen than at the last call.</summary>
    internal static bool CamerasMoved()
    {
        bool moved = false;
        foreach (Canvas canvas in Running)
        {
            if (canvas._kind != CanvasKind.World || canvas.ToScreen is not { } view || view == canvas._shownView) continue;
            canvas._shownView = view;
            moved = true;
        }
        return moved;
    }

    /// <summary>
    /// Lays the canvas over the screen. Its units are scaled so that places in the world are pixels on the screen.
    /// </summary>
    internal void FitScreen()
    {
        if (_kind == CanvasKind.World || Object == null || !IsRoot) return;
        float factor = Factor;
        Rect.LocalScale = new(factor);
        Rect.Size = Screen.Size / factor;
        Rect.Position = new(Screen.Size * Rect.Pivot, 0);
        if (Camera is { } camera) Aim(camera);
    }

    private void Reinsert()
    {
        if (Running.Remove(this)) Insert();
    }

    /// <summary>Those in the world lie behind the others. Equal ones keep the order in which they appeared.</summary>
    private void Insert()
    {
        int at = Running.FindLastIndex(other => other.IsBehindOrBeside(this));
        Running.Insert(at + 1, this);
        Drawing.Touch();
    }

    private bool IsBehindOrBeside(Canvas other)
    {
        bool isInWorld = _kind == CanvasKind.World, isOtherInWorld = other._kind == CanvasKind.World;
        return isInWorld == isOtherInWorld ? _sortOrder <= other._sortOrder : isInWorld;
    }

    /// <summary>
    /// Shows the screen's pixels as units of the world, so that all places seen through the camera are right. Things of
    /// the world are another camera's business.
    /// </summary>
    private static void Aim(Camera camera)
    {
        camera.Layers = 0;
        camera.IsOrthographic = true;
        camera.OrthographicSize = Screen.Height / 2f;
        camera.Transform.Position = new(Screen.Size / 2, -camera.FarClip / 2);
        camera.Transform.Rotation = Quaternion.Identity;
    }
}
