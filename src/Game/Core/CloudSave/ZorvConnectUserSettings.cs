using ZorvathNet.Foundation;
using ZorvathNet.Network.RestApi;

namespace Orvik.Core;

/// <summary>Switches that follow the player from computer to computer, kept in the account as "True" or "False".</summary>
public abstract class ZorvConnectUserSettings
{
    private static string LoginName => CoreApplication.Instance.OAuthGate.LatestLoginName;

    protected static void SetUserSettingToAccount(string key, bool enabled)
    {
        var entry = new Dictionary<string, string> { [key] = enabled.ToString() };
        new UserGameDataSetEndpoint(CloudSaveConstants.RENDMARK_APP_ID, entry) { SilentFailure = true }.Execute((_, error) =>
        {
            if (error == null) OrvikDebug.Log($"User '{LoginName}' UserSettings updated: {key} set to {enabled}");
            else OrvikDebug.LogError($"Error {error.status} while updating UserSettings for user '{LoginName}' : {error.error}");
        });
    }

    /// <summary>
    /// Answers with the account's value, or else this computer's. An account that has no value gets this computer's;
    /// one that can't be read is left alone.
    /// </summary>
    protected static void GetUserSettingFromAccount(string key, Action<bool> onComplete) =>
        new UserGameDataGetEndpoint(CloudSaveConstants.RENDMARK_APP_ID) { SilentFailure = true }.Execute((settings, error) =>
        {
            if (bool.TryParse(settings?.GetValueOrDefault(key), out bool value))
                OrvikDebug.Log($"User '{LoginName}' is getting UserSettings: {key}:{value}");
            else
            {
                value = OrvikPlayerPrefs.GetBool(key, false);
                if (error == null) SetUserSettingToAccount(key, value);
                else OrvikDebug.LogError($"Error {error.status} while getting UserSettings for user '{LoginName}' : {error.error}");
            }
            onComplete(value);
        });
}
