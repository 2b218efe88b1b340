/*
 * Paints a button as a wide body and a small shard with a leaning gap between them. The job's
 * state picks the colours through kind.In, the width of the gap, the shadow and the light. Split
 * shapes both pieces; shadows and light are painted before them, so the pieces cover all but what
 * falls in the gap or outside. The sign goes on the shard last.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A slab cut in two. Under the pointer the cut opens and burns, and it closes when the button is pressed. The detail
/// names the sign on the smaller piece; without one it shows the way on.
/// </summary>
public sealed class ButtonPainter(ButtonColors kind) : IPainter
{
    private const float SignPieceWidth = 0.92f;

    public float Bleed => 28;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        // Pressed, the whole button sinks by 2 and its shadow shortens below, so everything after
        // this has to use the moved rect.
        SKRect r = job.Rect().Moved(0, job.IsPressed() ? 2 : 0);
        ButtonColors colors = kind.In(job);
        // The seam is measured from the right by the height, so the shard keeps its shape and a
        // wider button only lengthens the body.
        float lean = r.Height * Shapes.Lean / 2, seam = r.Right - r.Height * SignPieceWidth;
        (SKPath body, SKPath shard) = Split(r, seam, lean, GapOf(job));

        if (!job.IsDisabled())
        {
            float drop = job.IsPressed() ? 1 : 5;
            Light.Shadow(canvas, body, 8, drop, 0.55f);
            Light.Shadow(canvas, shard, 8, drop, 0.55f);
        }
        // Any kind burns under the pointer, but at rest only a lit one does, and more thinly.
        if (job.IsHover() || kind.IsLit && job.State == WidgetStates.Normal)
            Light.Rend(canvas, new(seam + lean + 1, r.Top - 5), new(seam - lean - 1, r.Bottom + 5), job.IsHover() ? 5 : 3);
        PaintPiece(canvas, body, colors, job.IsDisabled());
        PaintPiece(canvas, shard, colors, job.IsDisabled());
        PaintSign(canvas, job.Detail, r.Right - r.Height * 0.42f, r.MidY, r.Height, colors.Sign);
    }

    /// <summary>
    /// Hover is asked first, so it gives 9 even if another state holds as well.
    /// </summary>
    private static float GapOf(PaintJob job) => job.IsHover() ? 9 : job.IsPressed() || job.IsDisabled() ? 0 : 4;

    /// <summary>
    /// The gap is shared by both sides: with the seam at 500 and a gap of 4 the body ends around
    /// 498 and the shard starts around 502. A gap of 0 makes them meet.
    /// </summary>
    private static (SKPath Body, SKPath Shard) Split(SKRect r, float seam, float lean, float gap)
    {
        float half = r.Height / 2, left = seam - gap / 2, right = seam + gap / 2;
        // The last two points slant the upper left corner; the shard has the same slant at its
        // lower right.
        SKPath body = Shapes.Poly(
            (r.Left + lean, r.Top), (left + lean, r.Top), (left - lean, r.Bottom), (r.Left, r.Bottom), (r.Left, r.Top + half));
        SKPath shard = Shapes.Poly(
            (right + lean, r.Top), (r.Right, r.Top), (r.Right, r.Bottom - half), (r.Right - lean, r.Bottom), (right - lean, r.Bottom));
        return (body, shard);
    }

    private static void PaintPiece(SKCanvas canvas, SKPath piece, ButtonColors colors, bool isDisabled)
    {
        // Shaded over the piece's own bounds; both pieces are equally high, so their shading lines
        // up across the gap.
        canvas.Fill(piece, Gradients.Down(piece.Bounds, colors.Top, colors.Bottom));
        Grain.Stone.Lay(canvas, piece, colors.IsLit ? 0.3f : 0.38f);
        if (isDisabled) canvas.Stroke(piece, Palette.SlateHigh, 1.5f);
        else Light.Bevel(canvas, piece, colors.Edge, 0.75f);
    }

    private static void PaintSign(SKCanvas canvas, string sign, float x, float y, float height, SKColor color)
    {
        // Without a sign a chevron is drawn instead, so the shard is not left bare.
        if (sign == "") Marks.Chevron(canvas, x, y, height * 0.13f, color);
        else canvas.Fill(Signs.Find(sign).OutlineAt(x, y, height * 0.42f), color);
    }
}
