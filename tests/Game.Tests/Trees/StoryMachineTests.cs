/*
 * Plays whole stories with sub-trees, random words and choices, then walks back through them and
 * plays them again. Scheduling a tree shows its first message, Answer moves on and Back undoes one
 * message, across the border between a tree and its sub-tree. For a retelling to match, the undo
 * must restore variables, pools, draws and callbacks together, not just the text on show.
 */
namespace Rendmark.Game.Tests.Trees;

/// <summary>Trees, processes, undo and messages are one machine: these tests run all of it.</summary>
public sealed class StoryMachineTests : IDisposable
{
    private readonly StoryStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>Draws from a pool that is a variable, so that the pool goes back too.</summary>
    private static MessageArgument OneOf(string pool) => new(MessageArgumentTypes.ListOfKeys, new ArgumentListOfKeysData
    {
        Keys = Parameter<List<string>>.Of(pool),
        RestrictedKey = Parameter<string>.Of($"Last {pool}"),
        IsRestricted = true,
    });

    [Fact]
    public void A_story_can_be_taken_back_to_its_beginning_and_told_again_in_the_same_words()
    {
        DialogueTreeController toll = _stage.AddTree("toll",
            new MessageNode("pay {0}", OneOf("Prices")),
            new ActionNode(new SetVariable("Paid", ArithmeticOperation.Add, 2)));
        // The sub-tree receives Spent as its Paid, adds 2 and returns the result: 5 goes in and 7
        // comes back.
        toll.Tree!.LocalBlackboard.SetValue("Paid", 0);
        toll.Tree.LocalBlackboard.SetValue("Prices", new List<string> { "a stick", "a coin", "a song" });
        toll.Tree.LocalBlackboard.SetValue("Last Prices", "");

        // Made ahead of the tree because both the "swim" choice and the main line lead to it.
        var end = new MessageNode("arrive {0}", OneOf("Moods"));
        DialogueTreeController ferry = _stage.AddTree("ferry",
            new MessageNode("a river"),
            new MultipleChoiceMessageNode("cross?",
                new MessageChoice("by boat")
                {
                    Steps = [new StartDialogueTreeNode(toll,
                        new SubTreeVariable { Variable = "Paid", Value = Parameter<object>.Of("Spent"), Returns = true })],
                },
                new MessageChoice("swim") { Next = end }),
            new MessageNode("the boat"),
            end);
        ferry.Tree!.LocalBlackboard.SetValue("Spent", 5);
        ferry.Tree.LocalBlackboard.SetValue("Moods", new List<string> { "wet", "late", "hungry" });
        ferry.Tree.LocalBlackboard.SetValue("Last Moods", "");

        string[] first = Tell();
        // The texts at 2 and 4 hold a drawn word, so they are not compared with fixed ones here
        // but with the second telling below.
        Assert.Equal(["a river", "cross?", "the boat"], [first[0], first[1], first[3]]);
        Assert.Equal(7, ferry.Tree.LocalBlackboard.GetValue<int>("Spent"));

        // Back from the last message, step by step, through the sub-tree and out of it again.
        foreach (string earlier in first.Reverse().Skip(1))
        {
            _stage.Back();
            Assert.Equal(earlier, _stage.Viewer.Text);
        }
        // The 7 returned by the sub-tree is undone too, and the ferry, not the toll, is current
        // again.
        Assert.Equal(5, ferry.Tree.LocalBlackboard.GetValue<int>("Spent"));
        Assert.Same(ferry, _stage.Stack.CurrentProcess);

        // One more leaves the story.
        _stage.Back();
        Assert.Equal((0, false, false), (_stage.Stack.NumProcesses, ferry.IsRunning, toll.IsRunning));

        // The same words can come only if the random draws went back along with the pools and the
        // last keys.
        Assert.Equal(first, Tell());
        _stage.Answer();
        Assert.Equal((0, false), (_stage.Stack.NumProcesses, _stage.Messages.IsShowingMessage));
        Assert.DoesNotContain(_stage.Engine.Entries, entry => entry.Severity != LogSeverity.Log);

        // Tells the story up to its last message: one text from scheduling and four from answers,
        // the choice among them being "by boat". The list is returned as a copy, since the next
        // telling clears the viewer's own.
        string[] Tell()
        {
            _stage.Viewer.Shown.Clear();
            _stage.Stack.Schedule(ferry, ferry, startRunning: true);
            for (int i = 0; i < 4; i++) _stage.Answer();
            return [.. _stage.Viewer.Shown!];
        }
    }

    [Fact]
    public void After_a_step_back_into_an_ended_tree_everyone_hears_of_its_end_again()
    {
        DialogueTreeController toll = _stage.AddTree("toll",
            new MultipleChoiceMessageNode("pay?", new MessageChoice("yes") { Steps = [new EndNode()] },
                new MessageChoice("no") { Steps = [new EndNode(false)] }));
        var told = new List<string>();
        toll.Tree!.Finished.Add(succeeded => told.Add($"paid: {succeeded}"));
        toll.OnProcessFinishedCallback = process =>
        {
            // The callback takes itself off when it is called. It is heard a second time only
            // because the step back puts it on again.
            process.OnProcessFinishedCallback = null;
            told.Add($"by {process.Context}");
        };
        DialogueTreeController ferry = _stage.AddTree("ferry", new MessageNode("a river"),
            new StartDialogueTreeNode(toll), new MessageNode("across"));
        // The context given here reaches the sub-tree, which names it when it ends.
        ferry.Run("the smith");

        _stage.Answer();
        _stage.Answer(1);
        _stage.Back();
        _stage.Answer(0);
        // "no" ends the toll with False and shows "across"; the step back reopens "pay?", and
        // "yes" ends it again with True. Both listeners hear of both ends, in the same order.
        Assert.Equal(["paid: False", "by the smith", "paid: True", "by the smith"], told);
    }
}
