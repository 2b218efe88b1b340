using SkiaSharp;

namespace Rendmark.Workshop;

/// <summary>
/// The stain that marks a cell: an even ground and a brighter rim that fades inwards, so that the floor stays visible.
/// </summary>
public sealed class CellFrame : Recipe
{
    private const int Size = 128;

    /// <summary>How bright the ground is; a stain of middle grey would not be seen.</summary>
    public float Ground = 0.62f;

    public override byte[] Make()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        var grey = (byte)(Ground * 255);
        surface.Canvas.Clear(new SKColor(grey, grey, grey));
        for (int i = 0; i < 12; i++)
        {
            float inset = 5 + i * 2.2f;
            using var line = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = i == 0 ? 5 : 2.6f,
                Color = SKColors.White.WithAlpha((byte)(i == 0 ? 255 : 130 - i * 11)),
            };
            surface.Canvas.DrawRoundRect(new SKRect(inset, inset, Size - inset, Size - inset), 9, 9, line);
        }
        using SKImage image = surface.Snapshot();
        using SKData png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
