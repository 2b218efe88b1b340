namespace Rendmark.Engine.Platform;

/// <summary>How players want the program to be shown. The window follows at once; without one the wishes are kept.</summary>
public static class Display
{
    private const int DefaultFrameRate = 60;

    private static readonly Cell[] UsualSizes =
        [new(1280, 720), new(1366, 768), new(1600, 900), new(1920, 1080), new(2560, 1440), new(3440, 1440), new(3840, 2160)];

    private static int s_frameRate = 30;

    /// <summary>From the simplest to the finest.</summary>
    public static IReadOnlyList<string> QualityNames { get; } = ["Low", "Medium", "High"];

    /// <summary>The place of the present quality among the names.</summary>
    public static int Quality { get; set => field = Numbers.Clamp(value, 0, QualityNames.Count - 1); } = 2;

    /// <summary>The level for players who chose none: the finest, or the only one that stays smooth without a graphics card.</summary>
    public static int UsualQuality => Window.HasGraphicsCard ? QualityNames.Count - 1 : 0;

    /// <summary>Frames a second. -1 asks for the usual rate, never for an unlimited one.</summary>
    public static int FrameRate
    {
        get => s_frameRate;
        set => s_frameRate = value > 0 ? value : DefaultFrameRate;
    }

    /// <summary>Shows a frame only when the screen begins a new picture, so that none is torn.</summary>
    public static bool IsSynced
    {
        get;
        set
        {
            field = value;
            Window.FollowDisplay();
        }
    } = true;

    /// <summary>Keeps the screen from going dark while players look at the table instead of touching the mouse.</summary>
    public static bool StaysAwake
    {
        get;
        set
        {
            field = value;
            Window.FollowDisplay();
        }
    }

    /// <summary>Fills the screen with a window without a border.</summary>
    public static bool IsFullScreen { get; private set; }

    /// <summary>Set when the program was started with a size of its own: then the player's choice waits for the next start.</summary>
    public static bool HoldsSize { get; set; }

    /// <summary>The whole screen, of which a window is a part.</summary>
    public static Cell ScreenSize => Window.IsOpen ? NativeWindow.MonitorSize : new(Screen.Width, Screen.Height);

    /// <summary>The sizes to offer for the window, the screen's own last.</summary>
    public static IEnumerable<Cell> Sizes
    {
        get
        {
            Cell screen = ScreenSize;
            return UsualSizes.Where(size => size != screen && size.X <= screen.X && size.Y <= screen.Y).Append(screen);
        }
    }

    /// <summary>Full screen the size is always the screen's.</summary>
    public static void SetSize(int width, int height, bool isFullScreen)
    {
        if (HoldsSize) return;
        IsFullScreen = isFullScreen;
        if (Window.IsOpen) NativeWindow.Resize(width, height, isFullScreen);
        else Screen.Resize(width, height);
    }
}
