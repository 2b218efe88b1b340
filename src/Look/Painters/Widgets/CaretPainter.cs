using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Where typed text appears: a slit of ember that leans like all cuts.</summary>
public sealed class CaretPainter : IPainter
{
    public float Bleed => 8;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // It leans away from the letter before it.
        canvas.Line(r.MidX + r.Height * Shapes.Lean, r.Top, r.MidX, r.Bottom, Palette.Ember, 3);
    }
}
