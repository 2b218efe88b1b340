namespace Orvik.Qelm;

// A save takes some frames: one for each thing in the scene, and those that the disk needs.
public sealed partial class SaveLoadController
{
    /// <summary>Null until the present save is on its way to the disk.</summary>
    private Task? _writing;

    /// <summary>False while something runs that a load could not bring back.</summary>
    public static bool CanSave => PersistentGameObject.Instance.ProcessStack.NumProcesses == 0;

    /// <summary>Starts to save the current game to a slot, or beside its saves as its only backup.</summary>
    public void SaveGame(int saveIndex, bool isBackup)
    {
        if (_isSaving)
        {
            OrvikDebug.LogWarning("Unable to save, saving currently in progress...", SaveTag);
            return;
        }
        _errorOccurred = false;
        Start(SaveRoutine(SaveGameRoutine(saveIndex, isBackup)));
    }

    /// <summary>Makes a slot with a campaign that has not begun. For developers.</summary>
    public IEnumerator CreateEmptySlotRoutine()
    {
        if (_isSaving) yield break;
        int index = GetFirstFreeIndex();
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        game.PartyName = game.SaveSlotGUID;
        GameData.Instance.CurrentSaveIndex = index;
        yield return SaveRoutine(WriteRoutine(CreateSave(game, GetNextSaveTime(index)), questLog: null, index, isBackup: false));
    }

    /// <summary>Who saves and closes the window at once still finds the save.</summary>
    protected override void OnApplicationQuit()
    {
        if (_writing != null) Task.WaitAny(_writing);
    }

    /// <summary>However a save ends, the players can go on, and hear of it when nothing was saved.</summary>
    private IEnumerator SaveRoutine(IEnumerator steps)
    {
        _isSaving = true;
        _writing = null;
        BlockInput(true);
        LogStep("Saving...");
        try
        {
            yield return steps;
        }
        finally
        {
            _isSaving = false;
            BlockInput(false);
            if (_writing is not { IsCompletedSuccessfully: true } && !PersistentGameObject.IsQuitting)
                UIGame.Instance.ShowNotification(OrvikLocalization.Get("UI_SAVE_FAILED"));
        }
    }

    private IEnumerator SaveGameRoutine(int saveIndex, bool isBackup)
    {
        SerializedGame game = GameData.Game;
        SerializedSaveData save = CreateSave(game, GetNextSaveTime(saveIndex));
        yield return AddEntitiesRoutine(save.GameSceneData!);
        string? questLog = null;
        if (LevelLoader.CurrentScene == Scene.Game)
        {
            AddQuest(save.GameSceneData!, game);
            questLog = game.MessageCache.GetText(save.SlotGUID, save.Timestamp);
        }
        if (WorldMapSceneController.IsInitialized) WorldMapSceneController.Instance.ShopController?.SaveShopData();
        game.StoryData.SetTotalPlayedTime();
        AddHeader(save, game);
        yield return WriteRoutine(save, questLog, saveIndex, isBackup);
        if (CloudSaveController.CanSyncFiles) yield return CloudSaveController.Instance.CoroutineSyncCloudSlot(saveIndex, save.SlotGUID);
    }

    /// <summary>The disk may take longer than a frame. An error of the disk is one of the routine.</summary>
    private IEnumerator WriteRoutine(SerializedSaveData save, string? questLog, int saveIndex, bool isBackup)
    {
        byte[] text = Json.ToBytes(save, indented: true);
        var time = new DateTime(save.Timestamp);
        _writing = Task.Run(() => WriteSave(saveIndex, time, isBackup, text, questLog));
        yield return _writing;
        _writing.GetAwaiter().GetResult();
    }

    private static void BlockInput(bool isBlocked)
    {
        if (UIGame.IsInitialized) UIGame.Instance.FullscreenBlocker.IsSwitchedOn = isBlocked;
    }

    private static void LogStep(string text)
    {
        if (IsLoggingEnabled) OrvikDebug.Log(text, SaveTag);
    }
}
