/*
 * Marks what is chosen with a glow, a thin wash and a rim, using the cut of the row or tile
 * painter so that the edge fits the shape beneath.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Patina around a tile or a row, and a little of it inside.</summary>
public sealed class ChosenPainter : IPainter
{
    public float Bleed => 36;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath edge = Shapes.Cut(r, job.Detail == PartStyles.Row ? RowPainter.CutOf(r) : ItemTilePainter.CutOf(r));
        canvas.Save();
        // Keeps the glow outside the edge; otherwise it would show through the thin wash and tint
        // what is chosen.
        canvas.ClipPath(edge, SKClipOperation.Difference, antialias: true);
        Light.Glow(canvas, edge, Palette.Patina, 11, 0.9f);
        canvas.Restore();
        canvas.Fill(edge, Gradients.Diagonal(r, Palette.Patina.Fade(0.36f), Palette.Patina.Fade(0.06f)));
        canvas.Stroke(edge, Palette.Mix(Palette.Patina, SKColors.White, 0.3f), 4);
    }
}
