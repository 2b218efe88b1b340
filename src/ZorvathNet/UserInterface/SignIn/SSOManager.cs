using static ZorvathNet.UserInterface.SSOCreateNewAccountPanel;

namespace ZorvathNet.UserInterface;

/// <summary>
/// Leads a player through signing in, a forgotten password or a new account, one panel at a time. It keeps no password:
/// the gate tries it, and hears how the screen has ended.
/// </summary>
public sealed class SSOManager : Component
{
    private const string _kModuleName = "SSOManager";
    private const float _delayBetweenChecks = 0.25f;

    public SSOBasePanel DoYouHaveAnAccountPanel = null!;
    public SSOLoginAndPasswordPanel LoginPanel = null!;
    public SSOCreateNewAccountPanel CreateNewAccountPanel = null!;
    public SSOConfirmNewAccountPanel ConfirmNewAccountPanel = null!;
    public SSOValidateNewAccountPanel ValidateNewAccountPanel = null!;
    public SSOWelcomePanel WelcomePanel = null!;
    public SSOOKPanel OkPanel = null!;
    public Button OverlayCloseButton = null!;

    private readonly ScreenRequest _request = new();
    private SSOAuthenticate? _SSOAuthenticate;
    private OnSSOSucceeded? _onSSOSucceed;
    private AbortSSO? _abortSSO;

    private ResponsivePopUp Frame => Get<ResponsivePopUp>()!;

    /// <summary>A second screen doesn't open; whoever waits for a token hears from the first.</summary>
    public static void InstantiateSSO(
        SSOAuthenticate authenticate, OnSSOSucceeded successCallback, AbortSSO abortCallback, string? connectPath)
    {
        if (Stage.Find<SSOManager>() != null)
        {
            ZorvLogger.Error(_kModuleName, "Try to InstantiateSSO twice");
            return;
        }
        SSOManager screen = ResponsivePopUp.Open<SSOManager>(CoreApplication.Instance.InterfaceSkin.ssoPrefab);
        (screen._SSOAuthenticate, screen._onSSOSucceed, screen._abortSSO) = (authenticate, successCallback, abortCallback);
        // The service takes back a sign-in that it refuses. One that is still kept has met no service at all.
        if (StoredSignIn.ReadRefreshToken() == null) screen.ShowFirstQuestion();
        else screen.ShowError(KitText.Of("SSO.Error.StillSignedIn"), screen.Abort);
    }

    /// <param name="onComplete">Hears whether the address has been changed.</param>
    public static void InstantiateUpdateEmailPopUp(Action<bool>? onComplete)
    {
        if (Stage.Find<UpdateEmailPopUp>() == null)
        {
            ResponsivePopUp.Open<UpdateEmailPopUp>(CoreApplication.Instance.InterfaceSkin.updateEmailPopUpPrefab).Init(onComplete);
            return;
        }
        ZorvLogger.Error(_kModuleName, "Try to InstantiateUpdateEmailPopUp twice");
        onComplete?.Invoke(false);
    }

    public void Abort()
    {
        DropRequest();
        Frame.Close(() => _abortSSO?.Invoke());
    }

    public void DoYouHaveAnAccountPanel_Yes() => ShowLogin(CoreApplication.Instance.OAuthGate.LatestLoginName);

    public void DoYouHaveAnAccountPanel_No() => ShowCreation();

    public void LoginPanel_Yes()
    {
        if (!LoginPanel.AreRequirementsMet || LoginPanel.IsWaiting) return;
        OverlayCloseButton.Interactable = false;
        FindAccount(SSOBasePanel.YesButton, user =>
            _SSOAuthenticate!(user.LoginName ?? LoginPanel.LoginText, LoginPanel.Password, OnPasswordTried));
    }

    public void LoginPanel_Yes_Enter()
    {
        if (Keyboard.ReturnWentDown && LoginPanel.IsRunning) LoginPanel_Yes();
    }

    public void LoginPanel_No() => ShowFirstQuestion();

