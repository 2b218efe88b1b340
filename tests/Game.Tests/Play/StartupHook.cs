using System.Collections;
using System.Reflection;
using System.Runtime.Loader;
using Rendmark.Game.Tests;
using Rendmark.Game.Tests.Play;

/// <summary>
/// Lets a script play a packaged program, which knows nothing of tests: the runtime calls this class, by its name, when
/// DOTNET_STARTUP_HOOKS names this assembly. RENDMARK_SCRIPT names the script.
/// </summary>
internal static class StartupHook
{
    public static void Initialize()
    {
        // Only what the package lacks is asked for here: the libraries of the tests.
        string folder = Path.GetDirectoryName(Assembly.GetExecutingAssembly().Location)!;
        AssemblyLoadContext.Default.Resolving += (context, name) =>
            Path.Combine(folder, name.Name + ".dll") is var file && File.Exists(file) ? context.LoadFromAssemblyPath(file) : null;
        StartScript();
    }

    private static void StartScript() => RealGame.Watch(Play((IEnumerator)ChildProgram
        .Find(Environment.GetEnvironmentVariable("RENDMARK_SCRIPT")!).Invoke(null, null)!));

    /// <summary>Tells tools/try-windows that the script came to its end.</summary>
    private static IEnumerator Play(IEnumerator script)
    {
        yield return script;
        Console.Write("played\n");
    }
}
