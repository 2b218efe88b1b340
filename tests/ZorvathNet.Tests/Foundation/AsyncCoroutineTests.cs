/*
 * Checks how AsyncCoroutine reports a failed background task and how it drives nested routines
 * when nobody steps frames.
 */
namespace ZorvathNet.Tests;

public sealed class AsyncCoroutineTests
{
    [Fact]
    public void A_task_that_fails_is_logged_and_ends_the_routine()
    {
        using var engine = new Headless();
        IEnumerator routine = AsyncCoroutine.RunOnThreadPool(() => throw new InvalidOperationException("no luck"), "Import");

        // The routine is polled by hand; MoveNext returns false once the pool's work has ended,
        // and the limit keeps a hang from blocking the run.
        Assert.True(SpinWait.SpinUntil(() => !routine.MoveNext(), TimeSpan.FromSeconds(10)));

        LogEntry entry = Assert.Single(engine.Entries, entry => entry.Text.Contains("[Fatal][Import] Inner Exception {"));
        Assert.Contains("\"message\":\"no luck\",\"inner_type\":null", entry.Text);
    }

    [Fact]
    public void Running_to_the_end_waits_for_inner_routines_only()
    {
        var done = new List<int>();
        // The wait of 1000 seconds is not sat out, but Inner runs to its end before 3 is added.
        AsyncCoroutine.RunToEnd(Outer());
        Assert.Equal([1, 2, 3], done);

        IEnumerator Outer()
        {
            yield return Wait.Seconds(1000);
            done.Add(1);
            yield return Inner();
            done.Add(3);
        }

        IEnumerator Inner()
        {
            yield return null;
            done.Add(2);
        }
    }
}
