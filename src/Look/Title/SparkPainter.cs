/*
 * Paints a slim upright diamond over two glows, the wide one first.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A splinter of light, upright. Many of them drift through the title.</summary>
public sealed class SparkPainter : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // The diamond takes 52 of 100 in height and about 12 in width; the rest is room for the
        // glow, as Bleed is 0.
        float reach = r.Height * 0.26f;
        using SKPath splinter = Shapes.Poly((r.MidX, r.MidY - reach), (r.MidX + reach * 0.24f, r.MidY),
            (r.MidX, r.MidY + reach), (r.MidX - reach * 0.24f, r.MidY));
        Light.Glow(canvas, splinter, Palette.Ember, reach * 0.5f, 0.9f);
        Light.Glow(canvas, splinter, Palette.Ember, reach * 0.2f);
        canvas.Fill(splinter, Palette.EmberHigh);
    }
}
