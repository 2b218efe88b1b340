namespace Rendmark.Benchmarks;

/// <summary>One row of the table: a figure, its yardstick from the same run, and the goal.</summary>
public abstract class Benchmark
{
    public abstract void Run();

    /// <param name="value">What was measured, with its unit.</param>
    /// <param name="share">The value as a share of the yardstick.</param>
    /// <param name="limit">What else is limited, and how it came out.</param>
    protected static void Print(string name, string value, string yardstick, double share, double goal, string limit = "",
        bool isKept = true)
    {
        string verdict = share <= goal && isKept ? "ok  " : "SLOW";
        Console.WriteLine($"{verdict} {name,-44} {value,16}   {yardstick,-52} {share,6:0.00} x (goal {goal:0.00})  {limit}".TrimEnd());
    }
}
