using Xunit.Abstractions;

namespace Rendmark.Support;

/// <summary>Random numbers that differ in each run of a test and can be had again.</summary>
public static class Chance
{
    /// <summary>A failed test shows its seed; the variable TEST_SEED repeats it.</summary>
    public static Random For(ITestOutputHelper output)
    {
        int seed = int.TryParse(Environment.GetEnvironmentVariable("TEST_SEED"), out int wanted) ? wanted : Random.Shared.Next();
        output.WriteLine($"TEST_SEED={seed}");
        return new Random(seed);
    }
}
