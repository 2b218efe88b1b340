using System.Diagnostics;

namespace Rendmark.Engine.Assets;

/// <summary>How much of a frame may go into building what was loaded, so that pictures keep moving meanwhile.</summary>
public static class LoadBudget
{
    private static readonly TimeSpan Usual = TimeSpan.FromMilliseconds(6);
    private static readonly TimeSpan Urgent = TimeSpan.FromMilliseconds(60);

    private static int s_frame;
    private static TimeSpan s_spent;

    /// <summary>
    /// Set while a loading screen hides everything: then nobody minds if it moves less smoothly, as long as it goes soon.
    /// </summary>
    public static bool IsUrgent { get; set; }

    /// <summary>At least one piece of work gets into each frame, however long it takes.</summary>
    public static bool HasTime => s_frame != Clock.FrameNumber || s_spent < (IsUrgent ? Urgent : Usual);

    public static void Spend(Action work)
    {
        if (s_frame != Clock.FrameNumber) s_spent = TimeSpan.Zero;
        s_frame = Clock.FrameNumber;
        long start = Stopwatch.GetTimestamp();
        work();
        s_spent += Stopwatch.GetElapsedTime(start);
    }
}
