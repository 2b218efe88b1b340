// Runs all benchmarks, or those whose names hold one of the arguments. Build with -c Release.
using Rendmark.Benchmarks;
using Rendmark.Benchmarks.Start;

switch (args)
{
    case ["--open", nameof(BlankWindow)]: BlankWindow.Open(); break;
    case ["--open", nameof(TitleWindow)]: TitleWindow.Open(); break;
}
// Nobody waits for a window to close.
if (args is ["--open", _]) Environment.Exit(0);

var chosen = typeof(Benchmark).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Where(type => args.Length == 0 || args.Any(word => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(type => type.Name);
foreach (Type type in chosen) ((Benchmark)Activator.CreateInstance(type)!).Run();
