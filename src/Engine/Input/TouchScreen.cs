namespace Rendmark.Engine.Input;

/// <summary>The fingers on the screen. Desktop windows report none: there the first finger moves the mouse.</summary>
public static class TouchScreen
{
    private static List<Touch> s_touches = [], s_nextTouches = [];

    public static bool IsSupported { get; internal set; }

    public static IReadOnlyList<Touch> Touches => s_touches;

    internal static void Put(Touch touch) => s_nextTouches.Add(touch);

    internal static void BeginFrame()
    {
        (s_touches, s_nextTouches) = (s_nextTouches, s_touches);
        s_nextTouches.Clear();
    }

    internal static void Clear()
    {
        IsSupported = false;
        s_touches.Clear();
        s_nextTouches.Clear();
    }
}
