using ZorvathNet.Foundation;

namespace Orvik.Qelm.Titlescene;

// What follows when somebody signs in or out.
public sealed partial class TitlescreenController
{
    /// <summary>Between two looks at the cloud while nobody touches the menu.</summary>
    private const float CalmSeconds = 60;

    /// <summary>The same while the cloud keeps silent, after many looks in vain.</summary>
    private const float LongestPauseSeconds = 600;

    private float _calmFor;
    private float _sinceLook;
    private float _pauseSeconds = CalmSeconds;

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

    /// <summary>
    /// Another computer may send a campaign while this one waits at its title, and a cloud that was away comes back. Only a menu
    /// that is left alone looks for it, since its buttons are locked meanwhile.
    /// </summary>
    protected override void OnUpdate()
    {
        _sinceLook += Clock.FrameTime;
        bool isIdle = CloudSaveController.CanGlance && CloudSaveController.Instance.IsSynced;
        // A network that comes back is a new reason to ask.
        if (!CloudSaveController.CanGlance || isIdle && CloudSaveController.CanSyncFiles && !CloudSaveController.Instance.HasFailed)
            _pauseSeconds = CalmSeconds;
        bool isCalm = isIdle && Clock.Liveliness < 1;
        _calmFor = isCalm ? _calmFor + Clock.FrameTime : 0;
        if (_calmFor < CalmSeconds || _sinceLook < _pauseSeconds) return;
        _calmFor = 0;
        if (IsInFront) CloudSaveController.Instance.Start(LookRoutine());
    }

    /// <summary>A cloud that doesn't answer is asked less and less often.</summary>
    private IEnumerator LookRoutine()
    {
        yield return CloudSaveController.Instance.GlanceRoutine();
        (_sinceLook, _pauseSeconds) = (0, Math.Min(2 * _pauseSeconds, LongestPauseSeconds));
    }

    /// <summary>False under whatever players may be reading or filling in.</summary>
    private static bool IsInFront => UITitleAnimationController.Instance.IsMenuOpen
        && UITitlescreen.Instance.LoadCampaignButton is var entry
        && HitTest.Foremost(ScreenSpace.Cover((LayoutRect)entry.Object.Transform).Center)?.Object.FindAbove<Button>() == entry;

    private static IEnumerator LeaveCloudRoutine()
    {
        yield return CloudSaveController.Instance.ClearLocalSyncedSlots();
        CoreApplication.Instance.DisposeAWS();
        CloudSaveController.Instance.Reset();
        DeletedSlots.Forget();
        if (UITitlescreen.IsInitialized) UITitlescreen.Instance.RefreshCampaigns();
    }
}
