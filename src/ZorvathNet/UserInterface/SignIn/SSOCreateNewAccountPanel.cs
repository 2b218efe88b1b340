namespace ZorvathNet.UserInterface;

/// <summary>Asks for the e-mail address and the password of a new account, and tells whether the address is free.</summary>
public sealed class SSOCreateNewAccountPanel : SSOPasswordPanel
{
    public enum LoginState
    {
        Empty = 0,
        Searching = 1,
        Available = 2,
        Unavailable = 3,
        BadFormat = 4,
    }

    public TextField loginNameInputField = null!;
    public SceneObject searchingLoginNameSpinner = null!;
    public Label loginNameMessage = null!;
    public Label passwordMessage = null!;
    public Color validColor;
    public Color mediumColor;
    public Color invalidColor;

    private LoginState _currentState;

    public string Email => loginNameInputField.Text.Trim();

    public override bool AreRequirementsMet => _currentState == LoginState.Available && Password != "";

    public override void Show()
    {
        loginNameInputField.Text = passwordInputField.Text = "";
        ShowLoginNameState(LoginState.Empty);
        ShowPasswordStrength(-1);
        base.Show();
        loginNameInputField.StartEditing();
    }

    public void ShowLoginNameState(LoginState state)
    {
        _currentState = state;
        searchingLoginNameSpinner.IsSwitchedOn = state == LoginState.Searching;
        loginNameMessage.Color = state == LoginState.Available ? validColor : invalidColor;
        loginNameMessage.ShowIfAny(state switch
        {
            LoginState.Available => KitText.Of("SSO.CreateNewAccountPanel.LoginNameAvailable"),
            LoginState.Unavailable => KitText.FromGame("SSO.CreateNewAccountPanel.LoginNameUnAvailable"),
            LoginState.BadFormat => KitText.FromGame("SSO.Error.LoginOrEmailBadlyFormatted"),
            _ => null,
        });
        UpdateButtons();
    }

    /// <param name="strength">From 0 to 4; any other number says nothing.</param>
    public void ShowPasswordStrength(int strength)
    {
        passwordMessage.Color = strength < 2 ? invalidColor : strength == 2 ? mediumColor : validColor;
        passwordMessage.ShowIfAny(strength is >= 0 and <= 4 ? KitText.FromGame($"SSO.CreateNewAccountPanel.PasswordLevel{strength}")
            : null);
        UpdateButtons();
    }

    public void OnEndEditLoginName() => EndEditOf(loginNameInputField);
}
