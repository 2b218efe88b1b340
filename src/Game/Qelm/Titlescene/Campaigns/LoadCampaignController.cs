/*
 * Builds the list of save slots from the indexes found on disk and keeps track of the selected
 * one. Show, Refresh and the debug routine all empty the list with Reset before FillSlots spawns
 * it anew from the pool. SelectSlot records the selection that the edit, backup and delete steps
 * of this class then work on, so a slot has to be selected before those run.
 */
using ZorvathNet.Foundation;

namespace Orvik.Qelm.Titlescene;

/// <summary>Lists the campaigns on this computer, to go on with one or to delete it.</summary>
public sealed partial class LoadCampaignController : TitlesceneScreenTemplate
{
    public PrefabPool SaveSlotPool = null!;
    public LayoutGroup GridSlots = null!;
    public SceneObject PanelNoSaveSlots = null!;
    public Label TextNoSaveSlots = null!;

    /// <summary>For developers.</summary>
    public Button ButtonCreateEmptySlot = null!;
    public Toggle ToggleDisplayGUID = null!;

    private readonly List<UISaveSlot> _slots = [];
    private int _selectedSlotIndex = DataConstants.INVALID_SLOT_INDEX;
    /// <summary>
    /// The number that players see, used for the wording of the delete warning; folders are found
    /// through _selectedSlotIndex.
    /// </summary>
    private int _selectedDisplayedSlotIndex = DataConstants.INVALID_SLOT_INDEX;
    private UISaveSlot? _selectedSlot;

    public void Initialize()
    {
        _slots.Clear();
        ButtonCreateEmptySlot.Object.IsSwitchedOn = ToggleDisplayGUID.Object.IsSwitchedOn = DeveloperMode.IsOn;
    }

    public override void Show(bool tween)
    {
        base.Show(tween);
        Reset();
        FillSlots();
    }

    /// <summary>Nothing is selected any more, so what would act on the selected slot closes too.</summary>
    public void Reset()
    {
        // Each slot is reset while _slots still holds it, before the pool takes the objects back
        // for the next FillSlots.
        foreach (UISaveSlot slot in _slots) slot.Reset();
        _slots.Clear();
        SaveSlotPool.ReturnAll();
        DropdownTimeStamps.Clear();
        Close(CanvasEditSaveSlot);
        Close(CanvasDeleteSlotWarning);
        Close(CanvasAddProductsToSave);
        Close(CanvasMissingProducts);
        ForgetBackup();
        OverlayDeleteSyncing.IsSwitchedOn = false;
        _selectedSlot = null;
        _selectedSlotIndex = _selectedDisplayedSlotIndex = DataConstants.INVALID_SLOT_INDEX;
    }

    /// <summary>Lists the slots anew if they are shown, after the cloud has brought or taken some.</summary>
    public void Refresh()
    {
        // A hidden screen needs no refresh, because Show fills the list anew.
        if (!Object.IsActive) return;
        Reset();
        FillSlots();
    }

    public void FillSlots()
    {
        List<int> indexes = SaveLoadController.GetExistingIndexes(ignoreDebug: false);
        // A debug save at the head of the list is numbered 0, so the others start at 1 either way.
        // The numbers run on without gaps: ordinary slots with indexes 2 and 5 are shown as 1 and
        // 2.
        int number = indexes is [DataConstants.DEBUG_SAVE_INDEX, ..] ? 0 : 1;
        foreach (int index in indexes)
        {
            UISaveSlot slot = SaveSlotPool.Spawn<UISaveSlot>(active: true)!;
            slot.Object.SetParent(GridSlots.Object, keepWorldPlace: false);
            slot.SyncTo(index, number++);
            _slots.Add(slot);
        }
        PanelNoSaveSlots.IsSwitchedOn = indexes.Count == 0;
        bool mayBeInCloud = CoreApplication.IsServiceSet && !CoreApplication.Instance.OAuthGate.HasPrivateToken;
        TextNoSaveSlots.Term = mayBeInCloud ? "UI_NO_CAMPAIGNS_SIGN_IN" : "UI_NO_CAMPAIGNS";
    }

    public void SelectSlot(UISaveSlot slot)
    {
        // This also runs when the same slot is selected again, so its tray is closed after this
        // call unless the caller opens it afterwards.
        if (_selectedSlot != null) _selectedSlot.ChangeTrayState(isOpen: false);
        _selectedSlot = slot;
        _selectedSlotIndex = slot.SlotIndex;
        _selectedDisplayedSlotIndex = slot.DisplayedSlotIndex;
    }

    public void HideZorvConnectInfoContainers()
    {
        foreach (UISaveSlot slot in _slots) slot.ZorvConnectContainerVisibility(isVisible: false);
    }

    public void OnBackClicked()
    {
        Hide(tween: true, isTweened =>
        {
            Title.Titlescreen.Show(isTweened);
            // Runs in the callback of Hide, after the title screen was told to show, and not at
            // the click itself.
            Reset();
        });
        AudioController.Post(AudioConstants.UI_CLICK);
    }

    public IEnumerator OnCreateEmptySaveSlotDebug()
    {
        yield return SaveLoadController.Instance.CreateEmptySlotRoutine();
        Reset();
        FillSlots();
    }

    public void OnToggleDisplayGUIDChanged()
    {
        foreach (UISaveSlot slot in _slots) slot.LabelGUIDDebug.Object.IsSwitchedOn = ToggleDisplayGUID.IsOn;
    }
}
