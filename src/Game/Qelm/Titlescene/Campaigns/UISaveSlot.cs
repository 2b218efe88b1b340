namespace Orvik.Qelm.Titlescene;

/// <summary>A campaign in the list of those that can be loaded. What its files say arrives while players look at the list.</summary>
public sealed partial class UISaveSlot : Component
{
    private const float FadeSeconds = 0.25f;

    public Label LabelPartyName = null!;
    public Label LabelSlotIndex = null!;
    public Label LabelTotalPlayTime = null!;
    public Label LabelLastPlayDate = null!;
    public Label LabelLastLocation = null!;
    public Image CampaignProductBox = null!;

    /// <summary>What can be done with the campaign; it opens while the slot is selected.</summary>
    public OpacityGroup SelectedTray = null!;

    /// <summary>The contents of the slot, and what shows while they are read.</summary>
    public OpacityGroup SaveSlotComponents = null!;
    public OpacityGroup LoadingComponents = null!;
    public Button ButtonSelect = null!;
    public Button ButtonLoad = null!;
    public Button ButtonBackup = null!;

    /// <summary>For developers.</summary>
    public Label LabelGUIDDebug = null!;

    private List<SerializedSaveDataInfo>? _slotDataInfos;
    private SerializedSaveDataInfo? _backupData;
    private int _slotIndex = DataConstants.INVALID_SLOT_INDEX;
    private int _displayedSlotIndex = DataConstants.INVALID_SLOT_INDEX;

    /// <summary>The number of the slot's folder.</summary>
    public int SlotIndex => _slotIndex;

    /// <summary>The number that players see.</summary>
    public int DisplayedSlotIndex => _displayedSlotIndex;

    public bool HasRestoreBkp => _backupData is { FileName: not "" };

    private static LoadCampaignController Screen => TitlesceneController.Instance.CampaignLoad;

    public void SyncTo(int slotIndex, int displayedSlotIndex)
    {
        Reset();
        Start(FillRoutine(slotIndex, displayedSlotIndex));
    }

    public void Reset()
    {
        // A view that goes back to its pool must not hear of its former slot any more.
        StopRoutines();
        _slotIndex = _displayedSlotIndex = DataConstants.INVALID_SLOT_INDEX;
        _slotDataInfos = null;
        _backupData = null;
        // Until its saves are read it has no number, and whatever is done to the selected slot would miss it.
        ButtonSelect.Interactable = false;
        LabelPartyName.Text = LabelSlotIndex.Text = LabelGUIDDebug.Text = "";
        SetZorvConnectIcon(isSynced: false);
        ZorvConnectContainerVisibility(isVisible: false);
        Whereabouts.IsSwitchedOn = true;
        Close(SelectedTray);
        Close(LoadingComponents);
    }

    public void OnSelectSlot()
    {
        if (ZorvConnectInfoContainer.IsSwitchedOn)
        {
            OnZorvConnectClicked();
            return;
        }
        // The second click of a double one would close the tray that the first one opens.
        if (Tween.IsAnyRunning(SelectedTray.Object)) return;
        Screen.SelectSlot(this);
        ChangeTrayState(isOpen: true);
        // A second press on the row would close the tray again.
        if (EventSystem.Current is { HasPressedByKey: true } keys) keys.Offer(ButtonLoad.Object);
    }

    public void ChangeTrayState(bool isOpen)
    {
        Screen.HideZorvConnectInfoContainers();
        if (SelectedTray.Object.IsSwitchedOn == isOpen) return;
        Whereabouts.IsSwitchedOn = !isOpen;
        if (isOpen) Fade(SelectedTray, from: 0, to: 1);
        else Fade(SelectedTray, from: 1, to: 0);
    }

    public void OnLoadClicked()
    {
        if (_slotDataInfos is [var newest, ..]) Screen.Open(newest);
    }

    public void OnEditClicked()
    {
        if (_slotDataInfos == null) return;
        Screen.ShowEditSaveSlot(_slotDataInfos);
        ChangeTrayState(isOpen: false);
    }

