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

    public void OnZorvConnectLogout()
    {
        if (!CloudSaveController.IsInitialized) return;
        CloudSaveController.Instance.ClearLocalSyncedSlots();
        CloudSaveController.Instance.Reset();
        DeletedSlots.Forget();
        UITitlescreen.Instance.RefreshCampaigns();
    }
}
