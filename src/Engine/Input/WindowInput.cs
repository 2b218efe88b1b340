using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Rendmark.Engine.Input;

/// <summary>
/// Hands the window's events to the devices, in their order. A frame knows one place and one state for each button, so
/// it takes events only up to the first that would hide an earlier one; the rest wait for the next frames. That way each
/// press and release is seen at its own place, however long a frame takes.
/// </summary>
internal static unsafe class WindowInput
{
    private static SDL_Event s_event;
    private static Change s_taken;
    private static bool s_isCaptured;

    [Flags]
    private enum Change
    {
        None = 0,
        Move = 1,

        /// <summary>A mouse button or a finger goes down or up.</summary>
        Click = 2,
        KeyDown = 4,
        KeyUp = 8,
    }

    /// <summary>True when events wait for the next frame.</summary>
    public static bool IsBehind { get; private set; }

    /// <summary>True when the system has asked for the picture again since the last frame.</summary>
    public static bool WasUncovered { get; private set; }

    /// <summary>Call it once before each frame.</summary>
    public static void Read()
    {
        if (s_isCaptured != Pointer.IsCaptured) NativeWindow.SetCaptured(s_isCaptured = Pointer.IsCaptured);
        (s_taken, WasUncovered) = (Change.None, false);
        while (IsBehind || Fetch())
        {
            Change change = ChangeOf(s_event.Type);
            IsBehind = (s_taken & HiddenBy(change)) != 0;
            if (IsBehind) return;
            s_taken |= change;
            Take(s_event);
        }
    }

    /// <summary>Sleeps until something happens, but no longer than this.</summary>
    public static void WaitForEvent(TimeSpan longest) => SDL_WaitEventTimeout(null, (int)longest.TotalMilliseconds);

    private static bool Fetch()
    {
        fixed (SDL_Event* next = &s_event) return SDL_PollEvent(next);
    }

    private static Change ChangeOf(SDL_EventType type) => type switch
    {
        SDL_EVENT_MOUSE_MOTION or SDL_EVENT_MOUSE_WHEEL or SDL_EVENT_WINDOW_MOUSE_LEAVE or SDL_EVENT_FINGER_MOTION => Change.Move,
        SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP => Change.Click,
        SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED => Change.Click,
        SDL_EVENT_KEY_DOWN => Change.KeyDown,
        SDL_EVENT_KEY_UP => Change.KeyUp,
        _ => Change.None,
    };

    // A click comes alone: the frame before it has found what is hovered there. Control is still held in the frame of its shortcut.
    private static Change HiddenBy(Change change) => change switch
    {
        Change.Move or Change.KeyDown => Change.Click,
        Change.Click => Change.Move | Change.Click | Change.KeyDown,
        Change.KeyUp => Change.Click | Change.KeyDown,
        _ => Change.None,
    };

    private static void Take(in SDL_Event what)
    {
        if (s_taken != Change.None) FramePace.Wake();
        switch (what.Type)
        {
            case SDL_EVENT_QUIT: Application.Quit(); break;
            case SDL_EVENT_WINDOW_EXPOSED: Uncover(); break;
            // A pointer that left the window would else go on hovering at its edge.
            case SDL_EVENT_WINDOW_MOUSE_LEAVE when !Pointer.AnyIsHeld: Pointer.MoveTo(Pointer.Outside); break;
            case SDL_EVENT_MOUSE_MOTION: MoveMouse(what.motion.x, what.motion.y); break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP: TakeButton(what.button); break;
            case SDL_EVENT_MOUSE_WHEEL: Pointer.TurnWheel(what.wheel.y * Pointer.WheelNotch); break;
            case SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                TakeFinger(what.tfinger);
                break;
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP: WindowKeys.Take(what.key); break;
            case SDL_EVENT_TEXT_INPUT: TakeText(what.text.GetText() ?? ""); break;
            default: WindowGamepads.Take(what); break;
        }
    }

    private static void Uncover()
    {
        WasUncovered = true;
        FramePace.Wake();
    }

    /// <summary>A keyboard on the screen sends letters without keys.</summary>
    private static void TakeText(string text)
    {
        FramePace.Wake();
        Keyboard.Type(text);
    }

    private static void MoveMouse(float x, float y)
    {
        TouchScreen.IsSupported = false;
        Pointer.MoveTo(FromTopLeft(new Vector2(x, y) * NativeWindow.Density));
    }

    private static void TakeButton(in SDL_MouseButtonEvent press)
    {
        int button = press.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => 0,
            SDLButton.SDL_BUTTON_RIGHT => 1,
            SDLButton.SDL_BUTTON_MIDDLE => 2,
            _ => -1,
        };
        if (button < 0) return;
        MoveMouse(press.x, press.y);
        if (press.down) Pointer.Press(button);
        else Pointer.Release(button);
    }

    private static void TakeFinger(in SDL_TouchFingerEvent finger)
    {
        // Some touchpads report their fingers besides moving the mouse.
        if (SDL_GetTouchDeviceType(finger.touchID)
            is SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE) return;
        TouchPhase phase = finger.type switch
        {
            SDL_EVENT_FINGER_DOWN => TouchPhase.Began,
            SDL_EVENT_FINGER_MOTION => TouchPhase.Moved,
            SDL_EVENT_FINGER_UP => TouchPhase.Ended,
            _ => TouchPhase.Canceled,
        };
        TouchScreen.Put((int)finger.fingerID, phase, FromTopLeft(new Vector2(finger.x, finger.y) * Screen.Size));
    }

    private static Vector2 FromTopLeft(Vector2 pixel) => new(pixel.X, Screen.Height - 1 - pixel.Y);
}
