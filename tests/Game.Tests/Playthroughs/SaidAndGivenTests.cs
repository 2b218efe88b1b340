namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>How the crossing ends for a party that fetches a ten too late, and what the last of them cost.</summary>
[Trait("Category", "Slow")]
public sealed class SaidAndGivenTests
{
    /// <param name="route">What the party does before it dawdles.</param>
    /// <param name="lastDusk">The Dusk of the round in which another ten has to be fetched.</param>
    [Theory]
    [InlineData("Q04_CHILDREN", 6, "Q04_NEXT_ELDERS")]
    [InlineData("Q04_CHILDREN | Q04_TOLL Q04_ELDERS | Q04_TOLL Q04_STOVE | Q04_FIRE Q04_TOLL", 8, "Q04_NEXT_DEBTORS")]
    public void The_round_that_decides_it_is_announced_and_asked_about_and_loses_at_once(string route, int lastDusk, string next)
    {
        using var quest = new ShippedQuest("STORY_QUEST_4_S", heroCount: 3);
        var way = new Way(route, "Q04_CHOICE_WORD", Always: "Q04_PAY_ITEM Q04_PAY_GOLD Q04_PAY_BLOOD Q04_PAY_FEET");
        quest.Table.Follow(way);
        quest.Table.Settle();
        var party = new ScriptedParty(quest.Table, way);
        while (QuestClock.Count < lastDusk)
        {
            Assert.False(QuestClock.IsLastRound);
            party.PlayRound();
        }
        Assert.Empty(party.ErrandsLeft);
        Assert.Contains(quest.Table.Read, text => text.Contains(OrvikLocalization.Get(next)) && text.Contains("the quest is lost"));

        // Without the loss, a round in which somebody has acted ends unasked.
        GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Generic, GameData.Game.ActivePlayers[0].HeroId));
        quest.Table.Press(UIGame.Instance.ButtonEnd.Object);
        quest.Engine.StepUntil(() => UIGame.Instance.MessageDialog is { IsVisible: true, IsTweening: false });
        Assert.Contains("<b>Yes loses the quest.</b>", UIGame.Instance.MessageDialog.TextMessage.Text);
        quest.Table.Press("Yes");
        quest.Table.Settle();

        Assert.True(TablePlayer.IsOver);
        Assert.Equal("LOSE", ShippedQuest.Mark("Quest_4").Value);
        Assert.Contains(OrvikLocalization.Get("Q04_TOO_LATE"), quest.Table.Read);
        Assert.Contains(OrvikLocalization.Get("Q04_LOST"), quest.Table.Read);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Rope_for_the_last_ten_is_paid_for_out_of_the_reward()
    {
        using var quest = new ShippedQuest("STORY_QUEST_4_S");
        Way way = QuestTable.Rows["STORY_QUEST_4_S"].Ways[0] with { Always = "Q04_PAY_BLOOD" };
        quest.Table.Follow(way);
        quest.Table.Settle();
        var party = new ScriptedParty(quest.Table, way);
        party.PlayToEnd();
        Assert.Equal(("WIN", 40), (ShippedQuest.Mark("Quest_4").Value, GameData.Game.Gold));
    }
}
