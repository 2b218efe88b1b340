/*
 * Turns a save back into a running game, in two coroutines that run one after the other.
 * OpenSceneRoutine clears away the present game and loads the scene that the save names;
 * RestoreRoutine then fills that scene from the records and resumes the story. Both take the game
 * in the save for granted, so FindProblem has to pass it first. What goes wrong while restoring is
 * not thrown but kept in Problem, which RestoreRoutine checks after each phase and which its
 * caller has to read at the end.
 */
namespace Orvik.Qelm;

/// <summary>Opens the scene of a save, puts everything in it as it was, and lets the story go on there.</summary>
internal sealed class SceneRestorer(SerializedSaveData save)
{
    private const string LoadTag = DebugConstants.TAG_LOG_LEVEL_LOADER;
    /// <summary>
    /// Serves both the fade and the wait after it, so that RestoreRoutine doesn't go on before the
    /// fade has had its time.
    /// </summary>
    private const float FadeSeconds = 0.5f;

    /// <summary>They hold every choice of the campaign. Without one of them, the next save would drop those for good.</summary>
    private static readonly string[] CampaignBoards =
        [DataConstants.BB_GLOBAL, DataConstants.BB_ACT_1, DataConstants.BB_ACT_2, DataConstants.BB_ACT_3];

    /// <summary>Why the load can't go on, and the thing to blame; null while all is well.</summary>
    public (string Message, IDestroyable? Context)? Problem { get; private set; }

    /// <summary>Why a save can't be loaded at all; null when it is worth a try.</summary>
    public static string? FindProblem(SerializedSaveData? save)
    {
        // One null anywhere on the way to the game ends here. The routines below use the same path
        // with "!" and rely on this test.
        if (save?.GameSceneData?.GameState is not { } game) return "The file holds no game.";
        var scene = (Scene)save.SceneType;
        if (scene is Scene.Worldmap or Scene.City) return null;
        if (scene != Scene.Game) return $"Unknown scene type: {scene}";
        // OpenSceneRoutine asks for the quest with the same arguments and hands the result on
        // unchecked.
        return UserCollectionManager.GetQuest(game.QuestId, true) == null ? $"Quest {game.QuestId} is either unknown or unowned." : null;
    }

    /// <summary>
    /// Input is blocked again when this ends. ResumeQuestRoutine frees it for a quest; after a map
    /// or city, or a problem on the way, it is still blocked when this class is done.
    /// </summary>
    public IEnumerator OpenSceneRoutine(int slotIndex)
    {
        LeavePresentGame();
        SerializedGame game = save.GameSceneData!.GameState!;
        if (save.SlotGUID != "") game.SaveSlotGUID = save.SlotGUID;
        game.StoryData.SetSlotStarted();
        LevelLoader loader = LevelLoader.Instance;
        if (save.SceneType == (int)Scene.Game)
        {
            // Slot and timestamp together lead to the log of this very save, even when the slot
            // holds newer ones.
            game.MessageCache.Load(SaveLoadController.GetLogFilePath(slotIndex, save.Timestamp));
            loader.LoadLevel(UserCollectionManager.GetQuest(game.QuestId, true), game, displayGameFact: true, isReload: true);
        }
        else loader.LoadWorldMap(game, displayGameFact: true, isReload: true, fromLoadGame: true, endGameTempLoad: false);

        // The loading screen waits for a tap.
        SaveLoadController.BlockInput(false);
        while (loader.IsLoading) yield return Wait.Frame;
        // The scene is open but doesn't yet hold what was saved, so players must not act in it.
        SaveLoadController.BlockInput(true);
    }

