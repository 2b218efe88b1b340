using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The ground of a dialog or a panel.</summary>
public sealed class SlabPainter(float cut) : IPainter
{
    public float Bleed => 80;

    public void Paint(SKCanvas canvas, PaintJob job) => Slate.Slab(canvas, job.Rect(), cut);
}
