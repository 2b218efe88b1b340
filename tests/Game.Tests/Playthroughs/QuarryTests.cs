/*
 * Ends a round in which every foe has the same thieving activation and compares the purse with the
 * answer given.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What the thieves of the second quest do to the party's purse.</summary>
[Trait("Category", "Slow")]
public sealed class QuarryTests
{
    /// <summary>
    /// With Q02_PURSE_2 ten gold become six, but three stop at zero instead of going negative.
    /// Q02_PURSE_0 costs nothing.
    /// </summary>
    [Theory]
    [InlineData(10, "Q02_PURSE_2", 6)]
    [InlineData(10, "Q02_PURSE_0", 10)]
    [InlineData(3, "Q02_PURSE_2", 0)]
    public void Light_fingers_take_two_gold_each_while_there_is_any(int gold, string answer, int left)
    {
        using var quest = new ShippedQuest("STORY_QUEST_2", heroCount: 2);
        quest.Table.Settle();
        quest.Table.EndRound();
        GameData.Game.Gold = gold;
        foreach (SerializedEnemy thief in TablePlayer.Foes) thief.ActivationId = "ACT_BANDIT_2";
        quest.Table.Answers.Add(answer);
        quest.Table.EndRound();
        Assert.Equal((left, 0), (GameData.Game.Gold, quest.Table.Answers.Count));
    }
}
