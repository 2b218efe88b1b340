/*
 * Draws a square button from the back forwards: shadow, light, slate piece, then the sign that the
 * detail names. The state is asked again at each step, so several states can show at once, while
 * FillOf and SignColor settle which one wins for fill and sign.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A square piece with only a sign, named by the detail. Lit in patina while it is switched on.</summary>
public sealed class IconButtonPainter : IPainter
{
    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath piece = Shapes.Cut(r, r.Height * 0.42f);
        if (!job.IsDisabled()) Light.Shadow(canvas, piece, 8, job.IsPressed() ? 1 : 4, 0.55f);
        if (job.IsOn()) Light.Glow(canvas, piece, Palette.Patina, 9, 0.5f);
        if (job.IsHover()) Light.Glow(canvas, piece, Palette.Ember, 9, 0.8f);
        (SKColor top, SKColor bottom) = FillOf(job);
        // On comes before hover, so a lit button keeps its patina edge under the pointer; the
        // ember glow and the brighter fill still tell of the hover.
        SKColor edge = job.IsOn() ? Palette.Patina : job.IsHover() ? Palette.CopperHigh : Palette.SlateEdge;
        Slate.Piece(canvas, piece, Gradients.Down(r, top, bottom), edge, 0.35f, job.IsDisabled() ? 0.25f : 0.8f);
        if (job.Detail != "") canvas.Fill(Signs.Find(job.Detail).OutlineAt(r.MidX, r.MidY, r.Height * 0.58f), SignColor(job));
    }

    private static (SKColor Top, SKColor Bottom) FillOf(PaintJob job)
    {
        if (job.IsDisabled()) return (Palette.Slate, Palette.Slate);
        // A pressed piece turns its gradient round, dark above and lighter below, and its fill no
        // longer tells on from off.
        if (job.IsPressed()) return (Palette.SlateDeep, Palette.Slate);
        SKColor tone = job.IsOn() ? Palette.Patina : Palette.SlateEdge;
        return (Palette.Mix(Palette.SlateHigh, tone, job.IsHover() ? 0.8f : 0.35f),
            Palette.Mix(Palette.Slate, job.IsOn() ? Palette.Patina : Palette.SlateHigh, 0.25f));
    }

    private static SKColor SignColor(PaintJob job)
    {
        if (job.IsDisabled()) return Palette.Dim;
        if (job.IsHover() || job.IsPressed()) return Palette.EmberHigh;
        return job.IsOn() ? Palette.Bone : Palette.CopperHigh;
    }
}
