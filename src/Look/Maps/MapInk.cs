using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The pen and the colours of maps.</summary>
internal static class MapInk
{
    public static readonly SKColor Line = new(0x3B, 0x2A, 0x20);
    public static readonly SKColor Paper = new(0xF6, 0xEA, 0xCE);
    public static readonly SKColor Water = new(0x7E, 0xA0, 0x98);
    public static readonly SKColor DeepWater = new(0x4A, 0x74, 0x76);
    public static readonly SKColor Foam = new(0xD4, 0xE4, 0xD4);

    /// <summary>A stroke with round ends and corners.</summary>
    public static void Pen(this SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using var pen = new SKPaint
        {
            Color = color,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, pen);
    }

    /// <summary>Fills a shape, lit from the left, and draws its outline. The shape is used up.</summary>
    public static void Inked(this SKCanvas canvas, SKPath shape, float width, params SKColor[] colors)
    {
        using (shape)
        {
            canvas.Fill(shape, Gradients.Across(shape.Bounds, colors));
            canvas.Pen(shape, Line, width);
        }
    }

    /// <summary>Paints something that stands on the origin at a place and in a size.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float size, Action paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        paint();
        canvas.Restore();
    }
}
