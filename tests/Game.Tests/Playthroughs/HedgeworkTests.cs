/*
 * Checks the clock, the gaps and the wolves of STORY_QUEST_6. Most tests settle the table and then
 * jump to a late state by writing the quest's variables through Set, and the next end of a round
 * makes the quest react to them. What comes of it is read from the foes in play, the quest's mark
 * and the texts the table has read. Where it matters who acted, a Looking callback notes what the
 * activation dialog shows while rounds are played.
 */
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
        // No round before the clock stands at 7 may count as the last. At 7 the dusk text has been
        // read and the button warns, and one more round loses the quest.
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

    /// <summary>
    /// Fighting kills both wolves, so the button doesn't warn and the quest is won. Otherwise they
    /// are still there when the round ends, the button warns, and the quest is lost.
    /// </summary>
    [Theory]
    [InlineData(true, "WIN")]
    [InlineData(false, "LOSE")]
    public void With_all_gaps_open_the_last_group_leaves_unless_a_wolf_is_left_and_then_the_button_warns(bool fights, string outcome)
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 2);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        Set("HasCutInner", true);
        Set("HasLetGo", true);
        foreach (string gap in (string[])["OuterIs", "MiddleIs", "InnerIs"]) Set(gap, "Q06_FOR_GOOD");
        Set("Out", 1);
        quest.Table.EndRound();
        Assert.Equal(2, TablePlayer.Foes.Count());
        Set("Clock", 9);

        // The heroes take turns, 0, 1, 0 and so on, until no foe is left. Without a fight the loop
        // doesn't run at all.
        for (int attack = 0; fights && TablePlayer.Foes.Any(); attack++) quest.Table.Attack(attack % 2);
        Assert.Equal(!fights, QuestClock.IsLastRound);
        quest.Table.EndRound();
        Assert.Equal(outcome, ShippedQuest.Mark("Quest_6").Value);
        Assert.Empty(quest.Complaints);
    }

    [Theory]
    [InlineData("OuterIs", "Q06_LANE_REACHED", true)]
    [InlineData("OuterIs", "Q06_GREEN_QUIET", false)]
    [InlineData("MiddleIs", "Q06_GREEN_QUIET", false)]
    [InlineData("InnerIs", "Q06_GREEN_QUIET", false)]
    public void Wolves_whom_any_shut_gap_keeps_from_all_heroes_wait_without_a_card_and_no_more_come(string gap, string answer, bool act)
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 4);
        quest.Table.Follow(new Way("", Always: answer));
        quest.Table.Settle();
        foreach (string done in (string[])["HasCutOuter", "HasCutMiddle", "HasCutInner", "HasLetGo"]) Set(done, true);
        var targets = new HashSet<string>();
        // Notes each target a visible card names, so an empty set means that no wolf has had a
        // card.
        quest.Table.Looking = () =>
        {
            if (UIGame.Instance.EnemyActivationDialog is { IsVisible: true } card) targets.Add(card.TextTarget.Text);
        };
        // No gap has been set open for good yet, so this round must bring no wolves.
        quest.Table.EndRound();
        Assert.Empty(TablePlayer.Foes);

        // All gaps are opened first and the one under test is then set back to closing, which
        // leaves it as the only shut one.
        foreach (string other in (string[])["OuterIs", "MiddleIs", "InnerIs"]) Set(other, "Q06_FOR_GOOD");
        Set(gap, "Q06_CLOSING");
        quest.Table.EndRound();
        int wolves = TablePlayer.Foes.Count();
        Assert.NotEqual(0, wolves);
        quest.Table.EndRound();
        // The number of wolves holds in every case, but only the answer Q06_LANE_REACHED lets them
        // act.
        Assert.Equal((wolves, act), (TablePlayer.Foes.Count(), targets.Count > 0));
        Assert.Equal(2, CountQuestions());

        // With the last gap open the wolves act whatever the answer was, and the question isn't
        // asked a third time.
        Set(gap, "Q06_FOR_GOOD");
        quest.Table.EndRound();
        Assert.NotEmpty(targets);
        Assert.Equal(2, CountQuestions());
        Assert.Empty(quest.Complaints);

        int CountQuestions() => quest.Table.Read.Count(text => text.Contains("Can any wolf get to a hero?"));
    }

    [Theory]
    [InlineData("ACT_WOLF_1", "Tessaly")]
    [InlineData("ACT_WOLF_2", "the nearest hero")]
    [InlineData("ACT_WOLF_3", "the nearest hero")]
    public void Wolves_go_for_whoever_is_nearest_unless_their_card_names_a_hero(string drawn, string target)
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 4);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        foreach (string done in (string[])["HasCutOuter", "HasCutMiddle", "HasCutInner", "HasLetGo"]) Set(done, true);
        foreach (string gap in (string[])["OuterIs", "MiddleIs", "InnerIs"]) Set(gap, "Q06_FOR_GOOD");
        quest.Table.EndRound();
        // Every wolf gets the same card and hero 0 as its target. Only ACT_WOLF_1 may show that
        // hero, Tessaly; the other two have to say the nearest hero in spite of the index.
        foreach (SerializedEnemy wolf in TablePlayer.Foes) (wolf.ActivationId, wolf.TargetPlayerIndex) = (drawn, 0);
        UIEnemyActivationDialog card = UIGame.Instance.EnemyActivationDialog;
        // The round is ended through the controller so that the test can stop at the first card
        // while it is still on screen.
        GameController.Instance.EndRound();
        quest.Table.SettleUntil(() => card.IsVisible);
        Assert.Equal(target, card.TextTarget.Text);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Whoever_comes_to_cut_an_open_gap_is_told_that_it_has_to_shut_first()
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 3);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        quest.Table.Use(0, "Q06_OUTER");
        var player = new TestPlayer(quest.Engine);
        // The gap is open in the first pass, and the end of that round turns it to closing for the
        // second. Both must give the same refusal.
        foreach (string state in (string[])["Q06_OPEN", "Q06_CLOSING"])
        {
            Assert.Equal(state, Get<string>("OuterIs"));
            // Being refused must not cost an action, so the number of icons is compared before and
            // after.
            int actions = GameData.Game.SavedActionIcons.Count;
            quest.Table.Read.Clear();
            // The drag needs a point on the screen, so the gap's place in the scene is projected
            // through the encounter camera.
            Vector3 gap = GameSceneController.Instance.CameraEncounter.Camera.ToScreen(new(2, 0, 3));
            player.DragTo(UIGame.Instance.HeroMenu.MiniViews[1].Object, new(gap.X, gap.Y));
            quest.Table.Settle();
            Assert.Equal([OrvikLocalization.Get("Q06_STILL_OPEN")], quest.Table.Read);
            Assert.Equal(actions, GameData.Game.SavedActionIcons.Count);
            quest.Table.EndRound();
        }
        Assert.False(Stage.FindObject("outerOpen")!.IsActive);
        Assert.Empty(quest.Complaints);
    }

    [Theory]
    [InlineData("Q06_LANE_REACHED", "Bailiff Wolf, Hedgeward, Mother Quickset")]
    [InlineData("Q06_GREEN_WOLVES", "Bailiff Wolf, Mother Quickset")]
    [InlineData("Q06_GREEN_WARDS", "Hedgeward, Mother Quickset")]
    [InlineData("Q06_GREEN_QUIET", "Mother Quickset")]
    public void While_she_fights_those_whom_the_inner_gap_keeps_from_all_heroes_wait_for_one_round_without_a_card(string answer, string act)
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 4);
        quest.Table.Follow(new Way("", answer));
        quest.Table.Settle();
        for (int hero = 0; hero < 3; hero++) quest.Table.Use(hero, ((string[])["Q06_OUTER", "Q06_MIDDLE", "Q06_INNER"])[hero]);
        // A sorted set gives each name once and in alphabetical order, whatever the order and
        // number of their cards.
        var actors = new SortedSet<string>();
        quest.Table.Looking = () =>
        {
            if (UIGame.Instance.EnemyActivationDialog is { IsVisible: true } card) actors.Add(card.Duel.TextEnemyName.Text);
        };
        Set("InnerIs", "Q06_CLOSING");
        quest.Table.EndRound();
        // An empty list proves that the question came up and used the answer; otherwise the names
        // below would say nothing about it.
        Assert.Empty(quest.Table.Answers);
        Assert.Equal(act, string.Join(", ", actors));

        // The names from the round before are kept, so the full list means that those who had
        // waited have now acted too.
        foreach (string gap in (string[])["MiddleIs", "InnerIs"]) Set(gap, "Q06_FOR_GOOD");
        quest.Table.EndRound();
        Assert.Equal("Bailiff Wolf, Hedgeward, Mother Quickset", string.Join(", ", actors));
        Assert.Empty(quest.Complaints);
    }

    /// <summary>
    /// With four heroes and the burnt choice, for example, tiers 1 and 2 come at first, and three
    /// of tier 1 with one of tier 2 once a group is out.
    /// </summary>
    [Theory]
    [InlineData(2, "ComeIfLaid", "Q06_COME_1_2", "1", "1 1")]
    [InlineData(3, "ComeIfLaid", "Q06_COME_1_2_BIG", "1", "1 2")]
    [InlineData(4, "ComeIfLaid", "Q06_COME_2_3_BIG", "1 1", "1 1 2")]
    [InlineData(2, "ComeIfBurnt", "Q06_COME_2_2_BIG", "1 1", "1 2")]
    [InlineData(3, "ComeIfBurnt", "Q06_COME_2_3_BIG", "1 1", "1 1 2")]
    [InlineData(4, "ComeIfBurnt", "Q06_COME_BIG_4_BIG", "1 2", "1 1 1 2")]
    public void As_many_wolves_come_as_the_choice_says(int heroes, string choice, string told, string first, string afterAGroup)
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroes);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        Assert.Equal(told, GameController.Instance.QuestBB!.GetValue<string>(choice));
        Set("HasCutInner", true);
        Set("HasLetGo", true);
        Set("IsBurnt", choice == "ComeIfBurnt");
        Set("OuterIs", "Q06_FOR_GOOD");
        quest.Table.EndRound();
        Assert.Equal(first, TiersInPlay());

        // The first wolves have to be gone before the next round, or they would be counted with
        // those that come then.
        for (int attack = 0; TablePlayer.Foes.Any(); attack++) quest.Table.Attack(attack % heroes);
        Set("Out", 1);
        quest.Table.EndRound();
        Assert.Equal(afterAGroup, TiersInPlay());
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void The_page_after_the_choice_leads_back_to_it_with_all_who_had_left()
    {
        using var quest = new ShippedQuest("STORY_QUEST_6", heroCount: 3);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        for (int hero = 0; hero < 3; hero++) quest.Table.Use(hero, ((string[])["Q06_OUTER", "Q06_MIDDLE", "Q06_INNER"])[hero]);
        // All foes but Mother Quickset, who is removed below. These are the ones that have to come
        // back.
        int wards = TablePlayer.Foes.Count() - 1;
        Assert.NotEqual(0, wards);
        // The first answer lays the hedge; the second is for when the choice is asked again after
        // going back.
        quest.Table.Answers.AddRange(["Q06_CHOICE_LAY", "Q06_CHOICE_BURN"]);
        UIMessageViewer message = UIGame.Instance.MessageDialog;
        GameController.Instance.RemoveEnemy(TablePlayer.Foes.Single(foe => foe.GUID == Get<string>("Quickset")));
        // The tree is started by hand, since she was taken out of play without a fight.
        Stage.FindAll<DialogueTreeController>().Single(tree => tree.Object.Name == "letGo").Run();
        // Stops on the page after the choice, and only when its back button can be pressed. By
        // then everybody has left.
        quest.Table.SettleUntil(() => message.IsVisible && TablePlayer.TakesClicks(message.ButtonBack.Object)
            && message.TextMessage.Text.Contains(OrvikLocalization.Get("Q06_LAID_WARDS")));
        Assert.Empty(TablePlayer.Foes);

        quest.Table.Press(message.ButtonBack.Object);
        quest.Table.Settle();
        // Going back must return all the wards, and the second answer must then replace the first:
        // burnt is set, the inner gap is open for good and the laid hedge is hidden.
        Assert.Equal((wards, true, "Q06_FOR_GOOD"), (TablePlayer.Foes.Count(), Get<bool>("IsBurnt"), Get<string>("InnerIs")));
        Assert.False(Stage.FindObject("innerLaid")!.IsActive);
        Assert.Empty(quest.Complaints);
    }

    private static T Get<T>(string variable) => GameController.Instance.QuestBB!.GetValue<T>(variable)!;

    /// <summary>
    /// Sorted, so that the order in which wolves came doesn't matter: a 2 and two 1s always give "1
    /// 1 2".
    /// </summary>
    private static string TiersInPlay() => string.Join(' ', TablePlayer.Foes.Select(wolf => wolf.Tier).Order());

    /// <summary>
    /// The type comes from the value passed, so a number, a flag and a state's id each go in as
    /// what they are. A quest has to be running.
    /// </summary>
    private static void Set<T>(string variable, T value) => GameController.Instance.QuestBB!.SetValue(variable, value);
}
