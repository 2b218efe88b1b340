using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>A picture without anything sharp in it, so that few pixels are enough for it.</summary>
internal sealed class BlurredPicture(SKImage source) : PixelTexture
{
    private const int Rows = 270;

    // Of a screen that is 1080 high it would be seven pixels.
    private const float Softness = 7 / 4f;

    public override int Width => source.Width;

    public override int Height => source.Height;

    internal override bool IsQuick => true;

    public static BlurredPicture Behind(Graphic front) =>
        new(Drawing.TakeBehind(front, Math.Max(1, Screen.Width * Rows / Screen.Height), Rows));

    private protected override void MakePixels(SKPixmap memory)
    {
        using var surface = SKSurface.Create(memory);
        surface.Canvas.Clear();
        using SKImageFilter blur = SKImageFilter.CreateBlur(Softness, Softness, SKShaderTileMode.Clamp);
        using var soft = new SKPaint { ImageFilter = blur };
        surface.Canvas.DrawImage(source, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), soft);
    }
}
