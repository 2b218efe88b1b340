namespace ZorvathNet;

/// <summary>The templates of the hub's screens.</summary>
public sealed class CommunityHubSkin : DataAsset
{
    public Template tabPrefab = null!;
    public Template loginBannerContentPrefab = null!;
    public Template userAccountContentPrefab = null!;
    public Template consoleContentPrefab = null!;
}
