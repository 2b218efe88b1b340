/*
 * Checks when routines start, wait, resume and end, with frames that the test itself steps. Most
 * tests start the iterator Say on a Diary component that serves as owner; it writes words into the
 * shared list _lines, and the order of those words shows in which frame and in which turn each
 * part ran. Start runs a routine up to its first wait, and Headless.Step carries it on from there.
 */
using System.Collections;
using System.Reflection;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Routines;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tests.Scenes;

namespace Rendmark.Engine.Tests.Routines;

public sealed class RoutineTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the engine is there when the
    /// constructor puts the owner on the stage.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly Diary _owner;
    private readonly List<string> _lines = [];

    public RoutineTests() => _owner = Stage.Create("owner").Add<Diary>();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Writes the word before each wait and the word with "!" after the last one. Say("a", null, 2)
    /// gives a, a, a! over two waits, so a missing "!" means that the routine never got past its
    /// waits.
    /// </summary>
    private IEnumerator Say(string word, object? wait = null, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            _lines.Add(word);
            yield return wait;
        }
        _lines.Add(word + "!");
    }

    [Fact]
    public void The_first_part_runs_inside_the_start_call_and_the_next_in_the_next_frame()
    {
        Routine routine = _owner.Start(Say("a"));
        Assert.Equal(["a"], _lines);
        _engine.Step();
        Assert.Equal(["a", "a!"], _lines);
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void A_nested_routine_that_never_waits_costs_no_frame()
    {
        IEnumerator Nothing() { yield break; }
        IEnumerator Outer()
        {
            // A nested routine runs on the spot. Nothing ends without a wait, so Outer goes on
            // inside Start; after Say it goes on in the same step in which Say ended.
            yield return Nothing();
            _lines.Add("at once");
            yield return Say("inner");
            _lines.Add("same frame");
        }
        _owner.Start(Outer());
        Assert.Equal(["at once", "inner"], _lines);
        _engine.Step();
        Assert.Equal(["at once", "inner", "inner!", "same frame"], _lines);
    }

    [Fact]
    public void Routines_resume_in_the_order_in_which_they_went_to_wait()
    {
        // One and a half frames are over in the second step. By then "late" has waited since its
        // start but "young" only since the first step, where its second wait began, so "late!"
        // comes before "young!".
        _owner.Start(Say("late", Wait.Seconds(Headless.Frame * 1.5f)));
        _owner.Start(Say("young", Wait.Frame, 2));
        _engine.Step(2);
        Assert.Equal(["late", "young", "young", "late!", "young!"], _lines);
    }

    [Fact]
    public void A_wait_ends_in_time_when_the_game_has_been_open_for_a_week()
    {
        // The clock only goes forward, and later tests need its finer steps back.
        FieldInfo now = typeof(Clock).GetField("s_now", BindingFlags.NonPublic | BindingFlags.Static)!;
        object? before = now.GetValue(null);
        // 604800 seconds: floats of this size lie 0.0625 apart, so a short frame's time added to
        // such a number can be rounded away.
        now.SetValue(null, 7 * 24 * 3600f);
        Routine waiting = _owner.Start(Say("late", Wait.Seconds(1)));
        _engine.Step(54);
        bool waited = waiting.IsRunning;
        _engine.Step(12);
        // The clock is put back before the assert, so a failed assert does not leave the week in
        // the static field for other tests.
        now.SetValue(null, before);
        Assert.Equal((true, false), (waited, waiting.IsRunning));
    }

    [Fact]
    public void Who_waits_for_a_stopped_routine_never_resumes()
    {
        Routine stopped = _owner.Start(Say("stopped", Wait.Frame, 9));
        Routine follower = _owner.Start(Say("follower", stopped));
        // A stopped routine does not count as finished: the follower stays in its wait and is
        // still running after 20 steps.
        stopped.Stop();
        _engine.Step(20);
        Assert.Equal(["stopped", "follower"], _lines);
        Assert.True(follower.IsRunning);
    }

    [Fact]
    public void A_routine_ends_with_its_object_and_its_finally_blocks_run()
    {
        IEnumerator Careful()
        {
            try
            {
                // Switching off the owner ends the routine, but code that is already running
                // cannot be cut short. It goes on to its next yield, and the finally block runs
                // when the iterator is given up there.
                _owner.Object.IsSwitchedOn = false;
                _lines.Add("runs on to the next wait");
                yield return null;
                _lines.Add("never");
            }
            finally
            {
                _lines.Add("cleaned up");
            }
        }
        _owner.Start(Careful());
        _engine.Step(2);
        Assert.Equal(["runs on to the next wait", "cleaned up"], _lines);

        // The owner is still switched off, so Start logs an error and does not even run the part
        // before the first wait.
        _owner.Start(Say("refused"));
        Assert.Equal(LogSeverity.Error, _engine.Entries[^1].Severity);
        Assert.DoesNotContain("refused", _lines);
    }

    [Fact]
    public void A_routine_started_after_a_stop_lives_even_in_the_same_step()
    {
        IEnumerator Restarting()
        {
            // Stops the very routine that is running this line. The stop covers what was started
            // up to here, so "new" lives on although it starts before this routine has reached its
            // yield.
            _owner.StopRoutines();
            _owner.Start(Say("new"));
            yield return null;
            _lines.Add("never");
        }
        _owner.Start(Restarting());
        _engine.Step(2);
        Assert.Equal(["new", "new!"], _lines);
    }

    [Fact]
    public void None_outlives_the_program()
    {
        // Three ways to be waiting: with an owner, without one, and for the end of a frame.
        Routine[] waiting =
            [_owner.Start(Say("owned")), RoutineRunner.Start(Say("free")), RoutineRunner.Start(Say("late", Wait.EndOfFrame))];
        Application.End();
        Assert.DoesNotContain(waiting, routine => routine.IsRunning);
    }

    [Fact]
    public void Awaited_work_comes_back_to_the_games_thread()
    {
        var task = Task.Run(() => 5);
        async Task Fetch()
        {
            await Task.Delay(1);
            int number = await task;
            // Had the rest of Fetch run on a pool thread after the awaits, the line would read
            // "elsewhere".
            _lines.Add(MainThread.IsCurrent ? $"here {number}" : "elsewhere");
        }
        Task fetching = Fetch();
        _owner.Start(Say("task", fetching));
        _engine.StepUntil(() => _lines.Count == 3);
        Assert.Equal(["task", "here 5", "task!"], _lines);
    }
}
