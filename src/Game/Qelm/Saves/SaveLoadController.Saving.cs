namespace Orvik.Qelm;

// A save takes the few frames that the disk needs.
public sealed partial class SaveLoadController
{
    private SaveDraft? _draft;
    private OpenedSave _opened;

    /// <summary>The last save, if the disk did not take it.</summary>
    private SaveDraft? _refused;

    /// <summary>False while something runs that a load could not bring back.</summary>
    public static bool CanSave => PersistentGameObject.Instance.ProcessStack.NumProcesses == 0;

    /// <summary>Whether the last save has reached the disk.</summary>
    public bool WasSaved { get; private set; }

    /// <summary>The last save of this stretch of play has failed, so whoever leaves loses what came before it.</summary>
    public bool LacksSave { get; private set; }

    /// <summary>Takes the thing with this tree out of a save, and on demand all things with trees below it.</summary>
    public static void RemoveDTCEntityFromSavedData(SerializedSaveData sg, DialogueTreeController? dtc, bool checkChildren) =>
        SaveDraft.RemoveEntity(sg.GameSceneData!, dtc, checkChildren);

    /// <summary>Starts to save the current game to a slot, or beside its saves as its only backup.</summary>
    public void SaveGame(int saveIndex, bool isBackup)
    {
        if (_isSaving) OrvikDebug.LogWarning("Unable to save, saving currently in progress...", SaveTag);
        else Begin(SaveGameRoutine(saveIndex, isBackup, SaveOccasion.Playing));
    }

    /// <summary>
    /// Saves to the current slot and waits for the end. A save that still runs may lack what happened since, so it goes first.
    /// </summary>
    public IEnumerator SaveInTurnRoutine(SaveOccasion occasion = SaveOccasion.Playing, bool isBackup = false)
    {
        while (_isSaving) yield return Wait.Frame;
        Begin(SaveGameRoutine(GameData.Instance.CurrentSaveIndex, isBackup, occasion));
        while (_isSaving) yield return Wait.Frame;
    }

    /// <summary>Tries the save that has failed once more, for players who can make no other.</summary>
    public IEnumerator RetrySaveRoutine()
    {
        while (_isSaving) yield return Wait.Frame;
        if (_refused == null) yield break;
        _draft = _refused;
        Begin(SaveDraft.WaitForDiskRoutine(_draft.Finish()));
        while (_isSaving) yield return Wait.Frame;
    }

    /// <summary>Makes a slot with a campaign that has not begun. For developers.</summary>
    public IEnumerator CreateEmptySlotRoutine()
    {
        if (!_isSaving) yield return SaveRoutine(WriteEmptySlotRoutine());
    }

    /// <summary>Who saves and closes the window at once still finds the save, and no others than a slot may have.</summary>
    protected override void OnApplicationQuit()
    {
        bool isSaving = _draft != null;
        FinishDraft();
        AutoSave.SaveOnQuit(isSaving);
        SlotTidying.Wait();
    }

    /// <summary>Waits until the save that runs, if any, is on the disk.</summary>
    internal void FinishDraft() => _draft?.FinishNow();

    internal SaveDraft MakeDraft(int saveIndex, bool isBackup, SaveOccasion occasion) =>
        new(GameData.Game, saveIndex, isBackup, occasion, _opened);

    /// <summary>For a draft that has all in it. The players go on meanwhile.</summary>
    internal void BeginToWrite(SaveDraft draft)
    {
        _draft = draft;
        Begin(AutoSave.FinishRoutine(draft), blocksInput: false);
    }

    /// <summary>A routine of its own, since an error of the disk must not end that of the caller.</summary>
    private void Begin(IEnumerator steps, bool blocksInput = true)
    {
        _errorOccurred = false;
        Start(SaveRoutine(steps, blocksInput));
    }

    /// <summary>However a save ends, the players can go on, and hear of it when nothing was saved.</summary>
    private IEnumerator SaveRoutine(IEnumerator steps, bool blocksInput = true)
    {
        (_isSaving, WasSaved) = (true, false);
        if (blocksInput) BlockInput(true);
        LogStep("Saving...");
        try
        {
            yield return steps;
        }
        finally
        {
            (_isSaving, WasSaved) = (false, _draft is { IsWritten: true });
            (LacksSave, _refused, _draft) = (!WasSaved, _draft is { IsRefused: true } ? _draft : null, null);
            if (blocksInput) BlockInput(false);
            if (!WasSaved && !PersistentGameObject.IsQuitting) Notify("UI_SAVE_FAILED");
        }
    }

    private IEnumerator SaveGameRoutine(int saveIndex, bool isBackup, SaveOccasion occasion)
    {
        SaveDraft draft = _draft = MakeDraft(saveIndex, isBackup, occasion);
        yield return draft.AddEntitiesRoutine();
        yield return isBackup ? SaveDraft.WaitForDiskRoutine(draft.Finish()) : AutoSave.FinishRoutine(draft);
        yield return draft.SyncRoutine();
    }

    private IEnumerator WriteEmptySlotRoutine()
    {
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        game.PartyName = game.SaveSlotGUID;
        GameData.Instance.CurrentSaveIndex = GetFirstFreeIndex();
        _draft = new SaveDraft(game, GameData.Instance.CurrentSaveIndex, isBackup: false);
        yield return SaveDraft.WaitForDiskRoutine(_draft.Write(questLog: null));
    }
}
