using Raylib_cs;

namespace Rendmark.Benchmarks.Start;

/// <summary>The least that a program with a window can do.</summary>
public static class BlankWindow
{
    public static void Open()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1920, 1080, "Blank");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.EndDrawing();
    }
}
