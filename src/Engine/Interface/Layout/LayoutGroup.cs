namespace Rendmark.Engine.Interface;

/// <summary>Places its children in their order. Inactive ones and those that ask to be ignored take no room.</summary>
public abstract class LayoutGroup : Component, ILayoutNeed
{
    [Saved] private Margins _padding;
    [Saved] private Alignment _alignment;

    private readonly List<LayoutRect> _placed = [];

    /// <summary>Stays free along the edges.</summary>
    public Margins Padding { get => _padding; set => Set(ref _padding, value); }

    /// <summary>Where the children lie together when there is room left.</summary>
    public Alignment Alignment { get => _alignment; set => Set(ref _alignment, value); }

    public LayoutRect Rect => (LayoutRect)Transform;

    /// <summary>The children that get a place, from first to last.</summary>
    protected List<LayoutRect> Placed
    {
        get
        {
            _placed.Clear();
            foreach (SceneObject child in Object.Children)
            {
                if (child is not { IsSwitchedOn: true, IsDestroyed: false, Transform: LayoutRect rect }) continue;
                if (child.Get<LayoutElement>() is not { Ignore: true, Enabled: true }) _placed.Add(rect);
            }
            return _placed;
        }
    }

    public abstract LayoutNeed GetNeed(int axis);

    /// <summary>Gives all children their places along one axis: first 0, across, then 1, up.</summary>
    protected internal abstract void Arrange(int axis);

    /// <summary>The room between the paddings.</summary>
    protected float Room(int axis) => Rect.Size.On(axis) - _padding.Sum(axis);

    /// <summary>The distance of the first child from the left or upper edge, when all together are this large.</summary>
    protected float Start(int axis, float content)
    {
        int third = axis == 0 ? (int)_alignment % 3 : (int)_alignment / 3;
        return (axis == 0 ? _padding.Left : _padding.Top) + (Room(axis) - content) * third / 2;
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        (Transform as LayoutRect)?.MarkForLayout();
    }

    private protected override void OnRunningChanged() => (Transform as LayoutRect)?.MarkForLayout();
}
