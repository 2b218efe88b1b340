/*
 * Plays the first quest around the wheel that shuts the lock: when it jams and which lever frees
 * it, who may turn it and at what price, when enemies come, and how an older saved game goes on.
 * Progress is kept on the quest's blackboard, above all in Turned and Needed, which some tests set
 * directly to skip turns. GoToWheel brings a quest to the freed wheel, and Turn lets the heroes
 * use it in order, ending rounds between them. The order of the uses matters, since things become
 * active through those before them.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What it takes to shut the lock.</summary>
[Trait("Category", "Slow")]
public sealed class LateShiftTests
{
    [Theory, InlineData(2), InlineData(4)]
    public void The_wheel_of_the_lock_jams_on_each_half_of_its_way_until_somebody_uses_the_lever_that_is_up(int heroCount)
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount);
        quest.Table.Settle();
        quest.Table.Answers.Add("Q01_ODO_TAKE");
        foreach (string id in (string[])["Q01_LOOK", "Q01_DOOR", "Q01_ODO"]) quest.Table.Use(0, id);
        Assert.Equal(["Q01_YARDLEVER"], ThingsUp());
        // With the key it still has a second half.
        foreach (string id in (string[])["Q01_CHEST", "Q01_YARDLEVER"]) quest.Table.Use(0, id);
        Assert.Equal(["Q01_WHEEL"], ThingsUp());
        // Stops when the wheel is no longer the only thing up, that is, at the jam halfway, where
        // the other lever has to take its place.
        Turn(quest, () => ThingsUp() is not ["Q01_WHEEL"]);
        Assert.Equal(["Q01_PATHLEVER"], ThingsUp());
        quest.Table.EndRound();
        // The jam has to survive both the end of a round and a reload, so the same lever is
        // expected again afterwards.
        quest.Reload();
        Assert.Equal(["Q01_PATHLEVER"], ThingsUp());
        quest.Table.Use(1, "Q01_PATHLEVER");
        Turn(quest, () => TablePlayer.IsOver);

        static string[] ThingsUp() =>
            [.. ((string[])["Q01_WHEEL", "Q01_YARDLEVER", "Q01_PATHLEVER"]).Where(id => TablePlayer.Thing(id).Object.IsActive)];
    }

    [Fact]
    public void Each_cell_of_the_towpath_has_its_name_while_players_lay_it_also_below_the_gantry()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        string towpath = OrvikLocalization.Get("Q01_LAY_SOUTH");
        string[] names = [];
        quest.Table.Looking = () =>
        {
            // Gives the marks time to appear before their names are read. The names are kept only
            // while the text about the towpath is up; other messages leave the list as it is.
            quest.Engine.Step(60);
            if (UIGame.Instance.MessageDialog.TextMessage.Text == towpath)
                names = [.. GameSceneController.Instance.PoolGridHighlights!.Select(mark => mark.FindBelow<WorldText>()!.Text)];
        };
        quest.Table.Settle();
        // Twelve columns with three rows each make 36 names, from A1 to L3. Comparing the sorted
        // whole also finds a name that is missing or given twice.
        Assert.Equal("ABCDEFGHIJKL".SelectMany(column => "123", (column, row) => $"{column}{row}"), names.Order());
    }

    [Fact]
    public void After_a_try_in_vain_the_next_one_says_that_it_turns_the_wheel_and_does()
    {
        using ShippedQuest quest = GoToWheel(heroCount: 2);
        string promise = OrvikLocalization.Get("Q01_GOAL_LOOSE");
        // The third finds it stuck as ever.
        foreach ((int hero, int turned, bool isLoose) in ((int, int, bool)[])[(0, 0, false), (1, 1, true), (0, 1, false)])
        {
            quest.Table.Read.Clear();
            quest.Table.Use(hero, "Q01_WHEEL");
            Assert.Equal(isLoose, quest.Table.Read.Exists(text => text.Contains(OrvikLocalization.Get("Q01_TURN_LOOSE"))));
            Assert.Equal(turned, GameController.Instance.QuestBB!.GetValue<int>("Turned"));
            // The goal promises a loose wheel after the first try in vain, no longer after the
            // second hero has turned it, and again after the third try, which fails. Turned is 0,
            // 1 and 1 in these passes.
            Assert.Equal(turned == 0 || hero == 0, UIGame.Instance.Objective.LabelCurrentObjective.Text.Contains(promise));
            // The first hero has used the wheel in this round already, so the third try needs a
            // new one.
            if (hero == 1) quest.Table.EndRound();
        }
    }

    [Fact]
    public void Each_hero_can_use_the_wheel_once_a_round_and_neither_Back_nor_a_refusal_costs_anything()
    {
        using ShippedQuest quest = GoToWheel(heroCount: 2);
        string refusal = OrvikLocalization.Get("Q01_TURNED_ALREADY");

        quest.Table.BeginToUse(1, TablePlayer.Thing("Q01_WHEEL"));
        quest.Table.Press(UIGame.Instance.MessageDialog.ButtonBack.Object);
        quest.Table.Settle();
        // Counted after Back. That Back has not used up the second hero's turn shows in the first
        // pass below, which must cost one action and not be refused.
        int actions = GameData.Game.SavedActionIcons.Count;
        foreach ((int hero, int cost, bool isRefused) in ((int, int, bool)[])[(1, 1, false), (1, 0, true), (0, 1, false), (0, 0, true)])
        {
            quest.Table.Read.Clear();
            quest.Table.Use(hero, "Q01_WHEEL");
            // The expected count is carried from pass to pass and grows only by the given cost: by
            // 1 for each hero's first use and by 0 for each refusal.
            Assert.Equal((actions += cost, isRefused), (GameData.Game.SavedActionIcons.Count, quest.Table.Read.Contains(refusal)));
        }
        quest.Table.EndRound();
        quest.Table.Read.Clear();
        quest.Table.Use(0, "Q01_WHEEL");
        Assert.DoesNotContain(refusal, quest.Table.Read);
    }

    [Theory, InlineData(2, 0), InlineData(2, 1), InlineData(4, 0), InlineData(4, 1)]
    public void Enemies_come_for_the_wheel_in_the_same_rounds_whether_or_not_any_are_left(int heroCount, int left)
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount);
        quest.Table.Settle();
        quest.Table.EndRound();
        quest.Table.Answers.Add("Q01_ODO_TAKE");
        foreach (string id in (string[])["Q01_LOOK", "Q01_DOOR", "Q01_ODO"]) quest.Table.Use(0, id);
        var withCompany = new List<int>();
        for (int round = 2; round <= 8; round++)
        {
            // Leaves at most the wanted number of enemies before each round ends. The copy is
            // needed because removing an enemy changes the list being walked.
            foreach (SerializedEnemy enemy in GameData.Game.Enemies.Skip(left).ToArray()) GameController.Instance.RemoveEnemy(enemy);
            quest.Table.EndRound();
            // Nobody has come in this round, so it is not noted. Only the even rounds may be noted
            // in the end, with or without an enemy left.
            if (GameData.Game.Enemies.Count == left) continue;
            withCompany.Add(round);
            // As many as players were told.
            Assert.Equal(GameController.Instance.QuestBB!.GetValue<int>("Coming"), GameData.Game.Enemies.Count - left);
        }
        Assert.Equal([2, 4, 6, 8], withCompany);
    }

    [Theory, InlineData(2), InlineData(3), InlineData(4)]
    public void Somebody_comes_when_the_wheel_has_jammed_again_also_in_a_round_without_a_shift(int heroCount)
    {
        using ShippedQuest quest = GoToWheel(heroCount);
        quest.Table.EndRound();
        GameController.Instance.QuestBB!.SetValue("Turned", heroCount - 1);
        // The first try may be in vain.
        for (int hero = 0; TablePlayer.Thing("Q01_WHEEL").Object.IsActive; hero++) quest.Table.Use(hero, "Q01_WHEEL");
        foreach (SerializedEnemy enemy in GameData.Game.Enemies.ToArray()) GameController.Instance.RemoveEnemy(enemy);
        // With the enemies removed just before, anyone in play after this round must have come
        // because of the jam.
        quest.Table.EndRound();
        Assert.NotEmpty(GameData.Game.Enemies);
    }

    /// <summary>
    /// With everyone beaten before each lever appears, the one who waits there is the only enemy.
    /// With the three left in play nobody is added, so the count stays 3 both times.
    /// </summary>
    [Theory, InlineData(2, true, 1), InlineData(4, true, 1), InlineData(3, false, 3)]
    public void At_each_lever_somebody_waits_unless_three_enemies_are_in_play(int heroCount, bool areBeaten, int count)
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount);
        quest.Table.Settle();
        quest.Table.Answers.Add("Q01_ODO_TAKE");
        foreach (string id in (string[])["Q01_LOOK", "Q01_DOOR"]) quest.Table.Use(0, id);
        Beat();
        quest.Table.Use(0, "Q01_ODO");
        Assert.Equal(count, GameData.Game.Enemies.Count);

        quest.Table.Use(0, "Q01_YARDLEVER");
        Beat();
        // Stands in for the turns before the jam, so that one successful use is enough to bring up
        // the second lever.
        GameController.Instance.QuestBB!.SetValue("Turned", heroCount - 1);
        for (int hero = 0; TablePlayer.Thing("Q01_WHEEL").Object.IsActive; hero++) quest.Table.Use(hero, "Q01_WHEEL");
        Assert.Equal(count, GameData.Game.Enemies.Count);

        void Beat()
        {
            if (!areBeaten) return;
            foreach (SerializedEnemy enemy in GameData.Game.Enemies.ToArray()) GameController.Instance.RemoveEnemy(enemy);
        }
    }

    /// <summary>Its wheel could be turned from the moment in which Odo was gone, had farther to go, and hung higher.</summary>
    [Fact]
    public void A_game_saved_before_the_wheel_had_levers_can_still_be_won()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        foreach (string id in (string[])["Q01_LOOK", "Q01_DOOR"]) quest.Table.Use(0, id);
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        board.SetValue("HasChosen", true);
        (board.GetVariable("Needed")!.Value, board.GetVariable("Turned")!.Value) = (10, 9);
        // The older game knew none of these three, so they are removed and not merely reset.
        // Loading then has to cope with their absence.
        foreach (string name in (string[])["Until", "IsLoose", "Lever"]) board.Source.RemoveVariable(name);
        GameInteractable wheel = TablePlayer.Thing("Q01_WHEEL");
        Vector3 place = wheel.Transform.Position;
        wheel.Transform.Position = place with { Y = 1 };
        string[] levers = ["Q01_YARDLEVER", "Q01_PATHLEVER"];
        // Shown on purpose, so that their being inactive after the reload is the work of the
        // conversion.
        foreach (string lever in levers) TablePlayer.Thing(lever).Get<GameVisibility>()!.SetVisibility(true, animate: false);
        quest.Save();
        quest.Reload();

        quest.Table.EndRound();
        Assert.Equal(place, TablePlayer.Thing("Q01_WHEEL").Transform.Position);
        // Read anew, because the variable still holds the blackboard from before the reload.
        board = GameController.Instance.QuestBB!;
        // One turn is missing before and after: 10 - 9 in the old count and 5 - 4 in the new.
        Assert.Equal((4, 5), (board.GetValue<int>("Turned"), board.GetValue<int>("Needed")));
        // Back to the beginning, so that the converted game is played over both halves, with the
        // jam and its lever between them, and not won by a single turn.
        board.SetValue("Turned", 0);
        Assert.All(levers, lever => Assert.False(TablePlayer.Thing(lever).Object.IsActive));
        Turn(quest, () => !TablePlayer.Thing("Q01_WHEEL").Object.IsActive);
        quest.Table.Use(1, "Q01_PATHLEVER");
        Turn(quest, () => TablePlayer.IsOver);
        Assert.Equal("WIN", ShippedQuest.Mark("Quest_1").Value);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void The_key_in_the_chest_can_finish_the_wheel()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        quest.Table.Use(0, "Q01_LOOK");
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        // One turn short of the end, so that what the key adds has to be the last one.
        board.SetValue("Turned", board.GetValue<int>("Needed") - 1);
        quest.Table.Use(1, "Q01_CHEST");
        Assert.True(TablePlayer.IsOver);
    }

    /// <summary>Odo is gone, and the lever in the yard has freed the wheel.</summary>
    private static ShippedQuest GoToWheel(int heroCount)
    {
        // Returned without being disposed; the caller holds it with using.
        var quest = new ShippedQuest("STORY_QUEST_1", heroCount);
        quest.Table.Settle();
        quest.Table.Follow(new Way(Route: "", "Q01_ODO_TAKE", Dice: 0));
        foreach (string id in (string[])["Q01_LOOK", "Q01_DOOR", "Q01_ODO", "Q01_YARDLEVER"]) quest.Table.Use(0, id);
        return quest;
    }

    /// <summary>Everybody has a go in each round.</summary>
    private static void Turn(ShippedQuest quest, Func<bool> isDone)
    {
        // There is no limit on the tries: the loop ends only when the condition holds, and it is
        // asked before each use, so nobody touches a wheel that is already done.
        for (int next = 0; !isDone(); next++)
        {
            int hero = next % GameData.Game.ActivePlayerCount;
            // A new round starts when the order comes back to the first hero, as each has one use
            // in a round. With two heroes that is before the third, fifth and seventh try, but not
            // before the first.
            if (next > 0 && hero == 0) quest.Table.EndRound();
            quest.Table.Use(hero, "Q01_WHEEL");
        }
    }
}
