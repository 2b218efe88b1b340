/*
 * Turns the rows of the quest table into cases of quest, number of heroes and way, and plays each
 * to its end. The test builds the quest, lets the table follow the plan and hands the rounds to
 * Play, which reloads once on the way. Afterwards it checks the marks the quest left, that errands
 * and answers are used up, the texts that were read and the complaints.
 */
using System.Text.RegularExpressions;
using Xunit.Abstractions;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Plays every quest of the <see cref="QuestTable"/> to its ends, by pointer, on the packs that ship; or only the one whose
/// id is in the environment's QUEST.
/// </summary>
[Trait("Category", "Slow")]
public sealed class PlaythroughTests(ITestOutputHelper output)
{
    /// <summary>
    /// Idle lies outside the indexes of the ways, so it cannot be mistaken for one. The reload
    /// comes before the third round, so a quest that ends sooner is not reloaded.
    /// </summary>
    private const int Idle = -1, ReloadRound = 3;

    /// <summary>
    /// A quest with a single way that is neither for a pair nor for three gives three cases: that
    /// way with two and with four heroes, and idling with three.
    /// </summary>
    public static TheoryData<string, int, int> Cases()
    {
        var cases = new TheoryData<string, int, int>();
        string? only = Environment.GetEnvironmentVariable("QUEST");
        foreach ((string quest, (_, Way[] ways)) in QuestTable.Rows.Where(row => string.IsNullOrEmpty(only) || row.Key == only))
        {
            for (int way = 0; way < ways.Length; way++)
            {
                if (way == 0 || ways[way].IsForPair) cases.Add(quest, 2, way);
                if (ways[way].IsForThree) cases.Add(quest, 3, way);
                cases.Add(quest, 4, way);
            }
            cases.Add(quest, 3, Idle);
            if (ways.Any(way => way.IsForPair)) cases.Add(quest, 2, Idle);
        }
        return cases;
    }

    /// <summary>Two heroes play in a tall window. Everybody goes on from the automatic save in the middle.</summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void A_quest_is_won_by_each_of_its_ways_and_lost_by_idling(string id, int heroes, int way)
    {
        (string outcome, Way[] ways) = QuestTable.Rows[id];
        Way plan = way == Idle ? new Way("", Given: ways[0].Given, Always: ways[0].Idly) : ways[way];
        using var quest = new ShippedQuest(id, heroes, plan.Given, heroes == 2 ? new Cell(720, 1280) : null, plan.Seed, plan.IsWellArmed);
        // What the first quest brings goes along from then on, and must not stand in the way of what a later one promises.
        if (id != DataConstants.ACT_1_QUEST_ONE_ID)
            foreach (string held in (string[])["CSM_VIGOR_POTION", "CSM_DRY_SOCKS"])
                GameData.Game.ItemInventory.Add(new SerializedItem(UserCollectionManager.GetItem(held, true)!));
        quest.Table.Follow(plan);
        quest.Table.Settle();

        var party = new ScriptedParty(quest.Table, plan);
        int rounds = Play(quest, party);
        output.WriteLine($"{rounds} rounds.\n\n{string.Join("\n\n", quest.Table.Read)}");

        // The name stands on both sides of the comparison so that a failure tells which mark is
        // wrong.
        foreach ((string name, string value) in ShippedQuest.ReadMarks($"{outcome}={(way == Idle ? "LOSE" : "WIN")}, {plan.Leaves}"))
            Assert.Equal((name, value), (name, $"{ShippedQuest.Mark(name).Value}"));
        // An errand not run or an answer not asked for means that the quest did not go the way
        // planned.
        Assert.Empty(party.ErrandsLeft.Concat(quest.Table.Answers));
        // Placeholders are filled in when a text is shown, so the text is cut at them and all its
        // pieces must occur in one and the same text that was read.
        Assert.All(Words(plan.Says), key => Assert.Contains(quest.Table.Read,
            text => TablePlayer.Placeholder().Split(OrvikLocalization.Get(key)).All(text.Contains)));
        Assert.True(!quest.Complaints.Any(), string.Join('\n', quest.Complaints.Distinct()));
    }

    private int Play(ShippedQuest quest, ScriptedParty party)
    {
        for (int round = 1; round <= ScriptedParty.MostRounds; round++)
        {
            if (round == ReloadRound)
            {
                string before = ShippedQuest.Situation;
                quest.Reload();
                Assert.Equal(before, ShippedQuest.Situation);
            }
            party.PlayRound();
            output.WriteLine($"Round {round}: {UIGame.Instance.Objective.Object.FindBelow<RichLabel>()!.Text.ReplaceLineEndings(" ")} "
                + string.Join(", ", TablePlayer.Foes.Select(foe => $"{foe.Model!.Type} {foe.Tier} {foe.Health}")));
            // Leaves before the check of the countdown bar, which is thus skipped if the quest
            // ends in round one.
            if (TablePlayer.IsOver) return round;
            if (round == 1) Assert.Equal(QuestClock.Limit > 0, Stage.FindAll<UICountdownBar>().Single().Bar.IsSwitchedOn);
        }
        throw new InvalidOperationException($"The quest goes on after {ScriptedParty.MostRounds} rounds: it has no clock.");
    }

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
