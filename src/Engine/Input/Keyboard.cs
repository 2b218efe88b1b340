using System.Text;

namespace Rendmark.Engine.Input;

/// <summary>The keys as they are in this frame.</summary>
public static class Keyboard
{
    private static readonly Switches Keys = new();
    private static readonly StringBuilder NextText = new();
    private static List<Key> s_strokes = [], s_nextStrokes = [];

    /// <summary>Text that was typed since the last frame, whatever keys or input method made it.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Keys that went down or repeat while held, in their order.</summary>
    public static IReadOnlyList<Key> Strokes => s_strokes;

    public static bool AnyWentDown => Keys.AnyWentDown;

    public static bool IsHeld(Key key) => Keys.IsHeld((int)key);

    public static bool WentDown(Key key) => Keys.WentDown((int)key);

    internal static void Press(Key key)
    {
        Keys.Press((int)key);
        s_nextStrokes.Add(key);
    }

    internal static void Repeat(Key key) => s_nextStrokes.Add(key);

    internal static void Release(Key key) => Keys.Release((int)key);

    internal static void Type(string text) => NextText.Append(text);

    internal static void BeginFrame()
    {
        Keys.BeginFrame();
        (s_strokes, s_nextStrokes) = (s_nextStrokes, s_strokes);
        s_nextStrokes.Clear();
        TypedText = NextText.Length == 0 ? "" : NextText.ToString();
        NextText.Clear();
    }

    internal static void Clear()
    {
        Keys.Clear();
        s_nextStrokes.Clear();
        NextText.Clear();
        BeginFrame();
    }
}
