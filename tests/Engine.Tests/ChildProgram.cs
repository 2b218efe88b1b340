using System.Diagnostics;
using Rendmark.Engine.Tests.Platform;
using Rendmark.Engine.Tests.Storage;
using Rendmark.Engine.Tests.World;

namespace Rendmark.Engine.Tests;

/// <summary>What tests run in a process of its own: work that gets killed, and everything that needs a window.</summary>
public static class ChildProgram
{
    private static readonly Dictionary<string, Action<string>> Jobs = new()
    {
        [nameof(Scribbler)] = Scribbler.Scribble,
        [nameof(PresenterComparison)] = PresenterComparison.Run,
        [nameof(HastyHands)] = HastyHands.Run,
        [nameof(WorldInWindow)] = WorldInWindow.Run,
    };

    public static void Main(string[] args)
    {
        if (args.Length == 2) Jobs[args[0]](args[1]);
    }

    public static Process Start(string job, string argument) =>
        Process.Start("dotnet", [typeof(ChildProgram).Assembly.Location, job, argument]);

    /// <summary>Runs a job on a virtual screen and waits for its end.</summary>
    public static int RunOnScreen(string job, string argument)
    {
        using Process screen = Process.Start(
            "xvfb-run", ["-a", "-s", "-screen 0 1280x1024x24", "dotnet", typeof(ChildProgram).Assembly.Location, job, argument]);
        screen.WaitForExit();
        return screen.ExitCode;
    }
}
