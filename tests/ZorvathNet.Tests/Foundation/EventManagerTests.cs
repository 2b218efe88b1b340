/*
 * Checks that EventManager holds queued actions until the engine steps, then runs them in order on
 * the game's thread.
 */
namespace ZorvathNet.Tests;

public sealed class EventManagerTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly EventManager _events = Stage.Create("Services").Add<EventManager>();
    private readonly List<string> _done = [];

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Runs_what_other_threads_queue_on_the_games_thread_in_order()
    {
        var thread = new Thread(() =>
        {
            _events.QueueEvent(() => _done.Add($"none {MainThread.IsCurrent}"));
            _events.QueueEvent(values => _done.Add($"one {values.Length}"), new object[2]);
            _events.QueueEvent((a, b) => _done.Add($"two {a} {b}"), 1, "x");
            // A null action is accepted and leaves no trace among the results.
            _events.QueueEvent(null);
        });
        thread.Start();
        thread.Join();

        Assert.Empty(_done);
        _engine.Step();
        Assert.Equal(["none True", "one 2", "two 1 x"], _done);
    }

    [Fact]
    public void What_an_action_queues_waits_for_the_next_frame_behind_what_a_failure_held_up()
    {
        _events.QueueEvent(() => _events.QueueEvent(() => _done.Add("queued later")));
        _events.QueueEvent(Fail);
        _events.QueueEvent(() => _done.Add("held up"));

        // The first action queues another, which goes behind "held up". Then Fail throws and ends
        // this frame's run, so "held up" stays in line and nothing is done yet. The next step runs
        // both, in the order they were queued.
        _engine.Step();
        Assert.Empty(_done);
        Assert.Contains(_engine.Entries, entry => entry.Text.EndsWith("[EventManager] There was an error when calling the function Fail"));

        _engine.Step();
        Assert.Equal(["held up", "queued later"], _done);
    }

    private static void Fail() => throw new InvalidOperationException();
}
