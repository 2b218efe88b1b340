namespace Rendmark.Engine.Interface;

// How sizes are settled. A change marks the rectangle and whoever arranges it; then one walk down settles all widths,
// and a second one all heights, since a text knows its height only when it knows its width.
public sealed partial class LayoutRect
{
    private const int MostRounds = 8;

    // Roots with marked rectangles at or below them.
    private static readonly List<LayoutRect> Waiting = [];

    // Those that hear of their new size just now. One that hears may lay out something itself, which adds behind.
    private static readonly List<LayoutRect> Resized = [];

    private bool _isMarked;
    private bool _isMarkedBelow;
    private Vector2 _settledSize;

    /// <summary>Asks for new places and sizes here, at the end of the frame at the latest.</summary>
    public void MarkForLayout()
    {
        LayoutRect at = this;
        at._isMarked = true;
        while (at.Parent is { } parent)
        {
            // A group looks at what its children need, and so does the group around it.
            if (at._isMarked && parent.Object.Get<LayoutGroup>() is { Enabled: true }) parent._isMarked = true;
            parent._isMarkedBelow = true;
            at = parent;
        }
        // What is off is marked again when it is switched on.
        if (at.Object.IsActive && !Waiting.Contains(at)) Waiting.Add(at);
    }

    /// <summary>Makes the sizes here and below valid inside this call, also for an object that is switched off.</summary>
    public void LayOutNow()
    {
        LayoutRect top = this;
        while (top.Object.IsSwitchedOn && top.Parent is { } parent && parent.Object.Get<LayoutGroup>() is { Enabled: true })
            top = parent;
        top._isMarked = true;
        top.Settle();
    }

    /// <summary>What the components of this object together need along an axis; its own size when none of them says.</summary>
    public LayoutNeed GetNeed(int axis)
    {
        Wish min = Wish.None, preferred = Wish.None, flexible = Wish.None;
        foreach (Component component in Object.Components)
        {
            if (component is not ILayoutNeed { LayoutPriority: var priority } source || !component.Enabled) continue;
            LayoutNeed need = source.GetNeed(axis);
            min = min.Or(need.Min, priority);
            preferred = preferred.Or(need.Preferred, priority);
            flexible = flexible.Or(need.Flexible, priority);
        }
        float share = MathF.Max(0, flexible.Size);
        if (min.Size < 0 && preferred.Size < 0 && share == 0) return new(Size.On(axis), Size.On(axis), 0) { IsPresentSize = true };
        float least = MathF.Max(0, min.Size);
        return new(least, MathF.Max(least, preferred.Size), share);
    }

    /// <summary>Settles everything that changed.</summary>
    internal static void LayOutAll()
    {
        for (int round = 0; Waiting.Count > 0 && round < MostRounds; round++)
        {
            int count = Waiting.Count;
            for (int i = 0; i < count; i++)
                if (Waiting[i].Object.IsActive) Waiting[i].Settle();
            Waiting.RemoveRange(0, count);
        }
    }

    internal void SetSize(int axis, float size)
    {
        ChangeSizeDelta(Size.With(axis, size) - (_anchorMax - _anchorMin) * ParentSize);
    }

    /// <summary>Places the rectangle along an axis, this far from the parent's left or upper edge.</summary>
    internal void PlaceInside(int axis, float start, float size)
    {
        SetSize(axis, size);
        Area around = Parent!.Area;
        float low = axis == 0 ? around.X + start : around.Top - start - size;
        AnchoredPosition = _anchoredPosition.With(axis, low + _pivot.On(axis) * size - AnchorPoint.On(axis));
    }

    protected internal override void OnChildrenChanged()
    {
        Drawing.Touch();
        MarkForLayout();
    }

    private protected override void OnRunningChanged()
    {
        Drawing.Touch();
        MarkForLayout();
    }

    private void Settle()
    {
        for (int round = 0; (_isMarked || _isMarkedBelow) && round < MostRounds; round++)
        {
            Arrange(0);
            Arrange(1);
            Tell();
        }
    }

    private void Arrange(int axis)
    {
        if (_isMarked)
        {
            foreach (Component component in Object.Components)
                if (component is ISizeFitter fitter && component.Enabled) fitter.Fit(axis);
            if (Object.Get<LayoutGroup>() is { Enabled: true } group) group.Arrange(axis);
        }
        foreach (SceneObject child in Object.Children)
        {
            if (child.Transform is not LayoutRect rect || !child.IsSwitchedOn) continue;
            if (rect.Size != rect._settledSize) rect._isMarked = true;
            if (rect._isMarked || rect._isMarkedBelow) rect.Arrange(axis);
        }
    }

    /// <summary>
    /// Tells those whose size changed. They may mark anything again, and change the tree, so all marks are gone before.
    /// </summary>
    private void Tell()
    {
        int first = Resized.Count;
        ClearMarks();
        int end = Resized.Count;
        for (int i = first; i < end; i++)
        {
            IReadOnlyList<Component> components = Resized[i].Object.Components;
            for (int k = 0; k < components.Count; k++)
                if (components[k].IsRunning) components[k].CallNotice(FrameHooks.SizeChanged);
        }
        Resized.RemoveRange(first, end - first);
    }

    private void ClearMarks()
    {
        _isMarked = _isMarkedBelow = false;
        if (_settledSize != Size)
        {
            _settledSize = Size;
            Resized.Add(this);
        }
        foreach (SceneObject child in Object.Children)
            if (child is { IsSwitchedOn: true, Transform: LayoutRect rect } && (rect._isMarked || rect._isMarkedBelow)) rect.ClearMarks();
    }

    private void ChangeSizeDelta(Vector2 value)
    {
        if (_sizeDelta == value) return;
        _sizeDelta = value;
        _isMarked = true;
        Invalidate();
    }

    /// <summary>The size that counts so far, and how much its speaker's word weighs.</summary>
    private readonly record struct Wish(float Size, int Priority)
    {
        public static readonly Wish None = new(-1, int.MinValue);

        public Wish Or(float size, int priority)
        {
            if (size < 0 || priority < Priority) return this;
            return new(priority == Priority ? MathF.Max(Size, size) : size, priority);
        }
    }
}
