using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Where the pig goes when a round ends, and that players know it before.</summary>
[Trait("Category", "Slow")]
public sealed class PigOfRecordTests : IDisposable
{
    private readonly ShippedQuest _quest = new("SIDE_QUEST_1", heroCount: 2);

    public PigOfRecordTests() => _quest.Table.Settle();

    private static IBlackboard Memory => GameController.Instance.QuestBB!;

    public void Dispose() => _quest.Dispose();

    /// <param name="pig">The stop at which she stands.</param>
    /// <param name="toGo">How many are left from there.</param>
    /// <param name="buttered">The stop where butter lies, if any.</param>
    /// <param name="used">The stop where a hero lays a turnip.</param>
    /// <param name="next">Where she goes.</param>
    /// <param name="isToLose">Whether "End round" must warn.</param>
    [Theory]
    [InlineData("STOCKS", 2, "Cross", "MERE", "CROSS", true)]
    [InlineData("STOCKS", 2, "", "MERE", "MERE", true)]
    [InlineData("MERE", 1, "Stocks", "COURT", "STOCKS", true)]
    [InlineData("MERE", 1, "", "COURT", "COURT", false)]
    [InlineData("SCALES", 2, "", "MERE", "POT", true)]
    public void The_goal_foretells_it_and_only_a_last_round_that_loses_is_said_to(
        string pig, int toGo, string buttered, string used, string next, bool isToLose)
    {
        Memory.SetValue("Pig", "S01_AT_" + pig);
        Memory.SetValue("ToGo", toGo);
        Memory.SetValue("Clock", 7);
        if (buttered != "") Memory.SetValue(buttered, 2);
        _quest.Table.Use(0, "S01_" + used);
        Assert.Contains(OrvikLocalization.Get("S01_AT_" + next) + ",", UIGame.Instance.Objective.LabelCurrentObjective.Text);
        Assert.Equal((isToLose, false), (QuestClock.IsLastRound, QuestClock.CanWinAtRoundEnd));
        _quest.Table.EndRound();
        Assert.Equal("S01_AT_" + next, QuestVariables.Read<string>("Pig"));
    }

    [Fact]
    public void Behind_the_milestone_lies_the_last_butter()
    {
        Memory.SetValue("Pig", "S01_AT_STOCKS");
        Memory.SetValue("ToGo", 2);
        Memory.SetValue("HasConfessed", true);
        foreach ((string? used, string pig, int stocks, int cross) in
            ((string?, string, int, int)[])[("S01_MERE", "MERE", 2, 0), (null, "STOCKS", 0, 0), ("S01_MERE", "MERE", 0, 0)])
        {
            foreach (SerializedEnemy enemy in GameData.Game.Enemies.ToArray()) GameController.Instance.RemoveEnemy(enemy);
            _quest.Table.Settle();
            if (used != null) _quest.Table.Use(0, used);
            _quest.Table.EndRound();
            Assert.Equal(("S01_AT_" + pig, stocks, cross),
                (QuestVariables.Read<string>("Pig"), QuestVariables.Read<int>("Stocks"), QuestVariables.Read<int>("Cross")));
        }
    }
}
