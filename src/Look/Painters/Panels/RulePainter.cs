/*
 * Draws a copper line at mid-height, in one piece unless the detail is exactly "cut".
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A thin line of copper under a heading or behind it.</summary>
public sealed class RulePainter : IPainter
{
    private const float Gap = 12;

    public float Bleed => 10;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        if (job.Detail != "cut")
        {
            canvas.Line(r.Left, r.MidY, r.Right, r.MidY, Palette.CopperDeep, 2);
            return;
        }
        SKColor ink = Palette.CopperDeep.Fade(0.6f);
        canvas.Line(r.Left, r.MidY, r.MidX - Gap, r.MidY, ink, 2);
        // The leaning tick reaches 3 to either side of the middle, within the 12 that both half
        // lines leave free.
        canvas.Line(r.MidX + 3, r.MidY - 8, r.MidX - 3, r.MidY + 8, ink, 2);
        canvas.Line(r.MidX + Gap, r.MidY, r.Right, r.MidY, ink, 2);
    }
}
