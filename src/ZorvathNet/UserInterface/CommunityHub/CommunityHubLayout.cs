namespace ZorvathNet;

/// <summary>
/// Places the hub's screens: headers in the upper right corner, and tabs in a panel that takes a quarter of the window.
/// In a nearly square window the panel lies over the game instead of beside it, and can slide away.
/// </summary>
public sealed class CommunityHubLayout : DisplayFollower
{
    private const float kEpsilon = 0.01f;
    private const float GameShare = 0.75f;
    private const float SlideSpeed = 10;

    public SceneObject container = null!;

    /// <summary>Holds the tab bar and the tab in front.</summary>
    public LayoutRect panel = null!;

    public TabBar tabBar = null!;

    /// <summary>Covers the game while the account's tab is open.</summary>
    public Button ButtonCloseUserAccountContent = null!;

    public float regularAspectRatioLimitHorizontal = 16 / 11f;
    public float regularAspectRatioLimitVertical = 11 / 16f;

    private List<CommunityHubContent> _tabs = [];
    private CommunityHubContent? _selectedContentInTabs;
    private Vector2 _panelCorner;

    public bool IsCollapsed { get; private set; }

    /// <summary>The upper right corner of what is left to the game, in parts of the window.</summary>
    public Vector2 SafeAreaAnchorMax => _tabs.Count == 0 || _IsCollapsible ? Vector2.One : Vector2.One - Outwards * (1 - GameShare);

    private CommunityHub Hub => Object.FindAbove<CommunityHub>()!;

    /// <summary>The side of the window on which the panel lies.</summary>
    private static Vector2 Outwards => Screen.IsPortrait ? Vector2.UnitY : Vector2.UnitX;

    private bool _IsCollapsible => CoreApplication.Instance.Preferences.Aspect is var aspect
        && aspect > regularAspectRatioLimitVertical + kEpsilon && aspect < regularAspectRatioLimitHorizontal - kEpsilon;

    protected override void OnCreated() => tabBar.OnTabBarDidSelectItem += index => SelectTabContent(_tabs[index]);

    protected override void OnUpdate()
    {
        if (panel.AnchorMin != _panelCorner) MovePanel(Numbers.Clamp(SlideSpeed * Clock.FrameTime, 0, 1));
    }

    public void SetIsCollapsed(bool collapsed, bool animated)
    {
        IsCollapsed = collapsed && _IsCollapsible;
        _panelCorner = Outwards * (IsCollapsed ? 1 : GameShare);
        if (!animated) MovePanel(1);
    }

    /// <summary>Does nothing for a content that is no tab of the hub.</summary>
    public void SelectTabContent(CommunityHubContent content)
    {
        if (!_tabs.Contains(content)) return;
        _selectedContentInTabs = content;
        SetIsCollapsed(collapsed: false, animated: true);
        ShowSelected();
    }

    public void UpdateLayout()
    {
        CommunityHub hub = Hub;
        _tabs = [.. hub.CommunityHubContents.Where(content => content.DisplayedLayout == CommunityHubContent.Layout.Tab)];
        if (!_tabs.Contains(_selectedContentInTabs!)) _selectedContentInTabs = _tabs.FirstOrDefault();
        SetIsCollapsed(IsCollapsed, animated: false);
        PlaceTabs(headersHeight: PlaceHeaders(hub.CommunityHubContents.Except(_tabs)));
        foreach (LayoutRect rect in hub.TransformsToAutoLayout) (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, SafeAreaAnchorMax);
        hub.CallLayoutDidChangeEvent(SafeAreaAnchorMax);
    }

    protected override void Follow() => UpdateLayout();

    /// <summary>Returns how far they reach into the panel.</summary>
    private float PlaceHeaders(IEnumerable<CommunityHubContent> headers)
    {
        bool isBelowPanel = Screen.IsPortrait && _tabs.Count > 0 && !IsCollapsed;
        float height = 0;
        foreach (CommunityHubContent header in headers)
        {
            header.LoadDisplayedContent(container);
            LayoutRect rect = header.DisplayedContent!;
            rect.AnchorMin = rect.AnchorMax = new(1, isBelowPanel ? GameShare : 1);
            rect.AnchoredPosition = new(0, -height);
            height += rect.Size.Y;
        }
        return Screen.IsPortrait ? 0 : height;
    }

    private void PlaceTabs(float headersHeight)
    {
        tabBar.Show([.. _tabs.Select(tab => tab.TabIcon)], isHorizontal: !Screen.IsPortrait);
        float bar = _tabs.Count > 1 ? tabBar.Thickness : 0;
        panel.OffsetMax = new(0, -headersHeight);
        foreach (CommunityHubContent tab in _tabs)
        {
            tab.LoadDisplayedContent(panel.Object);
            tab.DisplayedContent!.Fill(top: Screen.IsPortrait ? 0 : bar, right: Screen.IsPortrait ? bar : 0);
        }
        ShowSelected();
    }

    private void ShowSelected()
    {
        foreach (CommunityHubContent tab in _tabs)
            tab.DisplayedContent!.Object.IsSwitchedOn = tab == _selectedContentInTabs || tab.IsActiveInBackground;
        _selectedContentInTabs?.DisplayedContent!.Object.MoveToLast();
        tabBar.SelectedItemTag = _tabs.IndexOf(_selectedContentInTabs!);
    }

    private void MovePanel(float part)
    {
        bool arrives = part >= 1 || Vector2.Distance(panel.AnchorMin, _panelCorner) < kEpsilon / 10;
        panel.AnchorMin = arrives ? _panelCorner : Vector2.Lerp(panel.AnchorMin, _panelCorner, part);
        panel.AnchorMax = panel.AnchorMin + Vector2.One - Outwards * GameShare;
    }
}
