/*
 * Checks the message nodes that ask something: challenges, choices, enemy selection and touching
 * things on the board. Each test plays a tree, answers through the stage and looks at the text
 * that follows, the options offered and the blackboard. In Answer the number is the sum entered
 * for a challenge or the index of a choice, and -1 skips the question.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class MessageNodeTests : IDisposable
{
    private readonly StoryStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Builds one branch per outcome, "way 0" upwards, so the text shown tells which branch was
    /// taken.
    /// </summary>
    private static List<Branch> Outcomes(int count) =>
        Enumerable.Range(0, count).Select(i => new Branch { Steps = [new MessageNode($"way {i}"), new EndNode()] }).ToList();

    /// <summary>
    /// With thresholds 3 and 5 the branch is the number of thresholds reached: 2 reaches none, 4
    /// reaches one and 9 reaches both. In the last case 2 is added to the stored 2, and 4 reaches
    /// the first.
    /// </summary>
    [Theory]
    [InlineData(2, 0, "way 0", 2)]
    [InlineData(4, 0, "way 1", 4)]
    [InlineData(9, 0, "way 2", 9)]
    [InlineData(2, 2, "way 1", 4)]     // the sum of earlier challenges counts
    public void A_challenge_leads_on_by_the_highest_threshold_reached(int entered, int stored, string way, int sum)
    {
        DialogueTreeController tree = _stage.AddTree("challenge",
            new ChallengeMessageNode("lift", 3, 5)
            {
                IsCumulative = true,
                StoredResult = Parameter<int>.Of("Sum"),
                Branches = Outcomes(3)
            });
        if (stored > 0) tree.Tree!.LocalBlackboard.SetValue("Sum", stored);
        _stage.Stack.Schedule(tree, tree, startRunning: true);
        // The charm is still at the -1 that the viewer sets with each new text, so none was shown.
        Assert.Equal((MessageTypes.Challenge, -1), (_stage.Viewer.Type, _stage.Viewer.Charm));

        _stage.Answer(entered);
        Assert.Equal(way, _stage.Viewer.Text);
        Assert.Equal(sum, tree.Tree!.LocalBlackboard.GetValue<int>("Sum"));
        _stage.Back();
        // Going back restores the sum as well as the question; otherwise a second answer would be
        // added to the first.
        Assert.Equal(stored, tree.Tree.LocalBlackboard.GetValue<int>("Sum"));
    }

    [Fact]
    public void An_answer_whose_condition_fails_is_shown_but_closed()
    {
        _stage.Play("question", new MultipleChoiceMessageNode("how?",
            new MessageChoice("pay") { Condition = new CheckVariable("Gold", Comparison.GreaterOrEqual, 5) },
            new MessageChoice("talk")));
        // The viewer gets five slots whatever the number of choices. Empty slots join as nothing
        // and are closed.
        Assert.Equal("pay, talk, , , ", string.Join(", ", _stage.Viewer.Options));
        Assert.Equal([false, true, false, false, false], _stage.Viewer.OpenOptions);
    }

    [Fact]
    public void Who_skips_a_question_ends_its_tree()
    {
        _stage.Play("question", new MultipleChoiceMessageNode("how?", new MessageChoice("pay"), new MessageChoice("talk")));
        _stage.Answer(-1);
        Assert.Equal(0, _stage.Stack.NumProcesses);
    }

    [Fact]
    public void Only_an_answer_that_has_told_something_counts_as_given_before()
    {
        MessageChoice back = new("back"), ostra = new("Ostra");
        var more = new MultipleChoiceMessageNode("who else?", back);
        var who = new MultipleChoiceMessageNode("who?", new MessageChoice("others") { Next = more }, ostra);
        // The two questions refer to each other, so these steps can be added only after both
        // exist.
        back.Steps.Add(new RerouteNode { Next = who });
        ostra.Steps.Add(new MessageNode("It holds.") { Next = who });
        _stage.Play("question", who, more);
        _stage.Answer(0);
        _stage.Answer(0);
        // "others" merely led to the second question and "back" returned from it without a
        // message, so the option is still plain. "Ostra" leads through a message, and on the
        // return its option carries a colour tag.
        Assert.Equal("others", _stage.Viewer.Options[0]);
        _stage.Answer(1);
        _stage.Answer();
        Assert.Contains("<color", _stage.Viewer.Options[1]);
    }

    [Fact]
    public void Without_enemies_the_players_can_skip_the_choice_of_one()
    {
        DialogueTreeController tree = _stage.Play("aim", new EnemySelectMessageNode("whom?", Parameter<int>.Of("Enemy")));
        Assert.True(_stage.Viewer.Settings!.CanSkip);
        _stage.Answer(-1);
        // The skip is stored as -1 in the variable for the chosen enemy, and with nothing after
        // the question the tree ends.
        Assert.Equal((-1, false), (tree.Tree!.LocalBlackboard.GetValue<int>("Enemy"), tree.IsRunning));
    }

    [Fact]
    public void A_question_without_ways_on_stops_its_tree()
    {
        DialogueTreeController tree = _stage.Play("question", new MultipleChoiceMessageNode("how?"));
        _stage.Engine.Step();
        Assert.Equal((false, 0), (tree.IsRunning, _stage.Stack.NumProcesses));
        Assert.Contains(_stage.Engine.Entries, entry => entry.Text.Contains("There are no connections to the MultipleChoiceMessage Node!"));
    }

    [Fact]
    public void Touching_a_thing_on_the_board_answers_once_and_closes_the_question()
    {
        InputController input = _stage.AddBoard();
        // The question offers the first two doors. The third stands at x = 0 and must be ignored
        // when it is touched.
        SceneObject[] doors = [AddDoor("left", -3), AddDoor("right", 3), AddDoor("other", 0)];
        // The doors lead on from the second branch: the left one to "way 1", the right one to the
        // last branch, which ends the tree.
        List<Branch> ways = [.. Outcomes(2), new Branch { Steps = [new EndNode()] }];
        DialogueTreeController tree = _stage.Play("doors", new InteractMessageNode("which?", doors[0], doors[1]) { Branches = ways });

        _stage.Touch(new Vector3(0, 0, 10));
        Assert.Equal("which?", _stage.Viewer.Text);
        _stage.Touch(doors[0].Transform.Position);
        // The handler and the highlighting must be gone right after the touch, before the next
        // text appears; a second touch then finds nothing to answer.
        Assert.Null(input.ClickHandler);
        Assert.All(doors, door => Assert.Equal(InteractFlags.Normal, door.Get<Door>()!.Flags));
        _stage.Engine.StepUntil(() => _stage.Viewer.Text == "way 1");

        _stage.Back();
        Assert.Equal("which?", _stage.Viewer.Text);
        // After the step back the question must listen to the board again, though its handler was
        // removed by the first touch.
        _stage.Touch(doors[1].Transform.Position);
        _stage.Engine.StepUntil(() => !tree.IsRunning);
        Assert.False(_stage.Messages.IsShowingMessage);
    }

    private static SceneObject AddDoor(string name, float x)
    {
        SceneObject door = Stage.Create(name);
        door.Transform.Position = new Vector3(x, 0, 10);
        door.Add<Door>();
        return door;
    }
}
