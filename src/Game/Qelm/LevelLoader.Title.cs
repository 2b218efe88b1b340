namespace Orvik.Qelm;

// The way to the title screen.
public sealed partial class LevelLoader
{
    private const string TitleSceneName = "Titlescene";

    /// <param name="isFirstStartup">Lets the title play its opening.</param>
    public void LoadTitlescreen(bool isFirstStartup, bool displayFacts, bool enableCredits) =>
        Start(LoadTitlescreenRoutine(isFirstStartup, displayFacts, enableCredits));

    private IEnumerator LoadTitlescreenRoutine(bool isFirstStartup, bool displayGameFact, bool enableCredits)
    {
        _isLoading = true;
        LoadBudget.IsUrgent = true;
        Root.Audio.PauseMusic();
        SoundBanks.Load(AudioConstants.SOUNDBANK_MUSIC_TITLESCREEN);
        yield return CoverScreenRoutine(displayGameFact, GameData.Current);

        Root.ResetSubsystems();
        Root.ABLoader.UnloadAllBundles();
        foreach (string pack in (string[])[DataConstants.RULES_AB_NAME, "qelm/titlescene", "qelm/collection"])
            yield return Root.ABLoader.LoadBundleRoutine(pack);

        GameData.Instance.SetData(null, isLoading: false);
        foreach (IBlackboard board in GlobalBlackboards.All.ToArray()) (board as Component)?.Object.Destroy();
        if (Stage.SceneName != TitleSceneName) yield return Root.ABLoader.LoadSceneRoutine($"Scenes/{TitleSceneName}");
        UIGame.Instance.ResetForScene(UIScene.Title);
        yield return Wait.Frame;
        CurrentScene = Scene.Titlescene;
        LoadBudget.IsUrgent = false;
        if (displayGameFact) yield return WaitForPlayersRoutine();

        Root.Audio.SwitchMusic(SceneMusic.Titlescreen, forceSwitch: false);
        Root.Audio.ResumeMusic();
        yield return UncoverScreenRoutine();
        TermTables.RemoveNonGlobalSources();
        _isLoading = false;
    }
}
