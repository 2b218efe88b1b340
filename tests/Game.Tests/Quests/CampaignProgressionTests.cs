/*
 * Checks that advancing the campaign lifts the stored progression for a story quest, leaves it
 * alone when it is already as high (30 stays 30 for STORY_QUEST_6) or the id is a side quest, and
 * writes the matching tier to the same global board.
 */
namespace Rendmark.Game.Tests.Quests;

public sealed class CampaignProgressionTests
{
    [Theory]
    [InlineData(0, "STORY_QUEST_1", 0, 1)]
    [InlineData(0, "STORY_QUEST_3", 22, 1)]
    [InlineData(22, "STORY_QUEST_2", 24, 1)]
    [InlineData(28, "STORY_QUEST_7", 30, 2)]
    [InlineData(30, "STORY_QUEST_6", 30, 2)]
    [InlineData(34, "STORY_QUEST_12", 36, 3)]
    [InlineData(38, "SIDE_QUEST_1", 38, 3)]     // left for later
    public void A_quest_raises_it_and_the_highest_tier_follows(int before, string quest, int after, int tier)
    {
        using var engine = new Headless();
        GlobalBlackboard board = Stage.Create("@Global").Add<GlobalBlackboard>();
        CampaignProgression.Set(before);
        CampaignProgression.Advance(quest);
        Assert.Equal((after, tier), (board.GetValue<int>("CampaignProgression"), board.GetValue<int>("MaximumTierSpawn")));
    }
}
