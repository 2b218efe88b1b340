using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;

namespace Orvik.Qelm;

/// <summary>How a stretch of play ends: with a save, a save and the title, or the end of an act. The hub carries these routines.</summary>
public static class CampaignExit
{
    private const float LeastSavingSeconds = 2;
    private const float CoverSeconds = 0.5f;
    private const string LastFact = "UI_AFTER_THE_END";

    private static SaveLoadController Saves => SaveLoadController.Instance;

    public static IEnumerator SaveRoutine()
    {
        UIDialogAlpha blocker = UIGame.Instance.DialogSavingBlocker;
        blocker.Show(tween: true, blur: true);
        float end = Clock.Now + LeastSavingSeconds;
        yield return Saves.SaveInTurnRoutine();
        while (Clock.Now < end) yield return Wait.Frame;
        blocker.Hide();
        if (Saves.WasSaved) UIGame.Instance.ShowNotification(OrvikLocalization.Get(DescribeSave()));
    }

    /// <summary>A city that is just opening saves itself, so it must be open before the game ends.</summary>
    public static IEnumerator SaveAndQuitRoutine()
    {
        while (WorldMapSceneController.IsInitialized && WorldMapSceneController.Instance.Views is { IsSwitching: true })
            yield return Wait.Frame;
        yield return CoverRoutine(GameData.Current);
        yield return SaveAndLeaveRoutine(enableCredits: false);
    }

