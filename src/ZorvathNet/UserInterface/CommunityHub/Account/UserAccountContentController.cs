/*
 * Polls the gate each frame and shows one of three things: the account, a sign of activity while a
 * token has no user record yet, or a hint that nobody is signed in. Fill writes the details only
 * when another record arrives. The click handlers start the slower work: signing out passes
 * through a question and a second check, the password mail through a ScreenRequest, and the
 * player's web page through a coroutine that first asks for a code.
 */
using System.Globalization;
using static Rendmark.Engine.Web.Network;

namespace ZorvathNet.UserInterface;

/// <summary>Shows who is signed in, and lets them sign out, mend their address or ask for a new password.</summary>
public sealed class UserAccountContentController : Component
{
    public SceneObject content = null!;
    public SceneObject activityIndicator = null!;
    public SceneObject notAuthenticatedIndicator = null!;
    public Label title = null!;
    public Image avatarImage = null!;
    public Label nameLabel = null!;
    public Color nameColor;
    public Color missingNameColor;
    public Label loginNameLabel = null!;
    public Label userIdentifierLabel = null!;
    public Label emailLabel = null!;
    public Label registeredLabel = null!;
    public SceneObject coppaIndicator = null!;
    public Label awsIdCopiedLabel = null!;
    public Button closeButton = null!;
    public Button logoutButton = null!;
    public Button getMyPasswordButton = null!;
    public Button updateMyEmailButton = null!;
    public Label getMyPasswordResultLabel = null!;
    public FontSizeHomogenizer[] fontSizeHomogenizers = [];

    private readonly ScreenRequest _passwordMail = new();
    private AvatarManager.RetrievalHandle? _avatarRetrievalHandle;
    /// <summary>
    /// Null makes the next record fill the screen. OnDisabled and a lost token both clear it, so
    /// even the same record is written again afterwards.
    /// </summary>
    private User? _shownUser;
    private bool _displaySDKVersion;

    public event Action? UserAccountDidClose;

    public event Action? UserDidLogOut;

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    /// <summary>Signing out deletes slots, which must wait while files are on their way.</summary>
    private static bool MaySignOut => GameHooks.IsCloudSaveIdle?.Invoke() != false;

    protected override void OnEnabled()
    {
        _updateTitle();
        // Brings the screen up to date at once instead of leaving the former state until the next
        // update.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        User? user = Gate.HasPrivateToken ? Gate.UserDetails : null;
        content.IsSwitchedOn = user != null;
        activityIndicator.IsSwitchedOn = Gate.HasPrivateToken && user == null;
        notAuthenticatedIndicator.IsSwitchedOn = !Gate.HasPrivateToken;
        // Asked every frame, since file transfers can begin and end while the screen is open.
        // Without a hook signing out is allowed, because null differs from false.
        if (logoutButton.Interactable != MaySignOut) logoutButton.Interactable = MaySignOut;
        // Every change, such as another address, comes as a new record.
        if (user != null && !ReferenceEquals(user, _shownUser)) Fill(user);
        _shownUser = user;
    }

    protected override void OnDisabled()
    {
        _passwordMail.Abort();
        _avatarRetrievalHandle?.Abort();
        _shownUser = null;
    }

    public void OnCloseButtonClicked() => UserAccountDidClose?.Invoke();

    public void OnLogoutButtonClicked()
    {
        AlertController question = AlertController.InstantiateAlertController(
            KitText.Of("CommunityHub.UserAccount.LogOut.Title"), KitText.Of("CommunityHub.UserAccount.LogOut.Message"));
        question.AddAction(KitText.Of("Standard.Back"), AlertController.ButtonStyle.Cancel);
        question.AddAction(KitText.Of("CommunityHub.UserAccount.LogOut"), AlertController.ButtonStyle.Destructive, OnLogoutButtonConfirmed);
    }

    public void OnGetMyPasswordButtonClicked()
    {
        // Locked before the request starts, so a second click can't ask for another mail
        // meanwhile.
        getMyPasswordButton.Interactable = false;
        // There are three endings: no error reports the mail as sent, a status of 0 or less
        // unlocks the button, and another status, such as 404, removes the button and shows that
        // error's text.
        _passwordMail.Run(new UserPasswordResetPasswordEndpoint(), error =>
        {
            if (error is { status: <= 0 })
            {
                // Nobody has answered, so the player may try again.
                getMyPasswordButton.Interactable = true;
                AlertController.Tell(KitText.ErrorTitle, KitText.UnableToConnect);
                return;
            }
            // The button goes, so the keys go on from it first.
            if (EventSystem.Current?.Listening == getMyPasswordButton.Object)
                CoreApplication.Instance.UINavigationManager.MoveFocus(UINavigationManager.Direction.Down);
            // It stays away, after a refusal too, until Fill runs again and finds a valid address.
            getMyPasswordButton.Object.IsSwitchedOn = false;
            getMyPasswordResultLabel.ShowIfAny(error == null ? KitText.Of("CommunityHub.UserAccount.EmailSent")
                : KitText.Error(error.status));
        });
    }

