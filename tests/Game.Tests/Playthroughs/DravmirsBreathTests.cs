/*
 * Plays ACT2_QUEST_6 and checks when the dragon appears, what she asks and how the quest can be
 * won. Tests write values such as Clock, Goal and Words to the quest's blackboard to stand just
 * before an event, then end a round and let the table play it out. FindSeen tells which of her six
 * cells are in play, and the text of the objective shows what the players are told.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The largest figure in the box stands on the board only for as long as she is half awake.</summary>
[Trait("Category", "Slow")]
public sealed class DravmirsBreathTests
{
    private static readonly Cell3 Terrace = new(4, 1, 4);
    /// <summary>
    /// Listed in the order in which FindSeen returns them, so comparing the two lists demands all
    /// six. The players' text counts x in letters and z from one: (3, 1, 5) is D6 and (5, 1, 6) is
    /// F7.
    /// </summary>
    private static readonly Cell3[] HerCells = [new(3, 1, 5), new(4, 1, 5), new(5, 1, 5), new(3, 1, 6), new(4, 1, 6), new(5, 1, 6)];

    private static string Goal => UIGame.Instance.Objective.Object.FindBelow<RichLabel>()!.Text;

    /// <summary>
    /// Searched anew at each use, so it also finds her after a reload, and it is null once she is
    /// defeated.
    /// </summary>
    private static SerializedEnemy? Dravmir => TablePlayer.Foes.FirstOrDefault(foe => foe.Model!.Type == EnemyTypes.Dragon);

    [Fact]
    public void Noise_brings_her_onto_six_cells_also_after_loading_and_her_defeat_frees_them()
    {
        using var quest = new ShippedQuest("ACT2_QUEST_6", heroCount: 2, "A2Q5_Heard=KINDNESS");
        quest.Table.Settle();
        Assert.Empty(FindSeen());
        GameController.Instance.QuestBB!.SetValue("Goal", "A2Q06_GOAL_POT");
        // With this clock, the one round that follows is enough to bring her.
        GameController.Instance.QuestBB!.SetValue("Clock", 3);
        quest.Table.EndRound();
        Assert.Equal(HerCells, FindSeen());
        Assert.Contains(quest.Table.Read, text => text.Contains("D6–F7"));
        Assert.Contains("Bars 0 of 3", Goal);

        string before = ShippedQuest.Situation;
        quest.Reload();
        Assert.Equal(before, ShippedQuest.Situation);
        Assert.Equal(HerCells, FindSeen());

        // One point of health lets a single attack defeat her.
        Dravmir!.Health = 1;
        quest.Table.Attack(0, [Dravmir]);
        quest.Table.Settle();
        Assert.Null(Dravmir);
        Assert.Contains("pot on E5", Goal);
        Assert.Empty(FindSeen());
        Assert.Empty(quest.Complaints);
    }

    [Theory]
    [InlineData(ActionIconType.Combat, false)]
    [InlineData(ActionIconType.Generic, true)]
    public void She_asks_about_running_only_while_somebody_may_have_run(ActionIconType noted, bool isAsked)
    {
        using var quest = new ShippedQuest("ACT2_QUEST_6", heroCount: 2);
        quest.Table.Settle();
        // Two combat actions leave a hero none for running, while two generic ones may have been
        // runs. One hero of the second kind would be enough for the question, but both get the
        // same.
        foreach (SerializedPlayer hero in GameData.Game.ActivePlayers)
            for (int i = 0; i < 2; i++) UIGame.Instance.HeroMenu.OnMiniViewActionIconChange(noted, hero.Model!);
        quest.Table.EndRound();
        // Exactly one of the two texts may be read: the question, or the one that takes walking
        // for granted.
        Assert.Equal(isAsked, quest.Table.Read.Exists(text => text.Contains(OrvikLocalization.Get("A2Q06_RAN"))));
        Assert.Equal(!isAsked, quest.Table.Read.Exists(text => text.Contains(OrvikLocalization.Get("A2Q06_WALKED"))));
    }

    [Fact]
    public void The_name_from_the_court_can_be_the_last_word_that_wakes_her()
    {
        using var quest = new ShippedQuest("ACT2_QUEST_6", heroCount: 2, "A2Q5_Heard=TRUTH");
        quest.Table.Settle();
        GameController.Instance.QuestBB!.SetValue("IsDrugged", false);
        // One word short of what is needed: if Needed were 5, Words would be 4, and the name TRUTH
        // has to supply the last.
        GameController.Instance.QuestBB!.SetValue("Words", GameController.Instance.QuestBB!.GetValue<int>("Needed") - 1);
        for (int round = 1; round <= 3; round++)
        {
            // Their boots would half wake her first.
            GameController.Instance.QuestBB!.SetValue("Clock", 0);
            quest.Table.EndRound();
        }
        Assert.True(TablePlayer.IsOver);
        Assert.Equal("WIN", ShippedQuest.Mark("Quest_6").Value);
    }

    /// <summary>
    /// A cell counts when it is active and the way from the terrace to it isn't blocked. Before she
    /// wakes and after her defeat none passes, so the result is empty.
    /// </summary>
    private static IEnumerable<Cell3> FindSeen()
    {
        GameSceneController board = GameSceneController.Instance;
        return HerCells.Where(cell => board.AllGameGridCoords[cell].isActive
            && !board.IsBlocked(board.AllGameGridCoords[Terrace], board.AllGameGridCoords[cell]));
    }
}
