using static ZorvathNet.Foundation.Preferences;

namespace ZorvathNet.UserInterface;

/// <summary>
/// Places the hub's screens: headers in the upper right corner, and tabs in a panel that takes a quarter of the window.
/// In a nearly square window the panel lies over the game instead of beside it, and can slide away. On a small screen it
/// does so too, and covers all of it.
/// </summary>
public sealed class CommunityHubLayout : DisplayFollower
{
    private const float kEpsilon = 0.01f;
    private const float GameShare = 0.75f;
    private const float SlideSpeed = 10;

    public SceneObject container = null!;

    /// <summary>Holds the tabs' screens.</summary>
    public LayoutRect panel = null!;

    /// <summary>Covers the game while the account's tab is open.</summary>
    public Button ButtonCloseUserAccountContent = null!;

    public float regularAspectRatioLimitHorizontal = 16 / 11f;
    public float regularAspectRatioLimitVertical = 11 / 16f;
    public float compactAspectRatioLimitHorizontal = 4 / 3f;
    public float compactAspectRatioLimitVertical = 3 / 4f;

    private List<CommunityHubContent> _tabs = [];
    private CommunityHubContent? _selectedContentInTabs;
    private DisplayMode _displayMode;
    private TabBar _tabBar = null!;
    private ExpandCollapseButton _expandCollapseButton = null!;
    private TabBar.TabAlignment _tabBarAlignment;

    public bool IsCollapsed { get; private set; }

    /// <summary>Switched off, since the hub's screens have their own ways out. It keeps its place for a game that wants it.</summary>
    public ExpandCollapseButton ExpandCollapseButton => _expandCollapseButton;

    /// <summary>That of the bar's template, until another is set.</summary>
    public TabBar.TabAlignment TabBarAlignment
    {
        get => _tabBar.Alignment;
        set
        {
            _tabBar.Alignment = _tabBarAlignment = value;
            UpdateLayout();
        }
    }

    /// <summary>The upper right corner of what is left to the game, in parts of the window.</summary>
    public Vector2 SafeAreaAnchorMax => Vector2.One - Outwards
        * (_tabs.Count == 0 ? 0 : _DisplayTabBarWhileCollapsed ? BarShare : _IsCollapsible ? 0 : 1 - GameShare);

    private CommunityHub Hub => Object.FindAbove<CommunityHub>()!;

    private static CommunityHubSkin Skin => CoreApplication.Instance.CommunityHubLauncher!.communityHubSkin;

    private static float Aspect => CoreApplication.Instance.Preferences.Aspect;

    /// <summary>The side of the window on which the panel lies.</summary>
    private static Vector2 Outwards => Screen.IsPortrait ? Vector2.UnitY : Vector2.UnitX;

    private bool IsSmall => _displayMode == DisplayMode.Small;

    private float PanelShare => IsSmall ? 1 : 1 - GameShare;

    private Vector2 PanelCorner => Outwards * (IsCollapsed ? 1 : 1 - PanelShare);

    private float BarShare => _tabBar.Thickness / Vector2.Dot(((LayoutRect)container.Transform).Size, Outwards);

    private bool _IsCollapsible => IsSmall
        || (Aspect > regularAspectRatioLimitVertical + kEpsilon && Aspect < regularAspectRatioLimitHorizontal - kEpsilon);

    /// <summary>Only where the game keeps a usable shape beside the bar.</summary>
    private bool _DisplayTabBarWhileCollapsed => IsSmall && (Screen.IsPortrait
        ? Aspect / (1 - BarShare) < compactAspectRatioLimitVertical
        : Aspect * (1 - BarShare) > compactAspectRatioLimitHorizontal);

    protected override void OnUpdate()
    {
        if (panel.AnchorMin != PanelCorner) MovePanel(Numbers.Clamp(SlideSpeed * Clock.FrameTime, 0, 1));
    }

    public void SetIsCollapsed(bool collapsed, bool animated)
    {
        IsCollapsed = collapsed;
        Rebuild(animated);
    }

    /// <summary>Does nothing for a content that is no tab of the hub.</summary>
    public void SelectTabContent(CommunityHubContent content)
    {
        if (!_tabs.Contains(content)) return;
        _selectedContentInTabs = content;
        if (IsCollapsed) SetIsCollapsed(collapsed: false, animated: true);
        else ShowSelected();
    }

    public void UpdateLayout() => Rebuild(animated: false);

    /// <summary>For another mode than the last, every screen and control is made anew from that mode's template.</summary>
    public void UpdateLayout(DisplayMode mode)
    {
        if (mode != _displayMode)
        {
            _displayMode = mode;
            foreach (CommunityHubContent content in Hub.CommunityHubContents) content.DisposeDisplayedContent();
            MakeControls();
        }
        UpdateLayout();
    }

    protected override void Follow() => UpdateLayout(Mode);

    private void MakeControls()
    {
        _tabBar?.Object.Destroy();
        _tabBar = Skin.tabBarPrefabs[_displayMode].Root.Copy(container).Get<TabBar>()!;
        _tabBar.OnTabBarDidSelectItem += _OnTabBarDidSelectItem;
        if (_tabBarAlignment != TabBar.TabAlignment.Unknown) _tabBar.Alignment = _tabBarAlignment;

        _expandCollapseButton?.Object.Destroy();
        _expandCollapseButton = Skin.expandCollapseButtonPrefabs[_displayMode].Root.Copy(container).Get<ExpandCollapseButton>()!;
        _expandCollapseButton.onExpandCollapseButtonClicked += ToggleCollapsed;
        _expandCollapseButton.Object.IsSwitchedOn = false;
    }

