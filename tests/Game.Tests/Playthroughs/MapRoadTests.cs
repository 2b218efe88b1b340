/*
 * Drives the shipped campaign from the first quest's summary over the map, through the city with
 * its shop and armoury, and on to the next quest. The tests check what players keep when they
 * leave, reload, turn back or press twice. Each test has its own ShippedMap, which presses things
 * by the name or text on screen, takes prepared answers for events and gathers complaints. The
 * live state is read from Campaign and the stored one through ReadNewest, and many tests compare
 * the two. PressAtRest, PressByKeys and Strike let 60 frames pass before each input.
 */
using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>From the first quest's summary over the map and through the city to the next quest.</summary>
public sealed class MapRoadTests : IDisposable
{
    /// <summary>
    /// These are the English titles of the markers. Quarry leads to STORY_QUEST_2, House to
    /// STORY_QUEST_3 and Beam to NARRATIVE_EVENT_01.
    /// </summary>
    private const string Quarry = "Thirty-One Springs", House = "Nine Places Laid", Beam = "The Green Half";

    private readonly ShippedMap _game = new();

    private static TravelPointController Travel => TravelPointController.Instance;

    private static SceneObject? Selected => EventSystem.Current!.Selected;

    public void Dispose() => _game.Dispose();

    /// <summary>Gives panels and menus a second to slide into place before each press.</summary>
    private void PressAtRest(params string[] things)
    {
        foreach (string what in things)
        {
            _game.Engine.Step(60);
            _game.Press(what);
        }
    }

    /// <summary>
    /// Does with the keyboard what PressAtRest does with a press, and also waits for each thing to
    /// appear, so a missing one fails with its name in the message.
    /// </summary>
    private void PressByKeys(params string[] things)
    {
        foreach (string what in things)
        {
            _game.Engine.Step(60);
            _game.Engine.StepUntil(() => ScreenWatch.Find(what) != null, $"\"{what}\" to show");
            SceneObject found = ScreenWatch.Find(what)!;
            // What is found may be only a label, so the press goes to a button above it. Inside a
            // hero's portrait that is the portrait's ButtonInteract, otherwise a Button found
            // further up.
            Button button = found.FindAbove<HeroPortrait>()?.ButtonInteract ?? found.FindAbove<Button>()!;
            new TestPlayer(_game.Engine).PressByKeys(button.Object);
        }
    }

    /// <summary>
    /// Sends bare keys to whatever is selected at that moment, so the outcome depends on where the
    /// steps before it left the focus.
    /// </summary>
    private void Strike(params Key[] keys)
    {
        foreach (Key key in keys)
        {
            _game.Engine.Step(60);
            new TestPlayer(_game.Engine).Press(key);
        }
    }

    /// <summary>
    /// Starts in the city and ends with the shop still open. "Continue" puts away the shop's
    /// lesson, which is heard only once, so this works on the first visit alone.
    /// </summary>
    private void BuyIron() => PressAtRest("Shop", "Continue", "River Iron", "More", "Purchase");

    /// <summary>
    /// A material that isn't held has no entry and counts as 0.
    /// </summary>
    private static int CountIron(SerializedGame game) => game.CraftingMaterials.Find(held => held.Id == "MAT_IRON")?.Qty ?? 0;

    /// <summary>
    /// Reads the stored save and not the running game, so it shows what a player would find after
    /// closing the window at this moment.
    /// </summary>
    private static SerializedSaveData ReadNewest() => SaveLoadController.GetMostRecentSaveData(GameData.Instance.CurrentSaveIndex)!;

