using static ZorvathNet.Foundation.Preferences;

namespace ZorvathNet.Sample;

/// <summary>Opens those screens of the online services to which no button of the application leads.</summary>
public sealed class SampleScreens : Component
{
    private const int StatusSeconds = 600;

    public Template services = null!;

    /// <summary>The sign-in screen with every step that it has.</summary>
    public Template longSignIn = null!;

    private static CommunityHub Hub => CoreApplication.Instance.CommunityHub!;

    public void OnServicesClicked() => ResponsivePopUp.Open<ResponsivePopUp>(services);

    /// <summary>The account entry uses the long screen, too, until the program ends.</summary>
    public void OnLongSignInClicked()
    {
        CoreApplication.Instance.InterfaceSkin.ssoPrefab = longSignIn;
        Stage.Find<Connect>()?.OnConnect();
    }

    /// <summary>Asks nobody whose address is confirmed.</summary>
    public void OnConfirmAddressClicked() => ValidatedAccountPopUp.CheckRequiredValidatedAccount(null, 0);

    public void OnStatusClicked() =>
        new InfrastructureStatusMonitor(["saves"], StatusSeconds).CheckInfrastructureStatus(forceDisplay: true);

    public void OnBannerClicked()
    {
        if (Hub.CommunityHubContents.OfType<LoginBannerContent>().FirstOrDefault() is { } banner) Hub.RemoveContent(banner);
        else
        {
            banner = new LoginBannerContent();
            banner.LoginBannerDidSelectAccount += () => Stage.Find<AccountDetails>()?.OnAccountDetails();
            Hub.AddContent(banner);
        }
    }

    /// <summary>Only a nearly square window lets the panel slide away.</summary>
    public void OnFoldClicked() => Hub.CommunityHubLayout.ExpandCollapseButton.Object.IsSwitchedOn = true;

    public void OnModeClicked(DisplayMode mode) => Hub.CommunityHubLayout.UpdateLayout(mode);
}
