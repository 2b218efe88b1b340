namespace ZorvathNet.UserInterface;

/// <summary>The templates of the hub's screens, and the signs on their tabs: on a small screen, one more tab folds them away.</summary>
public sealed class CommunityHubSkin : DataAsset
{
    public PerDisplayModeGameObject expandCollapseButtonPrefabs = new();
    public PerDisplayModeGameObject tabBarPrefabs = new();
    public PerDisplayModeGameObject tabPrefabs = new();
    public PerDisplayModeGameObject loginBannerContentPrefabs = new();
    public PerDisplayModeGameObject userAccountContentPrefabs = new();
    public PerDisplayModeGameObject consoleContentPrefabs = new();
    public PerDisplayModeGameObject sampleContentPrefabs = new();
    public TabIcons userAccountContentIcons = new();
    public TabIcons consoleContentIcons = new();
    public TabIcons sampleContentIcons = new();
    public string collapseButtonInHorizontalTabBarIcon = "";
    public string expandButtonInHorizontalTabBarIcon = "";
    public string collapseButtonInVerticalTabBarIcon = "";
    public string expandButtonInVerticalTabBarIcon = "";
}
