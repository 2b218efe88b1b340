/*
 * Checks which trees play when a quest passes a timing window, here PreWin. Hang puts things with
 * a priority into the scene, and PassMoment plays a tree that opens the window before its own
 * message, then returns the texts shown.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>Trees that content hangs on moments of a quest.</summary>
public sealed class TimingWindowTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    private void Hang(string? text, int priority)
    {
        // Without a text the thing has a timing but no tree to play.
        SceneObject thing = text == null ? Stage.Create("bare") : _stage.AddTree(text, new MessageNode(text)).Object;
        thing.Add(new DialogueTreeControllerTiming { Priority = priority, TimingWindow = DialogueTreeControllerTimingWindows.PreWin });
        // The engine takes a step before the test goes on, so that the new component is taken up.
        _stage.Campaign.Engine.Step();
    }

    private List<string?> PassMoment()
    {
        var moment = new StartDialogueTreeTimingWindow(DialogueTreeControllerTimingWindows.PreWin);
        _stage.Campaign.Story.Play("quest", moment, new MessageNode("You win."));
        new QuestPlayer(_stage).AnswerAll();
        return _stage.Campaign.Story.Shown;
    }

    [Fact]
    public void The_first_goes_first_and_the_others_follow_from_the_last()
    {
        Hang("one", 1);
        Hang("five", 5);
        Hang("three", 3);
        // Hung as 1, 5, 3, they play as 5, 1, 3: the highest priority leads, then the rest from
        // the lowest up.
        Assert.Equal(["five", "one", "three", "You win."], PassMoment());
    }

    [Fact]
    public void The_quest_goes_on_where_nothing_hangs_or_only_a_thing_without_a_tree()
    {
        Hang(null, 9);
        Assert.Equal(["You win."], PassMoment());
        Hang("five", 5);
        // The list of shown texts runs on from the first pass, hence two endings. The bare thing
        // has the higher priority, 9, yet does not keep "five" from playing.
        Assert.Equal(["You win.", "five", "You win."], PassMoment());
    }

    [Fact]
    public void What_leaves_the_scene_hangs_no_more()
    {
        Hang("five", 5);
        Stage.FindObject("five")!.DestroyNow();
        Assert.Equal(0, PersistentGameObject.Instance.DtcTimingManager.GetCount(DialogueTreeControllerTimingWindows.PreWin));
    }
}
