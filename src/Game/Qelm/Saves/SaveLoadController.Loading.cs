namespace Orvik.Qelm;

// How a saved game comes back: the scene loader opens its scene, then everything in it is put as it was.
public sealed partial class SaveLoadController
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Leaves the present scene for that of a saved game. A missing file is the caller's error.</summary>
    public void LoadGame(string filename, int slotIndex, bool syncProducts)
    {
        if (IsReadyToLoad(SaveTag)) StartLoading(IOUtility.ReadJsonFromFile<SerializedSaveData>(filename), slotIndex, syncProducts);
    }

    public void LoadGame(SerializedSaveData savedGame, int slotIndex, bool syncProducts)
    {
        if (IsReadyToLoad(LoadTag)) StartLoading(savedGame, slotIndex, syncProducts);
    }

    /// <summary>The campaign also gets what the players have come to own since.</summary>
    public void LoadSaveAndSyncProducts(string filename, int slotIndex) => LoadGame(filename, slotIndex, syncProducts: true);

    /// <summary>The newest save of a slot.</summary>
    public void QuickLoadGame(int saveIndex)
    {
        if (!IsReadyToLoad(LoadTag)) return;
        if (GetMostRecentSaveFilePath(saveIndex, out string? newest)) LoadGame(newest, saveIndex, syncProducts: false);
        else OnLoadFinished($"LoadController - No save files found at index {saveIndex}", null);
    }

    private bool IsReadyToLoad(string tag)
    {
        if (_isLoading) OrvikDebug.LogWarning("Unable to load, loading currently in progress...", tag);
        else _errorOccurred = false;
        return !_isLoading;
    }

    /// <summary>A save that can't be loaded is refused while the players still have the present scene.</summary>
    private void StartLoading(SerializedSaveData? save, int slotIndex, bool syncProducts)
    {
        if (FindProblem(save) is { } problem)
        {
            OnLoadFinished(problem, null);
            UIGame.Instance.ShowNotification(OrvikLocalization.Get("UI_LOAD_FAILED"));
        }
        else Start(LoadGameRoutine(save!, slotIndex, syncProducts));
    }

    private static string? FindProblem(SerializedSaveData? save)
    {
        if (save?.GameSceneData?.GameState is not { } game) return "The file holds no game.";
        var scene = (Scene)save.SceneType;
        if (scene is Scene.Worldmap or Scene.City) return null;
        if (scene != Scene.Game) return $"Unknown scene type: {scene}";
        return UserCollectionManager.GetQuest(game.QuestId, true) == null ? $"Quest {game.QuestId} is either unknown or unowned." : null;
    }

    private IEnumerator LoadGameRoutine(SerializedSaveData save, int slotIndex, bool syncProducts)
    {
        SerializedGame game = save.GameSceneData!.GameState!;
        _isLoading = true;
        BlockInput(true);
        LogStep("Loading...");
        try
        {
            // A save would lack the things that are about to go.
            while (_isSaving) yield return Wait.Frame;
            LeavePresentGame();
            yield return OpenSceneRoutine(save, game, slotIndex);
            if (GameData.Current != game) yield break;
            yield return RestoreSceneRoutine(save);
            if (!_isLoading) yield break;

            // The story goes on from here, and may save at once.
            GameData.Instance.CurrentSaveIndex = slotIndex;
            yield return ResumeRoutine(save, game);
            PersistentGameObject.Instance.FeatController.Initialize(game.FeatProgresses, game.RealCompletedFeats);
            DataValidator.ValidateDataOnLoad(game);
            UIGame.Instance.FadeUI(fadeOut: false, FadeSeconds);
            yield return Wait.Seconds(FadeSeconds);
            if (syncProducts || game.OwnedProductIDs.Count == 0) game.SyncProducts();
            OnLoadFinished(null, null);
        }
        finally
        {
            BlockInput(false);
            if (_isLoading || _errorOccurred) ReturnToTitle();
        }
    }

    /// <summary>Nothing of it may still run when the loaded one begins, or stand in the place of what that one brings.</summary>
    private static void LeavePresentGame()
    {
        UndoController.Instance.IsListening = false;
        PersistentGameObject.Instance.ResetSubsystems();
        GlobalBlackboard.DestroyAll();
    }

    private static IEnumerator OpenSceneRoutine(SerializedSaveData save, SerializedGame game, int slotIndex)
    {
        if (save.SlotGUID != "") game.SaveSlotGUID = save.SlotGUID;
        game.StoryData.SetSlotStarted();
        LevelLoader loader = LevelLoader.Instance;
        if (save.SceneType == (int)Scene.Game)
        {
            game.MessageCache.Load(GetLogFilePath(slotIndex, save.Timestamp));
            loader.LoadLevel(UserCollectionManager.GetQuest(game.QuestId, true), game, displayGameFact: true, isReload: true);
        }
        else loader.LoadWorldMap(game, displayGameFact: true, isReload: true, fromLoadGame: true, endGameTempLoad: false);

        // The loading screen waits for a tap.
        BlockInput(false);
        while (loader.IsLoading) yield return Wait.Frame;
        BlockInput(true);
    }

    /// <summary>The one way in which a load ends. The message tells why it broke off.</summary>
    private void OnLoadFinished(string? errorMsg, IDestroyable? context)
    {
        _errorOccurred = errorMsg != null;
        if (errorMsg != null) OrvikDebug.LogError(errorMsg, LoadTag, context);
        _isLoading = false;
    }

    /// <summary>Half a scene is no place to leave players in.</summary>
    private void ReturnToTitle()
    {
        (_isLoading, _errorOccurred) = (false, true);
        if (PersistentGameObject.IsQuitting) return;
        // The scene loader goes there by itself when it can't open a scene.
        if (LevelLoader.CurrentScene != Scene.Titlescene)
            LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: false, enableCredits: false);
        Start(TellOfFailureRoutine());
    }

    /// <summary>A change of scenes takes notifications away, so this one waits for its end.</summary>
    private static IEnumerator TellOfFailureRoutine()
    {
        while (LevelLoader.Instance.IsLoading) yield return Wait.Frame;
        UIGame.Instance.ShowNotification(OrvikLocalization.Get("UI_LOAD_FAILED"));
    }
}
