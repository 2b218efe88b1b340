/*
 * Adds a typed tag to the features of the signed-in account, or removes the one chosen in the
 * drop-down. Both go through Change, which sends the request, logs the outcome and, after a
 * success, has the account's details updated before the drop-down is filled again.
 */
namespace ZorvathNet.Sample;

/// <summary>Shows how a game gives and takes the features of an account.</summary>
public sealed class OnlineFeatures : Component
{
    public TextField m_NewOnlineFeatureInputField = null!;
    public DropDown m_OnlineFeaturesDropdownList = null!;

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    public void RefreshOnlineFeaturesList()
    {
        m_OnlineFeaturesDropdownList.Clear();
        // With nobody signed in, the list is just left empty.
        m_OnlineFeaturesDropdownList.Add(Gate.UserDetails?.Features ?? []);
    }

    public void OnAddOnlineFeature()
    {
        // Leaves before the field is cleared, so a tag typed while nobody is signed in stays
        // there.
        if (m_NewOnlineFeatureInputField.Text.Trim() is not { Length: > 0 } tag || Gate.UserDetails is not { } user) return;
        m_NewOnlineFeatureInputField.Text = "";
        Change(new UserOnlineFeatureGiveEndpoint(tag), "Granted", "granting", $"'{tag}' to {user.LoginName}");
    }

    public void OnRemoveOnlineFeature()
    {
        if (m_OnlineFeaturesDropdownList.Caption is not { Length: > 0 } tag || Gate.UserDetails is not { } user) return;
        Change(new UserOnlineFeatureAddRemoveFeaturesEndpoint(user.UserId, null, [tag]), "Removed",
            "removing", $"'{tag}' from user {user.LoginName}");
    }

    private void Change(Endpoint change, string done, string doing, string what) => change.Execute(error =>
    {
        if (error != null)
        {
            Log.Error($"Error {error.status} while {doing} {what} : {error.error}");
            return;
        }
        Log.Info($"{done} {what}");
        // The list is filled from Gate.UserDetails, so refreshing it before this update would show
        // the old features.
        Gate.UpdateUserDetails(() => this.OrNone()?.RefreshOnlineFeaturesList(), checkEmailValidity: true);
    });
}
