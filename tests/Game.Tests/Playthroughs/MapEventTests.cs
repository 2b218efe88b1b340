/*
 * Plays the events of the campaign map, on the road, in the city and at the Citadel, and checks
 * their price, their marks on the blackboards and what later quests make of them. The constructor
 * brings a new, not yet won campaign to its map, and xUnit does so anew for each test case. A test
 * then queues answers, presses a place or runs a dialogue tree directly, and calls GoHome to play
 * on until the map is back. Only then are gold, marks and texts compared. Some tests also reload,
 * to see what was saved, or go on into the first quest.
 */
using Orvik.Qelm.WorldMap;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What the party meets between quests, and what comes of it.</summary>
public sealed class MapEventTests : IDisposable
{
    /// <summary>An answer, the gold that it brings, and what it leaves on the campaign's blackboards.</summary>
    private static readonly (string Answer, int Gold, string Leaves)[] TravelAnswers =
    [
        ("01_CHOICE_1", -8, "Road_Lunch=True, Lunch=SHARED"), ("01_CHOICE_2", 0, ""),
        ("02_CHOICE_1", 10, "Road_Breath=3"), ("02_CHOICE_2", 0, "CowAshore=True"),
        ("03_CHOICE_1", 0, "Road_Sliver=True"),
        ("04_CHOICE_1", -15, ""), ("04_CHOICE_2", 0, ""), ("04_CHOICE_3 ROAD_WALK_ON", 0, ""),
        ("05_CHOICE_1", 0, "Road_Breath=0, NamesWereHeard=True"), ("05_CHOICE_2", 0, "Road_Breath=4"),
        ("06_CHOICE_1", 0, "Road_Wounded=True, Tide=0"), ("06_CHOICE_2", 0, ""),
        ("07_CHOICE_1", 0, ""), ("07_CHOICE_2", 20, "Road_Late=True"),
        ("08_CHOICE_1", 5, "Road_Names=KNOWN"), ("08_CHOICE_2", 0, "Road_Names=MIXED"),
    ];

    private readonly ShippedMap _game = new(isWon: false);

    public MapEventTests() => _game.GoHome();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A save and a reload stand for the other evening. Both potions have to come back as one entry
    /// with a quantity of 2.
    /// </summary>
    [Fact]
    public void What_the_shop_sold_for_the_next_quest_is_still_there_on_another_evening()
    {
        Campaign.AddConsumable((ConsumableModel)UserCollectionManager.GetItem("CSM_VIGOR_POTION", true)!, 2);
        _game.Save();
        _game.Reload();
        Assert.Equal(2, Assert.Single(Campaign.QuestConsumables).Qty);
    }

