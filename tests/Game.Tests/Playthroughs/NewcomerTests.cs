/*
 * Plays single quests at the table and checks what players are told around the end of a round:
 * questions before it ends, how new enemies behave and where they came in, and a story choice that
 * is taken back. Each test opens its own ShippedQuest and lets the table settle before it acts.
 * The table answers choices from Answers and keeps what it has shown in Read. Where a situation
 * would take long to reach, the tests write actions or blackboard values directly.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Whether the table learns where new enemies stand.</summary>
[Trait("Category", "Slow")]
public sealed class NewcomerTests
{
    [Fact]
    public void The_end_of_the_round_asks_while_a_hero_has_done_nothing_and_before_it_loses_the_quest()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        MessageController messages = PersistentGameObject.Instance.Messages;

        // Presses the real button and leaves any question open for the test to read, unlike the
        // table's own EndRound used in the other tests.
        void EndRound()
        {
            quest.Table.Press(UIGame.Instance.ButtonEnd.Object);
            quest.Engine.Step(30);
        }

        // The wheel can't be shut yet, so a hero who tries has done nothing.
        quest.Table.Use(0, "Q01_WHEEL");
        EndRound();
        Assert.Contains("<b>Tessaly, Pellam</b>", UIGame.Instance.MessageDialog.TextMessage.Text);
        quest.Table.Press("No");
        quest.Engine.Step(30);
        // "No" must leave the round as it was, still in the heroes' phase and with no message
        // waiting.
        Assert.Equal((GamePhase.Hero, false), (GameData.Game.CurrentGamePhase, messages.IsShowingMessage));

        // A saved action is what makes a hero count as having done something. From here on only
        // Pellam is idle.
        GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Generic, GameData.Game.ActivePlayers[0].HeroId));
        // One step before the limit, the end of this round would lose the quest. That warning has
        // to come first, although Pellam is still idle.
        GameController.Instance.QuestBB!.SetValue("Clock", QuestClock.Limit - 1);
        EndRound();
        Assert.Contains("Yes loses the quest", UIGame.Instance.MessageDialog.TextMessage.Text);
        quest.Table.Press("No");
        // With the clock back at 0 the warning falls away and the question about idle heroes
        // returns, now naming Pellam alone.
        GameController.Instance.QuestBB!.SetValue("Clock", 0);
        EndRound();
        Assert.Contains("<b>Pellam</b>", UIGame.Instance.MessageDialog.TextMessage.Text);
        quest.Table.Press("No");
        GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Generic, GameData.Game.ActivePlayers[1].HeroId));
        EndRound();
        // Both heroes have acted and the clock is far from its limit, so the round ends without a
        // question.
        Assert.Equal(GamePhase.Shadow, GameData.Game.CurrentGamePhase);
    }

    [Fact]
    public void New_enemies_are_introduced_with_what_they_usually_do()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        while (GameData.Game.Enemies.Count == 0) quest.Table.EndRound();
        // The sentence about the first enemy must be among the texts the table has shown by the
        // time it arrived.
        Assert.Contains(quest.Table.Read, text => text.Contains(EnemyHabits.Describe(GameData.Game.Enemies[0])));

        // Sets the difficulty before the enemy is made and described, so that the numbers belong
        // to that setting. The bold tags are taken out to keep the expected sentences plain.
        string Tell(string id, DifficultySetting difficulty)
        {
            GameData.Game.GameDifficulty = difficulty;
            EnemyModel model = UserCollectionManager.GetEnemy(id, true)!;
            SerializedEnemy enemy = GameController.Instance.CreateEnemy(model, model.Tiers[0]);
            return EnemyHabits.Describe(enemy).Replace("<b>", "").Replace("</b>", "");
        }
        Assert.Equal("Late Hand usually moves 2–3 cells and attacks on the next cell for 3–4 damage.",
            Tell("ENEMY_REANIMATE_CORE", DifficultySetting.Standard));
        Assert.Equal("Hired Mourner usually moves 2–3 cells and attacks within 2–3 cells, height not counted, for 1–2 damage.",
            Tell("ENEMY_GRAVECRIER_CORE", DifficultySetting.Journey));
        Assert.Equal("Wax Newt moves 3–5 cells and attacks on the next cell, with some cards within 3 cells, for 2–3 damage.",
            Tell("ENEMY_SALAMANDER_CORE", DifficultySetting.Standard));
        Assert.Equal("Witness never moves, but attacks on the next cell, with some cards within 4 cells, for 5–7 damage.",
            Tell("ENEMY_DRAGON_CORE", DifficultySetting.Standard));
        // She never moves, and only her cards tell what her numbers are.
        Assert.Equal("", Tell("ENEMY_VILLAIN_SALLOW", DifficultySetting.Standard));
    }

    [Fact]
    public void A_second_press_on_the_end_of_the_round_hides_no_cells_and_the_cards_repeat_them_once()
    {
        using var quest = new ShippedQuest("STORY_QUEST_2", heroCount: 2);
        quest.Table.Settle();
        UIGame hub = UIGame.Instance;
        // The place is noted before the question opens, because the second click goes to the spot
        // and not to the button.
        Vector2 corner = ScreenWatch.PlaceOf(hub.ButtonEnd.Object);
        quest.Table.Press(hub.ButtonEnd.Object);
        quest.Engine.StepUntil(() => hub.MessageDialog is { IsVisible: true, IsTweening: false });
        new TestPlayer(quest.Engine).ClickAt(corner);
        quest.Engine.Step(30);
        // An impatient second click must neither answer the question nor close it.
        Assert.True(hub.MessageDialog.IsVisible);

        string SeeCard()
        {
            // Stops at the next enemy card once it has slid in, before the table passes it.
            quest.Table.SettleUntil(() => hub.EnemyActivationDialog is { IsVisible: true, IsTweening: false });
            return hub.EnemyActivationDialog.Figure.Caption.Text;
        }
        Assert.Equal("Came in on or by <b>F5–G6</b>", SeeCard());
        quest.Table.Settle();
        quest.Table.Press(hub.ButtonEnd.Object);
        // The enemies have been on the table for a round, so their card no longer repeats the
        // cells.
        Assert.Equal("On your table", SeeCard());
    }

    /// <summary>Up to then no more than two thieves in a round harm the golem.</summary>
    [Theory]
    [InlineData("Q02_PRISE_1", "Q02_CRACK_LAST")]
    [InlineData("Q02_PRISE_LOST_4", "Q02_LOST")]
    public void The_golems_last_round_can_be_lost_and_whoever_wins_it_can_choose_again(string crowbars, string told)
    {
        using var quest = new ShippedQuest("STORY_QUEST_2");
        quest.Table.Settle();
        // The values written to the board bring the golem's last round within one EndRound,
        // without playing all those before it.
        BlackboardSource board = GameController.Instance.QuestBB!.Source;
        (board.GetVariable("Wages")!.Value, board.GetVariable("RoundsToCount")!.Value) = (3, 2);
        quest.Table.EndRound();
        // Both answers are laid ready before the round ends: the first decides how the crowbars
        // fare, the second is used only if the golem is won.
        quest.Table.Answers.AddRange([crowbars, "Q02_CHOICE_FREE"]);
        quest.Table.Press(UIGame.Instance.ButtonEnd.Object);
        string end = OrvikLocalization.Get(told == "Q02_LOST" ? told : "Q02_FREED");
        UIStoryMessageDialog story = UIGame.Instance.StoryMessageDialog;
        // Waits until the closing page can be clicked but hasn't been passed, because "Back" is
        // only of use while it is open.
        quest.Table.SettleUntil(() =>
            story.IsVisible && story.TextMessage.Text == end && TablePlayer.TakesClicks(story.ParentArrow.Object));
        // A lost round offers no choice that could be taken back.
        if (told == "Q02_LOST") return;

        Assert.Contains(OrvikLocalization.Get(told), quest.Table.Read);
        // Goes back from the closing page to the choice, where the other answer is now laid ready.
        quest.Table.Press(story.ButtonBack.Object);
        quest.Table.Answers.Add("Q02_CHOICE_PAY");
        quest.Table.Settle();
        // The second choice has to replace the first in the campaign's marks, not only in the
        // text.
        Assert.Equal("PAID", ShippedQuest.Mark("Q2_Golem").Value);
        Assert.Contains(OrvikLocalization.Get("Q02_PAID"), quest.Table.Read);
        // Ostra stands in the list once, although the choice was made twice.
        Assert.Equal(["HERO_OSTRA"], GameData.Game.QuestSummary.JoinedHeroIds);
    }
}
