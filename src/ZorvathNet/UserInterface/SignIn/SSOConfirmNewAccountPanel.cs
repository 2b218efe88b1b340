namespace ZorvathNet;

/// <summary>Asks for a new password once more, in templates that want that.</summary>
public sealed class SSOConfirmNewAccountPanel : SSOPasswordPanel
{
    public Label passwordMessage = null!;

    private bool _matches;

    public override bool AreRequirementsMet => _matches && Password != "";

    public override void Show()
    {
        passwordInputField.Text = "";
        base.Show();
    }

    public void ShowMatchingPasswords(bool matches)
    {
        _matches = matches;
        passwordMessage.ShowIfAny(matches || Password == "" ? null : KitText.Of("SSO.Error.ConfirmationNotMatchingPassword"));
        UpdateButtons();
    }
}
