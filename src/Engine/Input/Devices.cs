namespace Rendmark.Engine.Input;

/// <summary>
/// All input devices together. The window and the tests put in what happens at any time; it counts from the next
/// frame on.
/// </summary>
internal static class Devices
{
    public static void BeginFrame()
    {
        Keyboard.BeginFrame();
        Pointer.BeginFrame();
        TouchScreen.BeginFrame();
        Gamepads.BeginFrame();
    }

    public static void Clear()
    {
        Keyboard.Clear();
        Pointer.Clear();
        TouchScreen.Clear();
        Gamepads.Clear();
    }
}
