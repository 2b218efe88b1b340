namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class HedgeworkTests
{
    [Fact]
    public void A_wedding_that_has_no_time_left_to_leave_is_lost_at_once_and_after_a_warning()
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 3);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        while (QuestClock.Count < 7)
        {
            Assert.False(QuestClock.IsLastRound);
            quest.Table.EndRound();
        }
        Assert.Contains(OrvikLocalization.Get("Q06_DUSK_THREE"), quest.Table.Read);
        Assert.True(QuestClock.IsLastRound);
        quest.Table.EndRound();
        Assert.Equal("LOSE", ShippedQuest.Mark("Quest_6").Value);
        Assert.Contains(OrvikLocalization.Get("Q06_TOO_LATE"), quest.Table.Read);
        Assert.Empty(quest.Complaints);
    }
}
