using SkiaSharp;

namespace Rendmark.FilmCutter;

/// <summary>One slow move of the camera over layers, the rearmost first.</summary>
internal sealed record Shot(View From, View To, Layer[] Layers)
{
    /// <param name="canvas">Has the size 1920 by 1080.</param>
    /// <param name="part">From 0 at the beginning of the shot to 1 at its end.</param>
    public void Draw(SKCanvas canvas, float part)
    {
        View view = From.Towards(To, part);
        canvas.Save();
        canvas.DrawColor(SKColors.Black);
        canvas.Translate(960, 540);
        canvas.Scale(view.Zoom);
        canvas.Translate(-view.X, -view.Y);
        foreach (Layer layer in Layers) layer.Draw(canvas, part);
        canvas.Restore();
        ShadeForSubtitles(canvas);
    }

    private static void ShadeForSubtitles(SKCanvas canvas)
    {
        using var shade = SKShader.CreateLinearGradient(
            new(0, 780), new(0, 1080), [SKColors.Black.WithAlpha(0), SKColors.Black.WithAlpha(215)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, IsDither = true };
        canvas.DrawRect(0, 780, 1920, 300, paint);
    }
}
