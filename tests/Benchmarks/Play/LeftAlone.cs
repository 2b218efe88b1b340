using System.Diagnostics;

namespace Rendmark.Benchmarks.Play;

/// <summary>
/// The processor time of a screen that nobody touches, beside the same screen at its full rate. The game stands on a
/// table for an hour, on a battery.
/// </summary>
public abstract class LeftAlone(string place) : Benchmark
{
    private const int Seconds = 30;

    protected abstract void Enter();

    public override void Run()
    {
        LiveGame.Open();
        Enter();
        double moving = Measure(FramePace.Wake);
        LiveGame.Run(Seconds);
        double still = Measure(() => { });
        Print($"{place} left alone", $"{still:0.0} % of a core", $"while it moves: {moving:0.0} %", still / moving, 0.1);
    }

    private static double Measure(Action beforeFrame)
    {
        using Process program = Process.GetCurrentProcess();
        TimeSpan before = program.TotalProcessorTime;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds)
        {
            beforeFrame();
            Window.RunFrame();
            FramePace.WaitForNextFrame();
        }
        program.Refresh();
        return 100 * (program.TotalProcessorTime - before) / Stopwatch.GetElapsedTime(start);
    }
}
