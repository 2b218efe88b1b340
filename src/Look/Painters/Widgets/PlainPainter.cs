using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A bar in one colour, upright so that no corner of a selected text lies bare.</summary>
public sealed class PlainPainter(SKColor color) : IPainter
{
    public float Bleed => 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        using var paint = new SKPaint { Color = color };
        canvas.DrawRect(job.Rect(), paint);
    }
}
