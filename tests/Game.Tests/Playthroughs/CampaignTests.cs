/*
 * Plays the first quest and then the next two in either order, and compares the campaign before
 * and after each load. GoOnQuest takes the party from the city through a quest and back, and Play
 * runs the rounds with a ScriptedParty. LeaveAndLoad compares Standing around a reload, so a loss
 * shows at the station where it happens. Expect has to come before a quest opens, because it gives
 * the table the answers for the way that Play then follows.
 */
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// From an empty data folder through the first three quests and all that lies between, by pointer. At every station the
/// players leave for the title and load.
/// </summary>
[Trait("Category", "Slow")]
public sealed class CampaignTests : IDisposable
{
    private const string Lock = "STORY_QUEST_1", Quarry = "STORY_QUEST_2", House = "STORY_QUEST_3";
    /// <summary>
    /// Idle is no index into a quest's ways: Plan turns it into an empty route, with which the
    /// third case loses its quest.
    /// </summary>
    private const int Idle = -1, ReloadRound = 3;

    private readonly ShippedMap _game = new(ShippedQuest.FromTitle());

    /// <summary>What the party owns, and what the campaign remembers.</summary>
    private static string Standing => string.Join('\n', (IEnumerable<object>)
    [
        Campaign.Gold,
        .. Campaign.CompletedDestinationIds,
        .. Campaign.CraftingMaterials.Select(stock => $"{stock.Id} {stock.Qty}"),
        .. Campaign.ItemInventory.Select(item => item.Id),
        .. Campaign.DiscoveredRecipes.Select(recipe => recipe.Id),
        GameData.Act1BB!.Serialize(),
    ]);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The last column holds the marks expected at the end, and the test also reads from it whether
    /// the trinket and the text about the roof are due.
    /// </summary>
    [Theory]
    [InlineData(Quarry, 0, House, 0, "Quest_2=WIN, Q2_Golem=PAID, Quest_3=WIN, Q3_Wick=BACK, Tide=0")]
    [InlineData(House, 1, Quarry, 0, "Quest_2=WIN, Q2_Golem=PAID, Quest_3=WIN, Q3_Wick=ROOF, Tide=0")]
    [InlineData(House, Idle, Quarry, 0, "Quest_2=WIN, Q2_Golem=PAID, Quest_3=LOSE, Q3_Wick=OPEN, Tide=1")]
    public void Three_quests_are_played_and_nothing_is_lost_between_them(string second, int way, string third, int lastWay, string leaves)
    {
        Expect(Lock, 0);
        _game.Table.Settle();
        Play(Lock, 0);
        ExpectLunch();
        _game.LeaveQuest();
        // Leaves while a message is still open, so that the load is tried in the middle of an
        // event too.
        _game.Engine.StepUntil(() => UIGame.Instance.IsMessageOpen);
        LeaveAndLoad();
        _game.MeetSomething();
        LeaveAndLoad();
        _game.GoHome();
        _game.Press("Shop", "Continue", "Back", "Workshop", "Continue", "Back", "Armoury", "Continue", "Back");

        GoOnQuest(second, way);
        GoOnQuest(third, lastWay);
        _game.Save();
        LeaveAndLoad();
        _game.GoHome();
        _game.Press("To the Map");
        _game.Rest();

        // The name stands on both sides of the comparison so that a failure tells which mark is
        // wrong.
        foreach ((string name, string value) in ShippedQuest.ReadMarks($"Quest_1=WIN, Q1_Odo=RELIEVED, {leaves}"))
            Assert.Equal((name, value), (name, $"{ShippedQuest.Mark(name).Value}"));
        // Sorted, as the order differs between the cases. A lost quest counts as completed here
        // too, as the third case shows.
        Assert.Equal([Lock, Quarry, House], Campaign.CompletedDestinationIds.Order());
        Assert.Equal(["NARRATIVE_EVENT_01", "STORY_QUEST_4_S", "STORY_QUEST_5"],
            Map.DestinationNodes.Select(node => node.Model!.Id).Order());
        Assert.Equal(leaves.Contains("Quest_3=WIN"), Campaign.ItemInventory.Exists(item => item.Id == "TRINKET21_ID"));
        // The text must have been read exactly once when Wick is on the roof, and not at all
        // otherwise.
        Assert.Equal(leaves.Contains("ROOF") ? 1 : 0, _game.Table.Read.Count(text => text == OrvikLocalization.Get("ROAD_ROOF")));
        Assert.True(!_game.Complaints.Any(), string.Join('\n', _game.Complaints.Distinct()));
    }

    private static Way Plan(string quest, int way) => way == Idle ? new Way("") : QuestTable.Rows[quest].Ways[way];

    /// <summary>The way that talks to Wick twice is slow, and only wins with fair dice.</summary>
    private void Expect(string quest, int way) => _game.Table.Follow(Plan(quest, way), luck: 2);

    /// <summary>From the city and back to it.</summary>
    private void GoOnQuest(string quest, int way)
    {
        _game.Save();
        LeaveAndLoad();
        _game.GoHome();
        // The House gets three names here and the Quarry four, yet Play expects four players in
        // both.
        string[] heroes = quest == House ? ["Tessaly", "Pellam", "Quillon"] : ["Tessaly", "Pellam", "Meruvel", "Dorrin"];
        _game.Prepare(OrvikLocalization.Get(quest), heroes);
        Expect(quest, way);
        _game.Press("Set Out");
        _game.EnterQuest();
        Play(quest, way);
        _game.LeaveQuest();
        _game.GoHome();
    }

    private void Play(string quest, int way)
    {
        Assert.Equal((quest, 4), (Campaign.QuestId, Campaign.ActivePlayerCount));
        // The same state at the start of each quest gives the same dice in each run, whatever was
        // rolled before.
        RandomGenerator.Rules.State = new RandomGenerator(1).State;
        var party = new ScriptedParty(_game.Table, Plan(quest, way));
        // The limit keeps a quest that doesn't end from running forever.
        for (int round = 1; round <= ScriptedParty.MostRounds && !TablePlayer.IsOver; round++)
        {
            // Comes before the round is played, so two rounds lie behind the party when its
            // situation is compared across the load.
            if (round == ReloadRound)
            {
                string before = ShippedQuest.Situation;
                LeaveAndLoad();
                _game.Table.Settle();
                Assert.Equal(before, ShippedQuest.Situation);
            }
            party.PlayRound();
        }
        // An errand or an answer left over means that the quest didn't go the way that was
        // planned.
        Assert.Empty(party.ErrandsLeft.Concat(_game.Table.Answers));
    }

    private void LeaveAndLoad()
    {
        string before = Standing;
        _game.Reload();
        Assert.Equal(before, Standing);
    }
}
