namespace Orvik.Qelm;

// Saving, leaving, and the end of an act. All of it goes on while the scene changes.
public sealed partial class UIGame
{
    private const float LeastSavingSeconds = 2;
    private const float CoverSeconds = 0.5f;

    /// <summary>Tells that the game is being saved, and keeps the players from going on meanwhile.</summary>
    public UIDialogAlpha DialogSavingBlocker = null!;

    public void OnSaveButtonClicked() => LeaveOptions(SaveRoutine);

    public void OnSaveAndQuitButtonClicked() => LeaveOptions(SaveAndQuitRoutine);

    /// <summary>Leaves an act whose last quest is won: the campaign goes on in the act's city.</summary>
    public void OnEndGame() => Start(EndGameRoutine());

    private void LeaveOptions(Func<IEnumerator> routine)
    {
        if (LevelLoader.CurrentScene == Scene.Titlescene) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Start(routine());
        OnSubmenuOptionsClicked();
    }

    private IEnumerator SaveRoutine()
    {
        DialogSavingBlocker.Show(tween: true, blur: true);
        Save();
        float end = Clock.Now + LeastSavingSeconds;
        while (Saves.IsSaving || Clock.Now < end) yield return Wait.Frame;
        DialogSavingBlocker.Hide();
    }

    private IEnumerator SaveAndQuitRoutine()
    {
        yield return CoverRoutine();
        yield return SaveToEndRoutine();
        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: true, enableCredits: false);
    }

    private IEnumerator EndGameRoutine()
    {
        SerializedGame game = GameData.Game;
        game.CurrentDestinationId = game.CurrentAct == Act.ActI ? DataConstants.CITY_YSKETH : DataConstants.CITY_CITADEL;
        yield return CoverRoutine();
        LevelLoader.Instance.LoadWorldMap(game, displayGameFact: false, isReload: false, fromLoadGame: true, endGameTempLoad: true);
        while (LevelLoader.Instance.IsLoading) yield return Wait.Frame;
        yield return SaveToEndRoutine();
        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: true, enableCredits: true);
    }

    private IEnumerator CoverRoutine()
    {
        FadeUI(fadeOut: true, CoverSeconds);
        LoadingScreen.SetLoadingInfo(displayGameFact: true, GameData.Current);
        yield return Wait.Seconds(CoverSeconds);
    }

    private static IEnumerator SaveToEndRoutine()
    {
        Save();
        while (Saves.IsSaving) yield return Wait.Frame;
    }

    private static SaveLoadController Saves => SaveLoadController.Instance;

    private static void Save() => Saves.SaveGame(GameData.Instance.CurrentSaveIndex, isBackup: false);
}
