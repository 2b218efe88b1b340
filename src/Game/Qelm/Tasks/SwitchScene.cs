namespace Orvik.Qelm;

/// <summary>Takes the players to another kind of scene. The tree goes with the scene that is left.</summary>
public sealed class SwitchScene : ActionTask
{
    [Saved] private Scene _scene;

    protected override void OnExecute()
    {
        if (LevelLoader.IsInitialized && LevelLoader.CurrentScene != _scene) Load();
        EndAction();
    }

    private void Load()
    {
        if (_scene == Scene.Titlescene) LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: true, enableCredits: false);
        else OrvikDebug.LogErrorFormat("Switching to {0} scene not implemented yet.", _scene);
    }
}
