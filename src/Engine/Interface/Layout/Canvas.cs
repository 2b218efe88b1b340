namespace Rendmark.Engine.Interface;

/// <summary>
/// The ground on which parts of the interface are drawn, from the first child to the last. Switching it off hides
/// them all and changes nothing else. One below another only groups parts.
/// </summary>
[InterfacePart]
public sealed class Canvas : Component
{
    private static readonly List<Canvas> Running = [];

    [Saved] private CanvasKind _kind;
    [Saved] private int _sortOrder;

    /// <summary>The root canvases in play, from the rearmost to the foremost.</summary>
    public static IReadOnlyList<Canvas> InDrawingOrder => Running;

    public CanvasKind Kind
    {
        get => _kind;
        set
        {
            _kind = value;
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
            if (Running.Remove(this)) Insert();
        }
    }

    public LayoutRect Rect => (LayoutRect)Transform;

    /// <summary>Pixels for one unit; 1 for a canvas in the world, whose units are the world's.</summary>
    public float Factor => _kind != CanvasKind.World && Get<CanvasScaler>() is { Enabled: true } scaler ? scaler.Factor : 1;

    private bool IsRoot => Object.Parent?.FindAbove<Canvas>(includeInactive: true) == null;

    /// <summary>The nearest canvas at or above an object.</summary>
    public static Canvas? Of(SceneObject thing) => thing.FindAbove<Canvas>(includeInactive: true);

    protected override void OnEnabled()
    {
        if (!IsRoot) return;
        Insert();
        FitScreen();
    }

    protected override void OnDisabled() => Running.Remove(this);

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
    }

    // Canvases of the same order keep the order in which they appeared.
    private void Insert()
    {
        int at = Running.FindLastIndex(other => other._sortOrder <= _sortOrder);
        Running.Insert(at + 1, this);
    }
}
