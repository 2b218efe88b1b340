using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Small marks that several painters need.</summary>
internal static class Marks
{
    /// <summary>An arrow head that points to the right, or turned by degrees.</summary>
    public static void Chevron(SKCanvas canvas, float x, float y, float size, SKColor color, float turn = 0)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-size * 0.5f, -size);
        builder.LineTo(size * 0.5f, 0);
        builder.LineTo(-size * 0.5f, size);
        using SKPath head = builder.Detach();
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Stroke(head, color, size * 0.45f);
        canvas.Restore();
    }

    /// <summary>A bare sign with a dark outline, for any ground.</summary>
    public static void Sign(SKCanvas canvas, Sign sign, float x, float y, float size, SKColor? color = null)
    {
        SKColor ink = color ?? sign.Color;
        using SKPath outline = sign.OutlineAt(x, y, size);
        using (var dark = new SKPaint
        {
            Color = Palette.Night.Fade(0.9f),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = MathF.Max(2.4f, size * 0.07f),
            StrokeJoin = SKStrokeJoin.Round,
        })
            canvas.DrawPath(outline, dark);
        canvas.Fill(outline, Gradients.Down(Shapes.Square(x, y, size), Palette.Mix(ink, SKColors.White, 0.34f), ink));
    }

    /// <summary>A thing that lies there and can be taken: lit from the upper left, with a shadow.</summary>
    public static void Thing(SKCanvas canvas, Sign sign, float x, float y, float size, SKColor light)
    {
        using SKPath outline = sign.OutlineAt(x, y, size);
        Light.Shadow(canvas, outline, size * 0.05f, size * 0.05f, 0.9f);
        using (var dark = new SKPaint
        {
            Color = Palette.Night.Fade(0.86f),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = size * 0.05f,
            StrokeJoin = SKStrokeJoin.Round,
        })
            canvas.DrawPath(outline, dark);
        canvas.Fill(outline, Gradients.Diagonal(Shapes.Square(x, y, size),
            new SKColor(0xFF, 0xF6, 0xE2), Palette.Mix(light, Palette.Bone, 0.45f), Palette.Mix(light, Palette.Night, 0.35f)));
        Grain.Hammered.Lay(canvas, outline, 0.35f, size / 420);
    }
}
