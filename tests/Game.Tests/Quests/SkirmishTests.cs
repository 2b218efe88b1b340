/*
 * Plays the quest of one scene file from its beginning to victory, to defeat, and back and forth
 * through its questions. A QuestPlayer acts for the heroes and answers what is asked, while the
 * checks read the state from the stage. Each test gets its own stage, and its steps build on one
 * another.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>Plays a whole small quest, which brings all its rules as content.</summary>
public sealed class SkirmishTests : IDisposable
{
    private readonly QuestStage _stage = new("Quests/Skirmish.scene.xml");
    private readonly QuestPlayer _players;

    public SkirmishTests() => _players = new QuestPlayer(_stage);

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_quest_is_won_when_the_last_enemy_lies_down()
    {
        _players.Begin();
        _players.AnswerAll();
        Assert.Equal([6, 6], _stage.Game.Enemies.Select(enemy => enemy.Health));

        _players.Attack(0, 0);
        _players.AnswerAll();
        _players.EndRound();
        _players.AnswerAll();
        // The hit of 4 left 2 of 6 health, and ending the round led into round 2 with both enemies
        // still there.
        Assert.Equal((2, 2, 2), (_stage.Quest.RoundCount, _stage.Game.Enemies.Count, _stage.Game.Enemies[0].Health));

        // A hit of 2 ends the wounded enemy. The other one then moves up to index 0 with its full
        // health, so the second hit needs 6.
        foreach (int damage in new[] { 2, 6 })
        {
            _players.Damage = damage;
            _players.Attack(1, 0);
            _players.AnswerAll();
        }
        Assert.Empty(_stage.Game.Enemies);
        Assert.Equal("The gate turns.", _stage.Campaign.Story.Viewer.Text);
        Assert.Equal((null, ""), (_stage.Quest.CurrentEncounter, _stage.Game.QuestId));
        Assert.Equal(["STORY_QUEST_1"], _stage.Game.CompletedDestinationIds);
        Assert.True(UIGame.Instance.QuestSummaryDialog.IsVisible);
    }

    [Fact]
    public void A_quest_is_lost_when_time_runs_out()
    {
        _players.Begin();
        _players.AnswerAll();
        // Nobody attacks, so only the ends of three rounds bring the defeat.
        for (int round = 0; round < 3; round++)
        {
            _players.EndRound();
            _players.AnswerAll();
        }
        Assert.Equal(("The gate goes.", null, ""), (_stage.Campaign.Story.Viewer.Text, _stage.Quest.CurrentEncounter, _stage.Game.QuestId));
        Assert.Empty(_stage.Game.CompletedDestinationIds);
    }

    [Fact]
    public void Each_step_can_be_taken_back_and_comes_again_with_the_same_draws()
    {
        // The number is how many questions the step raises. Each call ends with all of them
        // answered, which is where the next one starts.
        CheckSteps(_players.Begin, 2);
        CheckSteps(() => _players.Attack(0, 0), 2);
        // The second blow ends the enemy, whose own tree tells that.
        CheckSteps(() => _players.Attack(1, 0), 3);
        CheckSteps(_players.EndRound, 3);
    }

    /// <summary>Goes on to the last question, back to before the first, and the same way again.</summary>
    private void CheckSteps(Action begin, int count)
    {
        begin();
        List<string> told = [_players.Moment];
        for (int i = 1; i < count; i++)
        {
            _players.Answer(1);
            told.Add(_players.Moment);
        }
        // The player stands at the last moment, told[count - 1], so the first step back must show
        // told[count - 2]. With three questions the loop checks 1, then 0.
        for (int i = count - 2; i >= 0; i--)
        {
            _players.Back();
            Assert.Equal(told[i], _players.Moment);
        }
        // One more step back undoes the action itself: nothing is asked and no process is left.
        _players.Back();
        Assert.Equal((null, 0), (_players.Question, PersistentGameObject.Instance.ProcessStack.NumProcesses));

        // A moment contains the state of the rules' random generator, so equal texts mean that the
        // draws are repeated too.
        begin();
        foreach (string moment in told)
        {
            Assert.Equal(moment, _players.Moment);
            _players.Answer(1);
        }
        Assert.Null(_players.Question);
    }
}
