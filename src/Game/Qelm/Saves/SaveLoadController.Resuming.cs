/*
 * Sets the story going again once the scene is restored. ResumeRoutine picks the interface and the
 * next steps by the saved scene type: a quest waits for the players and then begins its encounter,
 * while the world map and the city share ResumeMap. Other scene types need nothing here.
 */
namespace Orvik.Qelm;

// How the story goes on in a restored scene.
public sealed partial class SaveLoadController
{
    private static IEnumerator ResumeRoutine(SerializedSaveData save, SerializedGame game)
    {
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

    private static IEnumerator ResumeQuestRoutine(SerializedGame game)
    {
        UIGame hub = UIGame.Instance;
        hub.UpdateGamePhaseVisuals(game.CurrentGamePhase, displayDialog: false, recordChange: false);
        ShowObjective(game);
        hub.LoadingScreen.DisplayLoadingProgress(loadComplete: true, tween: true);
        // Input has been blocked since the load began. It must be free before the loop below,
        // which waits for the players to answer the loading screen.
        BlockInput(false);
        while (hub.LoadingScreen.IsWaitingForInput) yield return Wait.Frame;
        GameController.Instance.BeginEncounter(isResuming: true, game.EncounterIndex);
    }

    private static void ShowObjective(SerializedGame game)
    {
        GameObjectiveData objective = game.CurrentObjectiveData;
        // When both the key and the text are empty, the objective is built from the game's own two
        // fields. A text without a key is used as it is.
        if (objective is { Key: "", CurrentObjective: "" })
            objective = new GameObjectiveData { CurrentObjective = game.CurrentObjective, IsFinalObjective = game.IsFinalObjective };
        UIGame.Instance.SetObjectiveText(objective.CurrentObjective, objective.IsFinalObjective, objective.Key, objective.Arguments);
        // Players may have changed their language since.
        UIGame.Instance.LocalizeObjectiveText();
    }

    private static void ResumeMap(SerializedGame game)
    {
        WorldMapSceneController map = WorldMapSceneController.Instance;
        map.ShopController.LoadShopData();
        // Loops over a copy, so AddDestination may change the list meanwhile.
        foreach (string id in game.ActiveDestinationIds.ToArray()) map.AddDestination(id, isCompleted: false);
        // Comes last, so the map's tree starts with the shop and the destinations in place.
        map.StartWorldMapDT();
    }
}