    /// <summary>Everything in the open scene. The story goes on unless there is a <see cref="Problem"/>.</summary>
    public IEnumerator RestoreRoutine(int slotIndex, bool syncProducts)
    {
        yield return RestoreSceneRoutine();
        // A "yield break" in the nested routine ends only that one, so its failure has to be
        // looked up here.
        if (Problem != null) yield break;
        Tasks.ApplyActBBOverridenValues.Apply(GameData.Game);
        // The story goes on from here, and may save at once.
        GameData.Instance.CurrentSaveIndex = slotIndex;
        yield return ResumeRoutine();
        if (Problem != null) yield break;
        SerializedGame game = GameData.Game;
        PersistentGameObject.Instance.FeatController.Initialize(game.FeatProgresses, game.RealCompletedFeats);
        DataValidator.ValidateDataOnLoad(game);
        UIGame.Instance.FadeUI(fadeOut: false, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        // A game that lists no products is synced even when the caller didn't ask for it.
        if (syncProducts || game.OwnedProductIDs.Count == 0) game.SyncProducts();
    }

    /// <summary>
    /// Enemies come first, because the scene records after them may belong to figures that the
    /// enemies bring. A map or city save has only the records to restore.
    /// </summary>
    private IEnumerator RestoreSceneRoutine()
    {
        SerializedGameScene scene = save.GameSceneData!;
        bool isQuest = save.SceneType == (int)Scene.Game;
        if (isQuest)
        {
            yield return RestoreEnemiesRoutine(scene.GameState!);
            GameCamera camera = GameSceneController.Instance.CameraEncounter;
            // SetFocusTo gets the difference and not the saved point itself: with (5, 0, 2) saved
            // and (1, 0, 2) from GetFocalPoint, it gets (4, 0, 0).
            camera.SetFocusTo(scene.CameraFocusPoint - camera.GetFocalPoint());
            camera.SetOrbitTo(scene.CameraOrbitValue);
            camera.SetZoomTo(scene.CameraZoom);
        }
        foreach (SerializedSceneEntity record in scene.SceneEntities)
        {
            // Spreads a long list over several frames. It waits one frame at most for each record,
            // so loading moves on even if the budget stays used up.
            if (!LoadBudget.HasTime) yield return Wait.Frame;
            LoadBudget.Spend(() => Restore(record));
            // The first failure stops the loop, so its message isn't overwritten by a later one.
            if (Problem != null) yield break;
        }
        if (isQuest) RestoreBoard(scene);
    }

    /// <summary>Lets the story go on in the restored scene.</summary>
    private IEnumerator ResumeRoutine()
    {
        SerializedGame game = save.GameSceneData!.GameState!;
        // Needs no default, since FindProblem lets only these three scenes through.
        switch ((Scene)save.SceneType)
        {
            case Scene.Game:
                UIGame.Instance.ResetForScene(UIScene.Game);
                yield return ResumeQuestRoutine(game);
                break;
            case Scene.Worldmap:
                UIGame.Instance.ResetForScene(UIScene.World);
                ResumeMap(game);
                break;
            case Scene.City:
                UIGame.Instance.ResetForScene(UIScene.City);
                ResumeMap(game);
                break;
        }
    }

    /// <summary>Nothing of the present game may still run in the loaded one, or stand in the place of what that brings.</summary>
    private static void LeavePresentGame()
    {
        UndoController.Instance.IsListening = false;
        PersistentGameObject.Instance.ResetSubsystems();
        GlobalBlackboard.DestroyAll();
    }

    /// <summary>The first enemy of each kind brings the figures and the rules of its kind.</summary>
    private static IEnumerator RestoreEnemiesRoutine(SerializedGame game)
    {
        foreach (SerializedEnemy enemy in game.Enemies)
        {
            // Further enemies of a kind have no model and need what the first one loaded, so the
            // order of the list matters. Three enemies of two kinds make two loads and three
            // previews.
            if (enemy.Model is { } model) yield return GameController.Instance.CoroutineLoadEnemy(model);
            EnemyView.Instance.AddPreview(enemy);
        }
    }

    private static void RestoreBoard(SerializedGameScene scene)
    {
        // Runs after the records, and adds only enemies whose GUID isn't registered by then.
        foreach (SerializedEnemy enemy in scene.GameState!.Enemies)
            if (!GameEntity.Exists(enemy.GUID)) GameEntity.AddEntity(enemy);
        GameSceneController board = GameSceneController.Instance;
        // Adds to the cells that the opened scene has blocked itself; none are freed.
        board.DynamicBlockedCoordinates.UnionWith(scene.BlockedCoordinates);
        board.HighlightsCoordinates.UnionWith(scene.HighlightCoordinates);
    }

    /// <summary>Null for what no longer has a place in the scene. Newer content may have given a thing another GUID.</summary>
    private GameEntity? FindTarget(SerializedSceneEntity record)
    {
        if (GameEntity.GetEntity(record.GUID) is GameEntity known) return known;
        OrvikDebug.LogWarning($"Falling back to name lookup... Name: {record.Name}", LoadTag);
        // A missing thing ends the load only if it is a campaign blackboard with saved variables;
        // others are logged and skipped. A thing found without a GameEntity ends it too, unless
        // its dialogue tree ignores saves or it carries ModelsGameLogic.
        SceneObject? thing = Stage.FindObject(record.Name);
        if (thing == null && record.SerializedBlackboard != "" && CampaignBoards.Contains(record.Name + "_BB"))
            Fail($"The campaign's blackboard {record.Name} is not in the scene.", null);
        else if (thing == null)
        {
            OrvikDebug.LogError($"No scene object named {record.Name} was found.", LoadTag);
            OrvikDebug.LogError("Loading game will still proceed, but your game might crash eventually", LoadTag);
        }
        else if (thing.Get<GameEntity>() is { } entity) return entity;
        else if (thing.Get<DialogueTreeController>() is { IgnoreSaveLoad: true }) return null;
        else if (thing.Get<ModelsGameLogic>() != null)
            OrvikDebug.LogError($"Attempting to load erroneously saved ModelsGameLogic object with name {record.Name}, skipping...",
                LoadTag);
        else Fail($"The scene object {record.Name} was saved, but has no GameEntity.", thing);
        return null;
    }

    private void Restore(SerializedSceneEntity record)
    {
        if (FindTarget(record) is not { } target) return;
        Transform transform = target.Transform;
        (transform.Position, transform.Rotation, transform.LocalScale) = (record.WorldPos, record.WorldRot, record.LocalScale);
        // Each condition does its work while it is tested and holds only on failure, so success
        // falls through to the next. A thing with tree, blackboard and visibility gets all three;
        // if its tree fails, the other two are left alone.
        if (target.Get<DialogueTreeController>() is { IgnoreSaveLoad: false, Tree: not null } tree
            && !tree.DeserializeVariables(record.SerializedDTC))
            Fail(record.SerializedDTC == "" ? "Serialized DTC is null/empty" : "DTC failed deserialization", target);
        else if (target.Get<Blackboard>() is { IgnoreSaveLoad: false } blackboard && !blackboard.Deserialize(record.SerializedBlackboard))
            Fail("Blackboard failed deserialization", target);
        else if (target.Get<GameVisibility>() is { } visibility)
        {
            visibility.SetVisibility(record.IsVisible, animate: false);
            visibility.SetFire(record.IsOnFire);
        }
    }

    private IEnumerator ResumeQuestRoutine(SerializedGame game)
    {
        UIGame hub = UIGame.Instance;
        hub.UpdateGamePhaseVisuals(game.CurrentGamePhase, displayDialog: false, recordChange: false);
        ShowObjective(game);
        if (save.Occasion is SaveOccasion.Playing or SaveOccasion.Leaving) hub.LoadingScreen.ShowReminder(TableReminder.Write(game));
        hub.LoadingScreen.DisplayLoadingProgress(loadComplete: true, tween: true);
        // The loop below waits for the players' input, which could not arrive while it is blocked.
        SaveLoadController.BlockInput(false);
        while (hub.LoadingScreen.IsWaitingForInput) yield return Wait.Frame;
        // Occasions not named here, AfterTheEnd and InPassing among them, take up the saved
        // encounter like Playing does.
        if (save.Occasion == SaveOccasion.BeforeQuest) GameController.Instance.BeginQuest();
        else if (save.Occasion is SaveOccasion.QuestWon or SaveOccasion.QuestLost)
            GameController.Instance.Start(GameController.Instance.ResumeEndRoutine(save.Occasion == SaveOccasion.QuestWon));
        else
        {
            GameController.Instance.BeginEncounter(isResuming: true, game.EncounterIndex);
            string news = save.Occasion == SaveOccasion.Leaving ? "QUEST_RESUMED_WHERE_LEFT" : "QUEST_RESUMED";
            UIGame.Instance.ShowNotification(OrvikLocalization.Format(news, GameController.Instance.RoundCount));
        }
        // An index without an encounter shows only now. RestoreRoutine then stops before feats,
        // validation and the fade.
        if (GameController.Instance.CurrentEncounter == null) Fail($"The quest has no encounter {game.EncounterIndex}.", null);
    }

    private static void ShowObjective(SerializedGame game)
    {
        GameObjectiveData objective = game.CurrentObjectiveData;
        // Only when key and text are both empty do the game's own two fields step in. A text
        // without a key is kept as it is.
        if (objective is { Key: "", CurrentObjective: "" })
            objective = new GameObjectiveData { CurrentObjective = game.CurrentObjective, IsFinalObjective = game.IsFinalObjective };
        UIGame.Instance.SetObjectiveText(objective.CurrentObjective, objective.IsFinalObjective, objective.Key, objective.Arguments);
        // Players may have changed their language since.
        UIGame.Instance.LocalizeObjectiveText();
    }

    /// <summary>
    /// Needs an open map scene, and serves the city as well.
    /// </summary>
    public static void ResumeMap(SerializedGame game)
    {
        WorldMapSceneController map = WorldMapSceneController.Instance;
        map.ShopController.LoadShopData();
        // Loops over a copy, so that the list of active ids may change while destinations are
        // added.
        foreach (string id in game.ActiveDestinationIds.ToArray()) map.AddDestination(id, isCompleted: false);
        map.StartWorldMapDT();
    }

    private void Fail(string message, IDestroyable? context) => Problem = (message, context);
}
