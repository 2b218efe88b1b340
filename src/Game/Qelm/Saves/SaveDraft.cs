namespace Orvik.Qelm;

/// <summary>One save on its way: it takes in the things of the scene, then the game, and then another thread writes it.</summary>
internal sealed class SaveDraft
{
    private readonly SerializedGame _game;
    private readonly SerializedSaveData _save;
    private readonly int _saveIndex;
    private readonly bool _isBackup;
    private readonly bool _isLeaving;
    private readonly OpenedSave _opened;
    private readonly Queue<GameEntity> _entities = new(GameEntity.AllEntities.OfType<GameEntity>());
    private Action? _write;
    private Task? _writing;

    public SaveDraft(SerializedGame game, int saveIndex, bool isBackup, SaveOccasion occasion = SaveOccasion.Playing,
        OpenedSave opened = default)
    {
        (_game, _saveIndex, _isBackup, _isLeaving, _opened) = (game, saveIndex, isBackup, occasion == SaveOccasion.Leaving, opened);
        _save = new SerializedSaveData
        {
            SlotGUID = game.SaveSlotGUID,
            Version = ProgramFacts.Version,
            AssetBundleVersion = PersistentGameObject.Instance.ABLoader.GetAssetBundleVersion() ?? "",
            EngineVersion = ProgramFacts.Version,
            Timestamp = SlotFolders.GetNextSaveTime(saveIndex).Ticks,
            Occasion = game.IsStoryOver ? SaveOccasion.AfterTheEnd : occasion,
            Computer = Environment.MachineName,
            LeftBehindTicks = opened.LeftBehindTicks,
            PartyName = game.PartyName,
            StorySlot = new SerializedStorySlot(),
            GameSceneData = new SerializedGameScene { GameState = game },
        };
    }

    public bool IsWritten => _writing is { IsCompletedSuccessfully: true };

    /// <summary>All is in it, but the disk did not take it.</summary>
    public bool IsRefused => _writing is { IsFaulted: true };

    private SerializedGameScene SceneData => _save.GameSceneData!;

    public static void RemoveEntity(SerializedGameScene scene, DialogueTreeController? tree, bool checkChildren)
    {
        if (!tree.Exists() || tree.IgnoreSaveLoad || tree.Get<GameEntity>() is not { } entity) return;
        int index = scene.SceneEntities.FindIndex(record => record.GUID == entity.GUID);
        if (index >= 0)
        {
            scene.SceneEntities.RemoveAt(index);
            OrvikDebug.Log($"Prevented enemy logic DTC named {tree.Name} to be saved (Enemy not present in data anymore).");
        }
        if (!checkChildren) return;
        foreach (DialogueTreeController child in tree.Object.FindAllBelow<DialogueTreeController>(includeInactive: true))
            RemoveEntity(scene, child, checkChildren: false);
    }

    /// <summary>Takes in as many things as fit into a frame, until it has all.</summary>
    public IEnumerator AddEntitiesRoutine()
    {
        while (_entities.Count > 0)
        {
            if (LoadBudget.HasTime) LoadBudget.Spend(AddNextEntity);
            else yield return Wait.Frame;
        }
    }

    /// <summary>Waits until it is on the disk, or refused.</summary>
    public void FinishNow() => Task.WaitAny(Finish());

    /// <summary>
    /// Takes in at once all that is missing and begins to write. Asking again gives the same task, or writes once more what the
    /// disk has refused, though the game may have gone on.
    /// </summary>
    public Task Finish()
    {
        if (IsRefused) _writing = Task.Run(_write!);
        if (_writing != null) return _writing;
        while (_entities.Count > 0) AddNextEntity();
        SaveLoadController.LogStep($"{SceneData.SceneEntities.Count} scene entities detected.");
        string? questLog = null;
        if (LevelLoader.CurrentScene == Scene.Game)
        {
            AddQuest(SceneData, _game);
            questLog = _game.MessageCache.GetText(_save.SlotGUID, _save.Timestamp);
        }
        if (WorldMapSceneController.IsInitialized) WorldMapSceneController.Instance.SaveCity();
        _game.StoryData.SetTotalPlayedTime();
        AddHeader(_save, _game);
        return Write(questLog);
    }

