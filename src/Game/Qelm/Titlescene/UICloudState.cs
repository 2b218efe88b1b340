using ZorvathNet.Foundation;
using ZorvathNet.Network;

namespace Orvik.Qelm.Titlescene;

/// <summary>Tells beside the button of the account where the campaigns are, so that nobody has to fear for theirs.</summary>
public sealed class UICloudState : Component
{
    public Label Text = null!;

    /// <summary>The key of what it says; empty while a sync finds that out.</summary>
    public string Term
    {
        get;
        set
        {
            field = value;
            Write();
        }
    } = "";

    protected override void OnCreated() => PersistentGameObject.Instance.LanguageSwitched += Write;

    protected override void OnDestroyed()
    {
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= Write;
    }

    /// <summary>Called when a sign-in, a sync or a sign-out has ended, and when a campaign has been deleted.</summary>
    public void Refresh()
    {
        // The service may have taken back a sign-in that was kept.
        Get<UIAccountEntry>()?.Refresh();
        Term = Describe();
    }

    /// <summary>The same for a notice, which may lie over the button that it names.</summary>
    public string DescribeForNotice() => NameButton(Describe(), "UI_CLOUD_BUTTON_OF_TITLE");

    private static string Describe()
    {
        List<int> slots = SaveLoadController.GetExistingIndexes(ignoreDebug: true);
        if (!CoreApplication.IsServiceSet) return "";
        OAuthGate gate = CoreApplication.Instance.OAuthGate;
        CloudSaveController cloud = CloudSaveController.Instance;
        // Not the hub's word, which is a frame late after a sign-out.
        if (!gate.HasPrivateToken)
        {
            if (gate.RefreshToken != null) return slots.Count == 0 ? "UI_CLOUD_UNREACHED" : "UI_CLOUD_UNREACHED_HERE";
            if (slots.Count == 0) return "UI_CLOUD_AWAY";
            return slots.TrueForAll(IsForOthers) ? "UI_CLOUD_WAITING" : "UI_CLOUD_NONE";
        }
        bool isUnreached = !CloudSaveController.HasInternetConnection;
        if ((isUnreached || cloud.Problem == SyncProblem.NoAnswer) && DeletedSlots.AreAnyWaiting) return "UI_CLOUD_DELETES_LATER";
        if (isUnreached) return slots.Count == 0 ? "UI_CLOUD_UNREACHED" : "UI_CLOUD_UNREACHED_HERE";
        if (cloud.HasFailed) return Describe(cloud.Problem, hasSlots: slots.Count > 0);
        if (cloud.HasDispute) return "UI_CLOUD_DISPUTED";
        if (cloud.HasOpenQuestion) return "UI_CLOUD_QUESTION";
        // Of the campaigns that nobody has claimed, none has to be in this cloud.
        bool areSomeUnclaimed = slots.RemoveAll(slot => SlotHome.IsUnclaimed(SaveLoadController.GetSaveDirectory(slot))) > 0;
        if (slots.Count == 0) return "UI_CLOUD_EMPTY";
        // Players want to hear of their own. What waits for another account, the list of campaigns says.
        slots.RemoveAll(IsForOthers);
        if (slots.Count == 0) return "UI_CLOUD_OTHERS";
        if (!slots.TrueForAll(cloud.IsSlotSynced)) return "UI_CLOUD_SOME";
        return areSomeUnclaimed ? "UI_CLOUD_ALL_CLAIMED" : "UI_CLOUD_ALL";
    }

    private static bool IsForOthers(int slot) => SlotOwner.IsAbsent(SaveLoadController.GetSaveDirectory(slot));

    private void Write() => Text.Text = Term == "" ? "" : NameButton(Term, "UI_CLOUD_BUTTON");

    /// <summary>The button beside shows a name, or "Account" while nobody knows that.</summary>
    private string NameButton(string term, string buttonTerm) =>
        OrvikLocalization.Format(term, OrvikLocalization.Format(buttonTerm, Get<UIAccountEntry>()?.Text.Text));

    private static string Describe(SyncProblem problem, bool hasSlots) => problem switch
    {
        SyncProblem.Disk => "UI_CLOUD_DISK_FULL",
        SyncProblem.UnknownSave => "UI_CLOUD_NEWER_SAVE",
        _ => hasSlots ? "UI_CLOUD_INCOMPLETE" : "UI_CLOUD_UNREACHED",
    };
}
