using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A face cut to fit the head of a card, whose height it has.</summary>
public sealed class CardFacePainter(FaceCard card) : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        if (Cast.Find(job.Detail) is not { } figure) return;
        SKRect r = job.Rect();
        (SKPoint top, SKPoint foot) = card.SeamOf(r);
        // The card goes on to the right, where its other corner is cut.
        using SKPath plate = card.PlateOf(new SKRect(r.Left, r.Top, r.Right + r.Width, r.Bottom));
        using SKPath face = Shapes.Poly(new(r.Left, r.Top), top, foot, new(r.Left, r.Bottom));
        canvas.Inside(plate, () => canvas.Inside(face, () => Portrait.Paint(canvas, figure, r, 0.96f, card.Shift)));
    }
}
