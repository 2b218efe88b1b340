/*
 * Each handler opens or changes one screen of the online services: a pop-up, the sign-in, the
 * status, or the hub's banner, folding and display mode. They work on the objects that
 * CoreApplication shares, so a changed skin, log level or banner outlasts the click. Where there
 * is nothing to show, most of them explain it through Tell.
 */
using static ZorvathNet.Foundation.Preferences;

namespace ZorvathNet.Sample;

/// <summary>Opens those screens of the online services to which no button of the application leads.</summary>
public sealed class SampleScreens : Component
{
    private const int StatusSeconds = 600;

    public Template services = null!;

    /// <summary>The sign-in screen with every step that it has.</summary>
    public Template longSignIn = null!;

    /// <summary>
    /// The handlers for banner, folding and mode need a hub to exist, as nothing here checks for
    /// null.
    /// </summary>
    private static CommunityHub Hub => CoreApplication.Instance.CommunityHub!;

    /// <summary>Most buttons of that screen answer only in the log.</summary>
    public void OnServicesClicked()
    {
        // A log level that is set already is kept, while the filter below is replaced in any case.
        ZorvLogger.GlobalLogLevel ??= ZorvLogger.Severity.Debug;
        Log.Filter = LogSeverity.Log;
        ResponsivePopUp.Open<ResponsivePopUp>(services);
    }

    /// <summary>The account entry uses the long screen, too, until the program ends.</summary>
    public void OnLongSignInClicked()
    {
        // Set before the check, so the long screen stays chosen even when the player is signed in
        // and sees only the message.
        CoreApplication.Instance.InterfaceSkin.ssoPrefab = longSignIn;
        if (CoreApplication.Instance.OAuthGate.HasPrivateToken) Tell("You are signed in. Sign out to see these steps.");
        else Stage.Find<Connect>()?.OnConnect();
    }

    public void OnConfirmAddressClicked()
    {
        // Missing user details count as not confirmed and lead to the pop-up, too.
        if (CoreApplication.Instance.OAuthGate.UserDetails?.Validated == true) Tell("The address of this account is confirmed.");
        else ValidatedAccountPopUp.CheckRequiredValidatedAccount(null, 0);
    }

    public void OnStatusClicked()
    {
        var monitor = new InfrastructureStatusMonitor();
        monitor.Init(["saves"], StatusSeconds);
        monitor.CheckInfrastructureStatus(forceDisplay: true);
    }

    public void OnBannerClicked()
    {
        // Works as a switch: one click adds the banner, the next finds it among the hub's contents
        // and removes it. No field remembers it, so the hub's list alone decides.
        if (Hub.CommunityHubContents.OfType<LoginBannerContent>().FirstOrDefault() is { } banner) Hub.RemoveContent(banner);
        else
        {
            banner = new LoginBannerContent();
            // AccountDetails is looked up at each selection, so the banner holds on to no
            // component of a scene.
            banner.LoginBannerDidSelectAccount += () => Stage.Find<AccountDetails>()?.OnAccountDetails();
            Hub.AddContent(banner);
        }
    }

    public void OnFoldClicked()
    {
        CommunityHubLayout layout = Hub.CommunityHubLayout;
        // Switched on as a trial: if the button is off again after UpdateLayout, the layout can't
        // fold at this window's shape.
        layout.ExpandCollapseButton.Object.IsSwitchedOn = true;
        layout.UpdateLayout();
        if (!layout.ExpandCollapseButton.Object.IsSwitchedOn) Tell("This panel folds away only in a nearly square window.");
    }

    public void OnModeClicked(DisplayMode mode) => Hub.CommunityHubLayout.UpdateLayout(mode);

    private static void Tell(string message)
    {
        // Clears earlier messages, so that repeated clicks don't pile them up.
        ToasterController.DismissAllToasters();
        ToasterController.InstantiateToaster(
            "Samples", message, showCloseButton: true, adaptSizeToContent: false, ToasterController.Anchor.TopCenter);
    }
}
