using System.ComponentModel;
using System.Diagnostics;

namespace Rendmark.Benchmarks;

/// <summary>Most benchmarks need a window; where there is no screen, a virtual one takes its place.</summary>
internal static class Screens
{
    public static bool IsMissing => OperatingSystem.IsLinux()
        && Environment.GetEnvironmentVariable("DISPLAY") == null && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") == null;

    /// <summary>Starts this program once more, and returns its exit code.</summary>
    public static int RunOnVirtualOne(string[] args)
    {
        try
        {
            using Process run = Process.Start("xvfb-run", ["-a", "-s", "-screen 0 1920x1080x24", Environment.ProcessPath!, .. args]);
            run.WaitForExit();
            return run.ExitCode;
        }
        catch (Win32Exception)
        {
            Console.Error.WriteLine("There is no screen here. Install the package xvfb, which brings a virtual one, and try again.");
            return 2;
        }
    }
}
