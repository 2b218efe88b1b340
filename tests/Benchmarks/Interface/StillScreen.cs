/*
 * Compares a frame of the unchanged screen with one that is only cleared and shown; a fifth of
 * that is the goal.
 */
namespace Rendmark.Benchmarks.Interface;

public sealed class StillScreen : WindowBenchmark
{
    protected override string Name => "a frame in which nothing changes";

    protected override string YardstickName => "an empty frame";

    protected override double Goal => 0.2;

    protected override void Work() => Window.RunFrame();

    protected override void Yardstick()
    {
        BeginEmptyFrame();
        NativeWindow.ShowDrawing();
    }
}
