using Raylib_cs;

namespace Rendmark.Benchmarks.Start;

/// <summary>The least that a program with a window can do.</summary>
public static class BlankWindow
{
    public static void Open()
    {
        NativeWindow.Open("Blank", 1920, 1080, isFullScreen: false);
        NativeWindow.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        NativeWindow.ShowDrawing();
    }
}
