using Raylib_cs;
using Rendmark.Benchmarks.Play;

namespace Rendmark.Benchmarks.World;

/// <summary>A frame of the game beside an empty one, both 1280 x 720.</summary>
public abstract class FrameBenchmark : SideBySide
{
    protected FrameBenchmark()
    {
        LiveGame.Open();
        Display.IsSynced = false;
    }

    protected override string YardstickName => "an empty frame";

    protected override void Work()
    {
        // A game that nobody touches leaves frames out.
        FramePace.Wake();
        Window.RunFrame();
    }

    protected override void Yardstick()
    {
        NativeWindow.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        NativeWindow.ShowDrawing();
    }
}
