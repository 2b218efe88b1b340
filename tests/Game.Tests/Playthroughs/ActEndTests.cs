/*
 * Plays the first act's finale to its end by calling EndQuest, once lost and twice won, and checks
 * what the campaign holds after saves and loads. The constructor fills in a campaign in which just
 * the finale is open. The test of the loss goes home and sets out again. The other two first go
 * through WinAndLoad, which sees the credits and loads the same slot, and then press the last key
 * in the city with opposite answers.
 */
using Orvik.Qelm.UI;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The end of the first act: its finale lost and won, the credits, and the way into the second.</summary>
[Trait("Category", "Slow")]
public sealed class ActEndTests : IDisposable
{
    private const string Finale = DataConstants.ACT_1_QUEST_FINALE_ID, LastKey = "The Last Key";

    /// <summary>
    /// Two of these marks come back in the checks: Tide must still be 3 after a loss, and Q3_Wick
    /// must still be ROOF in the second act's city.
    /// </summary>
    private readonly ShippedMap _game =
        new(new ShippedQuest(Finale, 2, "Tide=3, Q3_Wick=ROOF, Quest_11=WIN, Quest_12=LOSE, Quest_13=WIN"));

    public ActEndTests()
    {
        _game.Table.Settle();
        // The finale is left out because WinAndLoad demands exactly one entry for it among the
        // completed destinations, and the lost finale demands none.
        Campaign.CompletedDestinationIds.AddRange(DataConstants.QUESTS_COMPLETED_ACT_1.Where(quest => quest != Finale));
        Campaign.CompletedCityEventIds.AddRange(["CITY_EVENT_1", "CITY_EVENT_2", "CITY_EVENT_5", "CITY_EVENT_6"]);
        Campaign.ActiveDestinationIds.Add(Finale);
        // The sums below build on this: a loss leaves 50, a win makes it 125, and the first answer
        // to the last key adds 20 more.
        Campaign.Gold = 50;
        ExpectLunch();
    }

    /// <summary>
    /// Either sign is enough. It has to be asked once loading has begun, since it is also true
    /// before that.
    /// </summary>
    private static bool HasLoaded => UIGame.Instance.LoadingScreen.IsWaitingForInput || !LevelLoader.Instance.IsLoading;

    /// <summary>
    /// A mark without a value comes out as its name and a bare equals sign, which the test of the
    /// second act relies on for E8_Gate.
    /// </summary>
    private static IEnumerable<string> Marks => GameData.Act1BB!.Source.Variables.Where(mark => mark.Name != "TutorialDT")
        .Select(mark => $"{mark.Name}={mark.Value}");

    /// <summary>
    /// Sorted, so that a load may change the order of the items. Duplicates stay in, so a lost
    /// second copy shows.
    /// </summary>
    private static string[] Items => [.. Campaign.ItemInventory.Select(item => item.Id).Order()];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_lost_finale_is_offered_again_and_has_cost_and_paid_nothing()
    {
        _game.EndQuest(isWon: false);
        _game.GoHome();
        // Loading between the two visits to the city makes the checks below read what was saved,
        // not what was still in memory.
        _game.Reload();
        _game.GoHome();
        Assert.Equal((3, 50, 4), (ShippedQuest.Mark("Tide").Value, Campaign.Gold, Campaign.PartyXP));
        Assert.DoesNotContain(Finale, Campaign.CompletedDestinationIds);
        Assert.Null(ScreenWatch.Find(LastKey));

        // Completed beforehand, so that these events aren't still open when the party sets out for
        // the finale.
        Campaign.AvailableTravelEvents.ForEach(met => met.IsCompleted = true);
        _game.Prepare(OrvikLocalization.Get(Finale), "Tessaly", "Pellam");
        _game.Press("Set Out");
        _game.EnterQuest();
        Assert.Contains(OrvikLocalization.Get("Q14_AGAIN"), _game.Table.Read);
        Assert.Equal(8, GameController.Instance.QuestBB!.GetValue<int>("Clock"));
        Assert.True(!_game.Complaints.Any(), string.Join('\n', _game.Complaints.Distinct()));
    }

