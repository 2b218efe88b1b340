/*
 * Turns SDL's gamepad events into calls on Gamepads. Start brings up the SDL subsystem, and Take
 * then gets the events that WindowInput has no case for, ignoring those that don't concern
 * gamepads. Add and Remove keep the table of opened pads and publish its names anew after each
 * change. Buttons and the left stick are translated and passed on, and wake FramePace.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL_GamepadButton;
using static SDL.SDL3;

namespace Rendmark.Engine.Input;

/// <summary>Opens the gamepads that are plugged in, and brings their events to <see cref="Gamepads"/>.</summary>
internal static unsafe class WindowGamepads
{
    /// <summary>
    /// Holds the pads that were opened, by their SDL id. Gamepads.Names gets a copy, so a change
    /// here must be published to be seen.
    /// </summary>
    private static readonly Dictionary<SDL_JoystickID, string> Names = [];

    /// <summary>Those that are there already announce themselves like new ones.</summary>
    public static void Start()
    {
        Names.Clear();
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD)) Log.Info($"Gamepads can't be used. {SDL_GetError()}");
    }

    public static void Take(in SDL_Event what)
    {
        switch (what.Type)
        {
            case SDL_EVENT_GAMEPAD_ADDED: Add(what.gdevice.which); break;
            case SDL_EVENT_GAMEPAD_REMOVED: Remove(what.gdevice.which); break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP: TakeButton(what.gbutton); break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION: TakeAxis(what.gaxis); break;
        }
    }

    private static void Add(SDL_JoystickID id)
    {
        SDL_Gamepad* pad = SDL_OpenGamepad(id);
        if (pad == null) return;
        Names[id] = SDL_GetGamepadName(pad) ?? "Gamepad";
        Gamepads.Names = [.. Names.Values];
    }

    private static void Remove(SDL_JoystickID id)
    {
        // A pad that failed to open was never entered, so there is nothing to close for it.
        if (!Names.Remove(id)) return;
        SDL_CloseGamepad(SDL_GetGamepadFromID(id));
        Gamepads.Names = [.. Names.Values];
    }

    private static void TakeButton(in SDL_GamepadButtonEvent press)
    {
        // Buttons without a counterpart stop here, before they could wake a frame.
        if (Translate(press.Button) is not { } button) return;
        FramePace.Wake();
        if (press.down) Gamepads.Press(button);
        else Gamepads.Release(button);
    }

    private static void TakeAxis(in SDL_GamepadAxisEvent motion)
    {
        // SDL's axis values run from -32768 to 32767, so 16384 becomes about 0.5 and 32767 exactly
        // 1.
        float lean = motion.value / (float)short.MaxValue;
        // SDL counts the vertical axis downwards, hence the changed sign for LeanUp.
        if (motion.Axis == SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX) Gamepads.LeanAcross(lean);
        else if (motion.Axis == SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY) Gamepads.LeanUp(-lean);
        if (Gamepads.Axes != Vector2.Zero) FramePace.Wake();
    }

    private static GamepadButton? Translate(SDL_GamepadButton button) => button switch
    {
        SDL_GAMEPAD_BUTTON_SOUTH => GamepadButton.South,
        SDL_GAMEPAD_BUTTON_EAST => GamepadButton.East,
        SDL_GAMEPAD_BUTTON_WEST => GamepadButton.West,
        SDL_GAMEPAD_BUTTON_NORTH => GamepadButton.North,
        SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => GamepadButton.LeftShoulder,
        SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => GamepadButton.RightShoulder,
        SDL_GAMEPAD_BUTTON_START => GamepadButton.Start,
        SDL_GAMEPAD_BUTTON_DPAD_LEFT => GamepadButton.Left,
        SDL_GAMEPAD_BUTTON_DPAD_RIGHT => GamepadButton.Right,
        SDL_GAMEPAD_BUTTON_DPAD_UP => GamepadButton.Up,
        SDL_GAMEPAD_BUTTON_DPAD_DOWN => GamepadButton.Down,
        _ => null,
    };
}
