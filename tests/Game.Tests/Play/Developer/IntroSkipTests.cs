/*
 * Checks how a developer gets past the opening of an act: through the launcher, in a new campaign
 * of either act, and by calling DebugIntroSkip directly. Each test builds its own DeveloperDesk,
 * which must come first because it loads the game that the rest relies on. Those that skip the
 * launcher set up a campaign with BeginCampaign, and two of them then load the first quest as the
 * game would. All end by asking that the engine met no errors.
 */
using Orvik.Qelm.Developer;
using Rendmark.Game.Tests.Playthroughs;

namespace Rendmark.Game.Tests.Play.Developer;

public sealed class IntroSkipTests
{
    [Fact]
    public void A_launched_party_goes_straight_to_the_table_and_its_save_resumes_with_another_past()
    {
        using var desk = new DeveloperDesk();
        desk.Player.Click("Options");
        desk.Engine.Step(30);
        desk.Player.Click("Developer");
        desk.Switch("Skip the intro of an act");
        desk.Draw("options");
        desk.Player.Click("CloseDebugSettings");
        desk.Player.Click("Back");
        desk.Engine.Step(30);
        desk.OpenLauncher("STORY_QUEST_1", "Dorrin", "Ostra");
        desk.Launch();
        new TablePlayer(desk.Engine).Settle();
        // The save has to be finished before the title is loaded, since the second half of the
        // test resumes from it.
        desk.Engine.StepUntil(() => SaveLoadController.Instance is { IsSaving: false, WasSaved: true });
        Assert.Equal(["HERO_DORRIN", "HERO_OSTRA"], GameData.Game.ActivePlayers.Select(player => player.HeroId));
        // Debug slots are counted here, so this shows that the launch wrote slot 0 and no other.
        Assert.Equal([0], SaveLoadController.GetExistingIndexes(ignoreDebug: false));
        desk.Draw("quest");

        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: false, enableCredits: false);
        desk.AwaitTitle();
        desk.Engine.Step(120);
        desk.Player.Click("Start a quest");
        desk.Choose(DeveloperDesk.Launcher.DebugSavedGameDropdown, "Debug Party");
        desk.Player.Click("NextPage");
        // The row's name carries the board as a prefix, while the board itself knows the variable
        // as "Q2_Golem". Typed before the launch, the value has to survive the loading of the
        // save.
        desk.Type(desk.Variable("ActI Q2_Golem").VariableStringInput, "PAID");
        desk.Launch();

