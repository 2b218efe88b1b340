using System.Diagnostics;

namespace Rendmark.Engine.Platform;

/// <summary>Decides when the window's next frame runs, and whether it may be drawn.</summary>
public static class FramePace
{
    /// <summary>After a long halt the game goes on where it was, instead of leaping.</summary>
    private const float LongestFrame = 0.25f;

    /// <summary>A loading screen stands still for this many times as long as it takes to draw: loading needs the time.</summary>
    private const int LoadingPause = 5;

    /// <summary>The same while resting.</summary>
    private const int RestingPause = 15;

    /// <summary>While resting, ambient movement slows down to this part of its speed.</summary>
    private const float LeastLiveliness = 0.125f;

    /// <summary>Ambient seconds between two pictures while resting: the slower it all moves, the fewer are needed.</summary>
    private const float AmbientStep = 0.05f;

    /// <summary>Loading goes on from frame to frame, so these must not be waited for.</summary>
    private static readonly TimeSpan ShortestFrame = TimeSpan.FromMilliseconds(1);

    private static readonly TimeSpan RestingFrame = TimeSpan.FromSeconds(1.0 / 15);

    /// <summary>Players spend minutes with the figures on their table, and the computer shouldn't run hot meanwhile.</summary>
    private static readonly TimeSpan TimeUntilRest = TimeSpan.FromSeconds(20), TimeToCalmDown = TimeSpan.FromSeconds(4);

    /// <summary>A part that another window covered may come back empty, and no system tells reliably.</summary>
    private static readonly TimeSpan LongestWithoutDrawing = TimeSpan.FromSeconds(2);

    private static long s_frameStart, s_lastDrawing, s_lastWake;
    private static TimeSpan s_drawingTime;

    internal static bool MayDraw
    {
        get
        {
            if (LoadBudget.IsUrgent) return SinceDrawing >= s_drawingTime * LoadingPause || MustDraw;
            if (!IsResting) return true;
            return SinceDrawing >= s_drawingTime * RestingPause && SinceDrawing.TotalSeconds >= AmbientStep / Clock.Liveliness;
        }
    }

    internal static bool MustDraw => SinceDrawing > LongestWithoutDrawing;

    private static bool IsResting => Idle > TimeUntilRest && !Tween.IsAnyOnItsWay;

    private static TimeSpan Idle => Stopwatch.GetElapsedTime(s_lastWake);

    private static TimeSpan SinceDrawing => Stopwatch.GetElapsedTime(s_lastDrawing);

    private static TimeSpan SinceFrameStart => Stopwatch.GetElapsedTime(s_frameStart);

    /// <summary>Keeps the full frame rate for a while. Input does so, and what players watch without any, such as a film.</summary>
    public static void Wake() => s_lastWake = Stopwatch.GetTimestamp();

    internal static void Start() => s_frameStart = s_lastWake = s_lastDrawing = Stopwatch.GetTimestamp();

    /// <summary>The seconds that the new frame stands for.</summary>
    internal static float BeginFrame()
    {
        if (LoadBudget.IsUrgent) Wake();
        Clock.Liveliness = Numbers.Clamp(1 - (float)((Idle - TimeUntilRest) / TimeToCalmDown), LeastLiveliness, 1);
        float seconds = (float)SinceFrameStart.TotalSeconds;
        s_frameStart = Stopwatch.GetTimestamp();
        return MathF.Min(seconds, LongestFrame);
    }

    internal static void NoteDrawing(TimeSpan work) => (s_lastDrawing, s_drawingTime) = (Stopwatch.GetTimestamp(), work);

    internal static void WaitForNextFrame()
    {
        if (WindowInput.IsBehind) return;
        TimeSpan period = LoadBudget.IsUrgent ? ShortestFrame : TimeSpan.FromSeconds(1.0 / Display.FrameRate);
        if (period - SinceFrameStart is { Ticks: > 0 } left) SDL.SDL3.SDL_DelayNS((ulong)left.TotalNanoseconds);
        if (IsResting && RestingFrame - SinceFrameStart is { Ticks: > 0 } rest) WindowInput.WaitForEvent(rest);
    }
}
