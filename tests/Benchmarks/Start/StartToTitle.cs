using System.Diagnostics;

namespace Rendmark.Benchmarks.Start;

/// <summary>
/// What players wait for when they start the game: from the process to the title screen, with all packs in the cache and
/// without the splash. Both programs are processes of their own, published ready-to-run as the game is.
/// </summary>
public sealed class StartToTitle : SideBySide
{
    private readonly string _program = Publish();

    protected override string Name => "start to title";

    protected override string YardstickName => "a blank Raylib window from .NET";

    protected override double Goal => 2.5;

    protected override void Work() => Run(_program, "--open", nameof(TitleWindow));

    protected override void Yardstick() => Run(_program, "--open", nameof(BlankWindow));

    private static string Publish()
    {
        string root = Path.GetDirectoryName(Folders.FindAround("Rendmark.slnx"))!, folder = Path.Combine(root, "build", "benchmarks");
        Run("dotnet", "publish", Path.Combine(root, "tests", "Benchmarks"), "-o", folder, "-c", "Release", "-v", "quiet",
            "--use-current-runtime", "--self-contained", "false", "--artifacts-path", Path.Combine(root, "build", "artifacts"),
            "-p:PublishReadyToRun=true");
        return Path.Combine(folder, Path.GetFileName(Environment.ProcessPath!));
    }

    private static void Run(string program, params string[] words)
    {
        var start = new ProcessStartInfo(program, words);
        // As ./play starts the game.
        start.Environment["GLIBC_TUNABLES"] = "glibc.malloc.hugetlb=1";
        using Process run = Process.Start(start)!;
        run.WaitForExit();
        if (run.ExitCode != 0) throw new InvalidOperationException($"{program} {words[0]} {words[1]} ended with {run.ExitCode}.");
    }
}
