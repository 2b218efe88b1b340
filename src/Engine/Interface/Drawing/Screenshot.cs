using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Saves what players see. Without a window, or in another size than its own, that is the interface alone.</summary>
public static class Screenshot
{
    /// <summary>Saves a PNG of the program as it looks on a screen of this size.</summary>
    public static void Save(string path, int width, int height)
    {
        bool isInWindow = Window.IsOpen && Screen.Size == new Vector2(width, height);
        using SKImage image = isInWindow ? TakeFromWindow() : Take(width, height);
        using SKData data = image.Encode(SKEncodedImageFormat.Png, 100);
        using FileStream file = File.Create(path);
        data.SaveTo(file);
    }

    internal static SKImage Take(int width, int height)
    {
        (int oldWidth, int oldHeight) = (Screen.Width, Screen.Height);
        Resize(width, height);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(Drawing.Ground);
        Drawing.Present(surface.Canvas);
        Resize(oldWidth, oldHeight);
        return surface.Snapshot();
    }

    private static SKImage TakeFromWindow()
    {
        Drawing.Finish();
        return Window.TakePicture();
    }

    private static void Resize(int width, int height)
    {
        Screen.Resize(width, height);
        Canvas.FollowScreen();
        LayoutRect.LayOutAll();
    }
}
