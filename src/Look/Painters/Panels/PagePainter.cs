/*
 * Passes the first number of the detail to Vellum as the seed, or 1 without one, and tears pages
 * under 100 high less deeply.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A torn page of vellum.</summary>
public sealed class PagePainter : IPainter
{
    private const float SmallPage = 100;

    public float Bleed => 56;

    public void Paint(SKCanvas canvas, PaintJob job) =>
        Vellum.Page(canvas, job.Rect(), job.Number(0, otherwise: 1), job.Size.Y < SmallPage ? 3 : 5);
}
