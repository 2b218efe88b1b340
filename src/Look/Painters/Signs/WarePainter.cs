/*
 * Paints the sign as a single plate through the mask painter, straight into pixels, in the colour
 * of the second word or else the sign's own.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An item's sign as one plate of beaten metal.</summary>
public sealed class WarePainter : IPainter
{
    public float Bleed => 16;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        Sign sign = Signs.Find(job.Word(0));
        SKColor pigment = SKColor.TryParse(job.Word(1), out SKColor read) ? read : sign.Color;
        Portrait.InPixels(canvas, job.Rect(), (pixels, width, height) =>
        {
            float size = MathF.Min(width, height);
            // Maps the sign's grid of 512 onto the largest centred square: in 1024 by 600 pixels
            // the scale is 600 / 512 and the shift is 212, 0.
            SKMatrix place = SKMatrix.CreateScaleTranslation(size / 512, size / 512, (width - size) / 2, (height - size) / 2);
            Mask.Paint(pixels, [new Plate(sign.Outline, pigment, Make.Wire)], place, size);
        });
    }
}
