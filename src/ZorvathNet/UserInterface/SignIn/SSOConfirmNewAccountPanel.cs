namespace ZorvathNet.UserInterface;

/// <summary>Asks for a new password once more, and where the player lives, in templates that want that.</summary>
public sealed class SSOConfirmNewAccountPanel : SSOPasswordPanel
{
    public Label passwordMessage = null!;
    public DropDown locationDropdown = null!;

    /// <summary>The keys of the texts in the list.</summary>
    public string[] locations = [];

    private bool _matches;

    public string Location => locationDropdown.Caption;

    public override bool AreRequirementsMet => _matches && Password != "";

    public override void Show()
    {
        passwordInputField.Text = "";
        locationDropdown.Clear();
        locationDropdown.Add(locations.Select(key => KitText.Of(key)));
        LocationOption(0);
        base.Show();
        passwordInputField.StartEditing();
    }

    /// <summary>Does nothing for an index outside the list.</summary>
    public void LocationOption(int optionIndex)
    {
        if (optionIndex >= 0 && optionIndex < locationDropdown.Lines.Count) locationDropdown.Index = optionIndex;
    }

    public void ShowMatchingPasswords(bool matches)
    {
        _matches = matches;
        passwordMessage.ShowIfAny(matches || Password == "" ? null : KitText.Of("SSO.Error.ConfirmationNotMatchingPassword"));
        UpdateButtons();
    }
}
