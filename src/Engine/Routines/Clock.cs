namespace Rendmark.Engine.Routines;

/// <summary>The game's only source of time. It stands still between frames, so that all of a frame agree.</summary>
public static class Clock
{
    private const float LeastFrame = 1e-5f;
    private const float Smoothing = 0.2f;

    // A float stops growing by a frame's length after some days, and runs slow long before.
    private static double s_now, s_realNow, s_ambientNow, s_sceneStart;

    /// <summary>Seconds since the last frame, scaled; never 0.</summary>
    public static float FrameTime { get; private set; } = LeastFrame;

    /// <summary>The frame time without single jumps.</summary>
    public static float SmoothFrameTime { get; private set; } = 1 / 60f;

    public static float RealFrameTime { get; private set; } = LeastFrame;

    /// <summary>
    /// The part of a frame by which things move that nobody waits for: fires, clouds, breath. It shrinks while nobody
    /// touches the program, so that a few pictures a second still show small steps.
    /// </summary>
    public static float AmbientFrameTime => FrameTime * Liveliness;

    /// <summary>All ambient frame times since the start.</summary>
    public static float AmbientNow => (float)s_ambientNow;

    /// <summary>How fast ambient movement goes: 1, or less while the program is left alone.</summary>
    public static float Liveliness { get; internal set; } = 1;

    /// <summary>Scaled seconds since the start.</summary>
    public static float Now => (float)s_now;

    /// <summary>Real seconds since the start.</summary>
    public static float RealNow => (float)s_realNow;

    /// <summary>Seconds since the current scene was loaded.</summary>
    public static float SceneTime => (float)(s_now - s_sceneStart);

    public static int FrameNumber { get; private set; }

    public static float Scale { get; set; } = 1;

    internal static void Advance(float seconds)
    {
        FrameNumber++;
        RealFrameTime = MathF.Max(seconds, LeastFrame);
        FrameTime = MathF.Max(seconds * Scale, LeastFrame);
        SmoothFrameTime += (FrameTime - SmoothFrameTime) * Smoothing;
        s_now += FrameTime;
        s_ambientNow += AmbientFrameTime;
        s_realNow += RealFrameTime;
    }

    internal static void StartScene() => s_sceneStart = s_now;
}
