using ZorvathNet.Foundation;

[assembly: ContentTypesOf(typeof(CoreApplication))]

namespace Orvik.Core;

/// <summary>Gives the online services what they need of the game, which they can't see.</summary>
public sealed class OnlineHooks : Component
{
    protected override void OnCreated()
    {
        GameHooks.IsCloudSaveIdle = () => CloudSaveController.IsInitialized && CloudSaveController.Instance.IsSynced;
        GameHooks.Localize = term => OrvikLocalization.Get(term);
        GameHooks.OnlineStatusMet = () => OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ZORVATH_NET_LOGIN_REMINDER, true);
    }
}
