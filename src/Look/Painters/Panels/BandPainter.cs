/*
 * Fills the whole rectangle's leaning shape with half-clear slate, whatever the job's state or
 * detail.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A pale leaning band.</summary>
public sealed class BandPainter : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        using SKPath band = Shapes.Leaning(job.Rect());
        canvas.Fill(band, Palette.SlateHigh.Fade(0.5f));
    }
}
