namespace ZorvathNet.UserInterface;

/// <summary>Lets the player choose among the hub's tabs, along the top or the right edge of a part of the window.</summary>
public sealed class TabBar : Component
{
    [Flags]
    public enum TabAlignment
    {
        Unknown = 0,
        Left = 1,
        Right = 2,
        Top = 4,
        Bottom = 8,
        Distributed = 15,
    }

    public float Thickness = 64;

    /// <summary>Where the tabs gather; it holds from the next time that they are shown.</summary>
    public TabAlignment Alignment = TabAlignment.Distributed;

    private readonly List<(int Tag, Toggle Tab, Panel Sign, TabIcons Icons)> _tabBarItems = [];

    public event Action<int>? OnTabBarDidSelectItem;

    public bool IsHorizontal { get; private set; } = true;

    /// <summary>Of the tab that is on; -1 when none is.</summary>
    public int SelectedItemTag
    {
        get => _tabBarItems.Where(item => item.Tab.IsOn).Select(item => item.Tag).FirstOrDefault(-1);
        set
        {
            foreach ((int tag, Toggle tab, Panel sign, TabIcons icons) in _tabBarItems)
            {
                tab.SetSilently(tag == value);
                sign.Detail = icons.For(tab.IsOn);
            }
        }
    }

    private Vector2 Along => IsHorizontal ? Vector2.UnitX : Vector2.UnitY;

    private Vector2 Across => Vector2.One - Along;

    public void Show(IReadOnlyList<(int Tag, TabIcons Icons)> items, Template tabPrefab, bool isHorizontal)
    {
        foreach ((_, Toggle tab, _, _) in _tabBarItems) tab.Object.Destroy();
        _tabBarItems.Clear();
        IsHorizontal = isHorizontal;
        foreach ((int index, (int tag, TabIcons icons)) in items.Index())
        {
            Toggle tab = tabPrefab.Root.Copy(Object).Get<Toggle>()!;
            Panel sign = tab.Object.FindBelow("Sign")!.Get<Panel>()!;
            sign.Detail = icons.For(tab.IsOn);
            PlaceTab(tab.Rect, index, items.Count);
            tab.Changed.Add(_ => OnTabBarDidSelectItem?.Invoke(tag));
            _tabBarItems.Add((tag, tab, sign, icons));
        }
    }

    /// <summary>Lays the bar along the edge of what lies between two anchors.</summary>
    /// <param name="top">Room that is left free above it.</param>
    public void Place(Vector2 anchorMin, Vector2 anchorMax, float top)
    {
        var bar = (LayoutRect)Transform;
        (bar.AnchorMin, bar.AnchorMax) = (anchorMin * Along + anchorMax * Across, anchorMax);
        (bar.OffsetMin, bar.OffsetMax) = (-Across * Thickness - new Vector2(0, IsHorizontal ? top : 0), new(0, -top));
    }

    /// <summary>Tabs are square, unless they share the length of a horizontal bar: their slanted shape can be widened only.</summary>
    private void PlaceTab(LayoutRect tab, int index, int count)
    {
        bool isAtStart = Alignment.HasFlag(IsHorizontal ? TabAlignment.Left : TabAlignment.Bottom);
        bool isAtEnd = Alignment.HasFlag(IsHorizontal ? TabAlignment.Right : TabAlignment.Top);
        if (isAtStart != isAtEnd) PlaceSquare(tab, anchor: isAtEnd ? 1 : 0, from: Thickness * (isAtEnd ? -index - 1 : index));
        else if (IsHorizontal) (tab.AnchorMin, tab.AnchorMax) = (Along * index / count, Along * (index + 1) / count + Across);
        else PlaceSquare(tab, anchor: (index + 0.5f) / count, from: -Thickness / 2);
    }

    private void PlaceSquare(LayoutRect tab, float anchor, float from)
    {
        (tab.AnchorMin, tab.AnchorMax) = (Along * anchor, Along * anchor + Across);
        (tab.OffsetMin, tab.OffsetMax) = (Along * from, Along * (from + Thickness));
    }
}
