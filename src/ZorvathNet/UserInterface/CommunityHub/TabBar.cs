namespace ZorvathNet;

/// <summary>Lets the player choose among the hub's tabs, along the top or the right edge of their panel. One tab needs no bar.</summary>
public sealed class TabBar : Component
{
    public float Thickness = 64;

    private readonly List<Toggle> _tabs = [];

    public event Action<int>? OnTabBarDidSelectItem;

    /// <summary>The index of the tab that is on.</summary>
    public int SelectedItemTag
    {
        get => _tabs.FindIndex(tab => tab.IsOn);
        set
        {
            for (int i = 0; i < _tabs.Count; i++) _tabs[i].SetSilently(i == value);
        }
    }

    public void Show(string[] icons, bool isHorizontal)
    {
        foreach (Toggle tab in _tabs) tab.Object.Destroy();
        _tabs.Clear();
        Object.IsSwitchedOn = icons.Length > 1;
        Vector2 along = isHorizontal ? Vector2.UnitX : Vector2.UnitY, across = Vector2.One - along;
        var bar = (LayoutRect)Transform;
        (bar.AnchorMin, bar.AnchorMax, bar.OffsetMin, bar.OffsetMax) = (across, Vector2.One, -across * Thickness, Vector2.Zero);
        foreach ((int index, string icon) in icons.Index())
        {
            Toggle tab = CoreApplication.Instance.CommunityHubLauncher!.communityHubSkin.tabPrefab.Root.Copy(Object).Get<Toggle>()!;
            tab.Detail = icon;
            (tab.Rect.AnchorMin, tab.Rect.AnchorMax) = (along * index / icons.Length, along * (index + 1) / icons.Length + across);
            tab.Changed.Add(_ => OnTabBarDidSelectItem?.Invoke(index));
            _tabs.Add(tab);
        }
    }
}
