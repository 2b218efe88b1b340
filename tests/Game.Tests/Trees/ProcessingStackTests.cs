/*
 * Checks the order in which the processing stack begins, pauses, resumes and ends its processes.
 * Errand is a process that writes each call it receives into a diary shared by the test, and Told
 * joins that diary into one line. Schedule puts an errand on the stack, and Finish ends it and
 * lets a frame pass, in which the stack notices the end and picks the next one.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class ProcessingStackTests : IDisposable
{
    private readonly StoryStage _stage = new();
    private readonly List<string> _diary = [];

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Runs until the test sets IsRunning to false; pausing is noted but leaves the flag as it is.
    /// "again" means that the stack began it with resume, which also happens to one that waited
    /// from the start.
    /// </summary>
    private sealed class Errand(string name, List<string> diary) : IProcess
    {
        public string Name => name;
        public bool IsRunning { get; set; }
        public bool CanYield { get; init; }
        public bool CanBeInterrupted { get; init; } = true;
        public bool ForceYield { get; set; }
        public object? Context { get; set; }
        public Component? Controller { get; set; }
        public IProcess? ParentProcess { get; set; }
        public OnFinishedDelegate? OnProcessFinishedCallback { get; set; }

        public void OnProcessBegin(bool resume)
        {
            IsRunning = true;
            diary.Add(resume ? $"{name} again" : name);
        }

        public void OnProcessPaused() => diary.Add($"{name} waits");
        public void OnProcessFinished() => diary.Add($"{name} done");
        public void OnKill() => diary.Add($"{name} killed");
        public void OnSubProcessFinished(IProcess subProcess) => diary.Add($"{name} hears of {subProcess.Name}");
    }

    private Errand Schedule(string name, bool startRunning = true, bool canBeInterrupted = true)
    {
        var errand = new Errand(name, _diary) { CanBeInterrupted = canBeInterrupted };
        _stage.Stack.Schedule(errand, null, startRunning);
        return errand;
    }

    private void Finish(Errand errand)
    {
        // The stack is not told of the end. It finds the flag cleared when the frame is stepped.
        errand.IsRunning = false;
        _stage.Engine.Step();
    }

    private string Told => string.Join(", ", _diary);

    [Fact]
    public void The_newest_runs_and_those_that_wait_follow_from_the_top()
    {
        Errand x = Schedule("x"), a = Schedule("a"), b = Schedule("b", false), c = Schedule("c", false);
        a.ParentProcess = x;
        foreach (Errand errand in new[] { a, c, b, x }) Finish(errand);
        // Finishing "a" lets its parent hear of it before its own end is noted. Then "c" comes
        // before "b" because it was scheduled later, and "x", interrupted first, comes last.
        Assert.Equal("x, x waits, a, x hears of a, a done, c again, c done, b again, b done, x again, x done", Told);
        Assert.Equal((null, 0), (a.ParentProcess, _stage.Stack.NumProcesses));
    }

    [Fact]
    public void What_may_not_be_interrupted_makes_all_others_wait()
    {
        Errand first = Schedule("first", canBeInterrupted: false);
        Schedule("second");
        Finish(first);
        // "second" asked to run at once but had to wait, so it starts with "again" and "first" has
        // no "waits".
        Assert.Equal("first, first done, second again", Told);
    }

    [Fact]
    public void A_callback_that_clears_the_stack_leaves_it_idle_and_one_that_starts_anew_keeps_the_new_one()
    {
        int empty = 0;
        _stage.Stack.ProcessStackEmpty += () => empty++;
        Errand last = Schedule("last");
        Schedule("waits", startRunning: false);
        last.OnProcessFinishedCallback = _ => _stage.Stack.Clear();
        Finish(last);
        // Clear removes the waiting errand too, so nothing resumes and the stack reports being
        // empty once.
        Assert.Equal((0, 1), (_stage.Stack.NumProcesses, empty));

        Errand next = Schedule("next");
        next.OnProcessFinishedCallback = _ =>
        {
            _stage.Stack.Clear();
            Schedule("fresh");
        };
        Finish(next);
        // Here the callback puts a new errand in place after clearing. It must stay current, and
        // the count remains 1 because the stack has work again.
        Assert.Equal(("fresh", 1), (_stage.Stack.CurrentProcess!.Name, empty));
    }

    [Fact]
    public void What_follows_from_a_finished_process_runs_next_and_the_finished_one_not_again()
    {
        Errand first = Schedule("first");
        // Schedules while the stack is still closing "first". The follow-up is taken up after
        // that, hence "again", and "first" is not paused or resumed.
        first.OnProcessFinishedCallback = _ => Schedule("follow-up");
        Finish(first);
        Assert.Equal("first, first done, follow-up again", Told);
    }

    [Fact]
    public void A_process_that_has_just_ended_is_not_interrupted_and_never_runs_again()
    {
        Errand waits = Schedule("waits"), first = Schedule("first");
        // Ends "first" without a frame, so the stack still holds it as current when "second"
        // arrives. It must be finished then, not set aside as waiting.
        first.IsRunning = false;
        Errand second = Schedule("second");
        foreach (Errand errand in new[] { second, waits }) Finish(errand);
        Assert.Equal("waits, waits waits, first, first done, second, second done, waits again, waits done", Told);
    }

    [Fact]
    public void A_callback_that_fails_holds_nobody_up()
    {
        Errand first = Schedule("first");
        Schedule("second", startRunning: false);
        first.OnProcessFinishedCallback = _ => throw new InvalidOperationException("lost the way");
        Finish(first);
        // The exception is caught and logged, and the stack moves on as if the callback had
        // returned.
        Assert.Equal("second", _stage.Stack.CurrentProcess!.Name);
        Assert.Contains(_stage.Engine.Entries, entry => entry.Severity == LogSeverity.Exception);
    }

    [Fact]
    public void Without_undo_a_process_runs_all_the_same()
    {
        UndoController.Instance.IsListening = false;
        Schedule("first");
        Assert.Equal("first", Told);
        // The failed registration is reported in the log while the errand begins as usual.
        Assert.Contains(_stage.Engine.Entries, entry => entry.Text == "Unable to register ProcessingStack to UndoController!");
    }
}
