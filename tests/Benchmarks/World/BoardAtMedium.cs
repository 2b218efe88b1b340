namespace Rendmark.Benchmarks.World;

/// <summary>Meant for a small graphics card; without one it shows at least that nothing became slower.</summary>
public sealed class BoardAtMedium() : BoardBenchmark(quality: 1)
{
    protected override double Goal => 45;
}
