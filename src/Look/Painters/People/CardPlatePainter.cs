/*
 * Paints the card's ground and marks the seam up to which a face may cover it. Plate and seam both
 * come from the FaceCard, so they agree with the face and the light.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The slate of a card, with room for a face at its head.</summary>
public sealed class CardPlatePainter(FaceCard card) : IPainter
{
    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath plate = card.PlateOf(r);
        (SKPoint top, SKPoint foot) = card.SeamOf(r);
        Light.Shadow(canvas, plate, 13, 7, 0.62f);
        canvas.Fill(plate, Gradients.Down(r, Palette.SlateHigh.Fade(0.97f), Palette.Slate.Fade(0.97f)));
        Grain.Stone.Lay(canvas, plate, 0.25f);
        // Kept inside the plate, since the leaning stroke's ends would otherwise poke out at top
        // and foot.
        canvas.Inside(plate, () => canvas.Line(top.X + 1, top.Y, foot.X + 1, foot.Y, Palette.CopperDeep, 3));
        Light.Bevel(canvas, plate, Palette.SlateEdge, 0.75f);
    }
}
