/*
 * Looks up the figure that the detail names and paints its token; without a match nothing is
 * painted.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A mask without any ground.</summary>
public sealed class TokenPainter : IPainter
{
    public float Bleed => 40;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        if (Cast.Find(job.Detail) is { } figure) Portrait.PaintToken(canvas, figure, job.Rect());
    }
}
