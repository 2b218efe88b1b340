namespace Rendmark.Engine.Input;

/// <summary>The keys as they are in this frame.</summary>
public static class Keyboard
{
    private static readonly Switches Keys = new();
    private static List<KeyInput> s_inputs = [], s_nextInputs = [];

    /// <summary>Keys and texts since the last frame, in the order in which they came.</summary>
    public static IReadOnlyList<KeyInput> Inputs => s_inputs;

    public static bool AnyWentDown => Keys.AnyWentDown;

    /// <summary>Either of the two keys that end a line.</summary>
    public static bool ReturnWentDown => WentDown(Key.Return) || WentDown(Key.KeypadEnter);

    public static bool IsHeld(Key key) => Keys.IsHeld((int)key);

    public static bool WentDown(Key key) => Keys.WentDown((int)key);

    internal static void Press(Key key)
    {
        Keys.Press((int)key);
        s_nextInputs.Add(new(key));
    }

    internal static void Repeat(Key key) => s_nextInputs.Add(new(key, IsRepeat: true));

    internal static void Release(Key key) => Keys.Release((int)key);

    internal static void Type(string text) => s_nextInputs.Add(new(null, text));

    internal static void BeginFrame()
    {
        Keys.BeginFrame();
        (s_inputs, s_nextInputs) = (s_nextInputs, s_inputs);
        s_nextInputs.Clear();
    }

    internal static void Clear()
    {
        Keys.Clear();
        s_inputs.Clear();
        s_nextInputs.Clear();
    }
}
