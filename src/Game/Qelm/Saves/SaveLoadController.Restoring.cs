/*
 * Puts a loaded scene back as the save describes it. RestoreSceneRoutine brings the enemies and
 * the camera of a quest first, then matches each record to a thing through FindTarget and applies
 * it with Restore, one per frame, and fills the board last. Failures go through OnLoadFinished,
 * which clears _isLoading, and the loop watches that field to know when to stop.
 */
namespace Orvik.Qelm;

// What a loaded scene needs to be as it was saved.
public sealed partial class SaveLoadController
{
    private IEnumerator RestoreSceneRoutine(SerializedSaveData save)
    {
        SerializedGameScene scene = save.GameSceneData!;
        bool isQuest = save.SceneType == (int)Scene.Game;
        if (isQuest)
        {
            // The records below are looked up in the scene, so the figures and rules that the
            // enemies bring must be there first.
            yield return RestoreEnemiesRoutine(scene.GameState!);
            GameCamera camera = GameSceneController.Instance.CameraEncounter;
            // Passes the way from the present focal point to the saved one: from x = 2 to a saved
            // x = 5, that is 3.
            camera.SetFocusTo(scene.CameraFocusPoint - camera.GetFocalPoint());
            camera.SetOrbitTo(scene.CameraOrbitValue);
            camera.SetZoomTo(scene.CameraZoom);
        }
        foreach (SerializedSceneEntity record in scene.SceneEntities)
        {
            if (FindTarget(record) is { } target) Restore(target, record);
            // Either call above may have ended the load with an error. The rest of the records and
            // the board are then left alone.
            if (!_isLoading) yield break;
            yield return Wait.Frame;
        }
        if (isQuest) RestoreBoard(scene);
    }

    /// <summary>The first enemy of each kind brings the figures and the rules of its kind.</summary>
    private static IEnumerator RestoreEnemiesRoutine(SerializedGame game)
    {
        foreach (SerializedEnemy enemy in game.Enemies)
        {
            if (enemy.Model is { } model) yield return GameController.Instance.CoroutineLoadEnemy(model);
            EnemyView.Instance.AddPreview(enemy);
        }
    }

    private static void RestoreBoard(SerializedGameScene scene)
    {
        // Only enemies still without an entity get one here, so none is added twice.
        foreach (SerializedEnemy enemy in scene.GameState!.Enemies)
            if (!GameEntity.Exists(enemy.GUID)) GameEntity.AddEntity(enemy);
        GameSceneController board = GameSceneController.Instance;
        // Adds to what the board has blocked by itself; nothing is taken away.
        board.DynamicBlockedCoordinates.UnionWith(scene.BlockedCoordinates);
        board.HighlightsCoordinates.UnionWith(scene.HighlightCoordinates);
    }

    /// <summary>Null for what no longer has a place in the scene. Newer content may have given a thing another GUID.</summary>
    private GameEntity? FindTarget(SerializedSceneEntity record)
    {
        if (GameEntity.GetEntity(record.GUID) is GameEntity known) return known;
        OrvikDebug.LogWarning($"Falling back to name lookup... Name: {record.Name}", LoadTag);
        // The name is the second try. No object, or one with enemy logic, costs only this record
        // and an error in the log; an ignored tree is passed over silently. Any other object
        // without an entity ends the whole load.
        SceneObject? thing = Stage.FindObject(record.Name);
        if (thing == null)
        {
            OrvikDebug.LogError($"No scene object named {record.Name} was found.", LoadTag);
            OrvikDebug.LogError("Loading game will still proceed, but your game might crash eventually", LoadTag);
        }
        else if (thing.Get<GameEntity>() is { } entity) return entity;
        else if (thing.Get<DialogueTreeController>() is { IgnoreSaveLoad: true }) return null;
        else if (thing.Get<ModelsGameLogic>() != null)
            OrvikDebug.LogError($"Attempting to load erroneously saved ModelsGameLogic object with name {record.Name}, skipping...",
                LoadTag);
        else OnLoadFinished($"The scene object {record.Name} was saved, but has no GameEntity.", thing);
        return null;
    }

    private void Restore(GameEntity target, SerializedSceneEntity record)
    {
        // Position and rotation are those in the world, while the scale is relative to the parent.
        Transform transform = target.Transform;
        (transform.Position, transform.Rotation, transform.LocalScale) = (record.WorldPos, record.WorldRot, record.LocalScale);
        // The order of this chain matters: each step is reached only if the one before did not
        // fail. A failed tree leaves the blackboard and the visibility untouched, and a thing
        // without a tree goes straight on to its blackboard.
        if (target.Get<DialogueTreeController>() is { IgnoreSaveLoad: false, Tree: not null } tree
            && !tree.DeserializeVariables(record.SerializedDTC))
            OnLoadFinished(record.SerializedDTC == "" ? "Serialized DTC is null/empty" : "DTC failed deserialization", target);
        else if (target.Get<Blackboard>() is { IgnoreSaveLoad: false } blackboard && !blackboard.Deserialize(record.SerializedBlackboard))
            OnLoadFinished("Blackboard failed deserialization", target);
        else if (target.Get<GameVisibility>() is { } visibility)
        {
            visibility.SetVisibility(record.IsVisible, animate: false);
            visibility.SetFire(record.IsOnFire);
        }
    }
}
