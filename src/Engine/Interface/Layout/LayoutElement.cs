namespace Rendmark.Engine.Interface;

/// <summary>Tells the group around an object how much room it gets. A size of -1 leaves that to others.</summary>
public sealed class LayoutElement : Component, ILayoutNeed
{
    private static readonly Vector2 Unset = new(-1);

    [Saved] private bool _ignore;
    [Saved] private Vector2 _minSize = Unset;
    [Saved] private Vector2 _preferredSize = Unset;
    [Saved] private Vector2 _flexibleSize = Unset;
    [Saved] private int _layoutPriority = 1;

    /// <summary>Groups pass the object over; it keeps the place it has.</summary>
    public bool Ignore { get => _ignore; set => Set(ref _ignore, value); }

    public Vector2 MinSize { get => _minSize; set => Set(ref _minSize, value); }

    public Vector2 PreferredSize { get => _preferredSize; set => Set(ref _preferredSize, value); }

    public Vector2 FlexibleSize { get => _flexibleSize; set => Set(ref _flexibleSize, value); }

    public int LayoutPriority { get => _layoutPriority; set => Set(ref _layoutPriority, value); }

    public LayoutNeed GetNeed(int axis) => new(_minSize.On(axis), _preferredSize.On(axis), _flexibleSize.On(axis));

    private protected override void OnRunningChanged() => (Transform as LayoutRect)?.MarkForLayout();

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        (Transform as LayoutRect)?.MarkForLayout();
    }
}
