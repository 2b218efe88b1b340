/*
 * Opens a real window, lets xdotool click and type while no frame runs, and plugs in a virtual
 * gamepad. It then runs frames, turns what Pointer and Keyboard report in each into lines of text,
 * and writes them to the given file with the state of the gamepad at the end. The process exits
 * with code 1 if no window can be opened.
 */
using System.Diagnostics;
using SDL;

namespace Rendmark.Engine.Tests.Platform;

/// <summary>Works the system's mouse and keys faster than frames come, and writes down what the frames saw of it.</summary>
internal static class HastyHands
{
    /// <summary>
    /// The taps are 10 pixels apart, so 25 of them end at x = 250, well within the width of 800.
    /// </summary>
    public const int Taps = 25;

    private const int Height = 600;

    public static void Run(string file)
    {
        Application.Start();
        if (!Window.Open("Hasty", 800, Height)) Environment.Exit(1);
        Window.RunFrame();
        Cell corner = NativeWindow.Corner;
        // No frame runs meanwhile: all of it falls between two.
        string taps = string.Concat(Enumerable.Range(1, Taps)
            .Select(tap => $"mousemove {corner.X + tap * 10} {corner.Y + 100} click --delay 0 1 "));
        // Waiting for the tool to finish puts all clicks and keys in the queue before the next
        // frame. Every tap has an x of its own, so a lost or merged one can be told from the list.
        Process.Start("xdotool", taps + "key ctrl+a type Hi").WaitForExit();
        PlugInGamepad();

        var seen = new List<string>();
        // The "i" is the last key typed, so once it is seen and the stick has moved, all input has
        // arrived. The limit of 60 seconds makes sure that the file is written even if something
        // never comes.
        for (var waited = Stopwatch.StartNew(); waited.Elapsed.TotalSeconds < 60 && !(seen.Contains("text i") && Gamepads.Axes.X > 0);)
        {
            Window.RunFrame();
            // AddRange runs the iterator to its end here, before the next frame changes the state
            // it reads.
            seen.AddRange(Describe());
        }
        seen.Add($"gamepads {Gamepads.Names.Count} {Gamepads.IsHeld(GamepadButton.South)} {Gamepads.Axes.X} {Gamepads.Axes.Y}");
        File.WriteAllLines(file, seen);
        Window.Close();
    }

    private static IEnumerable<string> Describe()
    {
        // The engine counts y from the bottom and xdotool from the top: a position of 499 is
        // written as 600 - 1 - 499 = 100.
        if (Pointer.WentDown(0)) yield return $"down {Pointer.Position.X} {Height - 1 - Pointer.Position.Y}";
        if (Pointer.WentUp(0)) yield return $"up {Pointer.Position.X}";
        if (Keyboard.WentDown(Key.A) && Keyboard.IsHeld(Key.Control)) yield return "shortcut";
        foreach (KeyInput input in Keyboard.Inputs)
            if (input.Text != "") yield return $"text {input.Text}";
    }

    /// <summary>One that SDL makes up, with a button held, the stick to the right and a tremble upwards.</summary>
    private static unsafe void PlugInGamepad()
    {
        // Lets gamepad events through even when the window does not have the focus.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);
        var kind = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = 2,
            nbuttons = 4,
        };
        // Buttons and axes are set on the joystick beneath the opened gamepad, so this handle is
        // needed.
        SDL_Joystick* pad = SDL3.SDL_GetGamepadJoystick(SDL3.SDL_OpenGamepad(SDL3.SDL_AttachVirtualJoystick(&kind)));
        SDL3.SDL_UpdateJoysticks();
        SDL3.SDL_SetJoystickVirtualButton(pad, 0, true);
        SDL3.SDL_SetJoystickVirtualAxis(pad, 0, short.MaxValue);
        // About 6 percent of the full range, and negative because SDL counts upwards as negative.
        // The written Axes.Y shows what the engine makes of so small a movement.
        SDL3.SDL_SetJoystickVirtualAxis(pad, 1, -2000);
    }
}
