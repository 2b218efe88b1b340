using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Where typed text appears: a slit of ember that leans like all cuts.</summary>
public sealed class CaretPainter : IPainter
{
    public float Bleed => 8;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float lean = r.Height * Shapes.Lean / 2;
        canvas.Line(r.MidX + lean, r.Top, r.MidX - lean, r.Bottom, Palette.Ember, 3);
    }
}
