using ZorvathNet.Foundation;

namespace Orvik.Qelm.Titlescene;

// The copy of the campaign in the cloud, if there is one.
public sealed partial class UISaveSlot
{
    /// <summary>Where the copies are. It makes room for the tray.</summary>
    public SceneObject Whereabouts = null!;

    /// <summary>Holds the two icons. Off where there is no service to keep copies.</summary>
    public SceneObject CloudIcons = null!;
    public Graphic ZorvConnectSynced = null!;
    public Graphic ZorvConnectNotSynced = null!;
    public Label LabelNotSynced = null!;

    /// <summary>
    /// Names the copy in the cloud while the players have yet to choose between that and this one, or the account for which
    /// the campaign waits.
    /// </summary>
    public Label LabelOtherCopy = null!;

    /// <summary>For a campaign that belongs to nobody.</summary>
    public Button ButtonClaim = null!;

    /// <summary>The details of the slot, and those of its copy, which take their place.</summary>
    public SceneObject SaveSlotInfoContainer = null!;
    public SceneObject ZorvConnectInfoContainer = null!;
    public Label LabelCopiedToClipboard = null!;

    /// <summary>Whoever is signed in may still say that the campaign is theirs.</summary>
    private bool CanBeClaimed =>
        CloudSaveController.CanSyncFiles && SlotHome.IsUnclaimed(SaveLoadController.GetSaveDirectory(_slotIndex));

    public void SetZorvConnectIcon(bool isSynced)
    {
        CloudIcons.IsSwitchedOn = CoreApplication.IsServiceSet;
        ZorvConnectSynced.Object.IsSwitchedOn = isSynced;
        ZorvConnectNotSynced.Object.IsSwitchedOn = !isSynced;
        // That it is only here would frighten those whose copy in the cloud just can't be reached.
        bool isCutOff = CloudSaveController.IsInitialized
            && CloudSaveController.Instance.CutOffSlots.Has(SaveLoadController.GetSaveDirectory(_slotIndex));
        LabelNotSynced.Term = isCutOff ? "UI_CLOUD_OFFLINE" : "UI_COPY_HERE";
    }

    public void NameOtherCopy(SerializedSaveDataInfo? save) => LabelOtherCopy.Text = save == null ? ""
        : OrvikLocalization.Format("UI_CLOUD_OTHER_COPY", save.DescribePlace());

    public void ZorvConnectContainerVisibility(bool isVisible)
    {
        ZorvConnectInfoContainer.IsSwitchedOn = isVisible;
        SaveSlotInfoContainer.IsSwitchedOn = !isVisible;
        LabelCopiedToClipboard.Object.IsSwitchedOn = false;
    }

    public void OnZorvConnectClicked()
    {
        if (SelectedTray.Object.IsSwitchedOn) return;
        if (!ZorvConnectSynced.Object.IsSwitchedOn) return;
        bool isVisible = !ZorvConnectInfoContainer.IsSwitchedOn;
        if (isVisible) Screen.HideZorvConnectInfoContainers();
        ZorvConnectContainerVisibility(isVisible);
    }

    /// <summary>The sync then asks whose it is, and says what follows.</summary>
    public void OnClaimClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        SlotHome.Reconsider(SaveLoadController.GetSaveDirectory(_slotIndex), CloudSaveController.Instance.AWSIdentityId);
        CloudSaveController.Instance.TellProblemsAnew();
        CloudSaveController.Instance.SyncLocalAndCloud();
    }

    /// <summary>Gives support what it needs to find the copy.</summary>
    public void OnCopyToClipboardClicked()
    {
        if (_slotDataInfos is not [var newest, ..] || !CloudSaveController.IsInitialized) return;
        CloudSaveController cloud = CloudSaveController.Instance;
        if (!cloud.IsSlotSynced(_slotIndex)) return;
        Clipboard.Text = $"{cloud.AWSIdentityId}/{newest.SlotGUID}";
        LabelCopiedToClipboard.Object.IsSwitchedOn = true;
    }

    /// <summary>Who signs in as somebody else would look for the campaign in their own cloud.</summary>
    private IEnumerator NameAbsentOwnerRoutine(SlotOwner owner)
    {
        string folder = SaveLoadController.GetSaveDirectory(_slotIndex);
        Task<LocalSlot?> reading = Task.Run(() => LocalSlot.Read(folder));
        yield return reading;
        bool isInCloud = reading.Result is { HasProgressOfItsOwn: false };
        string term = owner.LoginName == "" ? isInCloud ? "UI_CLOUD_HAS_OTHERS" : "UI_CLOUD_OF_OTHER"
            : isInCloud ? "UI_CLOUD_HAS_OWNERS" : "UI_CLOUD_OF_OWNER";
        LabelOtherCopy.Text = OrvikLocalization.Format(term, owner.LoginName);
    }
}