    public void LoginPanel_ResetPassword() => FindAccount(SSOLoginAndPasswordPanel.ResetButton, user =>
        _request.Run(new UserPasswordResetPasswordEndpoint(user.UserId), error =>
        {
            if (error != null) ShowError(KitText.UnableToConnect, ReturnToLogin);
            else ShowNews(KitText.FromGame("SSO.PasswordReset.Title"), KitText.FromGame("SSO.PasswordReset.Message"), ReturnToLogin);
        }));

    /// <summary>The answer about the address before is dropped: it says nothing about this one.</summary>
    public void ChooseALoginNamePanel_OnLoginNameInputChange()
    {
        DropRequest();
        string email = CreateNewAccountPanel.Email;
        bool isValid = EmailFormatValidator.IsValidEmail(email);
        CreateNewAccountPanel.ShowLoginNameState(isValid ? LoginState.Searching : email == "" ? LoginState.Empty : LoginState.BadFormat);
        if (isValid) Start(CheckAvailabilityRoutine(email));
    }

    public void ChooseALoginNamePanel_OnPasswordInputChange() => CreateNewAccountPanel.ShowPasswordStrength(-1);

    public void ChooseALoginNamePanel_Yes()
    {
        if (CreateNewAccountPanel.AreRequirementsMet) Show(ValidateNewAccountPanel);
    }

    public void ChooseALoginNamePanel_No() => ShowFirstQuestion();

    /// <summary>The way on for templates that ask for a new password twice.</summary>
    public void ShowConfirmation()
    {
        if (CreateNewAccountPanel.AreRequirementsMet) Show(ConfirmNewAccountPanel);
    }

    public void ShowConfirmation_Enter()
    {
        if (Keyboard.ReturnWentDown && CreateNewAccountPanel.IsRunning) ShowConfirmation();
    }

    public void ConfirmAccountPanel_OnConfirmationInputChange() =>
        ConfirmNewAccountPanel.ShowMatchingPasswords(ConfirmNewAccountPanel.Password == CreateNewAccountPanel.Password);

    public void ConfirmAccountPanel_Yes()
    {
        if (ConfirmNewAccountPanel.AreRequirementsMet) Show(ValidateNewAccountPanel);
    }

    public void ConfirmAccountPanel_Yes_Enter()
    {
        if (Keyboard.ReturnWentDown && ConfirmNewAccountPanel.IsRunning) ConfirmAccountPanel_Yes();
    }

    public void ConfirmAccountPanel_No() => ShowCreation();

    public void ValidateAccountPanel_OnHasRequiredAgeChange(bool value) => ValidateNewAccountPanel.HasRequiredAge(value);

    public void ValidateAccountPanel_Yes() => SignUp(ValidateNewAccountPanel, ValidateNewAccountPanel.SubscribeToNewsletter);

    public void ValidateAccountPanel_No() => ShowCreation();

    /// <summary>The way on for templates that offer the newsletter as a step of its own.</summary>
    public void ShowWelcome()
    {
        if (ValidateNewAccountPanel.AreRequirementsMet) Show(WelcomePanel);
    }

    public void WelcomePanel_Yes() => SignUp(WelcomePanel, wantsNewsletter: true);

    public void WelcomePanel_No() => SignUp(WelcomePanel, wantsNewsletter: false);

    private void ShowFirstQuestion() => Show(DoYouHaveAnAccountPanel);

    private void ShowCreation() => Show(CreateNewAccountPanel);

    private void FindAccount(int waitingButton, Action<UserSearchResult> onFound)
    {
        string login = LoginPanel.LoginText;
        UserSearchEndpoint search;
        try
        {
            search = EmailFormatValidator.IsValidEmail(login) ? new UserSearchByEmailEndpoint(login) : new SearchByLoginEndpoint(login);
        }
        catch (ArgumentException refusal)
        {
            ZorvLogger.Error(_kModuleName, refusal.Message);
            RefuseLogin("SSO.LoginPanel.LoginEmailInvalidMessage", LoginPanel.inputField);
            return;
        }
        LoginPanel.SwitchWaitingPanelMode(isWaiting: true, waitingButton);
        _request.Run(search, (page, error) =>
        {
            if (page?.Elements is [var user, ..]) onFound(user);
            else if (page != null) RefuseLogin("SSO.Error.LoginOrEmailNotFound", LoginPanel.inputField);
            else if (error is ApiResponseError)
                ShowError($"{KitText.FromGame("SSO.Error.LoginOrEmailNotFound")}\n{error}", () => ShowLogin(null));
            else ShowError(KitText.UnableToConnect, () => ShowLogin(null));
        });
    }

