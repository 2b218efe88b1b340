/*
 * Paints a leaning piece whose state picks the fill, the edge and the ink of an optional sign,
 * named by the whole detail.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>One of several leaning pieces side by side; the chosen one is patina.</summary>
public sealed class SegmentPainter : IPainter
{
    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath piece = Shapes.Leaning(r);
        Light.Shadow(canvas, piece, 8, 4, 0.5f);
        SKShader fill = job.IsOn()
            ? Gradients.Down(r, Palette.Mix(Palette.SlateHigh, Palette.Patina, 0.5f), Palette.Mix(Palette.Slate, Palette.Patina, 0.3f))
            : Gradients.Down(r, Palette.Mix(Palette.Slate, Palette.SlateHigh, job.IsHover() ? 1 : 0.6f), Palette.Slate);
        // On is asked before hover, here and for the fill, so a chosen piece doesn't change under
        // the pointer.
        Slate.Piece(canvas, piece, fill, job.IsOn() ? Palette.Patina : job.IsHover() ? Palette.CopperHigh : Palette.SlateEdge);
        if (job.Detail == "") return;
        // Disabled comes first: a chosen piece that is disabled keeps its patina but gets a dim
        // sign.
        SKColor ink = job.IsDisabled() ? Palette.Dim : job.IsOn() ? Palette.Bone : Palette.Copper;
        canvas.Fill(Signs.Find(job.Detail).OutlineAt(r.Left + r.Height * 0.7f, r.MidY, r.Height * 0.48f), ink);
    }
}
