namespace Rendmark.Engine.Input;

/// <summary>The gamepads that are connected, as they are in this frame. All of them count as one.</summary>
public static class Gamepads
{
    /// <summary>A stick that was let go never stands quite in the middle.</summary>
    private const float DeadZone = 0.25f;

    private static readonly Switches Buttons = new();
    private static Vector2 s_stick;

    public static IReadOnlyList<string> Names { get; internal set; } = [];

    /// <summary>The left stick or the cross, from -1 to 1 with right and up positive, and exactly 0 at rest.</summary>
    public static Vector2 Axes { get; private set; }

    public static bool IsHeld(GamepadButton button) => Buttons.IsHeld((int)button);

    public static bool WentDown(GamepadButton button) => Buttons.WentDown((int)button);

    internal static void Press(GamepadButton button) => Buttons.Press((int)button);

    internal static void Release(GamepadButton button) => Buttons.Release((int)button);

    internal static void LeanAcross(float lean) => s_stick.X = lean;

    internal static void LeanUp(float lean) => s_stick.Y = lean;

    internal static void BeginFrame()
    {
        Buttons.BeginFrame();
        Axes = new(ReadAxis(s_stick.X, GamepadButton.Right, GamepadButton.Left), ReadAxis(s_stick.Y, GamepadButton.Up, GamepadButton.Down));
    }

    internal static void Clear()
    {
        Buttons.Clear();
        Names = [];
        Axes = s_stick = Vector2.Zero;
    }

    private static float ReadAxis(float lean, GamepadButton more, GamepadButton less)
    {
        if (IsHeld(more) || WentDown(more)) return 1;
        if (IsHeld(less) || WentDown(less)) return -1;
        return MathF.Abs(lean) < DeadZone ? 0 : Numbers.Clamp(lean, -1, 1);
    }
}
