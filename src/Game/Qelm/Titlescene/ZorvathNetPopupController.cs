namespace Orvik.Qelm.Titlescene;

/// <summary>Tells of the account that keeps campaigns in the cloud.</summary>
public sealed class ZorvathNetPopupController : OnceOnlyPopup
{
    public void Init() => ShowAsNews();

    /// <summary>The player would rather not be asked to sign in at every start.</summary>
    public void DoNotShowZorvConnectLogin() => OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ZORVATH_NET_LOGIN_REMINDER, false);
}
