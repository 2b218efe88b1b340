/*
 * Leads back to the title screen, on request or after another load has broken off. Both public
 * methods end in LoadTitlescreenRoutine, which first releases the old game's sounds and covers the
 * screen, then exchanges bundles, game data and scene, and uncovers the result last. The order
 * matters, since the exchange sets the game data to null and whatever is needed from the old game
 * must be read before it. _isLoading and LoadBudget.IsUrgent are raised at the start and lowered
 * in the finally block.
 */
namespace Orvik.Qelm;

// The way to the title screen.
public sealed partial class LevelLoader
{
    public const string TitleScenePath = "Scenes/" + TitleSceneName;

    /// <summary>
    /// Stands without its folder because it is compared with Stage.SceneName, here and in
    /// Initialize.
    /// </summary>
    private const string TitleSceneName = "Titlescene";

    /// <param name="isFirstStartup">Lets the title play its opening.</param>
    /// <param name="enableCredits">A campaign was completed.</param>
    public void LoadTitlescreen(bool isFirstStartup, bool displayFacts, bool enableCredits) =>
        Start(LoadTitlescreenRoutine(isFirstStartup, displayFacts, enableCredits));

    /// <summary>Gives up a scene, and says why with this term.</summary>
    public void FallBackToTitle(string noticeKey) => Start(FallBackRoutine(noticeKey));

    /// <summary>A change of scenes takes notifications away, so this one waits for its end.</summary>
    private IEnumerator FallBackRoutine(string noticeKey)
    {
        // The fallback flag makes the title scene load even when it is already the current one.
        yield return LoadTitlescreenRoutine(isFirstStartup: false, displayGameFact: false, enableCredits: false, isFallback: true);
        UIGame.Instance.ShowNotification(OrvikLocalization.Get(noticeKey));
    }

    private IEnumerator LoadTitlescreenRoutine(bool isFirstStartup, bool displayGameFact, bool enableCredits, bool isFallback = false)
    {
        _isLoading = true;
        LoadBudget.IsUrgent = true;
        try
        {
            yield return LeaveForTitleRoutine(displayGameFact);
            // Read now, because the next step sets the game data to null.
            string completedCampaign = enableCredits ? GameData.Current?.CampaignId ?? "" : "";
            yield return OpenTitleSceneRoutine(isFallback);
            // The start screen holds next to nothing.
            if (!isFirstStartup) ForgetLastScene();
            if (displayGameFact) yield return WaitForPlayersRoutine();

            if (enableCredits) ShowCredits(TitlesceneController.Instance, completedCampaign);
            if (!isFirstStartup) UITitleAnimationController.Instance.SkipAnimation();
            Root.Audio.SwitchMusic(SceneMusic.Titlescreen, forceSwitch: false);
            Root.Audio.ResumeMusic();
            yield return UncoverScreenRoutine();
            TermTables.RemoveNonGlobalSources();
        }
        finally
        {
            // UncoverScreenRoutine has already lowered the urgency when all goes well. This also
            // lowers both flags when an exception ends the routine.
            LoadBudget.IsUrgent = false;
            _isLoading = false;
        }
    }

    private IEnumerator LeaveForTitleRoutine(bool displayGameFact)
    {
        Root.Audio.PauseMusic();
        SerializedGame? game = GameData.Current;
        if (game != null)
        {
            SceneSounds.ReleaseHeroVoices(game);
            SceneSounds.ReleaseQuest(game);
        }
        SoundBanks.Load(AudioConstants.SOUNDBANK_MUSIC_TITLESCREEN);
        // When the loading screen is already visible, it keeps the information it was given
        // before.
        if (!UIGame.Instance.LoadingScreen.VisualsLoading.IsVisible) yield return CoverScreenRoutine(displayGameFact, game);
    }

    private static IEnumerator OpenTitleSceneRoutine(bool isFallback)
    {
        Root.ResetSubsystems();
        // Takes away all bundles, so it must come before the title's own packs are loaded.
        Root.ABLoader.UnloadAllBundles();
        foreach (string pack in (string[])[DataConstants.RULES_AB_NAME, "qelm/titlescene", "qelm/collection"])
            yield return Root.ABLoader.LoadBundleRoutine(pack);

        GameData.Instance.SetData(null, isLoading: false);
        GlobalBlackboard.DestroyAll();
        // A title that was left for a scene which then failed has faded out and would stay so.
        if (Stage.SceneName != TitleSceneName || isFallback) yield return Root.ABLoader.LoadSceneRoutine(TitleScenePath);
        UIGame.Instance.ResetForScene(UIScene.Title);
        yield return Wait.Frame;
        CurrentScene = Scene.Titlescene;
        // Without a game the check in ShowNewFeats yields false.
        ShowNewFeats(null);
    }

    /// <summary>
    /// Hide receives credits.Show as its callback. After act 1 the credits get the completed and
    /// the next product, after act 2 only the completed one. Another id leaves both properties as
    /// they are.
    /// </summary>
    private static void ShowCredits(TitlesceneController title, string completedCampaign)
    {
        CreditsScreenController credits = title.CreditsScreen;
        title.Titlescreen.Hide(tween: true, credits.Show);
        if (completedCampaign == DataConstants.ACT_1_CAMPAIGN_ID)
        {
            credits.LastCompletedCampaign = DataConstants.PRODUCT_KEYNAME_CORE;
            credits.NextCampaignProductId = DataConstants.PRODUCT_KEYNAME_ACT_2;
        }
        else if (completedCampaign == DataConstants.ACT_2_CAMPAIGN_ID) credits.LastCompletedCampaign = DataConstants.PRODUCT_KEYNAME_ACT_2;
    }
}
