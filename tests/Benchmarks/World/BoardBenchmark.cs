using Raylib_cs;
using Rendmark.Pictures;

namespace Rendmark.Benchmarks.World;

/// <summary>A frame of a whole quest's board beside an empty one, 1280 x 720. Needs a screen, if only a virtual one.</summary>
public abstract class BoardBenchmark : Benchmark
{
    protected BoardBenchmark(int quality)
    {
        SampleQuest.Open(1280, 720);
        Display.Quality = quality;
    }

    protected override string Name => $"a frame of a board, {Display.QualityNames[Display.Quality]} quality";

    protected override string YardstickName => "an empty frame";

    protected override void Work() => Window.RunFrame();

    protected override void Yardstick()
    {
        NativeWindow.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        NativeWindow.ShowDrawing();
    }
}
