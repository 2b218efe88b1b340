namespace ZorvathNet.UserInterface;

/// <summary>Asks for an e-mail address in place of one that doesn't work.</summary>
public sealed class UpdateEmailPopUp : Component
{
    public TextField emailInputField = null!;
    public ToggleButton subscribeToNewsletterButton = null!;
    public ActivityIndicatorButton submitButton = null!;

    private readonly ScreenRequest _request = new();
    private Action<bool>? _onComplete;

    public string Email => emailInputField.Text.Trim();

    public bool AreRequirementsMet => EmailFormatValidator.IsValidEmail(Email);

    public void Init(Action<bool>? onComplete)
    {
        _onComplete = onComplete;
        OnEmailValueChanged();
        emailInputField.StartEditing();
    }

    public void OnEmailValueChanged() => submitButton.Interactable = AreRequirementsMet;

    /// <summary>Only Return sends: the field also ends when the player clicks on the newsletter, or on the way out.</summary>
    public void OnEmailEndEdit()
    {
        if (Keyboard.ReturnWentDown) OnYesButtonClicked();
    }

    public void OnYesButtonClicked()
    {
        if (!AreRequirementsMet || submitButton.Waiting) return;
        submitButton.Waiting = true;
        _request.Run(new UserEmailNewsletterUpdateEndpoint(Email, subscribeToNewsletterButton.IsOn), error =>
        {
            if (error != null)
            {
                Close(isChanged: false);
                // Without it, players would think that the new address is in place.
                AlertController.Tell(KitText.ErrorTitle, ValidatedAccountPopUp.DescribeRefusal(error));
            }
            else CoreApplication.Instance.OAuthGate.UpdateUserDetails(() => Close(isChanged: true), checkEmailValidity: false);
        });
    }

    public void OnNoButtonClicked() => Close(isChanged: false);

    private void Close(bool isChanged)
    {
        _request.Abort();
        Get<ResponsivePopUp>()?.Close(() => _onComplete?.Invoke(isChanged));
    }
}
