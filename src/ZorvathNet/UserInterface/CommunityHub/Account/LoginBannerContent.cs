namespace ZorvathNet.UserInterface;

/// <summary>A header for the hub that shows whether somebody is signed in.</summary>
public sealed class LoginBannerContent : CommunityHubContent
{
    public event Action? LoginBannerDidSelectAccount;

    public override Layout DisplayedLayout => Layout.Header;

    /// <summary>Null while the banner isn't shown.</summary>
    public LoginBannerContentController? Controller => DisplayedContent?.Get<LoginBannerContentController>();

    public bool AllowAutoCollapse
    {
        get;
        set
        {
            field = value;
            Controller?.AllowAutoCollapse = value;
        }
    } = true;

    protected override PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin) => skin.loginBannerContentPrefabs;

    protected override void OnLoaded(SceneObject root)
    {
        Controller!.AllowAutoCollapse = AllowAutoCollapse;
        Controller.LoginBannerDidSelectAccount += () => LoginBannerDidSelectAccount?.Invoke();
    }
}
