/*
 * Plays one quest with three heroes and checks sight between its dykes, the enemies on each bank,
 * the strain and the outcome. Begin plays up to the first turn of the heroes, and Open also opens
 * a sluice. From there the tests move on with EndRound, Use and OpenSluice, and write variables of
 * QuestBB to set the strain, the bags or the enemies as a case needs them. Variables that belong
 * to a bank end in West or East. Each test closes by checking that the quest has no complaints.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class TwoDykesTests
{
    /// <summary>Until a hero goes over and draws them towards the ferry, or the river takes the reeds away.</summary>
    [Fact]
    public void Nobody_on_one_dyke_can_shoot_those_who_wait_on_the_other()
    {
        using ShippedQuest quest = Begin();
        Assert.Empty(FindWatchers("J7"));
        Assert.Empty(FindWatchers("J8"));
        // Superset lets other cells see J4 too; only these four have to.
        Assert.Superset(new HashSet<string> { "D2", "E1", "E2", "E3" }, FindWatchers("J4"));
        quest.Reload();
        Assert.Empty(FindWatchers("J7"));
        OpenSluice(quest, "West");
        // As many cells see J7 now as in a game that has no reeds at all, which a later test
        // counts.
        Assert.Equal(16, FindWatchers("J7").Count);
        Assert.Empty(quest.Complaints);
    }

    [Theory]
    [InlineData("West", "East")]
    [InlineData("East", "West")]
    public void When_a_bank_drowns_its_enemies_leave_the_list(string lost, string held)
    {
        using ShippedQuest quest = Begin();
        for (int round = 1; round <= 3; round++) quest.Table.EndRound();
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        Assert.Equal(4, TablePlayer.Foes.Count());
        OpenSluice(quest, lost);
        // These variables hold the GUIDs of the enemies on a bank, so the list of foes can be
        // compared with them once both are sorted.
        string?[] onHeldDyke = [board.GetValue<string>($"Server{held}"), board.GetValue<string>($"Thief{held}")];
        Assert.Equal(onHeldDyke.Order(), TablePlayer.Foes.Select(foe => foe.GUID).Order());
        Assert.Empty(quest.Complaints);
    }

    /// <summary>All heroes begin at Velmorand, and whoever crosses says where they are then.</summary>
    [Theory]
    [InlineData("", "West")]
    [InlineData("Q08_LOAD_0 Q08_ON_WEST", "West")]
    [InlineData("Q08_LOAD_0 Q08_ON_EAST", "East")]
    [InlineData("Q08_LOAD_0 Q08_ON_BOTH", "East West")]
    public void Only_enemies_with_a_hero_on_their_bank_play_cards(string crossing, string banks)
    {
        using ShippedQuest quest = Begin();
        // An empty crossing gives no answers and leaves the ferry alone, so all heroes stay where
        // they begin.
        quest.Table.Answers.AddRange(crossing.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        if (crossing != "") quest.Table.Use(0, "Q08_FERRY");
        // An answer leaves this list only when it is given, so an empty list proves that each
        // question was asked.
        Assert.Empty(quest.Table.Answers);
        quest.Save();
        quest.Reload();

        // A set, because an enemy is seen again on each screen of its activation and in both
        // rounds.
        var actors = new HashSet<string>();
        quest.Table.Looking = () =>
        {
            if (GameController.Instance.GetCurrentEnemyActivation()?.Enemy is { } enemy) actors.Add(enemy.GUID);
        };
        for (int round = 1; round <= 2; round++) quest.Table.EndRound();
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        // "East West" gives four names, ServerEast, ThiefEast, ServerWest and ThiefWest, and each
        // is looked up for its GUID.
        IEnumerable<string> expected = from bank in banks.Split(' ') from kind in (string[])["Server", "Thief"]
                                       select board.GetValue<string>(kind + bank);
        Assert.Equal(expected.Order(), actors.Order());
        Assert.All(TablePlayer.Foes, enemy => Assert.Equal("", enemy.AttackLogicOverrideGUID));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Once_a_bank_has_drowned_nobody_is_asked_where_the_heroes_are()
    {
        using ShippedQuest quest = Open("East");
        quest.Table.Use(0, "Q08_FERRY");
        // The ferry's message must be the last one read, so no question may follow it.
        Assert.Contains("<b>H2</b>", quest.Table.Read[^1]);
        Assert.DoesNotContain(quest.Table.Read, text => text.Contains("Where are all the heroes now?"));
        Assert.Equal("NONE", GameController.Instance.QuestBB!.GetValue<string>("EmptyBank"));
        Assert.Empty(quest.Complaints);
    }

    /// <summary>In a game saved by an older version, there may be others, who leave.</summary>
    [Theory]
    [InlineData("West", "East")]
    [InlineData("East", "West")]
    public void For_the_last_round_the_enemies_that_are_left_recover_and_nobody_else_comes(string lost, string held)
    {
        using ShippedQuest quest = Begin();
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        // With its variable emptied, this enemy is still on the board but no longer known to the
        // quest by name. It stands for the others who have to leave.
        board.SetValue($"Server{lost}", "");
        OpenSluice(quest, lost);
        Assert.Equal(2, TablePlayer.Foes.Count());
        Defeat($"Thief{held}");
        // The one foe left is wounded down to 1, so that full health after the round can only come
        // from recovery.
        TablePlayer.Foes.Single().Health = 1;
        quest.Table.EndRound();
        SerializedEnemy left = Assert.Single(TablePlayer.Foes);
        Assert.Equal((board.GetValue<string>($"Server{held}"), left.StartingHealth), (left.GUID, left.Health));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void A_bank_that_is_rid_of_its_thief_has_a_round_without_one()
    {
        using ShippedQuest quest = Begin();
        for (int round = 1; round <= 2; round++) quest.Table.EndRound();
        Defeat("ThiefWest");
        Defeat("ThiefEast");
        // The numbers 3 and 4 only name the rounds. Each call ends one round and counts the
        // thieves after it: none after the third, one after the fourth.
        Assert.Equal([0, 1], new[] { 3, 4 }.Select(_ => EndRoundAndCountThieves()));
        // Both banks are told of in one message, West first, so the two texts are joined before
        // the comparison.
        Assert.Contains(quest.Table.Read, text => text.StartsWith(
            OrvikLocalization.Get("Q08_ROUTED_WEST") + OrvikLocalization.Get("Q08_ROUTED_EAST"), StringComparison.Ordinal));
        Assert.Empty(quest.Complaints);

        int EndRoundAndCountThieves()
        {
            // Strain is put back to 0 before each round ends, because a high strain loses the
            // quest and would cut the test short.
            foreach (string strain in (string[])["StrainWest", "StrainEast"]) GameController.Instance.QuestBB!.SetValue(strain, 0);
            quest.Table.EndRound();
            return TablePlayer.Foes.Count(foe => foe.Model!.Type == EnemyTypes.Bandit);
        }
    }

    [Fact]
    public void A_thief_defeated_before_the_sluice_is_opened_is_back_for_the_last_round_only()
    {
        using ShippedQuest quest = Begin();
        for (int round = 1; round <= 2; round++) quest.Table.EndRound();
        Defeat("ThiefEast");
        quest.Table.EndRound();
        OpenSluice(quest, "West");
        // Only the server of the East is left: its thief was defeated a round ago, and the enemies
        // of the West went with their bank.
        Assert.Single(TablePlayer.Foes);
        GameController.Instance.QuestBB!.SetValue("StrainEast", 0);
        quest.Table.EndRound();
        Assert.Equal(2, TablePlayer.Foes.Count());
        Assert.Empty(quest.Complaints);
    }

    [Theory]
    [InlineData(3, "WIN", 1)]
    [InlineData(4, "LOSE", 2)]
    public void The_last_round_is_left_out_only_if_even_an_idle_party_would_win_it(int strain, string outcome, int rounds)
    {
        using ShippedQuest quest = Open("West");
        Defeat("ServerEast");
        GameController.Instance.QuestBB!.SetValue("StrainEast", strain);
        for (int round = 1; round <= rounds; round++)
        {
            // Checked before each round, so the quest may not end sooner than the row says. With a
            // strain of 3 it is won after one round; with 4 a second one is played and lost.
            Assert.False(TablePlayer.IsOver);
            quest.Table.EndRound();
        }
        Assert.Equal(outcome, ShippedQuest.Mark("Quest_8").Value);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Whoever_opens_a_sluice_is_warned_of_those_who_come_to_the_other_dyke()
    {
        using ShippedQuest quest = Begin();
        Defeat("ServerEast");
        // These are set before the sluice is opened, since the warning is worked out from them and
        // quotes the strain of 10.
        foreach ((string name, int value) in (ReadOnlySpan<(string, int)>)[("StrainEast", 10), ("BagsEast", 0)])
            GameController.Instance.QuestBB!.SetValue(name, value);
        OpenSluice(quest, "West");
        Assert.EndsWith(OrvikLocalization.Format("Q08_NEARLY", "", 10, 4), quest.Table.Read[^1]);
        quest.Table.EndRound();
        Assert.Equal("LOSE", ShippedQuest.Mark("Quest_8").Value);
        Assert.Empty(quest.Complaints);
    }

    /// <summary>River and Notice-Server add 3, and a thief without a bag to take 1 more.</summary>
    [Theory]
    [InlineData(1, 1, false, 7)]
    [InlineData(1, 0, false, 8)]
    [InlineData(3, 0, false, 8)]
    [InlineData(3, 0, true, 7)]
    public void Whoever_opens_a_sluice_is_told_what_the_round_ends_with_if_nobody_acts(int round, int bags, bool isThiefGone, int after)
    {
        using ShippedQuest quest = Begin();
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        while (board.GetValue<int>("Round") < round) quest.Table.EndRound();
        if (isThiefGone) Defeat("ThiefEast");
        // Set after the earlier rounds, which would change it. From 4 the round leads to 7 while a
        // bag is left, to 8 with none, and to 7 again with none once the thief is gone.
        board.SetValue("StrainEast", 4);
        board.SetValue("BagsEast", bags);
        OpenSluice(quest, "West");
        Assert.Contains(OrvikLocalization.Format("Q08_OPEN_WEST", 3, 4, after), quest.Table.Read);

        Assert.Contains("+", ShownGoal);
        // Keeps the goal from the first screen on which the strain has reached its new value. At
        // that moment the sum must be gone from the goal, and by the next turn of the heroes a new
        // one stands there.
        string? goalOnceAdded = null;
        quest.Table.Looking = () =>
        {
            if (board.GetValue<int>("StrainEast") == after) goalOnceAdded ??= ShownGoal;
        };
        quest.Table.EndRound();
        Assert.Equal(after, board.GetValue<int>("StrainEast"));
        Assert.DoesNotContain("+", goalOnceAdded!);
        Assert.Contains("+", ShownGoal);
        Assert.Empty(quest.Complaints);
    }

    /// <summary>Nobody steals in the first round, both thieves do in the third, and in the last one digs.</summary>
    [Fact]
    public void What_the_river_and_the_thieves_did_in_a_round_is_told_in_one_text()
    {
        using ShippedQuest quest = Begin();
        for (int round = 1; round <= 3; round++) quest.Table.EndRound();
        OpenSluice(quest, "West");
        for (int round = 4; round <= 5; round++)
        {
            // Without this the strain of the last two rounds could decide the quest, and it would
            // not be won.
            GameController.Instance.QuestBB!.SetValue("StrainEast", 0);
            quest.Table.EndRound();
        }

        Assert.Equal("WIN", ShippedQuest.Mark("Quest_8").Value);
        AssertOneBegins("Q08_RIVER_RISES");
        AssertOneBegins("Q08_STOLEN_WEST", "Q08_STOLEN_EAST");
        AssertOneBegins("Q08_DUG_EAST");
        Assert.Empty(quest.Complaints);

        void AssertOneBegins(params string[] keys)
        {
            // The texts are joined in the order of the keys, so West and East must stand in one
            // message. Single also fails if a second message begins the same way.
            string beginning = string.Concat(keys.Select(key => OrvikLocalization.Get(key)));
            Assert.Single(quest.Table.Read, text => text.StartsWith(beginning, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void A_game_saved_by_an_older_version_goes_on_without_reeds()
    {
        using ShippedQuest quest = Begin();
        // The reeds and the cells they block are both taken out before saving, so that the saved
        // game knows nothing of them.
        GameEntity.RemoveEntity("Q08_REEDS");
        GameSceneController.Instance.DynamicBlockedCoordinates.Clear();
        quest.Save();
        quest.Reload();
        Assert.Equal(16, FindWatchers("J7").Count);
        // Assert.False fails on null as well, so the object has to be in the scene and switched
        // off.
        Assert.False(Stage.FindObject("reeds")?.IsActive);
        OpenSluice(quest, "West");
        Assert.Empty(quest.Complaints);
    }

    /// <summary>Its goal has fewer arguments, and keeps its own text until it changes.</summary>
    [Theory]
    [InlineData("Q08_TASK_HOLD", 2)]
    [InlineData("Q08_TASK_LAST", 1)]
    public void A_game_saved_by_an_older_version_with_a_sluice_open_ends_in_the_round_that_it_was_told(string task, int lastRound)
    {
        using ShippedQuest quest = Open("West");
        // Makes the state look like an old save: the task is set by hand, LastRound is missing,
        // and the goal has one argument fewer.
        GameController.Instance.QuestBB!.SetValue("Task", task);
        GameController.Instance.QuestBB.Source.RemoveVariable("LastRound");
        // Taken by reference, so that the changes below reach the game's own data and are saved
        // with it.
        ref GameObjectiveData goal = ref GameData.Game.CurrentObjectiveData;
        (goal.CurrentObjective, goal.Arguments) = ("Hold it", goal.Arguments[..^1]);
        quest.Save();
        quest.Reload();

        Assert.Equal("Hold it", ShownGoal);
        for (int round = 1; round <= lastRound; round++)
        {
            Assert.False(TablePlayer.IsOver);
            // Using this makes the goal change, and only then does it name the last round in place
            // of the old text.
            quest.Table.Use(1, "Q08_SLIP_EAST");
            // The tag that opens right after the number keeps round 1 from matching a number such
            // as 12.
            Assert.Contains($"round\u00A0{lastRound}<", ShownGoal);
            quest.Table.EndRound();
        }
        Assert.Equal("WIN", ShippedQuest.Mark("Quest_8").Value);
        Assert.Empty(quest.Complaints);
    }

    private static string ShownGoal => UIGame.Instance.Objective.Object.FindBelow<RichLabel>()!.Text;

    /// <summary>The cells of Velmorand's dyke from which this one can be seen.</summary>
    private static HashSet<string> FindWatchers(string name)
    {
        // Only columns D and E, which are X 3 and 4, are tried as places to look from, while the
        // target may be any active cell at level 1. Single throws if the name is not among them.
        GameSceneController board = GameSceneController.Instance;
        GameGridCoordinates[] dykes = [.. board.AllGameGridCoords.Values.Where(cell => cell.isActive && cell.GetGridCoords().Y == 1)];
        GameGridCoordinates target = dykes.Single(cell => CellNames.Of(cell.GetGridCoords()) == name);
        return [.. dykes.Where(cell => cell.GetGridCoords().X is 3 or 4 && !board.IsBlocked(cell, target))
            .Select(cell => CellNames.Of(cell.GetGridCoords()))];
    }

    /// <summary>Takes away whom this variable of the quest names.</summary>
    private static void Defeat(string name) => GameController.Instance.RemoveEnemy(
        TablePlayer.Foes.Single(foe => foe.GUID == GameController.Instance.QuestBB!.GetValue<string>(name)));

    /// <summary>The first round, with the sluice of a bank open.</summary>
    private static ShippedQuest Open(string bank)
    {
        ShippedQuest quest = Begin();
        OpenSluice(quest, bank);
        return quest;
    }

    /// <summary>
    /// Follow with an empty way gives no answers but starts the dice anew, so each test rolls the
    /// same ones. Whoever calls this has to dispose of the quest.
    /// </summary>
    private static ShippedQuest Begin()
    {
        var quest = new ShippedQuest("STORY_QUEST_8", heroCount: 3);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        return quest;
    }

    /// <summary>
    /// Writes what the quest wants to know before a sluice may be opened, then lets the first hero
    /// use it and settles. The answer goes to the end of the list, and only the first in the list
    /// is ever looked for, so one left over from before would hold it up. West becomes WEST in the
    /// ids, but stays as it is in the variables.
    /// </summary>
    private static void OpenSluice(ShippedQuest quest, string bank)
    {
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        board.SetValue("Orders", 2);
        board.SetValue($"Warned{bank}", 2);
        board.SetValue("IsCrest", true);
        quest.Table.Answers.Add($"Q08_OPEN_{bank.ToUpperInvariant()}_YES");
        quest.Table.Use(0, $"Q08_SLUICE_{bank.ToUpperInvariant()}");
    }
}
