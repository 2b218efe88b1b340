/*
 * Lays light over a card: a glow around it, lit edges, and a slit along the seam. It needs the
 * same FaceCard and rectangle as the plate, or the light misses the cut.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The light around a card, and in its cut, while it matters most.</summary>
public sealed class CardLightPainter(FaceCard card, SKColor color) : IPainter
{
    public float Bleed => 50;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath plate = card.PlateOf(r);
        canvas.Save();
        // Keeps the glow off the card's face; it is lifted before the bevel and the slit, which
        // fall on the card.
        canvas.ClipPath(plate, SKClipOperation.Difference, antialias: true);
        Light.Glow(canvas, plate, color, 15, 0.7f);
        canvas.Restore();
        Light.Bevel(canvas, plate, color, 1);
        (SKPoint top, SKPoint foot) = card.SeamOf(r);
        Light.Rend(canvas, new(top.X + 4, top.Y - 7), new(foot.X - 2, foot.Y + 7), 3.7f, color == Palette.Ember ? null : color);
    }
}
