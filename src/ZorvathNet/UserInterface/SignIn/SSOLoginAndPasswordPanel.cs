namespace ZorvathNet.UserInterface;

/// <summary>Asks for a login name or an e-mail address, and the password.</summary>
public sealed class SSOLoginAndPasswordPanel : SSOPasswordPanel
{
    public const int ResetButton = 2;

    public TextField inputField = null!;
    public Label errorMessage = null!;

    public string LoginText => inputField.Text.Trim();

    public bool AreLoginRequirementsMet => LoginText.Length >= SearchByLoginEndpoint.kLoginMinimalLength;

    public override bool AreRequirementsMet => AreLoginRequirementsMet && Password != "";

    /// <param name="initialLoginName">Null leaves the login as it is. The password stays only with a login.</param>
    public void Show(string? initialLoginName)
    {
        if (initialLoginName != null) inputField.Text = initialLoginName;
        if (string.IsNullOrEmpty(initialLoginName)) passwordInputField.Text = "";
        errorMessage.ShowIfAny(null);
        Show();
        // With the name filled in, the next thing typed is the password, which would show in the other field.
        (AreLoginRequirementsMet ? passwordInputField : inputField).StartEditing();
    }

    /// <summary>Ends the wait and leads back to the field that is wrong: a password typed into the other would show.</summary>
    public void DisplayErrorMessage(string message, TextField wrong)
    {
        StopWaiting();
        wrong.StartEditing();
        errorMessage.ShowIfAny(message);
    }

    public void OnValueChanged()
    {
        errorMessage.ShowIfAny(null);
        UpdateButtons();
    }

    public void OnEndEditLogin() => EndEditOf(inputField);

    protected override bool Allows(int button) => button == ResetButton ? AreLoginRequirementsMet : base.Allows(button);
}
