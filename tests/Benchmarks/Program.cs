// Runs all benchmarks, or those whose names hold one of the arguments, each in a process of its own: the game's services
// are static. Build with -c Release.
using System.Diagnostics;
using Rendmark.Benchmarks;
using Rendmark.Benchmarks.Start;

Folders.Data = Path.Combine(Path.GetTempPath(), "rendmark-benchmark");
switch (args)
{
    case ["--open", nameof(BlankWindow)]: BlankWindow.Open(); break;
    case ["--open", nameof(TitleWindow)]: TitleWindow.Open(); break;
    case ["--run", var name]: ((Benchmark)Activator.CreateInstance(Find(name).First(type => type.Name == name))!).Run(); break;
    default: return Screens.IsMissing ? Screens.RunOnVirtualOne(args) : RunAll();
}
// Nobody waits for a window to close.
Environment.Exit(0);
return 0;

int RunAll()
{
    if (!Packs.AreBuilt()) return 1;
    foreach (Type type in args.DefaultIfEmpty("").SelectMany(Find).Distinct().OrderBy(type => type.FullName))
    {
        using Process run = Process.Start(Environment.ProcessPath!, ["--run", type.Name]);
        run.WaitForExit();
        if (run.ExitCode != 0) Console.WriteLine($"FAIL {type.Name} ended with {run.ExitCode}.");
    }
    if (Directory.Exists(Folders.Data)) Directory.Delete(Folders.Data, recursive: true);
    return 0;
}

static IEnumerable<Type> Find(string word) => typeof(Benchmark).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Where(type => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase));
