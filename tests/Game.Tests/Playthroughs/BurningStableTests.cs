/*
 * Uses the burning stable with one of two answers queued beforehand: leaving the fire must keep it
 * burning and cost no action, while beating it out must end it and leave one spent action.
 */
namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class BurningStableTests
{
    [Theory]
    [InlineData("THING_BURNS_ON", true, 0)]
    [InlineData("UI_YES", false, 1)]
    public void Only_whoever_beats_out_the_flames_has_spent_an_action(string answer, bool stillBurns, int actions)
    {
        using var quest = new ShippedQuest("STORY_QUEST_7", heroCount: 2);
        quest.Table.Settle();
        quest.Table.Answers.Add(answer);
        quest.Table.Use(0, "Q07_STABLE");
        Assert.Equal(stillBurns, TablePlayer.Thing("Q07_STABLE").Object.FindAbove<GameVisibility>()!.IsOnFire);
        Assert.Equal(actions, GameData.Game.SavedActionIcons.Count);
        Assert.Empty(quest.Complaints);
    }
}
