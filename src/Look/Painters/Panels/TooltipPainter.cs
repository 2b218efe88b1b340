/*
 * Draws plate and point as one outline, so shadow, fill and edge run round both without a seam.
 * The point rises 16 above the rectangle, 56 from its left, and stays there however wide the plate
 * is.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A dark plate with a copper edge and a point upwards.</summary>
public sealed class TooltipPainter : IPainter
{
    public float Bleed => 48;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath plate = Shapes.Poly((r.Left, r.Top), (r.Left + 40, r.Top), (r.Left + 56, r.Top - 16),
            (r.Left + 62, r.Top), (r.Right, r.Top),
            (r.Right, r.Bottom - 24), (r.Right - 8, r.Bottom), (r.Left, r.Bottom));
        Light.Shadow(canvas, plate, 14, 8, 0.8f);
        canvas.Fill(plate, new SKColor(0x09, 0x12, 0x16, 248));
        canvas.Stroke(plate, Palette.Copper, 2);
    }
}
