/*
 * Plays STORY_QUEST_12 to check how it is lost, whom a wide throw of snow buries and what taking a
 * step back restores. One test leaves the whole quest to a scripted party; the others open the
 * question of a drift with BeginToUse, wait with SettleUntil for an exact state of the message
 * box, and press its buttons. Where something is taken back, ShippedQuest.Situation is compared
 * before and after.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What the snow and the fire at the pass allow.</summary>
[Trait("Category", "Slow")]
public sealed class WinterAtTheEyrieTests
{
    private static UIMessageViewer Box => UIGame.Instance.MessageDialog;

    private static bool IsChoosingEnemy => PersistentGameObject.Instance.Messages.IsEnemySelectMessage;

    [Fact]
    public void A_party_that_lets_the_fire_go_out_loses_however_well_it_digs()
    {
        using var quest = new ShippedQuest("STORY_QUEST_12", heroCount: 3);
        // The route has nothing but the three drifts, each used until it is gone or the quest is
        // over, so nobody runs an errand for the fire.
        var way = new Way("Q12_DRIFT1* Q12_DRIFT2* Q12_DRIFT3*", Always: "Q12_THROW_WEST");
        quest.Table.Follow(way);
        quest.Table.Settle();
        var party = new ScriptedParty(quest.Table, way);
        party.PlayToEnd();

        Assert.Equal("LOSE", ShippedQuest.Mark("Quest_12").Value);
        Assert.Equal(4, quest.Table.Read.Count(text => text == OrvikLocalization.Get("Q12_STOPPED_DARK")));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void A_wide_throw_that_is_taken_back_buries_nothing()
    {
        using var quest = new ShippedQuest("STORY_QUEST_12", heroCount: 2);
        quest.Table.Settle();
        while (TablePlayer.Foes.Count() < 2) quest.Table.EndRound();
        quest.Table.BeginToUse(0, Drift(1));
        SettleAtQuestion(quest);
        // Taken with the question already open, because the later comparison is made at the same
        // question.
        string before = ShippedQuest.Situation;

        quest.Table.Answers.Add("Q12_WIDE_WEST");
        quest.Table.SettleUntil(() => IsChoosingEnemy && TablePlayer.TakesClicks(Box.ButtonBack.Object));
        // The throw must have changed something by now, or the equality after going back would
        // prove nothing.
        Assert.NotEqual(before, ShippedQuest.Situation);
        quest.Table.Press(Box.ButtonBack.Object);
        SettleAtQuestion(quest);
        Assert.Equal(before, ShippedQuest.Situation);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Each_wide_throw_buries_an_enemy_also_the_only_one_left()
    {
        using var quest = new ShippedQuest("STORY_QUEST_12", heroCount: 2);
        quest.Table.Settle();
        while (TablePlayer.Foes.Count() < 2) quest.Table.EndRound();
        quest.Table.Answers.AddRange(["Q12_WIDE_WEST", "Q12_WIDE_WEST"]);
        quest.Table.BeginToUse(0, Drift(1));
        // Takes the last of at least two, so a throw that buried the first enemy whatever card is
        // pressed would fail.
        SerializedEnemy chosen = TablePlayer.Foes.Last();
        quest.Table.SettleUntil(() => IsChoosingEnemy && !Box.IsTweening);
        quest.Table.Press(CardOf(chosen));
        quest.Table.Press(Box.ButtonContinue.Object);
        quest.Table.Settle();
        Assert.DoesNotContain(chosen, TablePlayer.Foes);

        quest.Table.EndRound();
        // Leaves a single enemy at most. The copy is needed because removing enemies changes what
        // is being walked through.
        foreach (SerializedEnemy enemy in TablePlayer.Foes.Skip(1).ToArray()) GameController.Instance.RemoveEnemy(enemy);
        // The second queued answer serves this throw, and no card is pressed: the only enemy must
        // be buried without a choice.
        quest.Table.Use(0, Drift(2));
        Assert.Empty(TablePlayer.Foes);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Snow_that_can_go_only_one_way_waits_until_players_have_read_what_it_buries()
    {
        using var quest = new ShippedQuest("STORY_QUEST_12", heroCount: 2);
        quest.Table.Settle();
        GlobalBlackboard.Find("Quest_BB")!.Source.GetVariable("IsWestFull")!.Value = true;
        // Taken after the west is marked full but before the drift is used, so going back must
        // undo the use and keep the mark.
        string before = ShippedQuest.Situation;
        quest.Table.BeginToUse(0, Drift(1));
        // Waits for any choice, not the first, as the first may be the one that is switched off.
        quest.Table.SettleUntil(() => Box.IsVisible && Array.Exists(Box.ButtonChoices, choice => TablePlayer.TakesClicks(choice.Object)));
        Assert.Single(Box.ButtonChoices, choice => choice.Object.IsActive);

        quest.Table.Press(Box.ButtonBack.Object);
        quest.Table.Settle();
        Assert.Equal(before, ShippedQuest.Situation);
        Assert.Empty(quest.Complaints);
    }

    private static GameInteractable Drift(int number) => TablePlayer.Thing($"Q12_DRIFT{number}");

    private static SceneObject CardOf(SerializedEnemy enemy) => UIGame.Instance.EnemyMenu.GetMiniTab(enemy)!.Object;

    /// <summary>
    /// The same box also serves the choice of an enemy, so being visible isn't enough: that choice
    /// must be over and the first answer must take clicks.
    /// </summary>
    private static void SettleAtQuestion(ShippedQuest quest) => quest.Table.SettleUntil(() => Box.IsVisible
        && !IsChoosingEnemy && TablePlayer.TakesClicks(Box.ButtonChoices[0].Object));
}
