namespace Orvik.Qelm;

// How a saved game comes back: the scene loader opens its scene, then everything in it is put as it was.
public sealed partial class SaveLoadController
{
    /// <summary>Leaves the present scene for that of a saved game. A missing file is the caller's error.</summary>
    public void LoadGame(string filename, int slotIndex, bool syncProducts)
    {
        if (!IsReadyToLoad(SaveTag)) return;
        bool skipsNewest = GetMostRecentSaveFilePath(slotIndex, out string? newest) && newest != filename
            && GetMostRecentSaveInfo(slotIndex) == null;
        StartLoading(IOUtility.ReadJsonFromFile<SerializedSaveData>(filename), slotIndex, syncProducts, skipsNewest);
    }

    public void LoadGame(SerializedSaveData savedGame, int slotIndex, bool syncProducts)
    {
        if (IsReadyToLoad(LoadTag)) StartLoading(savedGame, slotIndex, syncProducts, skipsNewest: false);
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
    private void StartLoading(SerializedSaveData? save, int slotIndex, bool syncProducts, bool skipsNewest)
    {
        if (SceneRestorer.FindProblem(save) is { } problem)
        {
            OnLoadFinished(problem, null);
            Notify("UI_LOAD_FAILED");
        }
        else Start(LoadGameRoutine(save!, slotIndex, syncProducts, skipsNewest));
    }

    /// <param name="skipsNewest">The slot's newest save is damaged. Players would wonder why they are back at an earlier point.</param>
    private IEnumerator LoadGameRoutine(SerializedSaveData save, int slotIndex, bool syncProducts, bool skipsNewest)
    {
        var restorer = new SceneRestorer(save);
        bool hasFallenBack = false;
        _isLoading = true;
        BlockInput(true);
        LogStep("Loading...");
        try
        {
            // A save would lack the things that are about to go.
            while (_isSaving) yield return Wait.Frame;
            (LacksSave, _refused, _opened) = (false, null, OpenedSave.Find(save, slotIndex));
            yield return restorer.OpenSceneRoutine(slotIndex);
            hasFallenBack = GameData.Current != save.GameSceneData!.GameState;
            if (!hasFallenBack)
            {
                yield return restorer.RestoreRoutine(slotIndex, syncProducts);
                if (restorer.Problem == null) AutoSave.RememberLoadedGame();
                OnLoadFinished(restorer.Problem?.Message, restorer.Problem?.Context);
            }
            if (skipsNewest && !_isLoading && !_errorOccurred) Notify("UI_LOAD_OLDER");
        }
        finally
        {
            BlockInput(false);
            if (_isLoading || _errorOccurred) ReturnToTitle(wasTold: hasFallenBack);
        }
    }

    /// <summary>The one way in which a load ends. The message tells why it broke off.</summary>
    private void OnLoadFinished(string? errorMsg, IDestroyable? context)
    {
        _errorOccurred = errorMsg != null;
        if (errorMsg != null) OrvikDebug.LogError(errorMsg, LoadTag, context);
        _isLoading = false;
    }

    /// <summary>Half a scene is no place to leave players in.</summary>
    private void ReturnToTitle(bool wasTold)
    {
        (_isLoading, _errorOccurred) = (false, true);
        // When the scene itself can't be opened, the scene loader has gone there already and said so: the save is not to blame.
        if (!PersistentGameObject.IsQuitting && !wasTold) LevelLoader.Instance.FallBackToTitle("UI_LOAD_FAILED");
    }
}
