/*
 * Plays the last quest with two heroes, each test from a state of its own. A test starts the quest
 * with the marks it needs, settles the table, and only then answers, ends rounds or writes into
 * the game's records. Results are read from those records, from the foes in play or from the
 * screen.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What only players in a hurry meet in the last quest.</summary>
[Trait("Category", "Slow")]
public sealed class GoodNightTests
{
    private const string Quest = "ACT2_QUEST_11";

    [Fact]
    public void Company_comes_with_the_soup_also_when_the_last_course_is_served_before()
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2, "Quest_6=WIN");
        quest.Table.Settle();
        foreach (string thing in (string[])["A2Q11_HATCH", "A2Q11_DRAVMIR"]) quest.Table.Use(0, thing);
        quest.Table.EndRound();
        int company = TablePlayer.Foes.Count();
        Assert.NotEqual(0, company);
        // A second round must bring nobody new, so the count taken after the first has to hold.
        quest.Table.EndRound();
        Assert.Equal(company, TablePlayer.Foes.Count());
    }

    [Fact]
    public void A_hero_whom_Lisle_has_pulled_sees_what_it_costs_to_leave_before_they_move()
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2);
        quest.Table.Settle();
        // The state is written straight into the quest's variables and the enemy's record, after
        // settling and before the round ends, so that this round plays ACT_LISLE_2 against the
        // second hero.
        BlackboardSource board = GameController.Instance.QuestBB!.Source;
        SerializedEnemy lisle = GameData.Game.Enemies.Single();
        (board.GetVariable("IsStanding")!.Value, lisle.AttackLogicOverrideGUID) = (true, "");
        (lisle.ActivationId, lisle.TargetPlayerIndex) = ("ACT_LISLE_2", 1);
        quest.Table.EndRound();
        Assert.Contains(OrvikLocalization.Get("ACT_LISLE_2_DESC_AFTER"), LastingCards.Remind());
    }

    /// <summary>
    /// With COLD_SOME the second hero is still unhurt after two rounds and the third goes by. With
    /// COLD_NONE that hero has a major injury by then, and the third round ends the quest.
    /// </summary>
    [Theory]
    [InlineData("A2Q11_COLD_SOME", HeroHealth.Normal)]
    [InlineData("A2Q11_COLD_NONE", HeroHealth.MajorInjury)]
    public void The_coat_can_take_the_last_Breath_and_a_third_wound_loses(string answer, HeroHealth afterTwoRounds)
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2, "A2Q10_Coat=WORN");
        quest.Table.Answers.Add("A2Q11_COAT_ON_2");
        quest.Table.Habits.Add(answer);
        quest.Table.Settle();
        quest.Table.EndRound();
        quest.Table.EndRound();
        Assert.Equal([HeroHealth.Normal, afterTwoRounds], GameData.Game.ActivePlayers.Select(hero => hero.HealthState));
        quest.Table.EndRound();
        Assert.Equal(afterTwoRounds != HeroHealth.Normal, TablePlayer.IsOver);
    }

    [Fact]
    public void Whom_a_refused_soup_costs_the_last_Breath_is_wounded_before_the_next_enemy_acts()
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2);
        quest.Table.Habits.AddRange(["A2Q11_HELP_NO", "A2Q11_SOUP_NO"]);
        quest.Table.Settle();
        quest.Table.EndRound();
        UIGame hub = UIGame.Instance;
        string question = OrvikLocalization.Get("A2Q11_ANY_LEFT");
        // The button is pressed directly because the test has to step in while the round is still
        // ending, at the question about the soup.
        quest.Table.Press(hub.ButtonEnd.Object);
        quest.Table.SettleUntil(() => hub.MessageDialog.IsVisible && hub.MessageDialog.TextMessage.Text == question);
        quest.Engine.Step(60);
        // Index 1 is the second hero, whose wound is taken by hand while the question is still
        // open. The frames stepped between presses give the menu time to open.
        quest.Table.Press(hub.HeroMenu.MiniViews[1].Object);
        quest.Engine.Step(30);
        quest.Table.Press(hub.HeroMenu.ButtonInjury.Object);
        quest.Table.Settle();
        Assert.Equal([HeroHealth.Normal, HeroHealth.MinorInjury], GameData.Game.ActivePlayers.Select(hero => hero.HealthState));
    }

    [Fact]
    public void In_the_morning_the_fog_is_gone_and_the_log_leads_through_both_acts()
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2);
        quest.Table.Settle();
        // Some fog is put in first, or the check for 0 could pass without the end of the quest
        // having cleared anything.
        GameData.Game.WorldSetup.mistland = 0.5f;
        // An entry from the first act gives the log something to show under its first button.
        GameData.Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry("STORY_QUEST_1", LogEntryType.Quest));
        GameController.Instance.EndQuest(isVictory: true);
        quest.Table.SettleUntil(() => TablePlayer.IsOver);
        Assert.Equal(0, GameData.Game.WorldSetup.mistland);

        quest.Table.Press(UIGame.Instance.QuestSummaryDialog.ButtonContinue.Object);
        UICampaignLog log = UIGame.Instance.CampaignLog;
        quest.Engine.StepUntil(() => log.IsVisible);
        // The log opens on the first act, one press goes on to the second, and the next closes it
        // without the third button ever being on.
        Assert.Equal([true, false, false], log.ButtonActs.Select(act => act.IsOn));
        quest.Table.Press(log.ButtonContinue);
        Assert.Equal([false, true, false], log.ButtonActs.Select(act => act.IsOn));
        quest.Table.Press(log.ButtonContinue);
        quest.Engine.StepUntil(() => !log.IsVisible);
    }
}