    public void OnUpdateMyEmailButtonClicked() => SSOManager.InstantiateUpdateEmailPopUp(null);

    public void OnEditMyAccountButtonClicked() => CoreApplication.ExecuteCoroutine(RedirectToMyPlayerPage());

    /// <summary>Copies what support needs to find the player's files.</summary>
    public void OnUserNameButtonClicked()
    {
        // Without a configuration or an identity, nothing follows the colon: a product called Abc
        // gives "ABC:".
        Clipboard.Text = $"{ProgramFacts.ProductName.ToUpperInvariant()}:{CoreApplication.Instance.AWSConfiguration?.IdentityId}";
        awsIdCopiedLabel.Object.IsSwitchedOn = true;
    }

    public void OnToggleSDKVersion()
    {
        _displaySDKVersion = !_displaySDKVersion;
        _updateTitle();
    }

    /// <summary>The way to the cloud is left to the game, which may still have to look there.</summary>
    private void OnLogoutButtonConfirmed()
    {
        // The question may be answered long after it was asked, when the screen is gone or a
        // transfer has begun, so both are checked again.
        if (IsDestroyed || !MaySignOut) return;
        Gate.LogOut();
        UserDidLogOut?.Invoke();
    }

    private void _updateTitle() =>
        title.Text = _displaySDKVersion ? $"Version {SDKVersionManager.Version}" : KitText.Of("CommunityHub.UserAccount.Title");

    private void Fill(User user)
    {
        // The colour depends on the record's name alone, so the substitute text gets
        // missingNameColor whether it comes from the hook or is empty.
        nameLabel.Text = user.Name ?? GameHooks.Localize?.Invoke("UI_NAME_NOT_SET") ?? "";
        nameLabel.Color = user.Name == null ? missingNameColor : nameColor;
        (loginNameLabel.Text, userIdentifierLabel.Text, emailLabel.Text) = (user.LoginName ?? "", $"# {user.UserId}", user.Email ?? "");
        registeredLabel.Text = user.JoinDate?.ToString("d", CultureInfo.CurrentCulture) ?? "?";
        coppaIndicator.IsSwitchedOn = user.Coppa == true;
        // An unknown validity counts as not valid: null hides this button and shows the one for
        // changing the address, so just one of the two is on.
        getMyPasswordButton.Interactable = getMyPasswordButton.Object.IsSwitchedOn = user.EmailValid == true;
        updateMyEmailButton.Object.IsSwitchedOn = user.EmailValid != true;
        getMyPasswordResultLabel.ShowIfAny(null);
        if (user.UserId > 0) _avatarRetrievalHandle = CoreApplication.Instance.AvatarManager?.LoadPlayerAvatar(user.UserId, avatarImage);
        // Comes after the texts above, which may need another size now.
        foreach (FontSizeHomogenizer group in fontSizeHomogenizers) group.SetNeedsFontSizeUpdate();
    }

    /// <summary>With a code the site signs the player in by itself; without one it asks them.</summary>
    private static IEnumerator RedirectToMyPlayerPage()
    {
        NetworkParameters settings = Gate.NetworkParameters;
        // Stays the target unless a code arrives, so a failed request still leads to the site.
        string page = "/profile";
        // The client's id and secret are posted only to an address that passes this check.
        if (IsSecure(settings.WebSiteURL))
        {
            WebRequest request = WebForm.Post($"{settings.WebSiteURL}/main/v2/oauth/cl2is/code",
                [new("client_id", settings.RestAPIClientId), new("client_secret", settings.RestAPIClientSecret)]);
            request.Send();
            yield return request;
            // An empty code counts as none. Escaping keeps characters such as + or & from breaking
            // up the values: "a+b" becomes "a%2Bb". They follow the #, a part that browsers don't
            // send to the server.
            if (request.Outcome == WebOutcome.Success && request.ReadRecord<RedirectResponseJson>()?.code is { Length: > 0 } code)
                page = $"/main/v2/oauth/cl2is/token#code={Uri.EscapeDataString(code)}&access_token={Uri.EscapeDataString(Gate.AccessToken ?? "")}";
        }
        // The address told is the plain profile page, so the code and the token appear neither in
        // the notice nor on the clipboard.
        if (!Browser.Open(settings.WebSiteURL + page)) TellAddress($"{settings.WebSiteURL}/profile");
    }

    /// <summary>For players whose system opens no browser.</summary>
    private static void TellAddress(string page)
    {
        AlertController notice = AlertController.InstantiateAlertController(
            KitText.Of("CommunityHub.UserAccount.NoBrowser.Title"), $"{KitText.Of("CommunityHub.UserAccount.NoBrowser.Message")}\n{page}");
        notice.AddAction(KitText.Of("Standard.Back"), AlertController.ButtonStyle.Cancel);
        notice.AddAction(KitText.Of("CommunityHub.UserAccount.NoBrowser.Copy"), AlertController.ButtonStyle.Default,
            () =>
            {
                Clipboard.Text = page;
                AlertController.Tell(KitText.Of("CommunityHub.UserAccount.NoBrowser.Copied"), page);
            });
    }

    private sealed class RedirectResponseJson
    {
        public string? code;
    }
}
