using System.Runtime.InteropServices;
using Raylib_cs;
using SDL;
using static SDL.SDL3;

namespace Rendmark.Engine.Platform;

/// <summary>The system's window with its OpenGL context. SDL owns both; Raylib only draws into them. All sizes are in pixels.</summary>
internal static unsafe class NativeWindow
{
    private const int LeastWidth = 600, LeastHeight = 600;

    private static SDL_Window* s_window;
    private static SDL_GLContextState* s_context;

    public static bool IsMinimised => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public static bool HasFocus => Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    /// <summary>Pixels for each point, in which the system measures windows and the mouse: 2 on a dense screen.</summary>
    public static float Density => SDL_GetWindowPixelDensity(s_window) is > 0 and var density ? density : 1;

    /// <summary>Systems tell no true number, only how much they enlarge what was made for 96.</summary>
    public static float DotsPerInch => 96 * SDL_GetWindowDisplayScale(s_window);

    public static Cell Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(s_window, &width, &height);
            return new(width, height);
        }
    }

    /// <summary>Where the upper left corner lies on the desktop, in points.</summary>
    public static Cell Corner
    {
        get
        {
            int x, y;
            SDL_GetWindowPosition(s_window, &x, &y);
            return new(x, y);
        }
    }

    public static Cell MonitorSize
    {
        get
        {
            SDL_DisplayMode* mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(s_window));
            return mode == null ? Size : new((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density));
        }
    }

    /// <summary>False, with the reason in the log, when there is no screen or it can't draw what we need.</summary>
    public static bool Open(string title, int width, int height, bool isFullScreen)
    {
        SetHints();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || !Create(title, width, height, isFullScreen))
        {
            Log.Error($"No window can be opened: there is no screen, or it lacks OpenGL 3.3. {SDL_GetError()}");
            SDL_Quit();
            return false;
        }
        SDL_SetWindowMinimumSize(s_window, LeastWidth, LeastHeight);
        if (Density != 1) Resize(width, height, isFullScreen);
        // Always on: letters typed right after a click into a field arrive before the field knows that it is selected.
        SDL_StartTextInput(s_window);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((delegate* unmanaged<byte*, nint>)&FindOpenGlCall);
        Rlgl.GlInit(width, height);
        return true;
    }

    public static void Close()
    {
        Rlgl.GlClose();
        SDL_GL_DestroyContext(s_context);
        SDL_DestroyWindow(s_window);
        s_window = null;
        SDL_Quit();
    }

    /// <summary>Full screen means a window without a border; the monitor keeps its mode.</summary>
    public static void Resize(int width, int height, bool isFullScreen)
    {
        SDL_SetWindowFullscreen(s_window, isFullScreen);
        if (!isFullScreen) SDL_SetWindowSize(s_window, (int)(width / Density), (int)(height / Density));
    }

    public static void SetSynced(bool isSynced) => SDL_GL_SetSwapInterval(isSynced ? 1 : 0);

    public static void SetAwake(bool staysAwake) => _ = staysAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();

    /// <summary>Hides the cursor and keeps it inside the window, or lets it go.</summary>
    public static void SetCaptured(bool isCaptured)
    {
        _ = isCaptured ? SDL_HideCursor() : SDL_ShowCursor();
        SDL_SetWindowMouseGrab(s_window, isCaptured);
    }

    /// <summary>Lets flat drawing count in pixels from the upper left corner.</summary>
    public static void BeginDrawing()
    {
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.LoadIdentity();
        Rlgl.Ortho(0, Screen.Width, Screen.Height, 0, 0, 1);
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.LoadIdentity();
    }

    public static void ShowDrawing()
    {
        Rlgl.DrawRenderBatchActive();
        SDL_GL_SwapWindow(s_window);
    }

    private static void SetHints()
    {
        SDL_SetAppMetadata(ProgramFacts.ProductName, ProgramFacts.Version, "rendmark");
        // Asking for Wayland where there is none makes its library complain.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") == null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        // The click that brings the window to the front counts too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // TouchScreen moves the pointer with the first finger itself, and a pen is a mouse.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
    }

    private static bool Create(string title, int width, int height, bool isFullScreen)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        // With alpha, some desktops would shine through the picture.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | (isFullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0);
        s_window = SDL_CreateWindow(title, width, height, flags);
        s_context = s_window == null ? null : SDL_GL_CreateContext(s_window);
        return s_context != null;
    }

    private static bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(s_window) & flag) != 0;

    [UnmanagedCallersOnly]
    private static nint FindOpenGlCall(byte* name) => SDL_GL_GetProcAddress(name);
}
