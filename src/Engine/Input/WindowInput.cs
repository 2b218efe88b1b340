using System.Text;
using Raylib_cs;

namespace Rendmark.Engine.Input;

/// <summary>Reads mouse, keys and gamepads of the window; call it once before each frame.</summary>
public static class WindowInput
{
    private const int MostGamepads = 4;

    private static readonly Vector2 Outside = new(-1);

    private static readonly Dictionary<KeyboardKey, Key> Keys = new()
    {
        [KeyboardKey.Enter] = Key.Return,
        [KeyboardKey.KpEnter] = Key.KeypadEnter,
        [KeyboardKey.Space] = Key.Space,
        [KeyboardKey.Escape] = Key.Escape,
        [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.LeftShift] = Key.Shift,
        [KeyboardKey.RightShift] = Key.Shift,
        [KeyboardKey.LeftControl] = Key.Control,
        [KeyboardKey.RightControl] = Key.Control,
        [KeyboardKey.LeftAlt] = Key.Alt,
        [KeyboardKey.RightAlt] = Key.Alt,
        [KeyboardKey.LeftSuper] = Key.Meta,
        [KeyboardKey.RightSuper] = Key.Meta,
        [KeyboardKey.Backspace] = Key.Backspace,
        [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Left] = Key.Left,
        [KeyboardKey.Right] = Key.Right,
        [KeyboardKey.Up] = Key.Up,
        [KeyboardKey.Down] = Key.Down,
        [KeyboardKey.Home] = Key.Home,
        [KeyboardKey.End] = Key.End,
        [KeyboardKey.PageUp] = Key.PageUp,
        [KeyboardKey.PageDown] = Key.PageDown,
    };

    private static bool s_isHidden;

    static WindowInput()
    {
        for (Key key = Key.A; key <= Key.Z; key++) Keys[KeyboardKey.A + (int)key] = key;
        for (int digit = 0; digit <= 9; digit++)
            Keys[KeyboardKey.Zero + digit] = Keys[KeyboardKey.Kp0 + digit] = Key.Digit0 + digit;
    }

    public static void Read()
    {
        ReadPointer();
        ReadKeys();
        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            if (Rune.IsValid(typed)) Keyboard.Type(new Rune(typed).ToString());
        if (CountGamepads() != Gamepads.Names.Count) Gamepads.Names = NameGamepads();
    }

    private static void ReadPointer()
    {
        if (s_isHidden != Pointer.IsCaptured)
        {
            s_isHidden = Pointer.IsCaptured;
            if (s_isHidden) Raylib.HideCursor();
            else Raylib.ShowCursor();
        }

        Vector2 window = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), place = Raylib.GetMousePosition();
        Vector2 inside = Vector2.Clamp(place, Vector2.Zero, window - Vector2.One);
        if (s_isHidden && inside != place) Raylib.SetMousePosition((int)inside.X, (int)inside.Y);

        bool isHeld = false;
        for (int button = 0; button < 3; button++)
        {
            if (Raylib.IsMouseButtonPressed((MouseButton)button)) Pointer.Press(button);
            if (Raylib.IsMouseButtonReleased((MouseButton)button)) Pointer.Release(button);
            isHeld |= Raylib.IsMouseButtonDown((MouseButton)button);
        }
        // A pointer that left the window would else go on hovering at its edge.
        bool isOver = isHeld || s_isHidden || Raylib.IsCursorOnScreen();
        Pointer.MoveTo(isOver ? new Vector2(place.X, window.Y - 1 - place.Y) * (Screen.Size / window) : Outside);
        Pointer.TurnWheel(Raylib.GetMouseWheelMove() * Pointer.WheelNotch);
    }

    private static void ReadKeys()
    {
        // This queue also holds keys that were let go again since the last call.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            if (!Keys.TryGetValue((KeyboardKey)pressed, out Key key)) continue;
            Keyboard.Press(key);
            if (Raylib.IsKeyUp((KeyboardKey)pressed)) Keyboard.Release(key);
        }
        foreach ((KeyboardKey window, Key key) in Keys)
        {
            if (Raylib.IsKeyPressedRepeat(window)) Keyboard.Repeat(key);
            if (Raylib.IsKeyReleased(window)) Keyboard.Release(key);
        }
    }

    private static int CountGamepads()
    {
        int count = 0;
        for (int i = 0; i < MostGamepads; i++)
            if (Raylib.IsGamepadAvailable(i)) count++;
        return count;
    }

    private static List<string> NameGamepads()
    {
        var names = new List<string>();
        for (int i = 0; i < MostGamepads; i++)
            if (Raylib.IsGamepadAvailable(i)) names.Add(Raylib.GetGamepadName_(i));
        return names;
    }
}