        Assert.Equal("PAID", GameData.Act1BB!.GetValue<string>("Q2_Golem"));
        Assert.Equal(2, GameData.Game.ActivePlayerCount);
        Assert.Empty(desk.Engine.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_campaign_gets_a_random_party_for_its_film_but_only_a_developers(bool isDeveloper)
    {
        using var desk = new DeveloperDesk(isDeveloper);
        Assert.Equal(isDeveloper, desk.Player.Sees("Start a quest"));
        // On in both cases, so the developer mode alone makes the difference.
        Settings.SkipIntroSequences = true;
        BeginCampaign(DataConstants.ACT_1_CAMPAIGN_ID, DataConstants.FIRST_SAVE_INDEX);
        LevelLoader.Instance.LoadLevel(UserCollectionManager.GetQuest("STORY_QUEST_1", true), GameData.Game, false, isReload: false);
        // Stops at whichever comes first: the film, as for a player, or a message at the table, as
        // for a developer.
        desk.Engine.StepUntil(() => PersistentGameObject.Instance.IsPlayingCutscene || UIGame.Instance.IsMessageOpen);

        Assert.Equal(!isDeveloper, PersistentGameObject.Instance.IsPlayingCutscene);
        // Holds both ways: a developer has two to four heroes by now, and a player's count lies
        // outside that range.
        Assert.Equal(isDeveloper, GameData.Game.ActivePlayerCount is >= 2 and <= 4);
        Assert.Empty(desk.Engine.Errors);
    }

    [Theory]
    [InlineData(DataConstants.DEBUG_SAVE_INDEX, false)]
    [InlineData(DataConstants.FIRST_SAVE_INDEX, true)]
    public void The_second_act_gets_a_past_and_outside_the_launcher_its_preset(int slot, bool getsPreset)
    {
        using var desk = new DeveloperDesk();
        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        desk.Run(loader.LoadBundleRoutine(DataConstants.GAMEREQ_AB_NAME));
        // No level is loaded in this test, so the boards that hold the variables are put in place
        // by hand, each copy named like its asset. The bundle must be loaded by then.
        foreach (string board in (string[])["@Global", "@Act_1", "@Act_2"])
            loader.LoadAsset<SceneObject>(DataConstants.GAMEREQ_AB_NAME, board)!.Copy().Name = board;
        BeginCampaign(DataConstants.ACT_2_CAMPAIGN_ID, slot);

        DebugIntroSkip.ActivateDebugSkipIntro();

        // Either side may have been taken, so the past itself says which faction should have the
        // reputation of 1.
        bool isRebel = GameData.Act1BB!.GetValue<bool>("SidedWithVelmorand?");
        Assert.Equal(1, GameData.Act2BB!.GetValue<int>(isRebel ? "Rebel Faction Reputation" : "Loyalist Faction Reputation"));
        Assert.Equal(("WIN", 48), (GameData.Act1BB.GetValue<string>("Quest_14"), GameData.GlobalBB!.GetValue<int>("CampaignProgression")));
        Assert.Matches("WIN|LOSE", GameData.Act1BB.GetValue<string>("Quest_7"));
        // Gold stands for the preset: there is some in the first save slot and none in the debug
        // slot.
        Assert.Equal(getsPreset, GameData.Game.Gold > 0);
        // The order of the cutscenes counts: the first must play and the second may be skipped.
        Assert.Equal([false, true], UserCollectionManager.GetCutscenes(true).Select(DebugIntroSkip.CheckDebugSkipIntroCutsceneIsSkippable));
        Assert.Empty(desk.Engine.Errors);
    }

    [Fact]
    public void A_new_second_act_goes_straight_to_the_table_with_a_party_and_a_past()
    {
        using var desk = new DeveloperDesk();
        Settings.SkipIntroSequences = true;
        BeginCampaign(DataConstants.ACT_2_CAMPAIGN_ID, DataConstants.FIRST_SAVE_INDEX);
        QuestModel? quest = UserCollectionManager.GetQuest(DataConstants.ACT_2_QUEST_ONE_ID, true);
        LevelLoader.Instance.LoadLevel(quest, GameData.Game, false, isReload: false);
        desk.Engine.StepUntil(() => PersistentGameObject.Instance.IsPlayingCutscene || UIGame.Instance.IsMessageOpen);
        var table = new TablePlayer(desk.Engine);
        table.Settle();

        // The text is compared up to its first placeholder, because the game fills in the rest. It
        // must be the first thing read at the table.
        Assert.StartsWith(OrvikLocalization.Get("Q01_RULE_TABLE").Split("{")[0], table.Read[0]);
        Assert.InRange(GameData.Game.ActivePlayerCount, 2, 4);
        Assert.Equal(("WIN", 120), (GameData.Act1BB!.GetValue<string>("Quest_14"), GameData.Game.Gold));
        Assert.Empty(desk.Engine.Errors);
    }

    /// <summary>
    /// Makes a fresh game the current one without going through the menus. The slot matters beyond
    /// saving, as the debug slot gets no preset.
    /// </summary>
    private static void BeginCampaign(string id, int slot)
    {
        var game = new SerializedGame(id);
        game.Initialize();
        GameData.Instance.SetData(game, isLoading: false);
        GameData.Instance.CurrentSaveIndex = slot;
    }
}
