using System.Collections;
using System.Diagnostics;
using System.Reflection;
using System.Text;

namespace Rendmark.Game.Tests.Play;

/// <summary>
/// The program as players start it: a process of its own on a virtual screen, with the packs that ship. A script runs in
/// its frames, looks at the screen and plays.
/// </summary>
public static class RealGame
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <summary>In the new process: starts the script, then the program, which runs it.</summary>
    public static int Run(IEnumerator script, string[] arguments)
    {
        Watch(script);
        return (int)Assembly.Load("Rendmark").EntryPoint!.Invoke(null, [arguments])!;
    }

    /// <summary>Lets a script begin with the program's first frame, and ends the program after it.</summary>
    public static void Watch(IEnumerator script) => RoutineRunner.Start(WatchRoutine(script));

    /// <summary>The complaints that are worse than a warning.</summary>
    public static IEnumerable<string> ErrorsOf(string[] complaints) =>
        complaints.Where(line => !line.StartsWith($"{LogSeverity.Warning}:", StringComparison.Ordinal));

    /// <summary>Plays a script, which is a public static method, to its end. Gives back what the program complained about.</summary>
    /// <param name="server">The address that content comes from; empty for none.</param>
    /// <param name="accounts">The file with the settings of an account service; empty for none.</param>
    public static string[] Play(Func<IEnumerator> script, string dataFolder, string server = "", string size = "1280x720",
        string accounts = "")
    {
        var start = new ProcessStartInfo("xvfb-run")
        {
            ArgumentList =
            {
                "-a", "-s", "-screen 0 1920x1920x24", "dotnet", typeof(RealGame).Assembly.Location,
                ChildProgram.GetName(script), "--size", size,
            },
            Environment = { ["XDG_DATA_HOME"] = dataFolder, ["RENDMARK_CONTENT_SERVER"] = server,
                ["RENDMARK_ACCOUNT_SETTINGS"] = accounts },
            RedirectStandardError = true,
        };
        using Process game = Process.Start(start)!;
        var log = new StringBuilder();
        game.ErrorDataReceived += (_, line) => log.AppendLine(line.Data);
        game.BeginErrorReadLine();
        if (!game.WaitForExit(Patience)) game.Kill(entireProcessTree: true);
        game.WaitForExit();
        string[] complaints = log.ToString().Split('\n', StringSplitOptions.TrimEntries)
            .Where(line => Enum.GetNames<LogSeverity>().Any(severity => line.StartsWith(severity + ":"))).ToArray();
        if (game.ExitCode != 0) Assert.Fail($"The game ended with {game.ExitCode}.\n{log}");
        return complaints;
    }

    private static IEnumerator WatchRoutine(IEnumerator script)
    {
        try
        {
            yield return Wait.Frame;
            yield return script;
            Application.Quit();
        }
        finally
        {
            // Whatever broke the script off is in the log. A player may also have ended the game.
            if (!Application.IsQuitting) Environment.Exit(3);
        }
    }
}
