using Orvik.Qelm.UI;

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

    /// <summary>Whether the last group leaves hangs on wolves alone, and where they are only the table knows.</summary>
    [Fact]
    public void With_all_gaps_open_the_last_round_ends_without_a_warning_and_the_answer_that_loses_says_so_and_can_be_taken_back()
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 3);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        Set("HasCutInner", true);
        Set("HasLetGo", true);
        foreach (string gap in (string[])["OuterIs", "MiddleIs", "InnerIs"]) Set(gap, "Q06_FOR_GOOD");
        quest.Table.EndRound();
        Assert.NotEmpty(TablePlayer.Foes);
        Set("Clock", 9);
        Set("Out", 2);

        Assert.False(QuestClock.IsLastRound);
        EndRoundUntilAsked();
        quest.Table.Press(UIGame.Instance.MessageDialog.ButtonBack.Object);
        quest.Engine.StepUntil(() => TablePlayer.TakesClicks(UIGame.Instance.ButtonEnd.Object));
        Assert.False(GameController.Instance.IsEndingRound);
        EndRoundUntilAsked();
        quest.Table.Answers.Add("Q06_LOOK_WOLF_LOSES");
        quest.Table.Settle();
        Assert.Empty(quest.Table.Answers);
        Assert.Equal("LOSE", ShippedQuest.Mark("Quest_6").Value);
        Assert.Empty(quest.Complaints);

        void EndRoundUntilAsked()
        {
            GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Generic, GameData.Game.ActivePlayers[0].HeroId));
            quest.Table.Press(UIGame.Instance.ButtonEnd.Object);
            quest.Engine.StepUntil(() => UIGame.Instance.MessageDialog is { IsVisible: true, IsTweening: false });
            Assert.Equal(OrvikLocalization.Get("Q06_LOOK"), UIGame.Instance.MessageDialog.TextMessage.Text);
        }
    }

    [Theory]
    [InlineData("Q06_LANE_REACHED", true)]
    [InlineData("Q06_LANE_QUIET", false)]
    public void Wolves_whom_a_shut_gap_keeps_from_all_heroes_wait_without_a_card_and_the_next_ones_stand_beside_them(
        string answer, bool act)
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 4);
        quest.Table.Follow(new Way("", Always: answer));
        quest.Table.Settle();
        Set("HasCutInner", true);
        Set("HasLetGo", true);
        Set("Pack", 4);
        bool isCardShown = false;
        quest.Table.Looking = () => isCardShown |= UIGame.Instance.EnemyActivationDialog.IsVisible;
        quest.Table.EndRound();
        quest.Table.EndRound();
        Assert.Equal(act, isCardShown);
        if (act) return;
        Vector3[] places = [.. TablePlayer.Foes.SelectMany(wolf => wolf.SpawnPositions)];
        Assert.Equal(2 * TablePlayer.Foes.Count(), places.Distinct().Count());

        Set("OuterIs", "Q06_FOR_GOOD");
        quest.Table.EndRound();
        Assert.True(isCardShown);
        Assert.Empty(quest.Complaints);
    }

    private static void Set<T>(string variable, T value) => GameController.Instance.QuestBB!.SetValue(variable, value);
}
