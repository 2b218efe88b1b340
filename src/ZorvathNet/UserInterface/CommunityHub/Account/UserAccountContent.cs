/*
 * Supplies the account tab from the skin's templates and passes its controller's events on, so
 * subscribers can stay with this object when the screen is loaded anew.
 */
namespace ZorvathNet.UserInterface;

/// <summary>The hub's tab with the player's account.</summary>
public sealed class UserAccountContent : CommunityHubContent
{
    /// <summary>
    /// Read only in OnLoaded, so a change shows at the next loading.
    /// </summary>
    public bool shouldDisplayCloseButton = true;

    public event Action? UserAccountDidClose;

    public event Action? UserDidLogOut;

    public override Layout DisplayedLayout => Layout.Tab;

    /// <summary>Null while the tab isn't shown.</summary>
    public UserAccountContentController? Controller => DisplayedContent?.Get<UserAccountContentController>();

    protected internal override TabIcons ChooseTabIcons(CommunityHubSkin skin) => skin.userAccountContentIcons;

    protected override PerDisplayModeGameObject ChooseTemplates(CommunityHubSkin skin) => skin.userAccountContentPrefabs;

    protected override void OnLoaded(SceneObject root)
    {
        // Not null here if the template carries the controller, since DisplayedContent is set
        // before OnLoaded runs.
        UserAccountContentController controller = Controller!;
        controller.closeButton.Object.IsSwitchedOn = shouldDisplayCloseButton;
        controller.UserAccountDidClose += () => UserAccountDidClose?.Invoke();
        controller.UserDidLogOut += () => UserDidLogOut?.Invoke();
    }
}