    /// <summary>
    /// For a quest or a journey that was saved as it began, and can't be saved again yet. If the disk was full then, there may be
    /// room by now; otherwise the players hear what they would lose.
    /// </summary>
    public static IEnumerator QuitRoutine()
    {
        yield return Saves.RetrySaveRoutine();
        if (Saves.LacksSave)
        {
            UILeaveQuestion question = UIGame.Instance.Find<UILeaveQuestion>();
            yield return question.AskRoutine("UI_LEAVE_UNSAVED_TITLE", "UI_LEAVE_UNSAVED");
            if (!question.WasConfirmed) yield break;
        }
        // Behind the cover the story would go on, and a film that it begins or ends would lift it.
        PersistentGameObject.Instance.ResetSubsystems();
        yield return CoverRoutine(GameData.Current);
        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: true, enableCredits: false);
    }

    /// <summary>
    /// The save from when the party set out for its quest, with all that it had bought and made; null when it didn't come from the
    /// city, or something was saved there since.
    /// </summary>
    public static SerializedSaveDataInfo? FindDeparture()
    {
        SerializedSaveDataInfo? last = SaveLoadController.GetSaveIndexInfo(GameData.Instance.CurrentSaveIndex)
            ?.Find(save => save.SceneType != (int)Scene.Game);
        string quest = GameData.Game.StoryData.LastKnownLocation;
        return last is { IsBeforeJourney: true } && last.StorySlot.LastKnownLocation == quest ? last : null;
    }

    /// <summary>
    /// For a party that has forgotten something or gives a quest up: the city as it was when they set out. The road, with whatever it
    /// gives or takes, lies before them again.
    /// </summary>
    public static IEnumerator ReturnToCityRoutine()
    {
        if (GameData.Game.CurrentGamePhase != GamePhase.Setup)
        {
            UILeaveQuestion question = UIGame.Instance.Find<UILeaveQuestion>();
            yield return question.AskRoutine("UI_LEAVE_QUEST_TITLE", "UI_LEAVE_QUEST");
            if (!question.WasConfirmed) yield break;
        }
        if (FindDeparture() is not { } departure) yield break;
        (string quest, string[] party) = (GameData.Game.QuestId, [.. GameData.Game.ActivePlayers.Select(player => player.HeroId)]);
        Saves.LoadGame(departure.FileName, GameData.Instance.CurrentSaveIndex, syncProducts: false);
        while (Saves.IsLoading) yield return Wait.Frame;
        // Otherwise the newest save would still be the quest's beginning, and the next evening start there.
        while (WorldMapSceneController.IsInitialized && !WorldMapSceneController.Instance.IsAtRest) yield return Wait.Frame;
        if (!WorldMapSceneController.IsInitialized) yield break;
        PartySelection.Remember(quest, party);
        yield return Saves.SaveInTurnRoutine(SaveOccasion.InPassing);
    }

    /// <summary>The act's last quest is won: the campaign goes on in the act's city, after the credits.</summary>
    public static IEnumerator EndActRoutine()
    {
        SerializedGame game = GameData.Game;
        if (game.IsStoryOver) yield return LookBackRoutine(game);
        game.CurrentDestinationId = game.CurrentAct == Act.ActI ? DataConstants.CITY_YSKETH : DataConstants.CITY_CITADEL;
        yield return CoverRoutine(null);
        if (game.IsStoryOver) UIGame.Instance.LoadingScreen.LabelFactText.Term = LastFact;
        LevelLoader.Instance.LoadWorldMap(game, displayGameFact: false, isReload: false, fromLoadGame: true, endGameTempLoad: true);
        while (LevelLoader.Instance.IsLoading) yield return Wait.Frame;
        // A city that can't be opened leads to the title, where there is no game to save.
        if (GameData.Current != game) yield break;
        yield return SaveAndLeaveRoutine(enableCredits: true);
        if (!Saves.WasSaved) StayInCity(game);
    }

    /// <summary>Nobody has to look it up: the story of the party, from its first page, until they have leafed through it.</summary>
    private static IEnumerator LookBackRoutine(SerializedGame game)
    {
        UIGame hud = UIGame.Instance;
        hud.QuestSummaryDialog.Hide();
        UICampaignLog log = hud.CampaignLog;
        log.ShowStory(game.CampaignLogEntries);
        yield return Wait.Frame;
        hud.HeroMenu.SetContentVisibility(false);
        while (log.IsVisible) yield return Wait.Frame;
    }

    /// <summary>The city was opened only to be saved: now it needs its music and its story, as after a load.</summary>
    private static void StayInCity(SerializedGame game)
    {
        AudioController audio = PersistentGameObject.Instance.Audio;
        audio.SwitchMusic(SceneMusic.Campaign, forceSwitch: true);
        audio.PlayTownMusicByAct();
        SceneRestorer.ResumeMap(game);
    }

    /// <param name="game">Whose act the cover shows; without one it is the first.</param>
    private static IEnumerator CoverRoutine(SerializedGame? game)
    {
        UIGame.Instance.FadeUI(fadeOut: true, CoverSeconds);
        UIGame.Instance.LoadingScreen.SetLoadingInfo(displayGameFact: true, game);
        yield return Wait.Seconds(CoverSeconds);
        UIGame.Instance.LoadingScreen.ShowTexts();
    }

    /// <summary>Where the game is now, and whether the next full sync takes it further.</summary>
    private static string DescribeSave()
    {
        if (!CloudSaveController.IsInitialized || !CloudSaveController.CanSyncFiles) return "UI_SAVED";
        int slot = GameData.Instance.CurrentSaveIndex;
        if (CloudSaveController.Instance.IsSlotSynced(slot)) return "UI_SAVED_EVERYWHERE";
        bool isForCloud = SlotOwner.IsPresent(SaveLoadController.GetSaveDirectory(slot));
        return isForCloud && !CloudSaveController.Instance.HasDispute ? "UI_SAVED_CLOUD_LATER" : "UI_SAVED";
    }

    /// <summary>Without a save the players stay: they have been told why, and can make room and try again.</summary>
    private static IEnumerator SaveAndLeaveRoutine(bool enableCredits)
    {
        yield return Saves.SaveInTurnRoutine(SaveOccasion.Leaving);
        if (Saves.WasSaved) LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: true, enableCredits);
        else UIGame.Instance.FadeUI(fadeOut: false, CoverSeconds);
    }
}
