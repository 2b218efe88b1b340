namespace ZorvathNet.UserInterface;

/// <summary>Asks whether the player is old enough for an account, and wants the newsletter.</summary>
public sealed class SSOValidateNewAccountPanel : SSOBasePanel
{
    public Toggle userHasRequiredAgeToggle = null!;
    public Toggle userSubscribeNewsletterToggle = null!;

    public bool SubscribeToNewsletter => userSubscribeNewsletterToggle.IsOn;

    public override bool AreRequirementsMet => userHasRequiredAgeToggle.IsOn;

    public override void Show()
    {
        userHasRequiredAgeToggle.IsOn = userSubscribeNewsletterToggle.IsOn = false;
        base.Show();
        // No button leads on before it is answered, so Return has to.
        EventSystem.Current?.Focus(userHasRequiredAgeToggle.Object);
    }

    public void HasRequiredAge(bool state)
    {
        userHasRequiredAgeToggle.SetSilently(state);
        UpdateButtons();
    }
}
