namespace Orvik.Qelm.Titlescene;

// What can be done with the selected campaign: go on from an older save or from the backup, or delete it all.
public sealed partial class LoadCampaignController
{
    private const float EditFadeSeconds = 0.5f;

    public OpacityGroup CanvasEditSaveSlot = null!;
    public Label LabelPartyName = null!;
    public DropDown DropdownTimeStamps = null!;
    public Button ButtonRestore = null!;
    public OpacityGroup CanvasLoadBackupWarning = null!;
    public OpacityGroup CanvasDeleteSlotWarning = null!;
    public Label TextDeleteWarning = null!;

    /// <summary>Lies over the screen while the copy in the cloud is deleted.</summary>
    public SceneObject OverlayDeleteSyncing = null!;

    private List<SerializedSaveDataInfo> _slotDataInfos = [];
    private SerializedSaveDataInfo? _backupFileInfo;
    private int _selectedTimeStamp;

    /// <summary>Whether the copies of the campaign go too. What the players were told holds, even if somebody signs in meanwhile.</summary>
    private bool _deletesEverywhere;

    public void ShowEditSaveSlot(List<SerializedSaveDataInfo> slotDataInfos)
    {
        _slotDataInfos = slotDataInfos;
        _selectedTimeStamp = 0;
        LabelPartyName.Text = _selectedSlot!.LabelPartyName.Text;
        ButtonRestore.Interactable = _selectedSlot.HasRestoreBkp;
        DropdownTimeStamps.Clear();
        DropdownTimeStamps.Add(slotDataInfos.Select(Describe));
        CanvasEditSaveSlot.Object.IsSwitchedOn = true;
        CanvasEditSaveSlot.Alpha = 0;
        Tween.Alpha(CanvasEditSaveSlot, 1, EditFadeSeconds);
    }

    public void OnCloseEditClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Close(CanvasEditSaveSlot);
    }

    public void OnTimestampChanged()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        _selectedTimeStamp = DropdownTimeStamps.Index;
    }

    public void OnLoadSpecificTimeStamp() => OpenPicked(_slotDataInfos[_selectedTimeStamp]);

    public void OnLoadFromEditClicked() => _selectedSlot?.OnLoadBackupClicked();

    public void ShowLoadBackupWarning(SerializedSaveDataInfo backup)
    {
        _backupFileInfo = backup;
        CanvasLoadBackupWarning.Object.IsSwitchedOn = true;
    }

    public void OnLoadBackupCancel() => ForgetBackup();

    public void OnLoadBackupProceed()
    {
        if (_backupFileInfo != null) OpenPicked(_backupFileInfo);
        ForgetBackup();
    }

    public void ShowDeleteSlotWarning() => ShowDeleteSlotWarning(_selectedDisplayedSlotIndex);

    public void ShowDeleteSlotWarning(int displayedSlotIndex)
    {
        string folder = SaveLoadController.GetSaveDirectory(_selectedSlotIndex);
        _deletesEverywhere = SlotOwner.IsPresent(folder);
        bool mayHaveCopies = SlotOwner.IsNoted(folder) || LocalSlot.HasAgreed(folder);
        // After a start without the network nobody knows whose account is signed in.
        bool isAccountUnknown = CloudSaveController.IsSignedIn && SlotOwner.Present == null;
        string warning = _deletesEverywhere ? "UI_DELETE_SLOT_EVERYWHERE" : !mayHaveCopies ? "UI_DELETE_SLOT_WARNING"
            : isAccountUnknown ? "UI_DELETE_SLOT_OFFLINE" : "UI_DELETE_SLOT_HERE";
        TextDeleteWarning.Text = OrvikLocalization.Format(warning,
            OrvikTools.GetNumeralString(displayedSlotIndex), _selectedSlot?.LabelPartyName.Text);
        CanvasDeleteSlotWarning.Object.IsSwitchedOn = true;
    }

    public void OnDeleteSlotCancel() => Close(CanvasDeleteSlotWarning);

    public void OnDeleteSlotProceed()
    {
        Close(CanvasDeleteSlotWarning);
        Close(CanvasEditSaveSlot);
        if (_deletesEverywhere && CloudSaveController.HasInternetAndLoggedToZorvConnect)
        {
            // Once the copy is gone, the slot here follows.
            CloudSaveController.Instance.ManuallyDeleteCloudSlot(_selectedSlotIndex);
            OverlayDeleteSyncing.IsSwitchedOn = true;
        }
        else DeleteLocalSlot(_selectedSlotIndex, isInCloud: _deletesEverywhere);
    }

    /// <param name="isInCloud">The cloud may hold a copy, which is to go as soon as it can be reached.</param>
    public void DeleteLocalSlot(int slotIndex, bool isInCloud)
    {
        string? partyName = SaveLoadController.GetMostRecentSaveInfo(slotIndex)?.PartyName;
        bool isLeftInCloud = DeletedSlots.Note(slotIndex, isInCloud);
        SaveLoadController.DeleteSaveSlot(slotIndex);
        UITitlescreen.Instance.RefreshCampaigns();
        if (_slots.Count == 0) GoTo(Title.Titlescreen);
        // The disk may not have let go of it.
        bool isGone = !Directory.Exists(SaveLoadController.GetSaveDirectory(slotIndex));
        if (isLeftInCloud && isGone) CloudSaveController.Instance.AddNews("UI_CLOUD_DELETED_HERE", partyName ?? "");
    }

    private void LoadIfOwned(SerializedSaveDataInfo save)
    {
        CutOffSlots? cutOff = CloudSaveController.IsInitialized ? CloudSaveController.Instance.CutOffSlots : null;
        string folder = SaveLoadController.GetSaveDirectory(save.Index);
        if (SlotOwner.FindAbsent(folder) is { } absent) OwnerWarning.Show(save.PartyName, absent, () => LoadIfComplete(save));
        else if (cutOff?.NeedsWarning(folder) == true) SilentCloudWarning.Show(save.PartyName, () =>
        {
            cutOff.Accept(folder);
            LoadIfComplete(save);
        });
        else LoadIfComplete(save);
    }

    private void ForgetBackup()
    {
        _backupFileInfo = null;
        Close(CanvasLoadBackupWarning);
    }

    /// <summary>When and where a save was written: players look here for the way back to the city.</summary>
    private static string Describe(SerializedSaveDataInfo save)
    {
        string? stage = save.Occasion switch
        {
            SaveOccasion.BeforeQuest => "UI_QUEST_BEGINNING",
            SaveOccasion.QuestWon => "UI_QUEST_COMPLETE",
            SaveOccasion.QuestLost => "UI_QUEST_FAILED",
            _ => null,
        };
        string place = save.DescribePlace();
        if (save.IsBeforeJourney) place = OrvikLocalization.Format("UI_BEFORE_QUEST", OrvikLocalization.Get(save.Town), place);
        return $"{PlayedTimes.Exact(save.Timestamp)}, {place}{(stage == null ? "" : ", " + OrvikLocalization.Get(stage))}";
    }

    private static void Close(OpacityGroup dialog) => dialog.Object.IsSwitchedOn = false;
}
