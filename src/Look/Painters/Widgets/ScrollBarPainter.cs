using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The line that a scroll bar's piece runs along.</summary>
public sealed class ScrollBarPainter : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        if (r.Height > r.Width) canvas.Line(r.MidX, r.Top, r.MidX, r.Bottom, Palette.SlateHigh, 3);
        else canvas.Line(r.Left, r.MidY, r.Right, r.MidY, Palette.SlateHigh, 3);
    }
}
