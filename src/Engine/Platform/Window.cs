using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Platform;

/// <summary>The one window of the program. It runs the frames and shows the world with the interface on top.</summary>
public static partial class Window
{
    /// <summary>What OpenGL calls itself where no graphics card does the drawing.</summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Software"];

    private static readonly WorldLayer World = new();

    private static bool s_hasFocus = true;
    private static bool s_isMinimised;
    private static bool s_showsWorld;
    private static bool s_isBlank;

    public static bool IsOpen { get; private set; }

    /// <summary>False when the processor draws the window.</summary>
    internal static bool HasGraphicsCard { get; private set; } = true;

    /// <summary>Opens the window as <see cref="Display"/> says. False when there is no screen to open it on.</summary>
    public static bool Open(string title, int width, int height)
    {
        KeepMemory();
        IsOpen = NativeWindow.Open(title, width, height, Display.IsFullScreen);
        if (!IsOpen) return false;
        s_isBlank = true;
        HasGraphicsCard = !SoftwareRenderers.Any(name => Gl.RendererName.Contains(name, StringComparison.OrdinalIgnoreCase));
        WindowGamepads.Start();
        FollowDisplay();
        FollowWindow();
        FramePace.Start();
        return true;
    }

    /// <summary>
    /// Runs frames until the program or the player ends it, then closes the window. A system that shuts down and a terminal that
    /// closes end it in the same way, so that nothing is lost.
    /// </summary>
    public static void Run()
    {
        using var shutDown = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInTime);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInTime);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInTime);
        while (!Application.IsQuitting)
        {
            RunFrame();
            FramePace.WaitForNextFrame();
        }
        Application.End();
        Close();
    }

    /// <summary>One frame without the wait after it. Draws only what has changed.</summary>
    public static void RunFrame()
    {
        float seconds = FramePace.BeginFrame();
        WindowInput.Read();
        FollowWindow();
        Application.Step(seconds);
        GpuTextures.CarryOutReleases();
        if (HasNewPicture()) Draw();
        else if (!WindowInput.IsBehind) EarlyUploads.CarryOn();
    }

    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        World.Dispose();
        Drawing.LeaveWindow();
        NativeWindow.Close();
        GpuTextures.Clear();
    }

    /// <summary>Says something in a box of the system, for when the program can't begin. Waits until it is closed.</summary>
    public static unsafe void ShowNotice(string text) =>
        SDL.SDL3.SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, ProgramFacts.ProductName, text, null);

    /// <summary>What the window would show now. Players don't see it, since it may lack what lies in front.</summary>
    internal static SKImage TakePicture()
    {
        DrawUnseen();
        return ReadPixels();
    }

    private static void QuitInTime(PosixSignalContext signal)
    {
        signal.Cancel = true;
        MainThread.Run(Application.Quit);
    }

    internal static void FollowDisplay()
    {
        if (!IsOpen) return;
        NativeWindow.SetSynced(Display.IsSynced);
        NativeWindow.SetAwake(Display.StaysAwake);
    }

    private static void FollowWindow()
    {
        s_isMinimised = Tell(s_isMinimised, NativeWindow.IsMinimised, Application.TellPause);
        s_hasFocus = Tell(s_hasFocus, NativeWindow.HasFocus, Application.TellFocus);
        Screen.DotsPerInch = NativeWindow.DotsPerInch;
        Cell size = NativeWindow.Size;
        if (!s_isMinimised) Screen.Resize(size.X, size.Y);
    }

    private static bool Tell(bool before, bool now, Action<bool> notice)
    {
        if (before != now) notice(now);
        return now;
    }

    private static bool HasNewPicture()
    {
        // Where drawing is slow, the rest of a tap doesn't wait for a picture of its first half.
        if (!FramePace.MustDraw && (!FramePace.MayDraw || WindowInput.IsBehind)) return false;
        bool hasChanged = Drawing.Compose() | World.HasChanged | s_showsWorld != World.IsVisible;
        // The first scene may not be there yet, and a picture of nothing would only hold it up.
        if (s_isBlank && Drawing.IsEmpty && !World.IsVisible && !FramePace.MustDraw) return false;
        return !s_isMinimised && (hasChanged || FramePace.MustDraw || WindowInput.WasUncovered);
    }

    private static void Draw()
    {
        long start = Stopwatch.GetTimestamp();
        s_isBlank = false;
        DrawUnseen();
        TimeSpan work = Stopwatch.GetElapsedTime(start);
        NativeWindow.ShowDrawing();
        // Software OpenGL does most of its work while showing; a graphics card only waits for the monitor there.
        FramePace.NoteDrawing(HasGraphicsCard ? work : Stopwatch.GetElapsedTime(start));
    }

    private static void DrawUnseen()
    {
        NativeWindow.BeginDrawing();
        s_showsWorld = World.IsVisible;
        if (s_showsWorld)
        {
            WindowPresenter.Clear(PixelBoxes.WholeScreen);
            World.Draw();
        }
        else World.ForgetFormerScene();
        Drawing.PresentInWindow(s_showsWorld);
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
    /// four fifths of a frame. So the heap keeps what is free. Pictures lie beside it, and all threads share two heaps
    /// instead of having one each: otherwise a long evening leaves hundreds of megabytes free that fit nothing new.
    /// </summary>
    private static void KeepMemory()
    {
        const int trimThreshold = -1, mapThreshold = -3, mostHeaps = -8;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetMemoryOption(trimThreshold, 256 << 20);
            _ = SetMemoryOption(mapThreshold, 128 << 10);
            _ = SetMemoryOption(mostHeaps, 2);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which has no such habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetMemoryOption(int option, int value);
}
