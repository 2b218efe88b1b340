namespace Orvik.Qelm.Tasks;

/// <summary>Takes the players to another kind of scene. The tree goes with the scene that is left.</summary>
public sealed class SwitchScene : ActionTask
{
    [Saved] private Scene _scene;

    public override string Info => $"Switch scene to {_scene}";

    protected override void OnExecute()
    {
        if (LevelLoader.IsInitialized && LevelLoader.CurrentScene != _scene) Load();
        EndAction();
    }

    private void Load()
    {
        switch (_scene)
        {
            case Scene.Titlescene:
                LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: true, enableCredits: false);
                break;
            case Scene.Game:
                LoadQuest(GameData.Game);
                break;
            case Scene.Worldmap or Scene.City when WorldMapSceneController.IsInitialized:
                WorldMapSceneController.Instance.SetState(isCity: _scene == Scene.City, tween: true, fromEditLoadout: false);
                break;
            case Scene.Worldmap or Scene.City:
                LevelLoader.Instance.LoadWorldMap(GameData.Instance.Data, displayGameFact: true,
                    isReload: false, fromLoadGame: false, endGameTempLoad: false);
                break;
            default:
                OrvikDebug.LogErrorFormat("Switching to {0} scene not implemented yet.", _scene);
                break;
        }
    }

    private static void LoadQuest(SerializedGame game)
    {
        if (UserCollectionManager.GetQuest(game.QuestId, true) is { } quest)
            LevelLoader.Instance.LoadLevel(quest, game, displayGameFact: true, isReload: false);
        else OrvikDebug.LogError("No pending quest id!");
    }
}
