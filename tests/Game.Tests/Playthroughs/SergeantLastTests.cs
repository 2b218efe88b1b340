namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class SergeantLastTests
{
    /// <summary>Both parties are as quick as can be, and no enemy hinders them.</summary>
    [Theory]
    [InlineData(true, "WIN")]
    [InlineData(false, "LOSE")]
    public void The_dam_holds_only_for_those_who_keep_the_sergeant_busy(bool isBusy, string outcome)
    {
        using var quest = new ShippedQuest("STORY_QUEST_10", heroCount: 3);
        var way = new Way("& Q10_CLAY Q10_BELL1* Q10_LEAK1* Q10_BELL2* Q10_LEAK2* Q10_BELL3* Q10_LEAK3* Q10_BELL4*",
            "Q10_SAY_WORK Q10_SAY_HOME Q10_SAY_BOOKED", Chooses: isBusy ? null : (_, _) => null);
        quest.Table.Follow(way);
        quest.Table.Settle();
        new ScriptedParty(quest.Table, way).PlayToEnd();
        Assert.Equal(outcome, ShippedQuest.Mark("Quest_10").Value);
    }
}
