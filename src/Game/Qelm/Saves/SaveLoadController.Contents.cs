/*
 * Builds the content of a save in steps. CreateSave wraps the game, AddHeader copies the facts
 * that lists show, AddEntitiesRoutine records the things in the scene over several frames, and
 * AddQuest adds the board and the camera. AddQuest also takes out the records of enemies that have
 * left, so it has to run once the entities are in the list; before that it would find nothing to
 * remove.
 */
namespace Orvik.Qelm;

// What a save holds.
public sealed partial class SaveLoadController
{
    /// <summary>Takes the thing with this tree out of a save, and on demand all things with trees below it.</summary>
    public static void RemoveDTCEntityFromSavedData(SerializedSaveData sg, DialogueTreeController? dtc, bool checkChildren) =>
        RemoveEntity(sg.GameSceneData!, dtc, checkChildren);

    /// <summary>
    /// The save refers to the game itself, not to a copy, so what changes in the game before the
    /// save is written goes into it as well. File names are formatted from ticks too, so the time
    /// here must be the one used for the file if its log is to be found by Timestamp.
    /// </summary>
    private static SerializedSaveData CreateSave(SerializedGame game, DateTime time) => new()
    {
        SlotGUID = game.SaveSlotGUID,
        Version = ProgramFacts.Version,
        AssetBundleVersion = PersistentGameObject.Instance.ABLoader.GetAssetBundleVersion() ?? "",
        EngineVersion = ProgramFacts.Version,
        Timestamp = time.Ticks,
        PartyName = game.PartyName,
        GameSceneData = new SerializedGameScene { GameState = game },
    };

    /// <summary>Repeats what lists of saves show of the game.</summary>
    private static void AddHeader(SerializedSaveData save, SerializedGame game)
    {
        // Loading reads this number back as a Scene, to choose what is restored and how play
        // resumes.
        save.SceneType = (int)LevelLoader.CurrentScene;
        save.RoundNumber = game.QuestSummary.CurrentRound;
        save.AllPlayers = game.AllPlayers;
        save.ProductIDs = game.OwnedProductIDs;
        save.Act = game.CurrentAct;
        save.StorySlot = game.StoryData;
    }

    private static IEnumerator AddEntitiesRoutine(SerializedGameScene scene)
    {
        // Things come and go while this goes on.
        foreach (GameEntity entity in GameEntity.AllEntities.OfType<GameEntity>().ToArray())
        {
            // The array was taken at the start, so a thing may have gone since. One that appears
            // later isn't in the array and gets no record.
            if (!entity.Exists()) continue;
            scene.SceneEntities.Add(CreateRecord(entity));
            yield return Wait.Frame;
        }
        LogStep($"{scene.SceneEntities.Count} scene entities detected.");
    }

    private static SerializedSceneEntity CreateRecord(GameEntity entity)
    {
        var record = new SerializedSceneEntity(entity);
        // Loading checks the same flag before it reads the variables, so both sides must treat
        // IgnoreSaveLoad alike.
        if (entity.Get<DialogueTreeController>() is { IgnoreSaveLoad: false } tree) record.SerializedDTC = tree.SerializeVariables();
        if (entity.Get<Blackboard>() is { IgnoreSaveLoad: false } blackboard) record.SerializedBlackboard = blackboard.Serialize();
        if (entity.Get<GameVisibility>() is { } visibility)
            (record.IsVisible, record.IsOnFire) = (visibility.IsVisible, visibility.IsOnFire);
        return record;
    }

    private static void AddQuest(SerializedGameScene scene, SerializedGame game)
    {
        GameSceneController board = GameSceneController.Instance;
        GameCamera camera = board.CameraEncounter;
        // Copied into new collections, so the save keeps these coordinates while the board goes on
        // changing.
        scene.BlockedCoordinates = [.. board.DynamicBlockedCoordinates];
        scene.HighlightCoordinates = [.. board.HighlightsCoordinates];
        (scene.CameraFocusPoint, scene.CameraZoom, scene.CameraOrbitValue) =
            (camera.GetFocalPoint(), camera.ZoomPercent, camera.OrbitAngle);
        LogStep($"{game.Enemies.Count} enemy entities detected.");
        RemoveLogicOfMissingEnemies(scene, game);
        game.QuestSummary.SetQuestTime();
    }

    /// <summary>The rules of enemies that have left are not loaded with the game again.</summary>
    private static void RemoveLogicOfMissingEnemies(SerializedGameScene scene, SerializedGame game)
    {
        if (GameController.Find() is not { } quest) return;
        foreach (ModelsGameLogic logic in quest.ModelLogicMap.Values)
        {
            // One match is enough to keep the logic. With models A and B and only an enemy of B
            // left, it stays; with only an enemy of C left, the records of its trees go.
            if (!logic.Exists() || game.Enemies.Exists(enemy => logic.Models.Any(model => model?.IsEqualTo(enemy.Model) == true))) continue;
            foreach (DialogueTreeController tree in logic.Trees) RemoveEntity(scene, tree, checkChildren: true);
        }
    }

    private static void RemoveEntity(SerializedGameScene scene, DialogueTreeController? tree, bool checkChildren)
    {
        // A tree that is ignored or has no entity ends the search here, so the things below it
        // keep their records too.
        if (!tree.Exists() || tree.IgnoreSaveLoad || tree.Get<GameEntity>() is not { } entity) return;
        int index = scene.SceneEntities.FindIndex(record => record.GUID == entity.GUID);
        if (index >= 0)
        {
            scene.SceneEntities.RemoveAt(index);
            OrvikDebug.Log($"Prevented enemy logic DTC named {tree.Name} to be saved (Enemy not present in data anymore).");
        }
        if (!checkChildren) return;
        // This search already covers all levels below, so each child removes only its own record.
        // It runs even when the parent had none.
        foreach (DialogueTreeController child in tree.Object.FindAllBelow<DialogueTreeController>(includeInactive: true))
            RemoveEntity(scene, child, checkChildren: false);
    }
}
