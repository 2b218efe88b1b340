using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Rendmark.Engine.Platform;

/// <summary>Tells the system now and then that somebody is there.</summary>
internal static partial class ScreenWaker
{
    private const uint SystemRequired = 1, DisplayRequired = 2;

    /// <summary>Shorter than any sleep setting that players choose.</summary>
    private const float SecondsBetweenTouches = 50;

    private static float s_nextTouch;

    /// <summary>Called once a frame while the window is open.</summary>
    public static void Run()
    {
        if (!Display.StaysAwake || Clock.RealNow < s_nextTouch) return;
        s_nextTouch = Clock.RealNow + SecondsBetweenTouches;
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(SystemRequired | DisplayRequired);
        else if (OperatingSystem.IsMacOS()) Start("caffeinate", "-u", "-t", "60");
        else Start("xdg-screensaver", "reset");
    }

    private static void Start(string command, params string[] arguments)
    {
        try
        {
            // Redirected, so that its complaints don't end in ours.
            Process.Start(new ProcessStartInfo(command, arguments) { RedirectStandardError = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            Log.Info($"The screen may go dark: there is no {command} here.");
            Display.StaysAwake = false;
        }
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);
}
