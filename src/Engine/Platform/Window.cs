using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Platform;

/// <summary>The one window of the program. It runs the frames and shows the world with the interface on top.</summary>
public static partial class Window
{
    private const int LeastWidth = 800, LeastHeight = 600;

    /// <summary>After a long halt the game goes on where it was, instead of leaping.</summary>
    private const float LongestFrame = 0.25f;

    /// <summary>Loading goes on from frame to frame, so these must not be waited for.</summary>
    private const double ShortestFrame = 0.001;

    /// <summary>Events are fetched this often while a frame has time left, or a quick click would be lost.</summary>
    private const double LongestNap = 0.004;

    /// <summary>A part that another window covered may come back empty, and no system tells reliably.</summary>
    private static readonly TimeSpan LongestWithoutDrawing = TimeSpan.FromSeconds(1);

    /// <summary>
    /// A loading screen stands still for this many times as long as it takes to draw: slow computers need the time for
    /// loading.
    /// </summary>
    private const int LoadingPause = 5;

    private static readonly WorldLayer World = new();

    private static long s_frameStart;
    private static long s_lastDrawing;
    private static TimeSpan s_drawingTime;
    private static bool s_hasFocus = true;
    private static bool s_isMinimised;
    private static bool s_showsWorld;

    /// <summary>What OpenGL calls itself where no graphics card does the drawing.</summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Software"];

    public static bool IsOpen { get; private set; }

    /// <summary>False when the processor draws the window.</summary>
    internal static bool HasGraphicsCard { get; private set; } = true;

    internal static Cell MonitorSize
    {
        get
        {
            int monitor = Raylib.GetCurrentMonitor();
            return new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }
    }

    /// <summary>Opens the window as <see cref="Display"/> says. False when there is no screen to open it on.</summary>
    public static bool Open(string title, int width, int height)
    {
        KeepMemory();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | (Display.IsSynced ? ConfigFlags.VSyncHint : 0));
        Raylib.InitWindow(width, height, title);
        IsOpen = Raylib.IsWindowReady();
        if (!IsOpen)
        {
            Log.Error("No window can be opened: there is no screen, or it lacks OpenGL 3.3.");
            return false;
        }
        HasGraphicsCard = !SoftwareRenderers.Any(name => Gl.RendererName.Contains(name, StringComparison.OrdinalIgnoreCase));
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(LeastWidth, LeastHeight);
        if (Display.IsFullScreen) Resize(width, height);
        FollowWindow();
        s_frameStart = Stopwatch.GetTimestamp();
        return true;
    }

    /// <summary>Runs frames until the program or the player ends it, then closes the window.</summary>
    public static void Run()
    {
        while (!Application.IsQuitting)
        {
            RunFrame();
            WaitForNextFrame();
        }
        Application.End();
        Close();
    }

    /// <summary>One frame without the wait after it. Draws only what has changed.</summary>
    public static void RunFrame()
    {
        float seconds = (float)Stopwatch.GetElapsedTime(s_frameStart).TotalSeconds;
        s_frameStart = Stopwatch.GetTimestamp();
        FollowWindow();
        if (Raylib.WindowShouldClose()) Application.Quit();
        Application.Step(MathF.Min(seconds, LongestFrame));
        ScreenWaker.Run();

        TimeSpan sinceDrawing = Stopwatch.GetElapsedTime(s_lastDrawing);
        bool canWait = LoadBudget.IsUrgent && sinceDrawing < s_drawingTime * LoadingPause;
        bool hasChanged = !canWait && Drawing.Compose() | World.HasChanged | s_showsWorld != World.IsVisible;
        if (!s_isMinimised && (hasChanged || sinceDrawing > LongestWithoutDrawing)) Draw();
        else FetchEvents();
    }

    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        World.Dispose();
        Drawing.LeaveWindow();
        Raylib.CloseWindow();
        GpuTextures.Clear();
    }

    /// <summary>What the window shows, drawn once more.</summary>
    internal static SKImage TakePicture()
    {
        SKImage? picture = null;
        Draw(() => picture = ReadPixels());
        return picture!;
    }

    internal static void FollowDisplay()
    {
        if (!IsOpen) return;
        if (Display.IsSynced) Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }

    internal static void Resize(int width, int height)
    {
        if (Display.IsFullScreen != Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode)) Raylib.ToggleBorderlessWindowed();
        if (!Display.IsFullScreen) Raylib.SetWindowSize(width, height);
    }

    private static void FollowWindow()
    {
        s_isMinimised = Tell(s_isMinimised, Raylib.IsWindowMinimized(), Application.TellPause);
        s_hasFocus = Tell(s_hasFocus, Raylib.IsWindowFocused(), Application.TellFocus);
        if (!s_isMinimised) Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    private static bool Tell(bool before, bool now, Action<bool> notice)
    {
        if (before != now) notice(now);
        return now;
    }

    private static void Draw(Action? beforeShowing = null)
    {
        long start = Stopwatch.GetTimestamp();
        GpuTextures.CarryOutReleases();
        Raylib.BeginDrawing();
        s_showsWorld = World.IsVisible;
        if (s_showsWorld)
        {
            WindowPresenter.Clear(PixelBoxes.WholeScreen);
            World.Draw();
        }
        Drawing.PresentInWindow(s_showsWorld);
        beforeShowing?.Invoke();
        // Shows the picture and fetches the events.
        Raylib.EndDrawing();
        WindowInput.Read();
        s_lastDrawing = Stopwatch.GetTimestamp();
        s_drawingTime = Stopwatch.GetElapsedTime(start, s_lastDrawing);
    }

    private static void FetchEvents()
    {
        Raylib.PollInputEvents();
        WindowInput.Read();
    }

    private static void WaitForNextFrame()
    {
        double period = LoadBudget.IsUrgent ? ShortestFrame : 1.0 / Display.FrameRate;
        while (period - Stopwatch.GetElapsedTime(s_frameStart).TotalSeconds is > 0 and var left)
        {
            Raylib.WaitTime(Math.Min(left, LongestNap));
            FetchEvents();
        }
    }

    private static unsafe SKImage ReadPixels()
    {
        var info = new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        byte* pixels = Rlgl.ReadScreenPixels(info.Width, info.Height);
        try
        {
            return SKImage.FromPixelCopy(info, (nint)pixels);
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    /// <summary>
    /// Software OpenGL would hand memory back to the system and fetch it again at every change of texture, which takes
    /// four fifths of a frame. So large pieces come from the heap, and the heap keeps what is free.
    /// </summary>
    private static void KeepMemory()
    {
        const int trimThreshold = -1, mapThreshold = -3;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetMemoryOption(trimThreshold, 256 << 20);
            _ = SetMemoryOption(mapThreshold, 32 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which has no such habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetMemoryOption(int option, int value);
}
