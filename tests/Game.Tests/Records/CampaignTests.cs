/*
 * Checks the rules by which the saved state of a campaign changes: shop, treasure, events, order
 * of enemies, feats, gold and the passage to the next act. The tests mostly call SerializedGame
 * directly, without playing a quest, and read the result from its lists and counters. xUnit makes
 * a new instance for each test, so each starts from a fresh TestCampaign and may change it freely.
 */
namespace Rendmark.Game.Tests.Records;

public sealed class CampaignTests : IDisposable
{
    private readonly TestCampaign _campaign = new();

    private SerializedGame Game => _campaign.Game;

    public void Dispose() => _campaign.Dispose();

    [Fact]
    public void Experience_opens_the_shop_for_what_the_party_lacks()
    {
        // Owning the better form counts as owning ROOT, which is why the shop never lists it
        // below.
        Game.ItemInventory.Add(TestCampaign.Item("ROOT_PLUS"));
        SerializedGame.SetIntField(Game, SerializedGame.IntFields.PartyXP, 5);
        // Those of the starting weapons are held already, also the plain form of a better one.
        Assert.Equal(["HAMMER_A_1_UPGRADED", "HAMMER_B_2", "ICE_A", "ICE_A_UPGRADED", "ICE_B", "ICE_C"],
            Game.AvailableItemIds.Order(StringComparer.Ordinal));
        Assert.Equal(["R_HAMMER", "R_ROOT"], Game.AvailableRecipeIds);

        SerializedGame.SetIntField(Game, SerializedGame.IntFields.PartyXP, 9);
        Assert.DoesNotContain("ROOT", Game.AvailableItemIds);
        // Adding by hand what is owned or already on offer changes nothing that is checked here,
        // but each call leaves a complaint.
        Game.AddItemAsAvailable(UserCollectionManager.GetTrinket("ROOT", true)!);
        Game.AddRecipeAsAvailable(UserCollectionManager.GetRecipe("R_ROOT", true)!);
        Assert.Equal(["Item ID 'ROOT' is already owned.", "Recipe ID 'R_ROOT' is already available."], _campaign.Complaints);
    }

    [Fact]
    public void A_rune_brings_its_weapon_once_and_its_parts_each_time()
    {
        // Starts from an empty inventory, so that the counts below come from the three treasures
        // alone.
        Game.ItemInventory.Clear();
        SerializedItem rune = TestCampaign.Item("ICE_A");
        Game.AddTreasureDuringQuest(rune, quest: true);
        Game.AddTreasureDuringQuest(TestCampaign.Item("ICE_A"), quest: true);
        Game.AddTreasureDuringQuest(TestCampaign.Item("ICE_A_UPGRADED"), quest: true);
        Assert.Equal(["RUNE_ICE"], Game.SharedWeaponIds);
        Assert.Equal(7, Game.ItemInventory.Count);
        Assert.Equal(["ICE_A", "ICE_A_UPGRADED"], Game.GetOwnedRuneWeapons().Select(weapon => weapon.PartAId));

        // Taking one rune back lowers the count from 7 to 6 and also removes the weapon from the
        // shared ones.
        Game.RemoveTreasureDuringQuest(rune, quest: true);
        Assert.Empty(Game.SharedWeaponIds);
        Assert.Equal(6, Game.ItemInventory.Count);
    }

    [Theory]
    [InlineData(DataConstants.ACT_1_CAMPAIGN_ID, "CITY_EVENT_8", false)]
    [InlineData(DataConstants.ACT_2_CAMPAIGN_ID, "CITY_EVENT_8", true)]
    [InlineData(DataConstants.ACT_1_CAMPAIGN_ID, "CITY_EVENT_5", false)]
    [InlineData(DataConstants.ACT_1_CAMPAIGN_ID, "CITY_EVENT_1", true)]
    public void Some_city_events_are_not_over_yet(string campaignId, string cityEvent, bool isRecorded)
    {
        // Event 5 is refused because it is still active. Event 8 is refused in the first act only,
        // so the campaign id decides there.
        var game = new SerializedGame(campaignId) { ActiveCityEvents = [new("CITY_EVENT_5", 0, 0)] };
        Assert.Equal(isRecorded, game.RecordCityEventCompletion(cityEvent));
        // The second call gives the same answer, but the log must still hold a single entry.
        Assert.Equal(isRecorded, game.RecordCityEventCompletion(cityEvent));
        Assert.Equal(isRecorded ? 1 : 0, game.CampaignLogEntries.Count);
    }

    [Fact]
    public void Enemies_activate_by_initiative_and_chance_decides_among_equals()
    {
        // Both share one activation and so tie, while "lost" has none and is sorted to the front.
        foreach (string guid in new[] { "a", "b" }) _campaign.AddWolf(guid, "HOWL");
        _campaign.AddWolf("fast", "BITE");
        _campaign.AddWolf("lost");
        var orders = new HashSet<string>();
        // With an even draw, the chance that 40 sorts show only one of the two orders is about 1
        // in 2^39.
        for (int i = 0; i < 40; i++)
        {
            Game.SortEnemies();
            orders.Add(string.Join(' ', Game.SortedEnemyGUIDs));
        }
        Assert.Equal(["lost fast a b", "lost fast b a"], orders.Order());
        // Sorting writes only the list of GUIDs; the enemies themselves stay in the order in which
        // they were added.
        Assert.Equal("a", Game.Enemies[0].GUID);
    }

