/*
 * Plays DialogueTree objects in an engine without a window and checks the words their nodes leave
 * behind. The constructor empties the shared diary and makes an owner; Run then gives that owner a
 * tree and starts it. Say nodes pass on at once, while an Ask holds the tree until Answer picks
 * one of its ways. Tests compare Told, the joined diary, or look at the state of the tree and its
 * nodes. Frames pass only where a test calls Step, so whatever happens without it happens inside
 * Start or Answer.
 */
using Rendmark.Engine.Graphs;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Graphs;

public sealed class DialogueTreeTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly TreeHolder _owner;

    public DialogueTreeTests()
    {
        // The diary is static and outlives a test, so words of an earlier one would otherwise
        // stand in front of the expected ones.
        Say.Diary.Clear();
        _owner = Stage.Create("owner").Add<TreeHolder>();
    }

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Hands back the tree the owner holds, not the one built here, because an owner can run a copy
    /// of what it is given. Tests therefore find nodes through tree.Nodes instead of keeping their
    /// own references.
    /// </summary>
    private DialogueTree Run(params List<DTNode> steps)
    {
        _owner.Tree = new DialogueTree(steps);
        _owner.Tree.Start(_owner);
        return _owner.Tree;
    }

    private static string Told => string.Join(", ", Say.Diary);

    /// <summary>
    /// The active node must be an Ask. On a finished tree, which has no active node, this throws.
    /// </summary>
    private static void Answer(DialogueTree tree, int outConnection = 0) => ((Ask)tree.ActiveNode!).Answer(outConnection);

    /// <summary>
    /// Way 0 plays its two steps and then falls through to "end". Way 1 stops at its EndNode, so
    /// "end" is never told. Way 2 has no steps and goes straight to "end". The numbers 3 and -1
    /// name no way, and the tree ends in silence.
    /// </summary>
    [Theory]
    [InlineData(0, "left, left again, end")]
    [InlineData(1, "right")]
    [InlineData(2, "end")]
    [InlineData(3, "")]
    [InlineData(-1, "")]
    public void A_branch_is_followed_by_what_comes_after_its_node(int answer, string told)
    {
        var end = new Say("end");
        DialogueTree tree = Run(
            new Ask("way")
            {
                Branches =
                [
                    new Branch { Steps = [new Say("left"), new Say("left again")] },
                    new Branch { Steps = [new Say("right"), new EndNode()] },
                    new Branch(),
                ],
            },
            end);
        // Drops "before way" and "way", which Start has already written, so that only the effect
        // of the answer is compared.
        Say.Diary.Clear();
        Answer(tree, answer);

        Assert.False(tree.IsRunning);
        // Takes the reset note out wherever it stands, since this test is about the ways and not
        // about the moment of the reset.
        Say.Diary.Remove("reset way");
        Assert.Equal(told, Told);
    }

    /// <summary>
    /// A branch without a condition is open, so when Rich is true both ways are open and the order
    /// decides. When it is false only the second remains.
    /// </summary>
    [Theory]
    [InlineData(true, "rich")]
    [InlineData(false, "poor")]
    public void The_first_open_way_is_taken(bool isRich, string told)
    {
        _owner.Tree = new DialogueTree(new ConditionNode(
            new Branch { Condition = new Holds(Parameter<bool>.Of("Rich")), Steps = [new Say("rich")] },
            new Branch { Steps = [new Say("poor")] }));
        // The condition looks Rich up by name while the tree runs, so the value has to be on the
        // owner's tree before Start.
        _owner.Tree!.LocalBlackboard.SetValue("Rich", isRich);
        _owner.Tree.Start(_owner);
        Assert.Equal(told, Told);
    }

    /// <summary>
    /// Say calls Continue before it returns, so the Ask is already active when Failure comes back.
    /// That status must land on node 0 and leave the Running of node 1 alone.
    /// </summary>
    [Fact]
    public void A_status_is_kept_after_the_hook_though_the_tree_has_moved_on()
    {
        DialogueTree tree = Run(new Say("a", NodeStatus.Failure), new Ask("b"));
        Assert.Same(tree.Nodes[1], tree.ActiveNode);
        Assert.Equal((NodeStatus.Failure, NodeStatus.Running), (tree.Nodes[0].Status, tree.Nodes[1].Status));
    }

    /// <summary>
    /// The node has already asked to go on to "b" when it returns Error. The error wins: the
    /// callback hears false and no node stays active.
    /// </summary>
    [Fact]
    public void An_error_stops_the_tree_as_failed_though_the_node_continued_it()
    {
        bool? result = null;
        _owner.Tree = new DialogueTree(new Say("a", NodeStatus.Error), new Ask("b"));
        _owner.Tree!.Start(_owner, succeeded => result = succeeded);
        Assert.Equal((false, null), (result, _owner.Tree.ActiveNode));
    }

    [Fact]
    public void Who_waits_for_the_end_hears_of_it_once_and_after_all_pauses()
    {
        int ends = 0;
        _owner.Tree = new DialogueTree(new Ask("a"));
        DialogueTree tree = _owner.Tree!;
        tree.Finished.Add(_ => ends++);
        tree.Start(_owner);
        tree.Pause();
        // An answer during a pause is dropped. The node stays active, and the next Start enters it
        // afresh, which gives the second "before a, a".
        Answer(tree);
        Assert.Equal((0, tree.Nodes[0]), (ends, tree.ActiveNode));

        tree.Start(_owner);
        Answer(tree);
        // Stopping a tree that has already ended tells nobody and resets nothing, so a single
        // "reset a" stands between the two runs.
        tree.Stop();
        tree.Start(_owner);
        Answer(tree);
        // The second full run does not raise the count: a listener is forgotten once it has been
        // told.
        Assert.Equal(1, ends);
        Assert.Equal("before a, a, before a, a, reset a, before a, a, reset a", Told);
    }

    /// <summary>
    /// The end must be complete before the callback is called. If the tree cleaned up afterwards,
    /// it would wipe out the run just begun, which waits at node 1 again.
    /// </summary>
    [Fact]
    public void A_tree_may_start_again_from_the_callback_that_tells_its_end()
    {
        _owner.Tree = new DialogueTree(new Say("a"), new Ask("b"));
        DialogueTree tree = _owner.Tree!;
        tree.Start(_owner, _ => tree.Start(_owner));
        Answer(tree);
        Assert.True(tree.IsRunning);
        Assert.Same(tree.Nodes[1], tree.ActiveNode);
    }

    /// <summary>
    /// Meddle calls Continue after the pause, and that call must not move the tree. Start then
    /// executes the same node again, hence "meddle" twice.
    /// </summary>
    [Fact]
    public void A_tree_paused_in_a_hook_stays_at_the_node_and_enters_it_again()
    {
        Meddle.With = (tree, _) => tree.Pause();
        DialogueTree tree = Run(new Meddle(NodeStatus.Success), new Ask("next"));
        Assert.Equal((false, true, tree.Nodes[0]), (tree.IsRunning, tree.IsPaused, tree.ActiveNode));
        // Without this the second entry would pause the tree once more and "next" would never be
        // reached.
        Meddle.With = (_, _) => { };
        tree.Start(_owner);
        Assert.Equal("meddle, meddle, before next, next", Told);
    }

    [Theory]
    [InlineData(NodeStatus.Success)]
    [InlineData(NodeStatus.Error)]      // an error of the earlier run
    public void A_tree_started_anew_in_a_hook_is_not_disturbed_by_what_the_hook_returns(NodeStatus returned)
    {
        Meddle.With = (tree, agent) =>
        {
            // Disarms the hook first, so that it can act only once.
            Meddle.With = (_, _) => { };
            tree.Stop();
            tree.SetCurrentNode(tree.Nodes[1]);
            tree.Start(agent);
        };
        // When the hook is done, Meddle still calls Continue and returns its status, both on
        // behalf of the run that was stopped. Neither may push the new run on to "last" or end it
        // as failed.
        DialogueTree tree = Run(new Meddle(returned), new Ask("next"), new Ask("last"));
        Assert.Equal((true, tree.Nodes[1]), (tree.IsRunning, tree.ActiveNode));
    }

    [Fact]
    public void An_answer_that_comes_too_late_moves_nothing()
    {
        DialogueTree tree = Run(new Ask("a"), new Ask("b"), new Ask("c"));
        var first = (Ask)tree.ActiveNode!;
        first.Answer(0);
        // The node is no longer active, so its second answer must not carry "b" on to "c".
        first.Answer(0);
        Assert.Same(tree.Nodes[1], tree.ActiveNode);
    }

    /// <summary>
    /// Both nodes continue at once and wait for no frame, so an unguarded loop would never give
    /// control back to the test. The tree has to stop itself and log one entry.
    /// </summary>
    [Fact]
    public void A_tree_that_goes_in_circles_is_stopped_and_the_program_lives()
    {
        var first = new Say("round");
        DialogueTree tree = Run(first, new Say("and round") { Next = first });
        Assert.False(tree.IsRunning);
        Assert.Contains("goes round in circles", Assert.Single(_engine.Entries).Text);
    }

    [Theory]
    [InlineData(true, "awake, well")]
    [InlineData(false, "awake, badly")]
    public void Actions_take_their_time_and_lead_on_by_their_first_word(bool succeeds, string told)
    {
        DialogueTree tree = Run(new ActionNode(new Nap(3, succeeds))
        {
            Branches = [new Branch { Steps = [new Say("well"), new EndNode()] }, new Branch { Steps = [new Say("badly")] }],
        });
        // Nap counts its first call during Start, so after two frames it has slept three times and
        // is still running. The third frame wakes it.
        _engine.Step(2);
        Assert.True(tree.IsRunning);
        _engine.Step();
        Assert.False(tree.IsRunning);
        Assert.Equal(told, Told);
    }

    [Fact]
    public void A_stopped_tree_stops_its_actions()
    {
        Run(new ActionNode(new Nap(2))).Stop();
        // Five frames are more than the nap of two needs, so "awake" would be in the diary if the
        // action were still updated.
        _engine.Step(5);
        Assert.Empty(Say.Diary);
    }

    /// <summary>
    /// Both owners get the same asset, yet a value set through one shows neither in the other nor
    /// in the asset. It also survives Start and Stop, because the variables belong to the copy and
    /// not to a run.
    /// </summary>
    [Fact]
    public void Each_owner_runs_a_copy_that_keeps_its_variables_over_all_runs()
    {
        var asset = new DialogueTree(new Ask("a")) { Name = "tale", Path = "tale.xml" };
        TreeHolder other = Stage.Create("other").Add<TreeHolder>();
        (_owner.Tree, other.Tree) = (asset, asset);

        _owner.Tree!.LocalBlackboard.SetValue("Sticks", 3);
        _owner.Tree.Start(_owner);
        _owner.Tree.Stop();

        Assert.Equal(3, _owner.Tree.LocalBlackboard.GetValue<int>("Sticks"));
        Assert.Empty(other.Tree!.LocalBlackboard.Variables);
        Assert.Empty(asset.LocalBlackboard.Variables);
        Assert.Equal("tale", _owner.Tree.Name);
    }
}