    [Fact]
    public void After_the_credits_the_last_key_waits_for_the_second_box_and_then_leads_there()
    {
        WinAndLoad();
        ProductModel box = UserCollectionManager.GetProduct("PRODUCT_ACT_2", true)!;
        // Without the box the key must end in the text about it and must not be used up, for the
        // same key is pressed again below.
        UserCollectionManager.SetIsOwnedWithContent(box, false);
        _game.Press(LastKey);
        _game.GoHome();
        Assert.Equal(OrvikLocalization.Get("CITY_EVENT_8_NO_BOX"), _game.Table.Read[^1]);
        Assert.True(!_game.Complaints.Any(), string.Join('\n', _game.Complaints.Distinct()));

        UserCollectionManager.SetIsOwnedWithContent(box, true);
        // Held from before the press, so the checks below look at this same object, whatever
        // Campaign gives once the next act is loading.
        SerializedGame campaign = Campaign;
        int gold = campaign.Gold;
        _game.Table.Answers.Add("CITY_EVENT_8_CHOICE_1");
        _game.Press(LastKey);
        // Stops as soon as loading begins and lets one frame pass, so the transfer is checked
        // before the second act has loaded.
        _game.Table.SettleUntil(() => LevelLoader.Instance.IsLoading);
        _game.Engine.Step();
        Assert.Equal((Act.ActII, gold + 20), (campaign.CurrentAct, campaign.Gold));
        Assert.Contains(campaign.Act1BBVarsOverriden, mark => mark is { Name: "E8_Gate", Value: "LOCKED" });
        Assert.Contains(DataConstants.ACT_1_TRANSFER_CITY_EVENT_ID, campaign.CompletedCityEventIds);

        // Whoever leaves now finds the second act at its beginning.
        _game.Engine.StepUntil(() => HasLoaded);
        SerializedSaveDataInfo newest = SaveLoadController.GetMostRecentSaveInfo(GameData.Instance.CurrentSaveIndex)!;
        Assert.Equal((SaveOccasion.BeforeQuest, Act.ActII), (newest.Occasion, newest.Act));
    }

    [Fact]
    public void The_second_act_takes_over_every_mark_and_all_that_the_party_owns_and_saves_them()
    {
        WinAndLoad();
        _game.Table.Answers.Add("CITY_EVENT_8_CHOICE_2");
        // Taken before the key is pressed. The second answer may change one mark, from "E8_Gate="
        // to "E8_Gate=OPEN"; the others have to arrive as they are.
        string[] marks = [.. Marks.Select(mark => mark == "E8_Gate=" ? "E8_Gate=OPEN" : mark)], items = Items;
        int gold = Campaign.Gold;
        _game.Press(LastKey);
        _game.EnterQuest();
        Assert.Contains(OrvikLocalization.Get("A2Q01_COLD_WAY"), _game.Table.Read);
        Assert.DoesNotContain(OrvikLocalization.Get("A2Q01_FORM"), _game.Table.Read);

        // Loads twice, first the save from before the quest and then by way of the title, so marks
        // and items must survive both.
        _game.Load(LoadBeginning);
        _game.Table.Settle();
        _game.Reload();
        _game.Table.Settle();
        Assert.Equal((Act.ActII, DataConstants.ACT_2_QUEST_ONE_ID, gold), (Campaign.CurrentAct, Campaign.QuestId, Campaign.Gold));
        Assert.Equal(marks, Marks);
        Assert.Equal(items, Items);
        Assert.Equal(1, ShippedQuest.Mark("Rebel Faction Reputation").Value);

        _game.EndQuest(isWon: true);
        _game.GoHome();
        _game.Reload();
        _game.GoHome();
        Assert.Equal((DataConstants.CITY_CITADEL, "ROOF"), (Campaign.CurrentDestinationId, ShippedQuest.Mark("Q3_Wick").Value));
        Assert.NotNull(ScreenWatch.Find("Sleeping Arrangements"));
        // Complaints from the transfer between the acts are let through; one that doesn't match
        // fails the test.
        Assert.All(_game.Complaints, complaint => Assert.Matches("via (TransferToNextAct|SetCurrentAct)", complaint));
    }

    /// <summary>As after a window that was closed before the first round.</summary>
    private static void LoadBeginning(int slot)
    {
        SerializedSaveDataInfo save = SaveLoadController.GetSaveIndexInfo(slot)!.Find(save => save.Occasion == SaveOccasion.BeforeQuest)!;
        SaveLoadController.Instance.LoadGame(save.FileName, slot, syncProducts: false);
    }

    private void WinAndLoad()
    {
        // Remembered before the quest ends, because the load after the credits uses this slot and
        // ignores the one it is handed.
        int slot = GameData.Instance.CurrentSaveIndex;
        GameController.Instance.EndQuest(true);
        _game.SeeCredits();

        _game.Load(_ => SaveLoadController.Instance.QuickLoadGame(slot));
        _game.GoHome();
        Assert.Equal((DataConstants.CITY_YSKETH, 125), (Campaign.CurrentDestinationId, Campaign.Gold));
        Assert.Single(Campaign.CompletedDestinationIds, Finale);
    }
}
