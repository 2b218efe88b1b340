using System.Diagnostics;

namespace Rendmark.Benchmarks;

/// <summary>
/// Times a piece of work beside a yardstick from the same run, since times alone mean nothing on a shared machine.
/// </summary>
public abstract class SideBySide : Benchmark
{
    private const int LeastRounds = 300;

    /// <summary>A longer one shows as a hitch, in milliseconds.</summary>
    private const double MostInFrame = 16;

    private static readonly TimeSpan LongestRun = TimeSpan.FromSeconds(10);

    /// <summary>The runtime compiles anew what is called often, but only some time later.</summary>
    private static readonly TimeSpan ShortestRun = TimeSpan.FromSeconds(1);

    protected abstract string Name { get; }

    protected abstract string YardstickName { get; }

    /// <summary>The most that the work may take, as a share of the yardstick.</summary>
    protected abstract double Goal { get; }

    /// <summary>The longest frame of the least disturbed round in milliseconds, for work beside which the game goes on.</summary>
    protected virtual double? LongestFrame => null;

    protected abstract void Work();

    protected abstract void Yardstick();

    public override void Run()
    {
        Work();
        Work();
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        Work();
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        // Both take turns, so that a busy neighbour slows both. The best round is the least disturbed one.
        double work = double.MaxValue, yardstick = double.MaxValue;
        long start = Stopwatch.GetTimestamp();
        for (int round = 0; !IsEnough(round, Stopwatch.GetElapsedTime(start)); round++)
        {
            work = Math.Min(work, Time(Work));
            yardstick = Math.Min(yardstick, Time(Yardstick));
        }
        string limit = LongestFrame is { } longest ? $"longest frame {longest:0.0} ms (goal {MostInFrame:0})" : $"{allocated:N0} bytes";
        Print(Name, $"{work:0.000} ms", $"{YardstickName}: {yardstick:0.000} ms", work / yardstick, Goal, limit,
            isKept: !(LongestFrame > MostInFrame));
    }

    private static bool IsEnough(int rounds, TimeSpan time) => time > LongestRun || (rounds >= LeastRounds && time > ShortestRun);

    /// <summary>The better of two runs: the first one still suffers from what ran before it.</summary>
    private static double Time(Action action) => Math.Min(TimeOnce(action), TimeOnce(action));

    private static double TimeOnce(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
