namespace Rendmark.Engine.Interface;

/// <summary>Keeps the shape of an object. Switched off, the object fills its parent.</summary>
public sealed class AspectFitter : Component, ISizeFitter, ILayoutNeed
{
    [Saved] private AspectMode _mode;
    [Saved] private float _ratio = 16 / 9f;
    [Saved] private Vector2 _focus = new(0.5f);

    public AspectMode Mode { get => _mode; set => Set(ref _mode, value); }

    /// <summary>Width divided by height.</summary>
    public float Ratio { get => _ratio; set => Set(ref _ratio, value); }

    /// <summary>
    /// The part, from 0 to 1 on each axis, that stays in view while the object covers more than its parent: at 1 its right
    /// and upper edges do.
    /// </summary>
    public Vector2 Focus { get => _focus; set => Set(ref _focus, value); }

    /// <summary>A group around the object hears of the side that follows before it is set.</summary>
    public LayoutNeed GetNeed(int axis)
    {
        Vector2 size = ((LayoutRect)Transform).Size;
        if (_mode == AspectMode.WidthFollowsHeight && axis == 0) return new(-1, size.Y * _ratio);
        if (_mode == AspectMode.HeightFollowsWidth && axis == 1) return new(-1, size.X / _ratio);
        return LayoutNeed.None;
    }

    void ISizeFitter.Fit(int axis)
    {
        var rect = (LayoutRect)Transform;
        switch (_mode)
        {
            case AspectMode.WidthFollowsHeight: rect.SetSize(0, rect.Size.Y * _ratio); break;
            case AspectMode.HeightFollowsWidth: rect.SetSize(1, rect.Size.X / _ratio); break;
            default: FollowParent(rect); break;
        }
    }

    private protected override void OnRunningChanged()
    {
        if (Transform is not LayoutRect rect) return;
        if (!Enabled && rect.Object.IsActive) rect.Fill();
        rect.MarkForLayout();
    }

    private void FollowParent(LayoutRect rect)
    {
        Vector2 room = rect.ParentSize;
        bool isTooWide = room.X > room.Y * _ratio;
        // Inside, the longer side gives way; when covering, the shorter one does.
        bool widthFollows = isTooWide == (_mode == AspectMode.FitInside);
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        rect.SetSize(0, widthFollows ? room.Y * _ratio : room.X);
        rect.SetSize(1, widthFollows ? room.Y : room.X / _ratio);
        rect.AnchoredPosition = (rect.Pivot - _focus) * rect.SizeDelta;
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        (Transform as LayoutRect)?.MarkForLayout();
    }
}
