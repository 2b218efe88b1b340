using ZorvathNet.Foundation;

namespace Orvik.Qelm.Titlescene;

// What follows when somebody signs in or out.
public sealed partial class TitlescreenController
{
    public void OnZorvConnectClicked()
    {
        if (CloudSaveController.IsInitialized) CloudSaveController.Instance.SyncLocalAndCloud();
    }

    public void OnZorvConnectionSuccessful()
    {
        OnZorvConnectClicked();
        RendmarkZorvConnectUserSettings.SyncUserSettings();
    }

    public void OnZorvConnectConnectionFailed()
    {
        UITitlescreen.Instance.CloudState.Refresh();
        if (!CloudSaveController.HasInternetConnection) UITitlescreen.Instance.PanelZorvConnectNoConnection.Show(tween: true);
    }

    /// <summary>The sign-in is gone by now. The way to the cloud follows once that has said what it holds.</summary>
    public void OnZorvConnectLogout()
    {
        // Who signs out need not be asked at the next title whether they have an account.
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ZORVATH_NET_LOGIN_REMINDER, false);
        if (CloudSaveController.IsInitialized) CloudSaveController.Instance.Start(LeaveCloudRoutine());
    }

    private static IEnumerator LeaveCloudRoutine()
    {
        yield return CloudSaveController.Instance.ClearLocalSyncedSlots();
        CoreApplication.Instance.DisposeAWS();
        CloudSaveController.Instance.Reset();
        DeletedSlots.Forget();
        if (UITitlescreen.IsInitialized) UITitlescreen.Instance.RefreshCampaigns();
    }
}