    public void OnLoadBackupClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        if (_backupData != null) Screen.ShowLoadBackupWarning(_backupData);
    }

    public void SetPartyName(string partyName) => LabelPartyName.Text = partyName;

    public void SetDateTime(SerializedStorySlot storySlot)
    {
        LabelTotalPlayTime.Text = OrvikTools.FormattedTimeInSeconds(storySlot.TotalSlotTime);
        // Two copies of a campaign often differ by an hour only.
        LabelLastPlayDate.Text = PlayedTimes.Brief(storySlot.LastPlayedTicks);
    }

    public void SetLocationName(SerializedSaveDataInfo save) => LabelLastLocation.Text = save.DescribePlace();

    public void SetProductBox(Act act)
    {
        ProductModel? product = UserCollectionManager.GetProducts(ownedOnly: false)
            .FirstOrDefault(each => each.Type != ProductType.SmallBox && each.Act == act);
        if (product != null) ProductBox.Show(product, CampaignProductBox);
    }

    public void SetGUID(string slotGUID)
    {
        LabelGUIDDebug.Text = "GUID: " + slotGUID;
        LabelGUIDDebug.Object.IsSwitchedOn = false;
    }

    private IEnumerator FillRoutine(int slotIndex, int displayedSlotIndex)
    {
        Fade(LoadingComponents, from: 0, to: 1);
        Close(SaveSlotComponents);

        Task<List<SerializedSaveDataInfo>?> reading = SaveLoadController.GetSaveIndexInfoAsync(slotIndex);
        yield return reading;
        Task<SerializedSaveDataInfo?> readingBackup = SaveLoadController.GetSaveIndexBackupInfoAsync(slotIndex);
        yield return readingBackup;
        if (reading.Result is not [var newest, ..])
        {
            UIGame.Instance.ShowNotification(OrvikLocalization.Format("UI_SLOT_UNREADABLE",
                Path.GetFullPath(SaveLoadController.GetSaveDirectory(slotIndex))));
            Object.IsSwitchedOn = false;
            yield break;
        }
        (_slotDataInfos, _backupData) = (reading.Result, readingBackup.Result);
        ButtonBackup.Interactable = _backupData != null;
        (_slotIndex, _displayedSlotIndex) = (slotIndex, displayedSlotIndex);
        ButtonSelect.Interactable = true;
        LabelSlotIndex.Text = OrvikTools.GetNumeralString(displayedSlotIndex);
        if (newest.StorySlot.LastKnownLocation == "") yield return CompleteHeaderRoutine(newest);
        yield return Wait.Frame;
        // The pictures of the title are put away as soon as a campaign is opened.
        if (SaveLoadController.Instance.IsLoading) yield break;
        Fill(newest);
        // Fading out as well, the hourglass would hang over the texts.
        Close(LoadingComponents);
        Fade(SaveSlotComponents, from: 0, to: 1);
    }

    /// <summary>Saves of earlier versions tell act and place only in the game itself.</summary>
    private static IEnumerator CompleteHeaderRoutine(SerializedSaveDataInfo header)
    {
        Task<List<SerializedSaveData>?> reading = SaveLoadController.GetSaveIndexDataAsync(header.Index);
        yield return reading;
        if (reading.Result is [{ GameSceneData.GameState: { } game }, ..])
            (header.StorySlot, header.Act) = (game.StoryData, game.CurrentAct);
    }

    private void Fill(SerializedSaveDataInfo newest)
    {
        SetPartyName(newest.PartyName);
        SetDateTime(newest.StorySlot);
        SetLocationName(newest);
        SetProductBox(newest.Act);
        SetGUID(newest.SlotGUID);
        CloudSaveController? cloud = CloudSaveController.IsInitialized ? CloudSaveController.Instance : null;
        SetZorvConnectIcon(cloud?.IsSlotSynced(_slotIndex) == true);
        ButtonClaim.Object.IsSwitchedOn = CanBeClaimed;
        if (SlotOwner.FindAbsent(SaveLoadController.GetSaveDirectory(_slotIndex)) is { } owner) Start(NameAbsentOwnerRoutine(owner));
        else NameOtherCopy(cloud?.FindDisputedSave(newest.SlotGUID));
    }

    private static void Fade(OpacityGroup group, float from, float to)
    {
        Tween.CancelAll(group.Object);
        group.Object.IsSwitchedOn = true;
        group.Alpha = from;
        Tween fade = Tween.Alpha(group, to, FadeSeconds);
        if (to <= 0) fade.Then(() => group.Object.IsSwitchedOn = false);
    }

    private static void Close(OpacityGroup group)
    {
        Tween.CancelAll(group.Object);
        group.Alpha = 0;
        group.Object.IsSwitchedOn = false;
    }
}
