namespace Rendmark.Engine.Input;

/// <summary>
/// The mouse, or the first finger on the screen, as it is in this frame. Positions are in pixels from the
/// window's lower left corner.
/// </summary>
public static class Pointer
{
    /// <summary>What one notch of the wheel counts for.</summary>
    public const float WheelNotch = 0.1f;

    /// <summary>Where a pointer is that has left the window.</summary>
    internal static readonly Vector2 Outside = new(-1);

    private static readonly Switches Buttons = new();
    private static Vector2 s_nextPosition;
    private static float s_nextWheel;

    public static bool IsPresent { get; internal set; } = true;

    public static Vector2 Position { get; private set; }

    /// <summary>How far the pointer went since the last frame.</summary>
    public static Vector2 Movement { get; private set; }

    /// <summary>The turn of the wheel since the last frame, away from the player positive, 0 at rest.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Hides the cursor and keeps it inside the window, as while the camera is turned.</summary>
    public static bool IsCaptured { get; set; }

    public static bool AnyWentDown => Buttons.AnyWentDown;

    internal static bool AnyIsHeld => Buttons.AnyIsHeld;

    /// <summary>Button 0 is the main one, 1 the second, 2 the wheel's.</summary>
    public static bool IsHeld(int button) => Buttons.IsHeld(button);

    public static bool WentDown(int button) => Buttons.WentDown(button);

    public static bool WentUp(int button) => Buttons.WentUp(button);

    internal static void MoveTo(Vector2 position) => s_nextPosition = position;

    internal static void Press(int button) => Buttons.Press(button);

    internal static void Release(int button) => Buttons.Release(button);

    internal static void TurnWheel(float turn) => s_nextWheel += turn;

    internal static void BeginFrame()
    {
        Buttons.BeginFrame();
        Movement = s_nextPosition - Position;
        Position = s_nextPosition;
        Wheel = s_nextWheel;
        s_nextWheel = 0;
    }

    internal static void Clear()
    {
        Buttons.Clear();
        IsPresent = true;
        IsCaptured = false;
        s_nextPosition = Vector2.Zero;
        s_nextWheel = 0;
        BeginFrame();
    }
}
