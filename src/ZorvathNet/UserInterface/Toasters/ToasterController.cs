namespace ZorvathNet.UserInterface;

/// <summary>Stacks small notices at the edges of the screen, the newest at the edge. It exists only while there are any.</summary>
public sealed class ToasterController : Component
{
    public enum Anchor
    {
        TopLeft = 0,
        TopCenter = 1,
        TopRight = 2,
        MiddleLeft = 3,
        MiddleRight = 4,
        BottomLeft = 5,
        BottomCenter = 6,
        BottomRight = 7,
    }

    private static readonly Vector2[] AnchorPoints =
        [new(0, 1), new(0.5f, 1), new(1, 1), new(0, 0.5f), new(1, 0.5f), new(0, 0), new(0.5f, 0), new(1, 0)];

    private static ToasterController? _toasterController;

    public SceneObject container = null!;

    /// <summary>Which part of its way a toaster goes in a second, if frames were endless.</summary>
    public float animationSpeed = 1;

    /// <summary>The oldest first; those that fade are no longer here.</summary>
    private readonly List<(Toaster Toaster, Anchor Anchor)> _shown = [];

    public static List<Toaster> AllToasters => [.. _toasterController.OrNone()?._shown.Select(each => each.Toaster) ?? []];

    public static Toaster InstantiateToaster(
        string title, string message, bool showCloseButton, bool adaptSizeToContent, Anchor anchor = Anchor.BottomRight) =>
        Push(anchor, toaster => toaster.Init(title, message, showCloseButton, adaptSizeToContent));

    /// <summary>The content goes with the toaster.</summary>
    public static Toaster InstantiateToaster(LayoutRect customContent, bool showCloseButton, Anchor anchor = Anchor.BottomRight) =>
        Push(anchor, toaster => toaster.Init(customContent, showCloseButton));

    public static void DismissToaster(Toaster toaster)
    {
        if (_toasterController.OrNone()?._shown.RemoveAll(each => each.Toaster == toaster) > 0) toaster.FadeOut(toaster.Object.Destroy);
    }

    public static void DismissAllToasters() => AllToasters.ForEach(DismissToaster);

    /// <summary>Removes every toaster at once, without a fade.</summary>
    public static void DestroyInstance() => _toasterController.OrNone()?.Object.Destroy();

    protected override void OnUpdate()
    {
        if (container.Children.Count == 0) DestroyInstance();
        float part = Numbers.Clamp(MathF.Abs(animationSpeed) * Clock.FrameTime, 0, 1);
        Span<Vector2> nextPlaces = stackalloc Vector2[AnchorPoints.Length];
        for (int i = _shown.Count - 1; i >= 0; i--)
        {
            (Toaster toaster, Anchor anchor) = _shown[i];
            toaster.Rect.AnchoredPosition = Vector2.Lerp(toaster.Rect.AnchoredPosition, nextPlaces[(int)anchor], part);
            nextPlaces[(int)anchor] += Inwards(anchor) * toaster.Rect.SizeDelta;
        }
    }

    private static Toaster Push(Anchor anchor, Action<Toaster> fill)
    {
        _toasterController = _toasterController.OrNone()
            ?? ResponsivePopUp.Open<ToasterController>(BuiltIn.Load<Template>("ToasterController")!);
        Toaster toaster = CoreApplication.Instance.InterfaceSkin.toasterPrefab.Root.Copy(_toasterController.container).Get<Toaster>()!;
        fill(toaster);
        toaster.Rect.AnchorMin = toaster.Rect.AnchorMax = toaster.Rect.Pivot = AnchorPoints[(int)anchor];
        Fit(toaster);
        toaster.OnToasterRequiresDimensionUpdate += Fit;
        toaster.Rect.AnchoredPosition = -Inwards(anchor) * toaster.Rect.SizeDelta;
        _toasterController._shown.Add((toaster, anchor));
        return toaster;
    }

    private static void Fit(Toaster toaster) => toaster.Rect.SizeDelta = toaster.ComputePreferredSize();

    private static Vector2 Inwards(Anchor anchor) => anchor switch
    {
        Anchor.MiddleLeft => Vector2.UnitX,
        Anchor.MiddleRight => -Vector2.UnitX,
        Anchor.TopLeft or Anchor.TopCenter or Anchor.TopRight => -Vector2.UnitY,
        _ => Vector2.UnitY,
    };
}
