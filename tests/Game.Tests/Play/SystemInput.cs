using System.Diagnostics;
using System.Numerics;

namespace Rendmark.Game.Tests.Play;

/// <summary>The mouse and the keys of the system, worked by xdotool: the program can't tell them from a player's.</summary>
public static class SystemInput
{
    public static void MoveTo(Vector2 place)
    {
        Cell corner = NativeWindow.Corner;
        Run("mousemove", $"{corner.X + (int)place.X}", $"{corner.Y + (int)(Screen.Height - 1 - place.Y)}");
    }

    /// <summary>Press and release in the same moment, as a touchpad sends them.</summary>
    public static void Tap() => Run("click", "--delay", "0", "1");

    public static void Press() => Run("mousedown", "1");

    public static void Release() => Run("mouseup", "1");

    public static void Type(string text) => Run("type", text);

    private static void Run(params string[] words)
    {
        // Under Wine the tool is outside; tools/try-windows runs these lines.
        if (OperatingSystem.IsWindows())
        {
            Console.Write($"xdotool\t{string.Join('\t', words)}\n");
            return;
        }
        using Process tool = Process.Start("xdotool", words);
        tool.WaitForExit();
    }
}