    [Fact]
    public void The_next_act_begins_without_what_the_last_one_left_open()
    {
        Game.AddActivePlayer("HERO_OSTRA", 0);
        Game.SetPartyStartingFeats();
        Game.FeatProgresses.RemoveAll(progress => progress.RealFeatId == "FEAT_PELLAM_1");
        Game.RealCompletedFeats.Add("FEAT_OSTRA_1");
        (Game.ActiveDestinationIds, Game.CompletedDestinationIds) = (["STORY_QUEST_9"], ["STORY_QUEST_1"]);
        GlobalBlackboard act = TestCampaign.AddActBoard();
        act.SetValue("Quest_1", "WIN");
        // This value is an object of the scene, and it must not be among the variables that are
        // carried over.
        act.SetValue("TutorialDT", act.Object);

        // The first quest is completed already, so it is not listed twice, and only the second
        // gets a log entry.
        Game.InitiateCampaignTransfer(UserCollectionManager.GetCampaign("Campaign_2", true)!, ["STORY_QUEST_1", "STORY_QUEST_2"]);
        // Changed after the transfer: the "WIN" expected at the end shows that the value was taken
        // at that time.
        act.SetValue("Quest_1", "LOSE");

        Assert.Empty(Game.ActivePlayers);
        Assert.Equal(["PASS"], Game.AvailableTravelEvents.Select(travelEvent => travelEvent.TravelEventId));
        Assert.Equal("THE_PASS", Game.StoryData.LastKnownLocation);
        Assert.Empty(Game.ActiveDestinationIds);
        Assert.Equal(["STORY_QUEST_1", "STORY_QUEST_2"], Game.CompletedDestinationIds);
        Assert.Equal("STORY_QUEST_2", Assert.Single(Game.CampaignLogEntries).EntryId);
        // Ostra chooses her next feat; there is none for Pellam in this box.
        Assert.Equal(["FEAT_OSTRA_13"], Game.PendingNewFeatIds);
        Assert.Equal(["FEAT_OSTRA_1"], Game.FeatProgresses.Select(progress => progress.RealFeatId));
        Assert.Equal("WIN", Assert.Single(Game.Act1BBVarsOverriden).Value);
    }

    [Theory]
    [InlineData(9, 10)]
    [InlineData(10, 10)]
    [InlineData(12, 12)]
    public void A_quest_earns_a_reroll_up_to_ten(int before, int after)
    {
        // 9 rises to 10 and 10 stays, but 12 is not cut down to the limit.
        Game.FeatRerollsRemaining = before;
        Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_OSTRA_1", 2) { CurrentRoundCount = 1, RoundStreakCount = 3 });
        Game.EndOfQuestFeatsReset();
        Assert.Equal(after, Game.FeatRerollsRemaining);
        // The progress itself, 2, outlasts the quest; the counters for rounds and streaks go back
        // to 0.
        Assert.Equal((2, 0, 0), (Game.FeatProgresses[0].Count, Game.FeatProgresses[0].CurrentRoundCount,
            Game.FeatProgresses[0].RoundStreakCount));
    }

    [Fact]
    public void The_summary_counts_the_gold_that_a_quest_takes_but_no_more_than_there_was()
    {
        Game.Gold = 10;
        Game.ChangeGoldDuringQuest(5);
        Game.ChangeGoldDuringQuest(-8);
        // 10 + 5 - 8 leaves 7, and the summary holds the balance of the quest, 5 - 8 = -3.
        Assert.Equal((7, -3), (Game.Gold, Game.QuestSummary.ObtainedGold));
        Game.ChangeGoldDuringQuest(-8);
        // Only 7 of the 8 can be paid. Gold stops at 0, the balance falls from -3 to -10, and 8 +
        // 7 makes 15 paid.
        Assert.Equal((0, -10, 15), (Game.Gold, Game.QuestSummary.ObtainedGold, Game.QuestSummary.PaidGold));
    }

    [Fact]
    public void The_way_home_leaves_the_quest_behind_but_not_its_gold()
    {
        _campaign.AddWolf();
        Game.CurrentObjectiveData = new GameObjectiveData { CurrentObjective = "Hold the bridge", Key = "HOLD" };
        (Game.LootRemaining, Game.Gold) = (2, 30);
        Game.ResetGameSceneData();
        // Loot returns from 2 to 10 and the objective is emptied, while the 30 gold stay.
        Assert.Equal(("", "", 10, 30),
            (Game.CurrentObjectiveData.CurrentObjective, Game.CurrentObjectiveData.Key, Game.LootRemaining, Game.Gold));
        Assert.Empty(Game.Enemies);
    }

    [Fact]
    public void Stories_that_the_campaign_lacks_hold_no_travel_event_back()
    {
        SerializedTravelEvent bridge = Game.AvailableTravelEvents.Find(travelEvent => travelEvent.TravelEventId == "BRIDGE")!;
        Assert.False(bridge.AreRequiredEventsCompleted);
        // FORD is the one event completed here, and that is enough to open BRIDGE.
        Game.AvailableTravelEvents.Find(travelEvent => travelEvent.TravelEventId == "FORD")!.IsCompleted = true;
        Assert.True(bridge.AreRequiredEventsCompleted);
    }

    [Fact]
    public void What_players_learned_of_an_enemy_is_kept_once()
    {
        Game.SetEnemyVulnerabilityFlags("WOLF", 1);
        Game.SetEnemyVulnerabilityFlags("WOLF", 5);
        // The second call updates the entry of the first, so one entry holds 5. An enemy without
        // an entry reads as 0.
        Assert.Equal((5, 0), (Game.GetEnemyVulnerabilityFlags("WOLF"), Game.GetEnemyVulnerabilityFlags("FOX")));
        Assert.Single(Game.DiscoveredEnemyVulnerabilities);
    }
}