    private void OnPasswordTried(OAuthError? error)
    {
        if (error == null) Succeed();
        else if (error.status is >= 400 and < 500) RefuseLogin("SSO.Error.BadLoginPasswordCombination", LoginPanel.passwordInputField);
        else ShowError($"{KitText.UnableToConnect}\n\n{error}", ReturnToLogin);
    }

    private void RefuseLogin(string textKey, TextField wrong)
    {
        OverlayCloseButton.Interactable = true;
        LoginPanel.DisplayErrorMessage(KitText.FromGame(textKey), wrong);
    }

    private IEnumerator CheckAvailabilityRoutine(string email)
    {
        yield return Wait.Seconds(_delayBetweenChecks);
        _request.Run(new UserSearchByEmailEndpoint(email), (page, _) =>
        {
            if (page == null) ShowError(KitText.UnableToConnect, ShowCreation);
            else CreateNewAccountPanel.ShowLoginNameState(page.TotalElement > 0 ? LoginState.Unavailable : LoginState.Available);
        });
    }

    private void SignUp(SSOBasePanel asking, bool wantsNewsletter)
    {
        if (!asking.AreRequirementsMet || !CreateNewAccountPanel.AreRequirementsMet) return;
        (string email, string password) = (CreateNewAccountPanel.Email, CreateNewAccountPanel.Password);
        asking.SwitchWaitingPanelMode(isWaiting: true, SSOBasePanel.YesButton);
        OverlayCloseButton.Interactable = false;
        _request.Run(new UserUserSignUpEndpoint(null, password, email, wantsNewsletter), (_, error) =>
        {
            if (error == null) _SSOAuthenticate!(email, password, OnNewAccountTried);
            else if (error is ApiResponseError) ShowError(KitText.Of("SSO.Error.UnexpectedSignUpError"), ShowFirstQuestion);
            else ShowError(KitText.UnableToConnect, () => Show(asking));
        });
    }

    /// <summary>The account exists, however this has ended.</summary>
    private void OnNewAccountTried(OAuthError? error)
    {
        string title = KitText.FromGame("SSO.AccountCreationSuccess.Title");
        if (error != null) ShowNews(title, KitText.Of("SSO.AccountCreationSuccess.LoginErrorMessage"), ShowFirstQuestion);
        else ShowNews(title, KitText.FromGame("SSO.AccountCreationSuccess.Message"), Succeed);
        OverlayCloseButton.Interactable = error != null;
    }

    private void Succeed() => Frame.Close(() => _onSSOSucceed?.Invoke());

    private void ReturnToLogin() => ShowLogin(LoginPanel.LoginText);

    private void ShowLogin(string? initialLoginName)
    {
        HideAll();
        LoginPanel.Show(initialLoginName);
    }

    private void ShowError(string message, Action onOk)
    {
        HideAll();
        OkPanel.Show(KitText.ErrorTitle, message, onOk, SSOOKPanel.MessageType.Error);
    }

    private void ShowNews(string title, string message, Action onOk)
    {
        HideAll();
        OkPanel.Show(title, message, onOk, SSOOKPanel.MessageType.Standard);
    }

    private void Show(SSOBasePanel panel)
    {
        HideAll();
        panel.Show();
    }

    /// <summary>A request belongs to the panel that has made it, and ends with it.</summary>
    private void HideAll()
    {
        foreach (SSOBasePanel panel in Object.FindAllBelow<SSOBasePanel>()) panel.Hide();
        OkPanel.Hide();
        DropRequest();
        OverlayCloseButton.Interactable = true;
    }

    private void DropRequest()
    {
        StopRoutines();
        _request.Abort();
    }
}
