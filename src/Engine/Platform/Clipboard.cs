using Raylib_cs;

namespace Rendmark.Engine.Platform;

/// <summary>The text that players carry from program to program; without a window it stays in this one.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => Window.IsOpen ? Raylib.GetClipboardText_() ?? "" : field;
        set
        {
            field = value;
            if (Window.IsOpen) Raylib.SetClipboardText(value);
        }
    } = "";
}
