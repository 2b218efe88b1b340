/*
 * Paints two sides within one cut frame, the first word of the detail on the left and the second
 * on the right. PaintSide colours each after its figure, and the burning cut is laid over the seam
 * last. It is drawn outside the frame's clip, because it runs past the edge at the top and foot.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Two sides that a leaning cut parts, each in the colour of who stands there, with that one's sign.</summary>
public sealed class DuelPainter : IPainter
{
    private const float Corner = 67;

    public float Bleed => 24;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // Halved because the seam leans this far to both sides of the middle: right of it at the
        // top, left of it at the foot.
        float lean = r.Height * Shapes.Lean / 2;
        using SKPath frame = Shapes.Cut(r, Corner);
        canvas.Inside(frame, () =>
        {
            using SKPath left = Shapes.Poly((r.Left, r.Top), (r.MidX + lean, r.Top), (r.MidX - lean, r.Bottom), (r.Left, r.Bottom));
            using SKPath right = Shapes.Poly((r.MidX + lean, r.Top), (r.Right, r.Top), (r.Right, r.Bottom), (r.MidX - lean, r.Bottom));
            PaintSide(canvas, left, r, Cast.Find(job.Word(0)), r.Left + r.Height * 0.64f);
            PaintSide(canvas, right, r, Cast.Find(job.Word(1)), r.Right - r.Height * 0.67f);
            canvas.Line(r.Left, r.Bottom - 1, r.Right, r.Bottom - 1, Palette.Copper.Fade(0.67f), 3);
        });
        // Its ends stand 12 beyond the rect, which has to stay within the bleed.
        Light.Rend(canvas, new(r.MidX + lean + 4, r.Top - 12), new(r.MidX - lean - 4, r.Bottom + 12), 7);
    }

    private static void PaintSide(SKCanvas canvas, SKPath side, SKRect r, Figure? figure, float x) => canvas.Inside(side, () =>
    {
        // Without a figure the side keeps a plain slate colour and gets no sign.
        SKColor color = figure?.Pigment ?? Palette.SlateEdge;
        canvas.Fill(Gradients.Radial(x, r.MidY - 20, r.Height * 2.2f,
            Palette.Mix(Palette.Slate, color, 0.58f), Palette.Mix(Palette.SlateDeep, color, 0.2f), Palette.SlateDeep));
        // The sign is larger than the rect is high, so the side's outline crops it to a faint
        // pattern.
        if (figure != null)
            canvas.Fill(Signs.Find(figure.Sign).OutlineAt(x, r.MidY, r.Height * 1.85f),
                Palette.Mix(color, Palette.Night, 0.5f).Fade(0.35f));
        Grain.Stone.Lay(canvas, side, 0.25f);
    });
}
