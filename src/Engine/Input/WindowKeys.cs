/*
 * Translates SDL key strokes into the engine's keys and reports each as a press, a repeat or a
 * release. WindowInput passes both the down and the up events to Take, which looks the key up in
 * Translate and ignores those without a counterpart.
 */
using SDL;
using static SDL.SDL_Keycode;

namespace Rendmark.Engine.Input;

/// <summary>Brings the window's keys to <see cref="Keyboard"/>, by what is printed on them and not by where they lie.</summary>
internal static class WindowKeys
{
    public static void Take(in SDL_KeyboardEvent stroke)
    {
        if (Translate(stroke.key) is not { } key) return;
        if (!stroke.down) Keyboard.Release(key);
        else if (stroke.repeat) Keyboard.Repeat(key);
        else Keyboard.Press(key);
    }

    /// <summary>
    /// The ranges count on Key's letters, digits and function keys being consecutive: SDLK_C is two
    /// after SDLK_A and gives Key.A + 2. Keypad 0 has its own arm because SDL numbers it after
    /// keypad 9.
    /// </summary>
    private static Key? Translate(SDL_Keycode code) => code switch
    {
        >= SDLK_A and <= SDLK_Z => Key.A + (int)(code - SDLK_A),
        >= SDLK_0 and <= SDLK_9 => Key.Digit0 + (int)(code - SDLK_0),
        >= SDLK_KP_1 and <= SDLK_KP_9 => Key.Digit1 + (int)(code - SDLK_KP_1),
        SDLK_KP_0 => Key.Digit0,
        SDLK_RETURN => Key.Return,
        SDLK_KP_ENTER => Key.KeypadEnter,
        SDLK_SPACE => Key.Space,
        SDLK_ESCAPE => Key.Escape,
        SDLK_TAB => Key.Tab,
        SDLK_LSHIFT or SDLK_RSHIFT => Key.Shift,
        SDLK_LCTRL or SDLK_RCTRL => Key.Control,
        SDLK_LALT or SDLK_RALT => Key.Alt,
        SDLK_LGUI or SDLK_RGUI => Key.Meta,
        SDLK_BACKSPACE => Key.Backspace,
        SDLK_DELETE => Key.Delete,
        SDLK_LEFT => Key.Left,
        SDLK_RIGHT => Key.Right,
        SDLK_UP => Key.Up,
        SDLK_DOWN => Key.Down,
        SDLK_HOME => Key.Home,
        SDLK_END => Key.End,
        SDLK_PAGEUP => Key.PageUp,
        SDLK_PAGEDOWN => Key.PageDown,
        >= SDLK_F1 and <= SDLK_F9 => Key.F1 + (int)(code - SDLK_F1),
        _ => null,
    };
}
