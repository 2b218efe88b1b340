namespace Rendmark.Engine.Input;

/// <summary>The fingers on the screen, in the order in which they came. The first one also moves and presses the pointer.</summary>
public static class TouchScreen
{
    private static readonly List<Touch> Current = [], Next = [];
    private static int? s_pointingFinger;

    /// <summary>True from a touch until the mouse is used again: a laptop has both, and only its mouse can hover.</summary>
    public static bool IsSupported { get; internal set; }

    public static IReadOnlyList<Touch> Touches => Current;

    /// <summary>A finger may move many times between two frames, but not while it begins or ends.</summary>
    internal static void Put(int finger, TouchPhase phase, Vector2 position)
    {
        IsSupported = true;
        int index = Next.FindIndex(touch => touch.Finger == finger);
        if (index >= 0) Next[index] = new(finger, phase, position, Next[index].Movement + position - Next[index].Position);
        else if (phase == TouchPhase.Began) Next.Add(new(finger, phase, position, Vector2.Zero));
        if (phase == TouchPhase.Began && Next.Count == 1) s_pointingFinger = finger;
        if (finger == s_pointingFinger) Point(phase, position);
    }

    internal static void BeginFrame()
    {
        Current.Clear();
        Current.AddRange(Next);
        Next.RemoveAll(static touch => touch.Phase is TouchPhase.Ended or TouchPhase.Canceled);
        for (int i = 0; i < Next.Count; i++) Next[i] = Next[i] with { Phase = TouchPhase.Stationary, Movement = Vector2.Zero };
    }

    internal static void Clear()
    {
        (IsSupported, s_pointingFinger) = (false, null);
        Current.Clear();
        Next.Clear();
    }

    private static void Point(TouchPhase phase, Vector2 position)
    {
        // A touch that the system took back must not click.
        Pointer.MoveTo(phase == TouchPhase.Canceled ? Pointer.Outside : position);
        if (phase == TouchPhase.Began) Pointer.Press(0);
        if (phase is not (TouchPhase.Ended or TouchPhase.Canceled)) return;
        Pointer.Release(0);
        s_pointingFinger = null;
    }
}
