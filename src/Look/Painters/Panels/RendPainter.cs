/*
 * Draws a slit from upper right to lower left, its width growing with the height up to 7: 68 high
 * gives 5.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A slit of light that leans through its rectangle.</summary>
public sealed class RendPainter : IPainter
{
    private const float Slimness = 68 / 5f;

    public float Bleed => 60;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // Null lets Light.Rend use its own ember core; a given colour is whitened instead.
        SKColor? color = job.Detail == "" ? null : Palette.Find(job.Detail, Palette.Ember);
        Light.Rend(canvas, new(r.Right, r.Top), new(r.Left, r.Bottom), MathF.Min(7, r.Height / Slimness), color);
    }
}
