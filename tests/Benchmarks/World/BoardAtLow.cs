namespace Rendmark.Benchmarks.World;

/// <summary>Without a graphics card 30 frames a second must be left, so 33 ms is the limit.</summary>
public sealed class BoardAtLow() : BoardBenchmark(quality: 0)
{
    protected override double Goal => 16;
}
