using ZorvathNet.Foundation;
using ZorvathNet.Foundation.Localization;
using ZorvathNet.Network;
using ZorvathNet.Network.RestApi;
using ZorvathNet.UserInterface;

namespace Orvik.Qelm.Titlescene;

/// <summary>The title's way to the player's account: it signs them in, or shows the account, or says that there is no service.</summary>
public sealed class UIAccountEntry : Component
{
    public Label Text = null!;
    public UIDialogAlpha NoServiceNotice = null!;

    private OAuthGate? _gate;
    private Routine? _signIn;

    protected override void OnCreated()
    {
        if (CoreApplication.IsServiceSet)
        {
            _gate = CoreApplication.Instance.OAuthGate;
            _gate.OnUserDetailsUpdated += Show;
            PersistentGameObject.Instance.LanguageSwitched += FollowLanguage;
            FollowLanguage();
        }
        Refresh();
    }

    protected override void OnDestroyed()
    {
        _gate?.OnUserDetailsUpdated -= Show;
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= FollowLanguage;
    }

    /// <summary>Offers to sign in only where that is missing: without the network, a player stays signed in.</summary>
    public void Refresh()
    {
        if (CloudSaveController.IsSignedIn && _gate?.UserDetails?.LoginName is { } name) Text.Text = name;
        else Text.Term = _gate is { RefreshToken: null } ? "UI_SIGN_IN" : "UI_ACCOUNT";
    }

    public void OnClicked()
    {
        // The service may take seconds to answer.
        if (_signIn is { IsRunning: true }) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        TitlescreenController menu = TitlesceneController.Instance.Titlescreen;
        if (_gate == null) NoServiceNotice.Show();
        else if (!_gate.HasPrivateToken) _signIn = menu.Start(SignInRoutine(_gate, menu));
        else
        {
            // The account may be missing since the sign-in.
            if (_gate.UserDetails == null) _gate.UpdateUserDetails(null, checkEmailValidity: false);
            menu.Start(OpenRoutine(menu));
        }
    }

    public void OnAccountClosed() => AudioController.Post(AudioConstants.UI_MENU_CLOSE);

    /// <summary>A sign-in that was kept needs no password, but the service. While that is away, the player can at least sign out.</summary>
    private static IEnumerator SignInRoutine(OAuthGate gate, TitlescreenController menu)
    {
        if (gate.RefreshToken != null) yield return CloudSaveController.Instance.ReconnectRoutine();
        CloudSaveController.Instance.TellProblemsAnew();
        if (gate.HasPrivateToken) menu.OnZorvConnectionSuccessful();
        else if (gate.RefreshToken == null) menu.ZorvConnect.OnConnect();
        else OfferSignOut(gate, menu);
    }

    private static void OfferSignOut(OAuthGate gate, TitlescreenController menu)
    {
        AlertController question = AlertController.InstantiateAlertController(
            OrvikLocalization.Get("UI_OFFLINE"), OrvikLocalization.Get("UI_OFFLINE_SIGN_OUT"));
        question.AddAction(OrvikLocalization.Get("UI_BACK"), AlertController.ButtonStyle.Cancel);
        question.AddAction(OrvikLocalization.Get("UI_SIGN_OUT"), AlertController.ButtonStyle.Destructive, () =>
        {
            gate.LogOut();
            // Even if the cloud is back by now, no campaign leaves: so the players were told.
            CoreApplication.Instance.DisposeAWS();
            menu.OnZorvConnectLogout();
        });
    }

    /// <summary>
    /// New campaigns go up first, before the player may sign out. When the line beside has asked for the press, doing what it
    /// says is enough. If that fails or is put off, the account opens all the same.
    /// </summary>
    private static IEnumerator OpenRoutine(TitlescreenController menu)
    {
        CloudSaveController cloud = CloudSaveController.Instance;
        UITitlescreen panels = UITitlescreen.Instance;
        bool wasAskedFor = cloud.HasFailed || cloud.HasDispute || cloud.HasOpenQuestion;
        cloud.TellProblemsAnew();
        menu.OnZorvConnectClicked();
        if (wasAskedFor && !CloudSaveController.HasInternetConnection) panels.PanelZorvConnectNoConnection.Show();
        while (!cloud.IsSynced || cloud.HasNewsToRead || panels.PanelZorvConnectSyncFailed.IsVisible
            || panels.PanelZorvConnectNoConnection.IsVisible)
            yield return Wait.Frame;
        if (!wasAskedFor || cloud.HasFailed || cloud.HasDispute || cloud.HasOpenQuestion)
            UITitlescreen.Instance.ZorvConnectAccountDetails.OnAccountDetails();
    }

    /// <summary>A player who has signed in elsewhere than here gets no sync that would renew the line beside.</summary>
    private void Show(User? user)
    {
        Refresh();
        if (CloudSaveController.IsInitialized && CloudSaveController.Instance.IsSynced) Get<UICloudState>()?.Refresh();
    }

    private static void FollowLanguage()
    {
        CoreApplication services = CoreApplication.Instance;
        LocalizationManager.Language language = LocalizationManager.GetLanguageFromString(OrvikLocalization.GetCurrentLanagueCode());
        if (!services.supportedLanguages.Contains(language)) language = LocalizationManager.DefaultLanguage;
        if (services.LocalizationManager.CurrentLanguage != language) services.LocalizationManager.CurrentLanguage = language;
    }
}
