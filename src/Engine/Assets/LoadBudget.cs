using System.Diagnostics;

namespace Rendmark.Engine.Assets;

/// <summary>How much of a frame may go into building what was loaded, so that pictures keep moving meanwhile.</summary>
public static class LoadBudget
{
    /// <summary>For a game that goes on meanwhile.</summary>
    public static readonly TimeSpan Usual = TimeSpan.FromMilliseconds(6);

    private static int s_frame;
    private static TimeSpan s_spent;

    /// <summary>Raise it while a loading screen hides everything.</summary>
    public static TimeSpan PerFrame { get; set; } = Usual;

    /// <summary>At least one piece of work gets into each frame, however long it takes.</summary>
    public static bool HasTime => s_frame != Clock.FrameNumber || s_spent < PerFrame;

    public static void Spend(Action work)
    {
        if (s_frame != Clock.FrameNumber) s_spent = TimeSpan.Zero;
        s_frame = Clock.FrameNumber;
        long start = Stopwatch.GetTimestamp();
        work();
        s_spent += Stopwatch.GetElapsedTime(start);
    }
}