    private void _OnTabBarDidSelectItem(int tag)
    {
        if (tag < _tabs.Count) SelectTabContent(_tabs[tag]);
        else ToggleCollapsed();
    }

    private void ToggleCollapsed() => SetIsCollapsed(!IsCollapsed, animated: true);

    private void Rebuild(bool animated)
    {
        CommunityHub hub = Hub;
        _tabs = [.. hub.CommunityHubContents.Where(content => content.DisplayedLayout == CommunityHubContent.Layout.Tab)];
        if (!_tabs.Contains(_selectedContentInTabs!)) _selectedContentInTabs = _tabs.FirstOrDefault();
        IsCollapsed &= _IsCollapsible;
        ShowTabBar();
        float headersHeight = PlaceHeaders(hub.CommunityHubContents.Except(_tabs));
        PlaceTabs(IsSmall ? 0 : headersHeight);
        PlaceExpandCollapseButton(headersHeight);
        MovePanel(animated ? 0 : 1);
        foreach (LayoutRect rect in hub.TransformsToAutoLayout) (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, SafeAreaAnchorMax);
        hub.CallLayoutDidChangeEvent(SafeAreaAnchorMax);
    }

    /// <summary>One tab needs no bar, but on a small screen, where a further tab folds the panel away.</summary>
    private void ShowTabBar()
    {
        List<(int, TabIcons)> items = [.. _tabs.Select((tab, index) => (index, tab.ChooseTabIcons(Skin)))];
        if (IsSmall && _tabs.Count > 0)
            items.Insert(0, (_tabs.Count + 1, TabIcons.Always(Screen.IsPortrait
                ? IsCollapsed ? Skin.expandButtonInHorizontalTabBarIcon : Skin.collapseButtonInHorizontalTabBarIcon
                : IsCollapsed ? Skin.expandButtonInVerticalTabBarIcon : Skin.collapseButtonInVerticalTabBarIcon)));
        _tabBar.Show(items, Skin.tabPrefabs[_displayMode], isHorizontal: Screen.IsPortrait == IsSmall);
        _tabBar.Object.IsSwitchedOn = items.Count > 1 && (!IsCollapsed || _DisplayTabBarWhileCollapsed);
    }

    /// <summary>Returns how far they reach into the panel.</summary>
    private float PlaceHeaders(IEnumerable<CommunityHubContent> headers)
    {
        bool isAboveGame = Screen.IsPortrait && _tabs.Count > 0;
        float left = isAboveGame && _IsCollapsible && !IsSmall ? ((LayoutRect)_expandCollapseButton.Transform).Size.X : 0;
        float height = 0;
        if (IsSmall && _tabBar.Object.IsSwitchedOn) (left, height) = Screen.IsPortrait ? (0f, _tabBar.Thickness) : (_tabBar.Thickness, 0f);
        foreach (CommunityHubContent header in headers)
        {
            header.LoadDisplayedContent(container, _displayMode);
            LayoutRect rect = header.DisplayedContent!;
            rect.AnchorMin = rect.AnchorMax = new(1, isAboveGame && !IsSmall && !IsCollapsed ? GameShare : 1);
            rect.AnchoredPosition = new(-left, -height);
            height += rect.Size.Y;
            if (IsSmall) rect.Object.MoveToFirst();
        }
        return Screen.IsPortrait ? 0 : height;
    }

    private void PlaceTabs(float headersHeight)
    {
        float bar = _tabBar.Object.IsSwitchedOn ? _tabBar.Thickness : 0;
        panel.OffsetMax = new(0, -headersHeight);
        foreach (CommunityHubContent tab in _tabs)
        {
            tab.LoadDisplayedContent(panel.Object, _displayMode);
            tab.DisplayedContent!.Fill(top: _tabBar.IsHorizontal ? bar : 0, right: _tabBar.IsHorizontal ? 0 : bar);
        }
        ShowSelected();
    }

    private void PlaceExpandCollapseButton(float headersHeight)
    {
        var button = (LayoutRect)_expandCollapseButton.Transform;
        button.AnchorMin = button.AnchorMax = PanelCorner + Vector2.One - Outwards;
        (button.Pivot, button.AnchoredPosition) = (Vector2.One, new(0, -headersHeight));
        _expandCollapseButton.IsCollapsed = IsCollapsed;
        _expandCollapseButton.Object.IsSwitchedOn &= _IsCollapsible;
    }

    private void ShowSelected()
    {
        foreach (CommunityHubContent tab in _tabs)
            tab.DisplayedContent!.Object.IsSwitchedOn =
                tab == _selectedContentInTabs || tab.BackgroundActivity == CommunityHubContent.ActivityType.Active;
        _selectedContentInTabs?.DisplayedContent!.Object.MoveToLast();
        _tabBar.SelectedItemTag = _tabs.IndexOf(_selectedContentInTabs!);
    }

    private void MovePanel(float part)
    {
        bool arrives = part >= 1 || Vector2.Distance(panel.AnchorMin, PanelCorner) < kEpsilon / 10;
        panel.AnchorMin = arrives ? PanelCorner : Vector2.Lerp(panel.AnchorMin, PanelCorner, part);
        panel.AnchorMax = panel.AnchorMin + Vector2.One - Outwards * (1 - PanelShare);
        if (IsSmall) _tabBar.Place(Vector2.Zero, Vector2.One, top: 0);
        else _tabBar.Place(panel.AnchorMin, panel.AnchorMax, top: -panel.OffsetMax.Y);
    }
}
