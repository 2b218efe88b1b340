/*
 * Cuts the hollow's corners by a third of its height, but at most 56: 100 high gives 33, 200 high
 * gives 56.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A hollow in the slate.</summary>
public sealed class WellPainter : IPainter
{
    public float Bleed => 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath well = Shapes.Cut(r, MathF.Min(r.Height * 0.33f, 56));
        Slate.Well(canvas, well, Palette.SlateHigh, 2);
    }
}
