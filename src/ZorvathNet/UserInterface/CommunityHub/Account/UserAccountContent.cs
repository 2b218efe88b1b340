namespace ZorvathNet.UserInterface;

/// <summary>The hub's tab with the player's account.</summary>
public sealed class UserAccountContent : CommunityHubContent
{
    public bool shouldDisplayCloseButton = true;

    public event Action? UserAccountDidClose;

    public event Action? UserDidLogOut;

    public override Layout DisplayedLayout => Layout.Tab;

    protected internal override TabIcons ChooseTabIcons(CommunityHubSkin skin) => skin.userAccountContentIcons;

    protected override PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin) => skin.userAccountContentPrefabs;

    protected override void OnLoaded(SceneObject root)
    {
        UserAccountContentController controller = root.Get<UserAccountContentController>()!;
        controller.closeButton.Object.IsSwitchedOn = shouldDisplayCloseButton;
        controller.UserAccountDidClose += () => UserAccountDidClose?.Invoke();
        controller.UserDidLogOut += () => UserDidLogOut?.Invoke();
    }
}
