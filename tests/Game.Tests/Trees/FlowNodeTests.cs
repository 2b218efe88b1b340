/*
 * Runs dialogue trees whose nodes start other trees, draw a branch or resume after an
 * interruption, and checks what the players get to read. A test builds a tree from nodes, puts it
 * on the stage's processing stack and then plays the part of the players with Answer and Back. The
 * texts the viewer has collected are the main evidence, beside blackboard values and log entries.
 * xUnit makes a new instance for each test case and disposes it afterwards, so no two cases share
 * a stage.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class FlowNodeTests : IDisposable
{
    private readonly StoryStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// No test here sets "Never", so the comparison with true fails and the branch stays shut. Its
    /// text would turn up in the viewer if a node ignored the condition.
    /// </summary>
    private static Branch Closed(string text) =>
        new() { Condition = new CheckVariable("Never", Comparison.Equal, true), Steps = [new MessageNode(text), new EndNode()] };

    private static Branch Open(string text) => new() { Steps = [new MessageNode(text), new EndNode()] };

    [Fact]
    public void Several_trees_run_before_and_after_the_one_that_starts_them()
    {
        DialogueTreeController[] others = Array.ConvertAll(new[] { "one", "two", "three" }, name =>
            _stage.AddTree(name, new MessageNode(name)));
        _stage.Play("starter", new StartDialogueTreesNode { dtcs = others }, new MessageNode("rest"));
        while (_stage.Stack.IsProcessing) _stage.Answer();
        // The first tree interrupts the starter, whose own message follows once that tree has
        // ended. The other two wait until the starter is done as well, and then come in the order
        // of the array.
        Assert.Equal(["one", "rest", "two", "three"], _stage.Shown!);
    }

    [Fact]
    public void A_tree_of_a_template_runs_as_a_copy_each_time()
    {
        var template = new SceneObject("guard");
        DialogueTreeController guard = template.Add<DialogueTreeController>();
        guard.Tree = new DialogueTree(new ActionNode(new SetVariable("Seen", ArithmeticOperation.Add, 1)), new MessageNode("halt"));
        var node = new StartDialogueTreeNode(guard,
            new SubTreeVariable { Variable = "Seen", Value = Parameter<object>.Of("Seen"), Returns = true });
        // The second message leads back to the node that starts the sub-tree, so one run of the
        // gate can start the template several times.
        DialogueTreeController gate = _stage.AddTree("gate", node, new MessageNode("again?") { Next = node });
        gate.Tree!.LocalBlackboard.SetValue("Seen", 0);
        guard.Tree!.LocalBlackboard.SetValue("Seen", 0);

        _stage.Stack.Schedule(gate, gate, startRunning: true);
        // Scheduling shows the first "halt"; the three answers then bring "again?", "halt" and
        // "again?". The template itself stays idle because the two passes ran on two clones.
        for (int i = 0; i < 3; i++) _stage.Answer();
        Assert.Equal(["halt", "again?", "halt", "again?"], _stage.Shown!);
        Assert.False(guard.IsRunning);
        Assert.Equal(2, Stage.Roots.Count(root => root.Name == "guard(Clone)"));

        // Back into the first copy, whose value counts then.
        for (int i = 0; i < 3; i++) _stage.Back();
        // Three steps back lead from the second "again?" over the second "halt" and the first
        // "again?" to the first "halt". That copy counted Seen from 0 to 1, and this answer ends
        // it, which hands the 1 back to the gate.
        _stage.Answer();
        Assert.Equal(1, gate.Tree.LocalBlackboard.GetValue<int>("Seen"));
    }

    [Fact]
    public void A_missing_tree_stops_the_one_that_wants_it_before_anything_else_shows()
    {
        DialogueTreeController tree = _stage.Play("lost", new StartDialogueTreeNode(), new MessageNode("never"));
        Assert.False(tree.IsRunning);
        Assert.Empty(_stage.Shown);
    }

    [Fact]
    public void A_random_branch_is_open_and_leaves_the_rules_their_draws()
    {
        for (int seed = 0; seed < 20; seed++)
        {
            RandomGenerator.Rules.Seed(seed);
            // Notes the value that the seed yields first, then seeds anew. Had the node drawn from
            // the same generator, the draw after Play would be a later one of the sequence and
            // would not match.
            int next = RandomGenerator.Rules.Int(0, 1000);
            RandomGenerator.Rules.Seed(seed);
            _stage.Play("fork", new MultipleRandomConditionNode(false, Closed("closed"), Open("left"), Open("right")));
            Assert.Equal(next, RandomGenerator.Rules.Int(0, 1000));
            _stage.Answer();
        }
        // Twenty rounds leave twenty texts; without repeats both open branches must be among them,
        // and "closed" must not.
        Assert.Equal(["left", "right"], _stage.Shown.Distinct().Order());
    }

    [Theory]
    [InlineData(true, "last")]
    [InlineData(false, null)]
    public void When_no_branch_is_open_the_fail_safe_is_taken_or_the_tree_fails(bool hasFailSafe, string? told)
    {
        bool? result = null;
        DialogueTreeController tree = _stage.AddTree("fork",
            new MultipleRandomConditionNode(hasFailSafe, Closed("closed"), hasFailSafe ? Open("last") : Closed("last")));
        tree.Tree!.Finished.Add(succeeded => result = succeeded);
        _stage.Stack.Schedule(tree, tree, startRunning: true);
        // With the fail-safe the message still waits for an answer, so Finished has not fired and
        // the result is null. Without it nothing is shown and the tree ends with false.
        Assert.Equal((told, hasFailSafe ? null : false), (_stage.Viewer.Text, result));
    }

    /// <summary>
    /// Keeps its tree running at this node until the tree is interrupted and resumed; the resumed
    /// tree then goes on through the branch at OutConnectionIndex.
    /// </summary>
    private sealed class Wait : DTNode, IResumeData
    {
        [Saved] private int _way;
        public int OutConnectionIndex { get => _way; init => _way = value; }
        public override int MaxOutConnections => -1;
        protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard) => NodeStatus.Running;
    }

    [Theory]
    [InlineData(1, "way 1", 0)]
    [InlineData(7, null, 1)]
    public void A_tree_resumes_through_the_way_that_its_node_has_chosen(int way, string? told, int errors)
    {
        DialogueTreeController tree = _stage.AddTree("tree");
        tree.Tree = new DialogueTree(new Wait { OutConnectionIndex = way, Branches = [Open("way 0"), Open("way 1")] });
        _stage.Stack.Schedule(tree, tree, startRunning: true);
        // Interrupts the waiting tree. The answer below ends this message, and that is what makes
        // the stack resume the tree.
        _stage.Messages.DisplayQuickMessage("meanwhile", startRunning: true);
        _stage.Answer();
        // Way 1 is the second of the two branches and shows its text. Way 7 lies beyond them, so
        // one error is logged and the last text shown is still the interrupting message.
        Assert.Equal(told ?? "meanwhile", _stage.Viewer.Text);
        Assert.Equal(errors, _stage.Engine.Entries.Count(entry => entry.Text == "Invalid out connection index found when resuming."));
    }
}
