/*
 * Lets a signed-in player through, or opens a pop-up that stays until the account is confirmed or
 * the player closes it. The static check decides which, and hands its completion to the pop-up,
 * which answers true or false when it closes. One panel cycles through help messages, resends the
 * mail and reloads the user; the other changes the address. Confirmation is noticed only through
 * the gate's user update event, so the buttons never report success themselves. Both panels share
 * one request, which is aborted on going back and on closing.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Waits for the player to confirm the account's e-mail address, and helps when the mail doesn't come.</summary>
public sealed class ValidatedAccountPopUp : Component
{
    private const string Texts = "SSO.ValidatedAccountMessageBoxController.";
    private const int HelpWithAddress = 2;
    /// <summary>
    /// The HTTP status that gets the same text as typing the current address again.
    /// </summary>
    private const int Conflict = 409;
    private const float OtherDotAlpha = 0.25f;

    [Saved] private SceneObject _confirmAccountPanel = null!;
    [Saved] private Label _message = null!;
    /// <summary>
    /// One dot for each help message, so their number sets how many messages there are. At least
    /// one is needed, as the index is taken modulo the length.
    /// </summary>
    [Saved] private Graphic[] _messageIndexIndicator = [];
    [Saved] private ActivityIndicatorButton _sendAgainButton = null!;
    [Saved] private ActivityIndicatorButton _changeEmailButton = null!;
    [Saved] private ActivityIndicatorButton _tryAgainButton = null!;
    [Saved] private SceneObject _changeEmailPanel = null!;
    [Saved] private TextField _emailInputField = null!;
    [Saved] private Label _errorMessage = null!;
    [Saved] private ActivityIndicatorButton _submitButton = null!;

    private readonly ScreenRequest _request = new();
    /// <summary>
    /// The gate that was subscribed to, kept so that the handler is removed from that same one.
    /// </summary>
    private OAuthGate? _followed;
    private int _currentHelpMessageIndex;
    private Action<bool>? _completion;

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    private static string CurrentEmail => Gate.UserDetails?.Email ?? "";

    /// <summary>Answers true at once for an account that is confirmed or still young; otherwise the player is asked.</summary>
    public static void CheckRequiredValidatedAccount(Action<bool>? completion, int numberOfDaysAllowedWithoutAccountConfirmation)
    {
        User? user = Gate.UserDetails;
        // An account that joined 3 days ago passes a limit of 7, but not a limit of 3. With no
        // user or no join date the comparison with null is false, so the player is asked.
        if (user?.Validated == true || (DateTime.Now - user?.JoinDate)?.TotalDays < numberOfDaysAllowedWithoutAccountConfirmation)
            completion?.Invoke(true);
        else if (ZorvTester.Test(Stage.Find<ValidatedAccountPopUp>() == null, ZorvLogger.Severity.Error,
            nameof(ValidatedAccountPopUp), "Try to ValidatedAccountPopUp twice"))
            ResponsivePopUp.Open<ValidatedAccountPopUp>(CoreApplication.Instance.InterfaceSkin.validatedAccountPopUpPrefab)._completion =
                completion;
        else completion?.Invoke(false);
    }

    protected override void OnEnabled()
    {
        (_followed = Gate).OnUserDetailsUpdated += _OnUserDetailsUpdated;
        OnCancelEmailChangeClicked();
    }

    protected override void OnDisabled() => _followed?.OnUserDetailsUpdated -= _OnUserDetailsUpdated;

    public void OnMessageButtonClicked()
    {
        // With three dots the index goes 0, 1, 2 and back to 0.
        _currentHelpMessageIndex = (_currentHelpMessageIndex + 1) % _messageIndexIndicator.Length;
        ShowHelpMessage();
    }

    public void OnCloseButtonClicked() => _Dismiss(success: false);

    public void OnSendAgainButtonClicked()
    {
        WaitOn(_sendAgainButton);
        _request.Run(new UserEmailNewsletterUpdateEmailEndpoint(CurrentEmail), _ => WaitOn(null));
    }

    public void OnTryAgainButtonClicked()
    {
        WaitOn(_tryAgainButton);
        // This doesn't run through _request, so Abort can't stop it, and the pop-up may be gone
        // when the answer comes; hence OrNone.
        Gate.UpdateUserDetails(() => this.OrNone()?.WaitOn(null), checkEmailValidity: false);
    }

    public void OnChangeEmailButtonClicked()
    {
        (_confirmAccountPanel.IsSwitchedOn, _changeEmailPanel.IsSwitchedOn) = (false, true);
        (_emailInputField.Text, _submitButton.Waiting) = (CurrentEmail, false);
        _errorMessage.ShowIfAny(null);
        OnEmailValueChanged();
        _emailInputField.StartEditing();
    }

    public void OnEmailValueChanged() => _submitButton.Interactable = EmailFormatValidator.IsValidEmail(_emailInputField.Text);

    public void OnConfirmEmailChangeClicked()
    {
        string identical = KitText.Of(Texts + "ChangeEmailIdentical");
        // Waiting doubles as the decision to send: an unchanged address leaves it false, shows the
        // error and ends here.
        _submitButton.Waiting = _emailInputField.Text != CurrentEmail;
        _errorMessage.ShowIfAny(_submitButton.Waiting ? null : identical);
        if (!_submitButton.Waiting) return;
        _request.Run(new UserEmailNewsletterUpdateEmailEndpoint(_emailInputField.Text), error =>
        {
            _submitButton.Waiting = false;
            if (error != null) _errorMessage.ShowIfAny(DescribeRefusal(error));
            else
            {
                // CurrentEmail comes from the loaded user, not from the field, so the user is
                // reloaded after going back to the first panel.
                OnCancelEmailChangeClicked();
                OnTryAgainButtonClicked();
            }
        });
    }

    public void OnCancelEmailChangeClicked()
    {
        _request.Abort();
        (_confirmAccountPanel.IsSwitchedOn, _changeEmailPanel.IsSwitchedOn) = (true, false);
        ShowHelpMessage();
    }

    /// <summary>Why the account still has its old address.</summary>
    internal static string DescribeRefusal(WebError error) => error.status switch
    {
        <= 0 => KitText.UnableToConnect,
        Conflict => KitText.Of(Texts + "ChangeEmailIdentical"),
        _ => KitText.Error(error),
    };

    private void ShowHelpMessage()
    {
        int index = _currentHelpMessageIndex;
        // Index 0 reads "Message", 1 reads "HelpMessage1", and 2 reads "HelpMessage2" with the
        // current address added at its end.
        _message.Text = KitText.Of(Texts + (index == 0 ? "Message" : $"HelpMessage{index}"))
            + (index == HelpWithAddress ? CurrentEmail : "");
        for (int i = 0; i < _messageIndexIndicator.Length; i++) _messageIndexIndicator[i].Alpha = i == index ? 1 : OtherDotAlpha;
    }

    /// <param name="waiting">Null frees all buttons again.</param>
    private void WaitOn(ActivityIndicatorButton? waiting)
    {
        // While one button waits, all three are locked, so no second request starts from this
        // panel.
        foreach (ActivityIndicatorButton button in new[] { _sendAgainButton, _changeEmailButton, _tryAgainButton })
            (button.Waiting, button.Interactable) = (button == waiting, waiting == null);
    }

    private void _OnUserDetailsUpdated(User? user)
    {
        // Any other update leaves the pop-up open.
        if (user?.Validated == true) _Dismiss(success: true);
    }

    private void _Dismiss(bool success)
    {
        _request.Abort();
        Get<ResponsivePopUp>()?.Close(() => _completion?.Invoke(success));
    }
}
