using System.Diagnostics;

namespace Rendmark.Benchmarks.Start;

/// <summary>
/// What players wait for when they start the game: from the process to the title screen, with all packs in the cache and
/// without the splash. Both programs are processes of their own; publish this one ready-to-run, as the game is.
/// </summary>
public sealed class StartToTitle : Benchmark
{
    protected override string Name => "start to title";

    protected override string YardstickName => "a blank Raylib window from .NET";

    protected override double Goal => 2.5;

    protected override void Work() => Run(nameof(TitleWindow));

    protected override void Yardstick() => Run(nameof(BlankWindow));

    private static void Run(string window)
    {
        using Process program = Process.Start(Environment.ProcessPath!, ["--open", window]);
        program.WaitForExit();
        if (program.ExitCode != 0) throw new InvalidOperationException($"{window} ended with {program.ExitCode}.");
    }
}
