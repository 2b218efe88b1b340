using static SDL.SDL3;

namespace Rendmark.Engine.Platform;

/// <summary>The text that players carry from program to program; without a window it stays in this one.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => Window.IsOpen ? SDL_GetClipboardText() ?? "" : field;
        set
        {
            field = value;
            if (Window.IsOpen) SDL_SetClipboardText(value);
        }
    } = "";
}
