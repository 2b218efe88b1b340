using Orvik.Qelm.WorldMap;

namespace Orvik.Qelm;

// A save takes the few frames that the disk needs.
public sealed partial class SaveLoadController
{
    private SaveDraft? _draft;

    /// <summary>Has all in it and is being written, while the save before it still waits for the cloud.</summary>
    private SaveDraft? _nextDraft;

    /// <summary>The game between quests as it was last saved or loaded; null when that isn't known.</summary>
    private byte[]? _savedGame;

    /// <summary>The time of the save that was opened last.</summary>
    private long _openedTimestamp;

    /// <summary>The time of the last save that the players left behind for an older one.</summary>
    private long _leftBehindTicks;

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

    /// <summary>
    /// Saves a quest whose scene has just opened. While its story is told and its board laid out no save is possible, so whoever
    /// stops there begins it anew.
    /// </summary>
    public IEnumerator SaveBeforeQuestRoutine() => SaveSceneRoutine(SaveOccasion.BeforeQuest);

    /// <summary>Saves as a scene opens. Games without a slot of their own, such as those of developers, are left out.</summary>
    public IEnumerator SaveSceneRoutine(SaveOccasion occasion)
    {
        if (GameData.Instance.CurrentSaveIndex >= DataConstants.FIRST_SAVE_INDEX) yield return SaveInTurnRoutine(occasion);
    }

    /// <summary>
    /// Saves what the party has bought, made or claimed between quests, while the players go on. Nobody has to think of it, and
    /// an evening can end with the power.
    /// </summary>
    public static void SaveInPassing()
    {
        if (IsInitialized) Instance.Start(Instance.SaveInPassingRoutine());
    }

    /// <summary>
    /// Keeps how a quest has ended before anybody hears or gets anything for it, for players who close the window on its last pages.
    /// </summary>
    public static void SaveOutcome(bool isVictory)
    {
        if (IsInitialized && GameData.Instance.CurrentSaveIndex >= DataConstants.FIRST_SAVE_INDEX)
            Instance.Start(Instance.SaveAtOnceRoutine(isVictory ? SaveOccasion.QuestWon : SaveOccasion.QuestLost));
    }

    /// <summary>Tries the save that has failed once more, for players who can make no other.</summary>
    public IEnumerator RetrySaveRoutine()
    {
        while (_isSaving) yield return Wait.Frame;
        if (_refused == null) yield break;
        _draft = _refused;
        Begin(WaitForDiskRoutine(_draft.Finish()));
        while (_isSaving) yield return Wait.Frame;
    }

    /// <summary>Makes a slot with a campaign that has not begun. For developers.</summary>
    public IEnumerator CreateEmptySlotRoutine()
    {
        if (!_isSaving) yield return SaveRoutine(WriteEmptySlotRoutine());
    }

    /// <summary>Who saves and closes the window at once still finds the save, and who closes it in the shop finds the shopping.</summary>
    protected override void OnApplicationQuit()
    {
        if (_draft == null && _nextDraft == null && WorldMapSceneController.IsInitialized && HasNews())
            _draft = MakeDraft(GameData.Instance.CurrentSaveIndex, isBackup: false, SaveOccasion.InPassing);
        if (_draft != null) Task.WaitAny(_draft.Finish());
        if (_nextDraft != null) Task.WaitAny(_nextDraft.Finish());
    }

    /// <summary>Whether the party has something on the map or in its city that no save holds yet. Stories must be over first.</summary>
    private bool HasNews()
    {
        if (_isLoading || !WorldMapSceneController.Instance.IsAtRest) return false;
        if (GameData.Current is not { } game || GameData.Instance.CurrentSaveIndex < DataConstants.FIRST_SAVE_INDEX) return false;
        WorldMapSceneController.Instance.SaveCity();
        return _savedGame == null || !Json.ToBytes(game).AsSpan().SequenceEqual(_savedGame);
    }

    private IEnumerator SaveInPassingRoutine()
    {
        while (WorldMapSceneController.IsInitialized && (_isSaving || !WorldMapSceneController.Instance.IsAtRest)) yield return Wait.Frame;
        if (WorldMapSceneController.IsInitialized && HasNews()) yield return SaveAtOnceRoutine(SaveOccasion.InPassing);
    }

    /// <summary>Takes all in at once, since the players may change something in the next frame.</summary>
    private IEnumerator SaveAtOnceRoutine(SaveOccasion occasion)
    {
        (int slot, string guid) = (GameData.Instance.CurrentSaveIndex, GameData.Game.SaveSlotGUID);
        // A save that still runs must not take in what comes after this one, and its file has to be the older of the two.
        if (_draft != null) Task.WaitAny(_draft.Finish());
        SaveDraft draft = _nextDraft = MakeDraft(slot, isBackup: false, occasion);
        _ = draft.Finish();
        while (_isSaving) yield return Wait.Frame;
        (_draft, _nextDraft) = (draft, null);
        Begin(FinishRoutine(draft), blocksInput: false);
        // The next save needn't wait for the cloud.
        while (_isSaving) yield return Wait.Frame;
        yield return SyncRoutine(slot, guid);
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
        SerializedGame game = GameData.Game;
        _draft = MakeDraft(saveIndex, isBackup, occasion);
        yield return _draft.AddEntitiesRoutine();
        yield return isBackup ? WaitForDiskRoutine(_draft.Finish()) : FinishRoutine(_draft);
        yield return SyncRoutine(saveIndex, game.SaveSlotGUID);
    }

    private SaveDraft MakeDraft(int saveIndex, bool isBackup, SaveOccasion occasion) => new(GameData.Game, saveIndex, isBackup, occasion)
    {
        OpenedTimestamp = occasion == SaveOccasion.Leaving ? _openedTimestamp : 0,
        LeftBehindTicks = _leftBehindTicks,
    };

    /// <summary>Also when the connection to the cloud was lost: the sync makes a new one behind the game.</summary>
    private static IEnumerator SyncRoutine(int saveIndex, string slotGUID)
    {
        if (CloudSaveController.IsSignedIn)
            yield return CloudSaveController.Instance.CoroutineSyncCloudSlot(saveIndex, slotGUID);
    }

    private IEnumerator FinishRoutine(SaveDraft draft)
    {
        Task writing = draft.Finish();
        byte[]? game = CopyGameBetweenQuests();
        yield return WaitForDiskRoutine(writing);
        _savedGame = game;
    }

    private static byte[]? CopyGameBetweenQuests() => WorldMapSceneController.IsInitialized ? Json.ToBytes(GameData.Game) : null;

    private IEnumerator WriteEmptySlotRoutine()
    {
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        game.PartyName = game.SaveSlotGUID;
        GameData.Instance.CurrentSaveIndex = GetFirstFreeIndex();
        _draft = new SaveDraft(game, GameData.Instance.CurrentSaveIndex, isBackup: false);
        yield return WaitForDiskRoutine(_draft.Write(questLog: null));
    }

    /// <summary>An error of the disk is one of the routine.</summary>
    private static IEnumerator WaitForDiskRoutine(Task writing)
    {
        yield return writing;
        writing.GetAwaiter().GetResult();
    }
}
