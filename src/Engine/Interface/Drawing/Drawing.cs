using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Knows what the interface shows, and whether it has changed: a still screen is not drawn again.</summary>
public static class Drawing
{
    /// <summary>What lies behind everything: the night.</summary>
    internal static readonly SKColor Ground = new(0x0A, 0x12, 0x16);

    private static readonly DrawList Shown = new();
    private static readonly KeptScreen Kept = new();
    private static readonly Composer Composer = new(Shown);

    private static int s_composedVersion = -1;

    /// <summary>
    /// Whether anybody sees what is drawn. A test that plays without looking turns this off, and is spared all the painting. An open
    /// window is always seen.
    /// </summary>
    internal static bool IsSeen { get => field || Window.IsOpen; set; } = true;

    /// <summary>Counts the changes of what is shown, and of what takes the pointer.</summary>
    internal static int Version { get; private set; }

    internal static bool IsEmpty => Shown.Runs.IsEmpty;

    /// <summary>The interface covers the whole screen, as the scenes of a story do.</summary>
    internal static bool HidesWorld => Shown.HidesWorld;

    /// <summary>Something looks or stands differently from now on.</summary>
    public static void Touch() => Version++;

    /// <summary>Brings the list of what is shown up to date; false when it was.</summary>
    internal static bool Compose()
    {
        if (PaintShop.Collect() || Canvas.CamerasMoved()) Touch();
        if (Version == s_composedVersion) return false;
        s_composedVersion = Version;
        Composer.Compose();
        return true;
    }

    /// <summary>Shows the interface in the window, between the beginning and the end of a frame.</summary>
    internal static void PresentInWindow(bool isOverWorld)
    {
        if (!isOverWorld)
        {
            Kept.Show(Shown);
            return;
        }
        // It would hold the pictures of the last scene until the next one without a world.
        Kept.Dispose();
        WindowPresenter.Draw(Shown, PixelBoxes.WholeScreen);
    }

    internal static void LeaveWindow() => Kept.Dispose();

    /// <summary>What lies behind a graphic, made smaller. Whatever stands in front of it may be gone before it is.</summary>
    internal static SKImage TakeBehind(Graphic front, int width, int height)
    {
        Composer.Compose(front);
        s_composedVersion = -1;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(width / (float)Screen.Width, height / (float)Screen.Height);
        if (Window.IsOpen)
        {
            using SKImage whole = Window.TakePicture();
            surface.Canvas.DrawImage(whole, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        else CanvasPresenter.Draw(Shown, surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Brings the list up to date with everything painted, however long that takes.</summary>
    internal static void Finish()
    {
        do Compose();
        while (PaintShop.Finish());
    }

    /// <summary>Draws the interface with everything painted.</summary>
    internal static void Present(SKCanvas canvas)
    {
        Finish();
        CanvasPresenter.Draw(Shown, canvas);
    }
}
