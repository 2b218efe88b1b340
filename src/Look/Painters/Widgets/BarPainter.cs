/*
 * Fills the leaning shape of the rect with near black and rims it in copper, whatever the job's
 * detail or state.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The dark groove under a bar's filling.</summary>
public sealed class BarPainter : IPainter
{
    public float Bleed => 1;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        using SKPath groove = Shapes.Leaning(job.Rect());
        canvas.Fill(groove, new SKColor(6, 12, 14, 235));
        canvas.Stroke(groove, Palette.CopperDeep, 1.5f);
    }
}
