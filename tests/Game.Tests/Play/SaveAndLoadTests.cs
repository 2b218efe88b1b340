/*
 * Saves a quest in the real program, leaves for the title, loads the save again and compares what
 * came back. SaveAndLeave puts a recognisable value into each of several stores, and Return looks
 * for the same values after the load, so the two must be changed together. In between, the save's
 * text is altered to look as if the content had moved on. The last step loads a damaged save and
 * expects the title with no game left behind.
 */
using System.Collections;

namespace Rendmark.Game.Tests.Play;

/// <summary>The real program with the content that ships: a game is left in the middle of a quest and taken up again.</summary>
[Trait("Category", "Slow")]
public sealed class SaveAndLoadTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-save").FullName;

    private static SaveLoadController Saver => SaveLoadController.Instance;

    private static LevelLoader Loader => LevelLoader.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The complaint is wanted here: it proves that the quest was found by its name after
    /// ChangeContent had made its GUID unknown. Without that line the load could have succeeded by
    /// the GUID, and the test would show nothing.
    /// </summary>
    [LinuxFact]
    public void A_quest_goes_on_where_it_was_left_and_a_broken_save_leads_back_to_the_title() => Assert.Contains(
        RealGame.Play(Play, _folder), line => line.EndsWith("Falling back to name lookup... Name: Quest"));

    public static IEnumerator Play()
    {
        BuiltIn.LoadScene("Start");
        yield return ReachTitle();
        yield return BeginQuest();
        yield return SaveAndLeave();
        yield return Return();
        yield return LoadBrokenSave();
    }

    private static IEnumerator BeginQuest()
    {
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        game.AddActivePlayer("HERO_OSTRA", 0);
        Loader.LoadLevel(UserCollectionManager.GetQuest("STORY_QUEST_1", true), game, displayGameFact: false, isReload: false);
        yield return Hand.WaitUntil(() => !Loader.IsLoading, "the quest");
    }

    private static IEnumerator SaveAndLeave()
    {
        // Gold lies in the game, Lamps on the global blackboard and Round on the quest's, besides
        // one message and one blocked cell. Losing any one of these stores thus shows up in its
        // own assertion.
        GameData.Current!.Gold = 77;
        GameData.Current.MessageCache.AddMessage(GamePhase.Shadow);
        GameData.GlobalBB!.SetValue("Lamps", 3);
        GameController.Instance.QuestBB!.SetValue("Round", 4);
        GameSceneController.Instance.DynamicBlockedCoordinates.Add(new Cell3(1, 0, 2));
        Saver.SaveGame(2, isBackup: false);
        // The title may only be loaded once the save is finished, since leaving takes down the
        // game that is being saved.
        yield return Hand.WaitUntil(() => !Saver.IsSaving, "the save");
        Loader.LoadTitlescreen(isFirstStartup: false, displayFacts: false, enableCredits: false);
        yield return ReachTitle();
    }

    /// <summary>Newer content has given the quest another GUID, and left out a piece of its board.</summary>
    private static void ChangeContent()
    {
        // The shipped content stays as it is and the save is changed instead, which gives the same
        // mismatch: its GUIDs now point to nothing that exists.
        SaveLoadController.GetMostRecentSaveFilePath(2, out string? path);
        Files.Write(path!, File.ReadAllText(path!).Replace("\"Q01_QUEST\"", "\"OLD\"")
            .Replace("\"Q01_SPILL\"", "\"GONE\"").Replace("\"spill\"", "\"Gone\""));
    }

    private static IEnumerator Return()
    {
        ChangeContent();
        Saver.QuickLoadGame(2);
        // The load pauses on its screen until someone presses on, so IsLoading would not turn
        // false without the click.
        yield return Hand.WaitUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput, "the loaded quest");
        yield return Hand.Click("continue");
        yield return Hand.WaitUntil(() => !Saver.IsLoading, "the end of the load");
        Assert.Equal((77, 3, Scene.Game), (GameData.Current!.Gold, GameData.GlobalBB!.GetValue<int>("Lamps"), LevelLoader.CurrentScene));
        Assert.Equal((false, 2), (Saver.ErrorOccurred, GameData.Instance.CurrentSaveIndex));
        // RoundCount is never set directly; 4 comes from the Round value on the quest's
        // blackboard.
        Assert.Equal(4, GameController.Instance.RoundCount);
        Assert.Single(GameData.Current.MessageCache.GetRounds());
        Assert.Single(GameSceneController.Instance.DynamicBlockedCoordinates);
        Assert.True(UndoController.Instance.IsListening);
    }

    private static IEnumerator LoadBrokenSave()
    {
        // The lone brace is JSON that never closes, put into the first entity that has a
        // blackboard at all. The save comes from slot 2 but is loaded as slot 1, and its file
        // stays untouched.
        SerializedSaveData save = SaveLoadController.GetMostRecentSaveData(2)!;
        save.GameSceneData!.SceneEntities.Find(entity => entity.SerializedBlackboard != "")!.SerializedBlackboard = "{";
        Saver.LoadGame(save, 1, syncProducts: false);
        // This wait can't pass too early, because the scene is still the game when the load
        // begins.
        yield return ReachTitle();
        Assert.Equal((false, true, null), (Saver.IsLoading, Saver.ErrorOccurred, GameData.Current));
        yield return Hand.WaitFor(OrvikLocalization.Get("UI_LOAD_FAILED"));
    }

    private static IEnumerator ReachTitle() => Hand.WaitUntil(
        () => LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Titlescene && !Loader.IsLoading, "the title");
}
