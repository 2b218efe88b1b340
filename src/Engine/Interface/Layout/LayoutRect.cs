namespace Rendmark.Engine.Interface;

/// <summary>
/// The place of a part of the interface: a rectangle that hangs on its parent's. The anchors are two points in
/// fractions of the parent; the rectangle keeps its distances from them when the parent grows. y points up.
/// </summary>
public sealed partial class LayoutRect : Transform, IAfterReading
{
    private static readonly Vector2 Middle = new(0.5f);

    [Saved] private Vector2 _anchorMin = Middle;
    [Saved] private Vector2 _anchorMax = Middle;
    [Saved] private Vector2 _pivot = Middle;
    [Saved] private Vector2 _anchoredPosition;
    [Saved] private Vector2 _sizeDelta = new(100);

    /// <summary>The lower left anchor, as fractions of the parent's rectangle.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Resize(ref _anchorMin, value); }

    /// <summary>The upper right anchor.</summary>
    public Vector2 AnchorMax { get => _anchorMax; set => Resize(ref _anchorMax, value); }

    /// <summary>The point, in fractions of the own rectangle, that positions speak of and around which it turns.</summary>
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>Where the pivot lies, seen from the anchors.</summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Set(ref _anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the one between the anchors; its size when they are one point.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Resize(ref _sizeDelta, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get => _anchorMin == _anchorMax ? _sizeDelta : _sizeDelta + (_anchorMax - _anchorMin) * ParentSize;
        set => SizeDelta = value - (_anchorMax - _anchorMin) * ParentSize;
    }

    /// <summary>The own rectangle, measured from the pivot.</summary>
    public Area Area
    {
        get
        {
            Vector2 size = Size, corner = -_pivot * size;
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchoredPosition, base.LocalPosition.Z);
        set
        {
            base.LocalPosition = new(0, 0, value.Z);
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>The whole placement as one value.</summary>
    public RectPlace Place
    {
        get => new(_anchorMin, _anchorMax, _pivot, _anchoredPosition, _sizeDelta);
        set
        {
            if (value == Place) return;
            (AnchorMin, AnchorMax, Pivot, AnchoredPosition, SizeDelta) =
                (value.AnchorMin, value.AnchorMax, value.Pivot, value.Position, value.Size);
            // A group around it has the last word, also when only the position is new.
            MarkForLayout();
        }
    }

    private LayoutRect? Parent => Above as LayoutRect;

    internal Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    /// <summary>Where the anchors hold the pivot, seen from the parent's pivot.</summary>
    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not { } parent) return Vector2.Zero;
            return (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot) * parent.Size;
        }
    }

    /// <summary>Makes an empty part of the interface that is in play at once.</summary>
    public static LayoutRect Create(string name, SceneObject? parent = null)
    {
        var made = new LayoutRect();
        Stage.Add(new SceneObject(name, made), parent);
        return made;
    }

    /// <summary>Fills the parent but for these distances from its edges.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new(left, bottom), new(-right, -top));
    }

    /// <summary>The corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Area area = Area;
        corners[0] = ToWorldPoint(new(area.X, area.Y, 0));
        corners[1] = ToWorldPoint(new(area.X, area.Top, 0));
        corners[2] = ToWorldPoint(new(area.Right, area.Top, 0));
        corners[3] = ToWorldPoint(new(area.Right, area.Y, 0));
    }

    void IAfterReading.AfterReading() => Invalidate();

    protected internal override void Invalidate()
    {
        base.Invalidate();
        Drawing.Touch();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Invalidate();
    }

    private void Resize(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        Set(ref field, value);
        MarkForLayout();
    }
}
