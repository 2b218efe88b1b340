namespace ZorvathNet.UserInterface;

/// <summary>A step with a password, which the player can choose to see.</summary>
public abstract class SSOPasswordPanel : SSOBasePanel
{
    public TextField passwordInputField = null!;

    /// <summary>On while the password is hidden.</summary>
    public Toggle showPasswordToggle = null!;

    public string Password => passwordInputField.Text;

    public override void Show()
    {
        showPasswordToggle.SetSilently(passwordInputField.IsPassword);
        base.Show();
    }

    public void ToggleInputFieldContentType() => passwordInputField.IsPassword = showPasswordToggle.IsOn;

    /// <summary>For the field before the password: Return goes on to the next.</summary>
    protected void EndEditOf(TextField field)
    {
        field.Text = field.Text.Trim();
        if (Keyboard.ReturnWentDown) passwordInputField.StartEditing();
    }
}
