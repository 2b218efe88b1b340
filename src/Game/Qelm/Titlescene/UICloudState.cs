using ZorvathNet;

namespace Orvik.Qelm.Titlescene;

/// <summary>Tells beside the account where the campaigns are, so that nobody has to fear for theirs.</summary>
public sealed class UICloudState : Component
{
    public Label Text = null!;

    /// <summary>Called when a sign-in, a sync or a sign-out has ended, and when a campaign has been deleted.</summary>
    public void Refresh() => Text.Term = Describe(SaveLoadController.GetExistingIndexes(ignoreDebug: true));

    private static string Describe(List<int> slots)
    {
        if (!CoreApplication.IsServiceSet) return "";
        OAuthGate gate = CoreApplication.Instance.OAuthGate;
        // Not the hub's word, which is a frame late after a sign-out.
        if (!gate.HasPrivateToken)
        {
            if (gate.RefreshToken != null) return slots.Count == 0 ? "UI_CLOUD_UNREACHED" : "UI_CLOUD_UNREACHED_HERE";
            return slots.Count == 0 ? "UI_CLOUD_AWAY" : "UI_CLOUD_NONE";
        }
        CloudSaveController cloud = CloudSaveController.Instance;
        if (cloud.HasFailed) return "UI_CLOUD_INCOMPLETE";
        if (cloud.HasDispute) return "UI_CLOUD_DISPUTED";
        if (slots.Count == 0) return "UI_CLOUD_EMPTY";
        return slots.TrueForAll(cloud.IsSlotSynced) ? "UI_CLOUD_ALL" : "UI_CLOUD_SOME";
    }
}