    /// <summary>Begins to write the save as it stands.</summary>
    public Task Write(string? questLog)
    {
        byte[] text = Json.ToBytes(_save, indented: true);
        _write = () =>
        {
            if (!IsAsOpened(text)) SlotFolders.WriteSave(_saveIndex, new DateTime(_save.Timestamp), _isBackup, text, questLog);
        };
        return _writing = Task.Run(_write);
    }

    /// <summary>Waits for what <see cref="Finish"/> or <see cref="Write"/> has begun. An error of the disk is one of the routine.</summary>
    public static IEnumerator WaitForDiskRoutine(Task writing)
    {
        yield return writing;
        writing.GetAwaiter().GetResult();
    }

    /// <summary>Also when the connection to the cloud was lost: the sync makes a new one behind the game.</summary>
    public IEnumerator SyncRoutine()
    {
        if (!CloudSaveController.IsSignedIn) yield break;
        yield return SlotTidying.Last;
        yield return CloudSaveController.Instance.CoroutineSyncCloudSlot(_saveIndex, _save.SlotGUID);
    }

    /// <summary>Whether players leave, the slot's newest save is the one that they opened, and nobody has played since.</summary>
    private bool IsAsOpened(byte[] text) => _isLeaving && _opened.Timestamp > 0
        && SaveLoadController.GetMostRecentSaveFilePath(_saveIndex, out string? newest)
        && newest == SaveLoadController.GetFilepath(_saveIndex, new DateTime(_opened.Timestamp), DataConstants.SAVE_FILE_EXT)
        && SaveLikeness.HoldSameGame(text, newest);

    /// <summary>Things come and go while the frames run.</summary>
    private void AddNextEntity()
    {
        if (_entities.Dequeue() is var entity && entity.Exists()) SceneData.SceneEntities.Add(CreateRecord(entity));
    }

    /// <summary>Repeats what lists of saves show of the game.</summary>
    private static void AddHeader(SerializedSaveData save, SerializedGame game)
    {
        save.SceneType = (int)LevelLoader.CurrentScene;
        save.RoundNumber = game.QuestSummary.CurrentRound;
        save.AllPlayers = game.AllPlayers;
        save.ProductIDs = game.OwnedProductIDs;
        save.Act = game.CurrentAct;
        save.StorySlot = game.StoryData;
    }

    private static SerializedSceneEntity CreateRecord(GameEntity entity)
    {
        var record = new SerializedSceneEntity(entity);
        if (entity.Get<DialogueTreeController>() is { IgnoreSaveLoad: false } tree) record.SerializedDTC = tree.SerializeVariables();
        if (entity.Get<Blackboard>() is { IgnoreSaveLoad: false } blackboard) record.SerializedBlackboard = blackboard.Serialize();
        if (entity.Get<GameVisibility>() is not { } visibility) return record;
        // A save can catch it as it vanishes, and it must not be there again.
        (record.IsVisible, record.IsOnFire) = (visibility.TargetVisibility, visibility.IsOnFire);
        (record.WorldPos, record.LocalScale) = (visibility.TargetPosition, visibility.TargetScale);
        return record;
    }

    private static void AddQuest(SerializedGameScene scene, SerializedGame game)
    {
        GameSceneController board = GameSceneController.Instance;
        scene.BlockedCoordinates = [.. board.DynamicBlockedCoordinates];
        scene.HighlightCoordinates = [.. board.HighlightsCoordinates];
        (scene.CameraFocusPoint, scene.CameraZoom) = board.BoardLook;
        scene.CameraOrbitValue = board.CameraEncounter.OrbitAngle;
        SaveLoadController.LogStep($"{game.Enemies.Count} enemy entities detected.");
        RemoveLogicOfMissingEnemies(scene, game);
        game.QuestSummary.SetQuestTime();
    }

    /// <summary>The rules of enemies that have left are not loaded with the game again.</summary>
    private static void RemoveLogicOfMissingEnemies(SerializedGameScene scene, SerializedGame game)
    {
        if (GameController.Find() is not { } quest) return;
        foreach (ModelsGameLogic logic in quest.Logic.ModelLogicMap.Values)
        {
            if (!logic.Exists() || game.Enemies.Exists(enemy => logic.Models.Any(model => model?.IsEqualTo(enemy.Model) == true))) continue;
            foreach (DialogueTreeController tree in logic.Trees) RemoveEntity(scene, tree, checkChildren: true);
        }
    }
}