    [Fact]
    public void Every_answer_on_the_road_has_its_effect_and_the_next_quest_hears_of_it()
    {
        Campaign.AddActivePlayer("HERO_OSTRA", 0);
        Campaign.AddActivePlayer("HERO_PELLAM", 1);
        foreach (string material in (string[])["MAT_CHALK", "MAT_CORD"])
            Campaign.GainMaterial((CraftingMaterialModel)UserCollectionManager.GetItem(material, true)!, 1);
        // Clears the flags first, so that the check after the loop proves that these meetings set
        // them.
        Campaign.AvailableTravelEvents.ForEach(met => met.IsCompleted = false);
        // The answers share one campaign, so their order matters. Road_Breath goes from 3 to 0 to
        // 4, and that last 4 is what the quest has to mention below.
        foreach ((string answer, int gold, string leaves) in TravelAnswers) Meet($"TRAVEL_EVENT_{answer}", gold, leaves);
        Assert.All(Campaign.AvailableTravelEvents, met => Assert.True(met.IsCompleted));
        Assert.Equal((1, 1), (Campaign.ActivePlayers[0].VirtueOneValue, Campaign.ActivePlayers[0].VirtueTwoValue));

        // The marks are the campaign's and not the heroes', so a changed party still bears the
        // consequences.
        Campaign.ClearActivePlayers();
        Campaign.AddActivePlayer("HERO_TESSALY", 0);
        Campaign.AddActivePlayer("HERO_PELLAM", 1);
        LevelLoader.Instance.LoadLevel(UserCollectionManager.GetQuest(DataConstants.ACT_1_QUEST_ONE_ID, true), Campaign, true, false);
        _game.EnterQuest();
        Assert.Contains(_game.Table.Read, text => text.Contains("slept in a ditch") && text.Contains("4 Breath"));
        Assert.Equal(4, Assert.Single(Campaign.QuestConsumables).Qty);
        // Road_Wounded came from the answer 06_CHOICE_1 and costs exactly one hero of the new
        // party a minor injury.
        Assert.Single(Campaign.ActivePlayers, hero => hero.HealthState == HeroHealth.MinorInjury);
        Assert.Equal([EnemyTypes.Fae], Campaign.Enemies.Select(enemy => enemy.Model!.Type));

        for (int i = 0; i < 3; i++)
        {
            EnemyModel hand = UserCollectionManager.GetEnemy("ENEMY_REANIMATE_CORE", true)!;
            GameController.Instance.AddEnemy(GameController.Instance.CreateEnemy(hand, hand.GetEnemyTierInfo(1)!));
        }
        _game.Table.EndRound();
        Assert.Equal([EnemyTypes.Fae, EnemyTypes.Reanimate], Campaign.Enemies.Select(enemy => enemy.Model!.Type));
        // The answer 07_CHOICE_2 had set this mark to True; by the end of the first round it has
        // been used up.
        Assert.Equal(false, ShippedQuest.Mark("Road_Late").Value);
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// The player enters the number of successes by hand: one gives the second result and no gold,
    /// two give the third and 5 gold.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "TRAVEL_EVENT_03_RESULT_2")]
    [InlineData(2, 5, "TRAVEL_EVENT_03_RESULT_3")]
    public void The_dice_decide_what_becomes_of_whoever_reads_the_signpost(int successes, int gold, string told)
    {
        OrvikTools.InstantiateDTC(UserCollectionManager.GetTravelEvent("TRAVEL_EVENT_03", true)!.FindTree()!).Run();
        _game.WaitForAnswers();
        UIStoryMessageDialog page = UIGame.Instance.StoryMessageDialog;
        _game.Table.Press(page.ButtonChoices[1].Object);
        // The choice leads to the page with the counter, whose button takes clicks only after some
        // frames. Pressing earlier would lose a success.
        _game.Engine.StepUntil(() => TablePlayer.TakesClicks(page.ButtonIncrease.Object));
        for (int success = 0; success < successes; success++) _game.Table.Press(page.ButtonIncrease.Object);
        // Taken after the choice and before the successes are confirmed, so that the difference is
        // the gold of the result alone.
        int before = Campaign.Gold;
        _game.Table.Press(page.ParentArrow.Object.FindBelow<Button>(includeInactive: true)!.Object);
        _game.GoHome();
        Assert.Equal(before + gold, Campaign.Gold);
        Assert.Contains(_game.Table.Read, text => text.Contains(OrvikLocalization.Get(told)));
        Assert.Empty(_game.Complaints);
    }

    [Theory]
    [InlineData("TRAVEL_EVENT_08_CHOICE_1", "Beat_Fear")]   // from its first page on
    [InlineData("TRAVEL_EVENT_01_CHOICE_1", "Beat_Warmth")] // from the answer on
    public void A_moment_of_the_story_has_its_own_music_and_then_that_of_the_map_goes_on(string answer, string moment)
    {
        _game.Meet(answer);
        // Drops whatever was posted before the moment's music began, then other sounds. What
        // remains has to be exactly its start, its stop and the music of the map, with no second
        // start in between.
        string[] music = [.. Sounds.PostedEvents.SkipWhile(posted => posted != moment).Where(posted => posted.StartsWith("Beat_")
            || posted == "Music_Campaign_Play")];
        Assert.Equal([moment, "Beat_Stop", "Music_Campaign_Play"], music);
        Assert.Equal("", Campaign.SubMusicKey);
    }

    /// <summary>
    /// The map's own input is switched off, and the digit still has to reach the dialogue. Key 2
    /// picks the second answer, which leaves CowAshore=True.
    /// </summary>
    [Fact]
    public void A_digit_answers_what_the_party_meets_while_the_map_rests()
    {
        Map.InputSystem!.EnableInputs = false;
        OrvikTools.InstantiateDTC(UserCollectionManager.GetTravelEvent("TRAVEL_EVENT_02", true)!.FindTree()!).Run();
        // Waits until the answer can be clicked, since a key pressed while the page is still
        // opening could go unheard.
        _game.Engine.StepUntil(() => ScreenWatch.Find("Point at the shore.") is { } answer && TablePlayer.TakesClicks(answer));
        new TestPlayer(_game.Engine).Press(Key.Digit2);
        _game.GoHome();
        Assert.Equal(true, ShippedQuest.Mark("CowAshore").Value);
    }

    /// <summary>
    /// Sets both marks directly instead of playing the events. The promise must not cancel the
    /// wound, so one hero still starts the quest hurt.
    /// </summary>
    [Theory]
    [InlineData("BACK", "Dorrin once went back")]
    [InlineData("ROOF", "keep the roof on")]
    public void What_Dorrin_promised_is_called_in_by_the_next_quest_and_the_road_keeps_its_price(string promise, string said)
    {
        (ShippedQuest.Mark("Q3_Wick").Value, ShippedQuest.Mark("Road_Wounded").Value) = (promise, true);
        Campaign.AddActivePlayer("HERO_TESSALY", 0);
        Campaign.AddActivePlayer("HERO_PELLAM", 1);
        LevelLoader.Instance.LoadLevel(UserCollectionManager.GetQuest(DataConstants.ACT_1_QUEST_ONE_ID, true), Campaign, true, false);
        _game.EnterQuest();
        Assert.Equal(1, Campaign.ActivePlayers.Count(hero => hero.HealthState != HeroHealth.Normal));
        // The quest is played to its end before the texts are searched, so the promise may be
        // called in at any point of it.
        _game.EndQuest(isWon: true);
        Assert.Contains(_game.Table.Read, text => text.Contains(said));
    }

    [Theory]
    [InlineData("BURNT", "soot on the cake", 1, "WED")]
    [InlineData("", "the wedding was off", 2, "WAIT")]
    public void The_wedding_remembers_what_became_of_the_hedge(string hedge, string said, int answer, string leaves)
    {
        ShippedQuest.Mark("Q6_Hedge").Value = hedge;
        // Puts the wedding on the map without the quests that would lead there. The mark for the
        // hedge is set before the visit, as the event reads it on the way.
        Campaign.ActiveDestinationIds.Add("NARRATIVE_EVENT_03");
        _game.Press("To the Map", "A Wedding at Short Notice", "Travel");
        _game.Table.Answers.Add($"NARRATIVE_EVENT_03_CHOICE_{answer}");
        _game.GoHome();
        Assert.Contains(_game.Table.Read, text => text.Contains(said));
        Assert.Equal(leaves, ShippedQuest.Mark("N3_Wedding").Value);
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// Runs the auction three times on one purse of 30: no lot leaves 30, lot eleven costs 20 and
    /// leaves 10, lot ten takes the last 10. Lot ten has to come last, because N2_Lot keeps only
    /// the latest purchase and the quest below depends on it.
    /// </summary>
    [Fact]
    public void Each_lot_of_the_auction_has_its_price_and_lot_ten_gives_tired_heroes_their_breath_back()
    {
        string auction = UserCollectionManager.GetNarrativeEvent("NARRATIVE_EVENT_02", true)!.DTArrivalAssetPath;
        Campaign.Gold = 30;
        foreach ((int answer, int left, string lot) in ((int, int, string)[])[(3, 30, "NONE"), (2, 10, "ELEVEN"), (1, 0, "TEN")])
        {
            _game.Table.Answers.Add($"NARRATIVE_EVENT_02_CHOICE_{answer}");
            OrvikTools.InstantiateDTC(PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(auction)!).Run();
            _game.GoHome();
            Assert.Equal((left, lot), (Campaign.Gold, ShippedQuest.Mark("N2_Lot").Value));
        }

        // A Road_Breath of 3 would make the heroes start tired. With lot ten bought, the quest has
        // to tell of the rest and not of the shortage.
        ShippedQuest.Mark("Road_Breath").Value = 3;
        Campaign.AddActivePlayer("HERO_TESSALY", 0);
        Campaign.AddActivePlayer("HERO_PELLAM", 1);
        LevelLoader.Instance.LoadLevel(UserCollectionManager.GetQuest(DataConstants.ACT_1_QUEST_ONE_ID, true), Campaign, true, false);
        _game.EnterQuest();
        Assert.Contains(_game.Table.Read, text => text.Contains("somebody waited up"));
        Assert.DoesNotContain(_game.Table.Read, text => text.Contains("instead of 6"));
    }

    /// <summary>
    /// The event appears once these quests count as completed and the map has started again. Its
    /// place is noted before a reload and compared after it, so it must not be chosen anew.
    /// </summary>
    [Fact]
    public void An_event_of_the_city_keeps_its_place_and_is_saved_when_it_is_over()
    {
        const string title = "The Last Dry Warehouse";
        Campaign.CompletedDestinationIds.AddRange(["STORY_QUEST_4_S", "STORY_QUEST_5"]);
        Map.DelayStartWorldMapDT(saveGame: true);
        _game.Press("Continue");
        _game.GoHome();
        Vector2 place = ScreenWatch.PlaceOf(ScreenWatch.Find(title)!);
        _game.Reload();
        _game.GoHome();
        Assert.Equal(place, ScreenWatch.PlaceOf(ScreenWatch.Find(title)!));

        _game.Press(title);
        // Turning back is no answer: the event stays open and can be pressed again.
        _game.TurnBack();
        Assert.Empty(Campaign.CompletedCityEventIds);
        _game.Press(title);
        _game.Table.Answers.Add("CITY_EVENT_1_CHOICE_2");
        _game.GoHome();
        // No save is asked for here, so the reload only finds the event completed if its end saved
        // the game.
        _game.Reload();
        _game.GoHome();
        Assert.Equal(["CITY_EVENT_1"], Campaign.CompletedCityEventIds);
        Assert.Equal((2, null), (ShippedQuest.Mark("ShopExtraSlots").Value, ScreenWatch.Find(title)));
        Assert.Contains("STORY_QUEST_6", Campaign.ActiveDestinationIds);
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// Alchemists pay in five materials and smiths in 30 gold; the experience is 3 with either.
    /// </summary>
    [Theory]
    [InlineData("CITY_EVENT_2_CHOICE_1", "ALCHEMISTS", 0, 5)]
    [InlineData("CITY_EVENT_2_CHOICE_2", "SMITHS", 30, 0)]
    public void Either_guild_pays_at_once_and_teaches_the_party(string answer, string guild, int gold, int essences)
    {
        Campaign.CompletedDestinationIds.Add("STORY_QUEST_9");
        Map.DelayStartWorldMapDT(saveGame: true);
        _game.Press("Continue");
        _game.GoHome();
        (Campaign.Gold, Campaign.PartyXP) = (0, 0);
        // Emptied after the map has started, together with gold and experience, so that the totals
        // below are the reward itself and not what the campaign already held.
        Campaign.CraftingMaterials.Clear();
        _game.Press("Two Doors");
        _game.Table.Answers.Add(answer);
        _game.GoHome();
        Assert.Equal((guild, gold, essences, 3),
            (ShippedQuest.Mark("E2A_GuildAppealed").Value, Campaign.Gold, Campaign.CraftingMaterials.Count, Campaign.PartyXP));
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// Leaving without an answer must not open STORY_QUEST_11; only the answer does, and it sets
    /// E5_Warned and Tide as well.
    /// </summary>
    [Fact]
    public void The_warning_waits_for_an_answer_and_then_opens_the_quests_before_the_finale()
    {
        const string title = "Any Other Business";
        Campaign.CompletedDestinationIds.Add("STORY_QUEST_10");
        Map.DelayStartWorldMapDT(saveGame: true);
        _game.Press("Continue");
        _game.GoHome();
        _game.Press(title);
        _game.TurnBack();
        Assert.DoesNotContain("STORY_QUEST_11", Campaign.ActiveDestinationIds);

        _game.Press(title);
        _game.Table.Answers.Add("CITY_EVENT_5_CHOICE_1");
        _game.GoHome();
        Assert.Equal(("NOW", 0), (ShippedQuest.Mark("E5_Warned").Value, ShippedQuest.Mark("Tide").Value));
        Assert.Contains("STORY_QUEST_11", Campaign.ActiveDestinationIds);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void The_Citadel_keeps_what_was_built_and_tells_what_the_factions_think()
    {
        Campaign.Gold = 40;
        _game.MoveToSecondAct();
        // Other meetings on the road change the standing, too.
        ShippedMap.ExpectLunch();
        _game.GoHome();
        Assert.Null(ScreenWatch.Find("Standing"));
        _game.Press("Under Sheets");
        _game.Engine.StepUntil(() => ScreenWatch.Find("Leave the sheet on.") != null);
        // Gives the page a further 60 steps after its text is found, before Escape is pressed.
        _game.Engine.Step(60);
        new TestPlayer(_game.Engine).Press(Key.Escape);
        _game.Engine.StepUntil(() => !UIGame.Instance.IsMessageOpen, "Escape to leave the house");
        // Escape must be spent on closing the house and not open the settings as well.
        Assert.False(UIGame.Instance.SettingsDialog.IsVisible);
        // The answers stand in the order of the two visits below, the choice in Sleeping
        // Arrangements first and the building second.
        _game.Table.Answers.AddRange(["A2_S01_CITADEL_CHOICE_2", "UI_BUILDING_SLOT_2_A"]);
        // Noted only after the road and the visit without a purchase, so the 30 gold missing after
        // the reload is the price of these two visits alone.
        int gold = Campaign.Gold;
        foreach (string place in (string[])["Sleeping Arrangements", "Under Sheets"])
        {
            _game.Press(place);
            _game.GoHome();
        }

        _game.Reload();
        _game.GoHome();
        Assert.Equal(gold - 30, Campaign.Gold);
        // Six variants are listed, and only the fifth may be active; the others have to stay
        // hidden after the reload.
        Assert.Equal([false, false, false, false, true, false], Map.BuildingsVariants.Select(building => building!.IsActive));
        _game.Press("Alchemists’ Tower", "Continue", "Standing");
        // Both remarks have to be on the screen at the same moment, not one after the other.
        _game.Engine.StepUntil(() => ScreenWatch.Find("(Pours you a cup)") != null && ScreenWatch.Find("(Counts the spoons)") != null);
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// The other choice for the same building, B instead of A. The rune is looked for after a
    /// reload, so it has to be in the save and there only once.
    /// </summary>
    [Fact]
    public void The_armourers_hand_over_a_rune_that_any_hero_can_carry()
    {
        Campaign.Gold = 40;
        _game.MoveToSecondAct();
        _game.GoHome();
        _game.Table.Answers.Add("UI_BUILDING_SLOT_2_B");
        _game.Press("Under Sheets");
        _game.GoHome();
        _game.Reload();
        _game.GoHome();
        Assert.Equal("WEAPON_RUNE_OF_BLADES", Assert.Single(Campaign.GetOwnedRuneWeapons()).Id);
        Assert.Empty(_game.Complaints);
    }

    /// <summary>
    /// Two visits in a row: a freed golem brings the free stone on one of them only, a paid one on
    /// neither.
    /// </summary>
    [Theory]
    [InlineData("Q2_Golem", "FREED", 1, "Quarry stone is free", 1)]
    [InlineData("Q2_Golem", "PAID", 1, "Quarry stone is free", 0)]
    public void The_market_does_each_favour_once(string mark, string value, int xp, string said, int times)
    {
        (ShippedQuest.Mark(mark).Value, Campaign.PartyXP) = (value, xp);
        for (int visit = 0; visit < 2; visit++)
        {
            // Runs the tree straight from the scene. Single throws if there is no tree called
            // Favours or more than one.
            Stage.FindAll<DialogueTreeController>().Single(tree => tree.Object.Name == "Favours").Run();
            _game.GoHome();
        }
        Assert.Equal(times, _game.Table.Read.Count(text => text.Contains(said)));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void On_both_maps_every_destination_lies_on_a_road_that_leads_there_and_back()
    {
        CheckRoads(Act.ActI);
        // The first act's roads have to be checked before the move, because the check works on the
        // map that is loaded.
        _game.MoveToSecondAct();
        CheckRoads(Act.ActII);
    }

    private static void CheckRoads(Act act)
    {
        // Fetched anew on each call, since the two acts have different maps.
        TravelPointController travel = TravelPointController.Instance;
        IEnumerable<IDestination> quests = UserCollectionManager.GetQuestsByAct(true, act);
        Assert.All(quests.Concat(UserCollectionManager.GetNarrativeEventsByAct(true, act)), destination =>
        {
            TravelPoint end = travel.FindClosestPoint(new Vector3(destination.MapCoordinates, 0))!;
            // The search gives the nearest point even if that is far off, so only equal
            // coordinates show that the destination really lies on the road.
            Assert.Equal(destination.MapCoordinates, end.Transform.LocalPosition.AsVector2());
            Assert.NotEmpty(travel.FindPath(travel.TravelPointCity, end));
            // The way back is searched separately, as a path out does not prove one home.
            Assert.NotEmpty(travel.FindPath(end, travel.TravelPointCity));
            Assert.NotNull(Rendmark.Look.Cast.Find(destination.Face));
        });
    }

    private void Meet(string answer, int gold, string leaves)
    {
        // Compares the change and not the total, because the answers of one test draw on the same
        // purse.
        int before = Campaign.Gold;
        _game.Meet(answer);
        Assert.Equal(before + gold, Campaign.Gold);
        // Values are compared as text, so that one list can hold flags, numbers and words: true
        // becomes "True", 3 becomes "3".
        foreach ((string name, string value) in ShippedQuest.ReadMarks(leaves)) Assert.Equal(value, $"{ShippedQuest.Mark(name).Value}");
    }
}