    [Fact]
    public void What_was_won_survives_leaving_on_the_map_in_an_event_and_in_the_city()
    {
        int gold = Campaign.Gold;
        // The first reload comes while a message is still open on the map, before anything there
        // has been answered.
        _game.Engine.StepUntil(() => UIGame.Instance.IsMessageOpen);
        _game.Reload();
        Assert.Equal((false, gold, 4), (Map.IsCityVisible, Campaign.Gold, Campaign.ActivePlayerCount));

        _game.MeetSomething();
        _game.WaitForAnswers();
        // Leaves in the middle of the event, before an answer is given, so the event is still to
        // be answered after "Continue" on the title.
        PressAtRest("SubmenuOptionsButton", "Leave");
        _game.FinishLoading();
        _game.PressOnTitle("Continue");
        _game.FinishLoading();
        _game.Table.Answers.Add("TRAVEL_EVENT_01_CHOICE_1");
        _game.GoHome();
        // An empty list proves that the event really asked again and used up the prepared answer.
        Assert.Empty(_game.Table.Answers);
        // The chosen answer costs 8 gold, so the sum expected further down is 8 lower than at the
        // start.
        gold -= 8;

        _game.Press("Shop", "Continue", "Back");
        _game.Save();
        // The shop has been visited and saved by now. Loading must bring back the same goods in
        // the same order and not draw new ones.
        string[] stock = [.. Map.ShopController.FeaturedItems.Keys.Select(item => item.Id)];
        _game.Reload();
        _game.GoHome();
        Assert.Equal(stock, Map.ShopController.FeaturedItems.Keys.Select(item => item.Id));
        Assert.Equal((gold, "WIN", true), (Campaign.Gold, ShippedQuest.Mark("Quest_1").Value, ShippedQuest.Mark("Road_Lunch").Value));
        Assert.Equal(["STORY_QUEST_2", "STORY_QUEST_3"], Campaign.ActiveDestinationIds);

        _game.Press("Shop");
        _game.Engine.Step(60);
        Assert.False(UIGame.Instance.IsMessageOpen, "A lesson is heard once.");
        new TestPlayer(_game.Engine).Press(Key.Escape);
        Assert.False(UIGame.Instance.SettingsDialog.IsVisible, "Escape only leaves the shop.");
        _game.Press("Workshop");
        _game.Engine.Step(60);
        new TestPlayer(_game.Engine).Press(Key.Escape);
        _game.Engine.StepUntil(() => !UIGame.Instance.IsMessageOpen, "Escape to put the lesson away");
        // "Back" can still be pressed in the workshop, so Escape closed the lesson and not the
        // workshop with it.
        _game.Press("Back", "Armoury", "Continue", "Back");
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Who_closes_the_window_on_the_way_to_the_map_has_the_quest_behind_them()
    {
        _game.GoHome();
        _game.Prepare(Quarry, "Tessaly", "Dorrin");
        _game.Press("Set Out");
        _game.EnterQuest();
        GameController.Instance.EndQuest(isVictory: false);
        _game.Table.SettleUntil(() => TablePlayer.IsOver);
        _game.Table.Press(UIGame.Instance.QuestSummaryDialog.ButtonContinue.Object);
        _game.Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput, "the loading screen");
        // The save is taken into memory while the loading screen still waits for input. The game
        // then goes on, and loading this older state afterwards stands for a window closed at just
        // this point.
        SerializedSaveData left = ReadNewest();
        int gold = Campaign.Gold;
        _game.FinishLoading();
        // The running load has to be over before another one is started.
        _game.Engine.StepUntil(() => !LevelLoader.Instance.IsLoading);

        _game.Load(slot => SaveLoadController.Instance.LoadGame(left, slot, syncProducts: false));
        _game.GoHome();
        Assert.Equal((gold, "LOSE"), (Campaign.Gold, ShippedQuest.Mark("Quest_2").Value));
        // A lost quest counts as completed too, so it isn't offered a second time.
        Assert.Contains("STORY_QUEST_2", Campaign.CompletedDestinationIds);
        Assert.Empty(_game.Complaints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_closes_the_window_while_a_quest_ends_hears_the_end_again_and_gets_its_reward_once(bool isWon)
    {
        _game.GoHome();
        _game.Prepare(Quarry, "Tessaly", "Dorrin");
        _game.Press("Set Out");
        _game.EnterQuest();
        GameController.Instance.EndQuest(isWon);
        _game.Table.SettleUntil(() => TablePlayer.IsOver);
        // Remembers how the quest ended when nobody interrupted it, as the measure for the ending
        // that is heard again below.
        string[] end = Describe();

        _game.Reload();
        // On the first page, then with the reward in hand, and on the summary.
        int before = Campaign.Gold;
        foreach (Func<bool> closes in (Func<bool>[])[() => UIGame.Instance.IsMessageOpen, () => Campaign.Gold > before, () => false])
        {
            // IsOver ends the wait as well. The last entry needs that because it is never true,
            // and so does an ending that brings no gold.
            _game.Table.SettleUntil(() => closes() || TablePlayer.IsOver);
            _game.Reload();
            // Each reload returns to the gold held before the reward. If a reward were saved
            // halfway, the next hearing would add it again.
            Assert.Equal(before, Campaign.Gold);
        }
        _game.Table.SettleUntil(() => TablePlayer.IsOver);
        // After four hearings of the end the campaign matches the first one, so the reward was
        // neither lost nor added up.
        Assert.Equal(end, Describe());
        _game.LeaveQuest();
        _game.GoHome();
        Assert.Contains("STORY_QUEST_2", Campaign.CompletedDestinationIds);
        Assert.Empty(_game.Complaints);

        // Turns the outcome into lines of text, so that Assert.Equal compares contents and a
        // failure can be read. Two pieces of iron become "2 MAT_IRON", and feats are compared by
        // their JSON.
        static string[] Describe() =>
        [
            $"{ShippedQuest.Mark("Quest_2").Value} {Campaign.Gold} {string.Join(' ', Campaign.CompletedDestinationIds)}",
            .. Campaign.ItemInventory.Select(item => item.Id), .. Campaign.CraftingMaterials.Select(held => $"{held.Qty} {held.Id}"),
            .. Campaign.FeatProgresses.Select(feat => Json.ToText(feat)),
        ];
    }

    [Fact]
    public void A_bought_blade_puts_an_anvil_on_its_hero()
    {
        _game.GoHome();
        // The knives go straight into the inventory, which spares the way through the shop.
        Campaign.ItemInventory.Add(new SerializedItem(UserCollectionManager.GetItem("WEAPON_PART_A_KNIVES_2", true)!));
        PressAtRest("Armoury", "Continue");

        SceneObject[] anvils = Stage.FindAll<UIArmoryDialog>().Single().SparePartMarks;
        // The marks stand in the order of AllPlayers, so the index of a hero finds that hero's
        // mark. Dorrin's must be the only one switched on.
        Assert.Equal(["HERO_DORRIN"], Campaign.AllPlayers.Where((_, i) => anvils[i].IsSwitchedOn).Select(hero => hero.HeroId));
    }

    [Fact]
    public void The_backup_is_the_party_as_it_came_into_the_city()
    {
        _game.GoHome();
        int gold = Campaign.Gold;
        // The ordinary save now holds 0 gold. Only a backup written on the way into the city can
        // still know the earlier sum.
        Campaign.Gold = 0;
        _game.Save();

        _game.Load(slot => SaveLoadController.Instance.LoadGame(SaveLoadController.GetBackupFilePath(slot)!, slot, syncProducts: false));
        _game.GoHome();
        Assert.Equal(gold, Campaign.Gold);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Who_forgot_something_goes_home_before_or_in_a_round_and_keeps_what_was_bought()
    {
        _game.GoHome();
        ExpectLunch();
        BuyIron();
        PressAtRest("Back");
        // Leaving the shop doesn't save at once, so the test waits for a save made in passing
        // before it compares stored and live belongings.
        _game.Engine.StepUntil(() => ReadNewest().Occasion == SaveOccasion.InPassing, "the shopping to be saved");
        (int, int) belongings = (Campaign.Gold, CountIron(Campaign));
        Assert.Equal(belongings, (ReadNewest().GameSceneData!.GameState!.Gold, CountIron(ReadNewest().GameSceneData!.GameState!)));

        // The first journey turns back before the round has begun, the second after the table has
        // settled. Only the second is asked to confirm with "Leave".
        for (int journey = 0; journey < 2; journey++)
        {
            // Who turned back stands ready to set out again.
            _game.Prepare(Quarry, journey == 0 ? ["Tessaly", "Pellam"] : []);
            _game.Press("Set Out");
            _game.Table.Answers.Add("TRAVEL_EVENT_01_CHOICE_1");
            _game.ReachQuest();
            // The event on the road has changed the gold. Without that difference the comparison
            // after the return would prove nothing.
            Assert.NotEqual(belongings.Item1, Campaign.Gold);
            bool hasBegun = journey > 0;
            if (hasBegun) _game.Table.Settle();
            PressAtRest("SubmenuOptionsButton", "Back to the City");
            if (hasBegun) PressAtRest("Leave");
            _game.FinishLoading();
            _game.Rest();
            Assert.Equal((true, belongings), (Map.IsCityVisible, (Campaign.Gold, CountIron(Campaign))));
            _game.Engine.StepUntil(() => ReadNewest().SceneType == (int)Scene.City, "the next evening to begin in the city");
        }
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Who_closes_the_window_in_the_shop_has_the_shopping_next_time()
    {
        _game.GoHome();
        BuyIron();
        int iron = CountIron(Campaign);
        // The window closes with the shop still open, without the "Back" that comes before the
        // save in the test above.
        Application.Quit();
        Assert.Equal(iron, CountIron(ReadNewest().GameSceneData!.GameState!));
    }

    [Fact]
    public void Who_closes_the_window_before_choosing_the_next_feat_claims_the_reward_next_time()
    {
        PersistentGameObject.Instance.FeatController.ManuallyCompleteFeat(UserCollectionManager.GetFeat("FEAT_TESSALY_01", true)!);
        _game.GoHome();
        PressAtRest("SubmenuPartyButton", "Feats", "Claim");
        // The claimed skill is already in the live campaign, while the choice of the next feat is
        // still open.
        Assert.Equal(["SKILL_TESSALY_1"], Campaign.UnlockedSkills);
        Application.Quit();
        // The stored game must not hold the skill yet. It still stands before the claim, so the
        // reward and the choice that belongs to it can both be had again.
        Assert.Empty(ReadNewest().GameSceneData!.GameState!.UnlockedSkills);
    }

    [Fact]
    public void Back_undoes_a_journey_and_the_next_one_leads_elsewhere()
    {
        _game.GoHome();
        ExpectLunch();
        _game.Prepare(Quarry, "Tessaly", "Pellam");
        _game.Press("Set Out");
        _game.MeetSomething();
        _game.TurnBack();
        // Turning back has to undo the whole departure: the party stands in the city, and the map
        // takes input again, or the presses below would go nowhere.
        Assert.Equal((Travel.TravelPointCity, "", true), (Travel.CurrentPoint, Campaign.QuestId, Map.InputSystem!.EnableInputs));
        Assert.Equal(DataConstants.CITY_YSKETH, Campaign.CurrentDestinationId);

        _game.Press(House, "Choose the Party", "Quillon", "Meruvel", "Confirm", "Set Out");
        _game.EnterQuest();
        Assert.Equal("STORY_QUEST_3", Campaign.QuestId);
        // An index of -1 marks a hero who isn't in the party. Pellam went on the first journey and
        // must not be carried over into the second, and activeOnly is false because an inactive
        // hero would not be found otherwise.
        Assert.Equal(-1, Campaign.GetPlayer("HERO_PELLAM", activeOnly: false)!.Index);
    }

    [Fact]
    public void Who_was_chosen_for_a_quest_stands_ready_on_another_evening()
    {
        _game.GoHome();
        // "Confirm" is never pressed. The choice alone has to outlast "Back", the save and the
        // reload.
        PressAtRest("To the Map", Quarry, "Choose the Party", "Tessaly", "Pellam", "Back", "Back", "To the City");
        _game.Rest();
        _game.Save();
        _game.Reload();
        PressAtRest("To the Map", House, "Choose the Party");
        PartySelection selection = UIGame.Instance.DestinationDetails.ParentHeroSelection;
        // Only she has to go there.
        Assert.Equal("HERO_DORRIN", Assert.Single(selection.Party).Id);
        PressAtRest("Back", "Back", Quarry, "Choose the Party");
        // The same selection now shows the other quest, so each quest keeps its own party.
        Assert.Equal(["HERO_TESSALY", "HERO_PELLAM"], selection.Party.Select(hero => hero.Id));
    }

    [Fact]
    public void Required_heroes_come_first_without_a_gap_for_one_who_is_not_in_the_box()
    {
        // HERO_NOBODY stands for a required hero the collection doesn't know. Dorrin must move up
        // to the first place and not leave an empty one before her.
        UserCollectionManager.GetQuest("STORY_QUEST_3", true)!.RequiredHeroes = ["HERO_NOBODY", "HERO_DORRIN"];
        _game.GoHome();
        _game.Press("To the Map", House, "Choose the Party");
        // Dorrin alone can't embark yet.
        Assert.False(UIGame.Instance.DestinationDetails.ParentHeroSelection.ButtonEmbark.IsUsable);
        Assert.Null(ScreenWatch.Find("Ostra"));
        // Quillon takes the second place and then gives it up to Pellam, which leaves Dorrin and
        // Pellam.
        _game.Press("Quillon", "Place 2", "Pellam", "Confirm");
        Assert.Equal(["HERO_DORRIN", "HERO_PELLAM"], Campaign.ActivePlayers.Select(hero => hero.HeroId));
    }

    [Fact]
    public void A_double_press_on_Travel_tells_the_story_once()
    {
        _game.GoHome();
        Campaign.ActiveDestinationIds.Add("NARRATIVE_EVENT_01");
        _game.Press("To the Map", Beam, "Travel");
        // The second press goes to the pointer's place as it is, without looking for the button
        // again. The frame between press and release lets the game notice both.
        Pointer.Press(0);
        _game.Engine.Step();
        Pointer.Release(0);
        _game.Table.Answers.Add("NARRATIVE_EVENT_01_CHOICE_1");
        _game.GoHome();

        // A story told twice would have raised Tide to 2 and left two entries in the log.
        Assert.Equal(("COUNCIL", 1), (ShippedQuest.Mark("N1_Beam").Value, ShippedQuest.Mark("Tide").Value));
        Assert.Single(Campaign.CampaignLogEntries, entry => entry.EntryId == "NARRATIVE_EVENT_01");
        // The event's marker has to leave the map once its story has been told.
        Assert.Equal(["STORY_QUEST_2", "STORY_QUEST_3"], Map.DestinationNodes.Select(node => node.Model!.Id));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void The_party_looks_into_the_armory_and_stays_together()
    {
        _game.GoHome();
        _game.Prepare(Quarry, "Tessaly", "Meruvel", "Pellam");
        // The first press on "Place 1" asks whether to send Tessaly home and the second agrees.
        // Meruvel and Pellam remain and go on to their weapons.
        _game.Press("Back", "Back", "Choose the Party", "Place 1", "Place 1", "Confirm", "Weapon A", "Change in the Armoury");
        _game.Rest();
        Assert.Equal("HERO_PELLAM", Map.ArmoryController.SelectedPlayer?.HeroId);
        _game.Press("Back");
        _game.Rest();
        Assert.Equal(["HERO_MERUVEL", "HERO_PELLAM"], Campaign.ActivePlayers.Select(hero => hero.HeroId));
        // "Back" from the armoury returns to the prepared quest, not to the bare map.
        Assert.NotNull(ScreenWatch.Find("Set Out"));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Keys_alone_claim_a_feat_and_choose_who_goes_and_find_themselves_where_the_players_go_on()
    {
        PersistentGameObject.Instance.FeatController.ManuallyCompleteFeat(UserCollectionManager.GetFeat("FEAT_DORRIN_01", true)!);
        _game.GoHome();
        PressByKeys("SubmenuPartyButton");
        // Whoever knows the menu doesn't wait for it.
        new TestPlayer(_game.Engine).Press(Key.Down);
        Strike(Key.Return);
        PressByKeys("Claim", "First feat");
        // After the claim and the choice of a new feat the focus stays with Dorrin, so keys go on
        // from the same hero.
        Assert.Equal("HERO_DORRIN", Selected!.FindAbove<UIFeatMiniView>()?.GetHeroId());
        Strike(Key.Escape, Key.Tab);
        Assert.Equal("SubmenuOptionsButton", Selected!.Name);
        Assert.Equal(["SKILL_DORRIN_1"], Campaign.UnlockedSkills);
        // The claimed feat has left the list of those in progress.
        Assert.DoesNotContain(Campaign.FeatProgresses, feat => feat.RealFeatId == "FEAT_DORRIN_01");

        PressByKeys("To the Map", Quarry, "Choose the Party", "Tessaly");
        // Tab moves on from Tessaly to the next portrait and Return chooses it. That is Dorrin, as
        // the order of the party below shows.
        Strike(Key.Tab, Key.Return);
        PressByKeys("Pellam", "Quillon");
        // "Confirm" isn't named here. With four heroes chosen, Return alone must lead on to the
        // equipment, and Tab then reaches "Weapon A".
        Strike(Key.Return, Key.Tab);
        Assert.Equal(["HERO_TESSALY", "HERO_DORRIN", "HERO_PELLAM", "HERO_QUILLON"], Campaign.ActivePlayers.Select(hero => hero.HeroId));
        Assert.Equal("Weapon A", Selected!.Name);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Escape_closes_only_what_is_foremost_and_Return_never_sets_out_from_a_closed_choice()
    {
        _game.GoHome();
        PressByKeys("To the Map", Quarry, "Choose the Party", "Tessaly");
        Strike(Key.Tab, Key.Return);
        foreach (string menu in (string[])["SubmenuOptionsButton", "SubmenuPartyButton"])
        {
            PressByKeys(menu);
            Strike(Key.Escape);
            _game.Engine.Step(60);
            // Escape has closed the menu. The choice of heroes behind it must still be open,
            // because "Place 1" is pressed next.
            Assert.False(UIGame.Instance.OptionsMenu.IsOpen || UIGame.Instance.PartyMenu.IsOpen);
        }
        PressByKeys("Place 1");
        Assert.NotNull(ScreenWatch.Find("Send home?"));
        Strike(Key.Escape);
        Assert.Null(ScreenWatch.Find("Send home?"));
        // Goes back while the question is open again. Reopening the choice must find both heroes,
        // since nobody agreed to send one home.
        PressByKeys("Place 1", "Back", "Choose the Party");

        PressByKeys("Confirm", "Trinket", "No trinket");
        // The first hero's trinket has just been chosen and that list is closed. Return must now
        // open the same question for Dorrin and not set out with the party.
        Strike(Key.Return);
        Assert.Equal(["HERO_TESSALY", "HERO_DORRIN"], Campaign.ActivePlayers.Select(hero => hero.HeroId));
        _game.Engine.StepUntil(() => ScreenWatch.Find("Which trinket for Dorrin?") != null);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void A_quest_without_a_scene_says_so()
    {
        // The model is changed before the map is opened, so the quest's page is built from the
        // changed one. It has to say so and must not offer a party for a quest that can't be
        // entered.
        UserCollectionManager.GetQuest("STORY_QUEST_2", true)!.SceneAssetPath = "";
        _game.GoHome();
        _game.Press("To the Map", Quarry);
        _game.Engine.StepUntil(() => ScreenWatch.Find(OrvikLocalization.Get("UI_NOT_WRITTEN_YET")) != null);
        Assert.Null(ScreenWatch.Find("Choose the Party"));
    }
}
