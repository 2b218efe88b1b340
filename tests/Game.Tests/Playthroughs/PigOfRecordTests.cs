namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Where the pig goes when a round ends.</summary>
[Trait("Category", "Slow")]
public sealed class PigOfRecordTests : IDisposable
{
    private readonly ShippedQuest _quest = new("SIDE_QUEST_1", heroCount: 2);

    public PigOfRecordTests() => _quest.Table.Settle();

    private static IBlackboard Memory => GameController.Instance.QuestBB!;

    public void Dispose() => _quest.Dispose();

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
