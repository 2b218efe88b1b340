namespace Rendmark.Benchmarks.World;

/// <summary>Meant for a graphics card; without one it shows at least that nothing became slower.</summary>
public sealed class BoardAtHigh() : BoardBenchmark(quality: 2)
{
    protected override double Goal => 150;
}
