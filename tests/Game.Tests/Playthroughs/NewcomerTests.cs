using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Whether the table learns where new enemies stand.</summary>
[Trait("Category", "Slow")]
public sealed class NewcomerTests
{
    [Fact]
    public void A_second_press_on_the_end_of_the_round_hides_no_cells_and_the_cards_repeat_them_once()
    {
        using var quest = new ShippedQuest("STORY_QUEST_2", heroCount: 2);
        quest.Table.Settle();
        UIGame hub = UIGame.Instance;
        Vector2 corner = ScreenWatch.PlaceOf(hub.ButtonEnd.Object);
        quest.Table.Press(hub.ButtonEnd.Object);
        quest.Engine.StepUntil(() => hub.MessageDialog is { IsVisible: true, IsTweening: false });
        new TestPlayer(quest.Engine).ClickAt(corner);
        quest.Engine.Step(30);
        Assert.True(hub.MessageDialog.IsVisible);

        string SeeCard()
        {
            quest.Table.SettleUntil(() => hub.EnemyActivationDialog is { IsVisible: true, IsTweening: false });
            return hub.EnemyActivationDialog.Figure.Caption.Text;
        }
        Assert.Equal("Starts on <b>F5–G6</b>", SeeCard());
        quest.Table.Settle();
        quest.Table.Press(hub.ButtonEnd.Object);
        Assert.Equal("The figure", SeeCard());
    }
}
