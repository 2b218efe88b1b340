/*
 * Draws a progress ring from four words of the detail: colour, sign, count and goal. The order of
 * painting matters: disc, track, the done part, then the cuts, which divide the ring by covering
 * it with the ground colour, and last the sign.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A ring that closes as a feat comes nearer, cut into as many parts as its goal.</summary>
public sealed class FeatRingPainter : IPainter
{
    private const float Width = 0.11f;

    private static readonly SKColor Ground = new(8, 16, 19, 235);

    public float Bleed => 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKColor color = SKColor.TryParse(job.Word(0), out SKColor read) ? read : Palette.Patina;
        // A goal that is missing, malformed, zero or negative becomes 1, so the divisions below
        // hold.
        int count = job.Number(2), goal = Math.Max(1, job.Number(3, otherwise: 1));
        SKRect r = job.Rect();
        float radius = MathF.Min(r.Width, r.Height) / 2, width = radius * 2 * Width;
        using SKPath disc = Shapes.Disc(r.MidX, r.MidY, radius);
        using SKPath track = Shapes.Disc(r.MidX, r.MidY, radius - width / 2);
        canvas.Fill(disc, Ground);
        canvas.Stroke(track, Palette.SlateEdge, width * 0.85f);
        // 3 of 4 gives 0.75, an arc of 270 degrees; a count beyond the goal stays a full ring.
        PaintDone(canvas, track.Bounds, MathF.Min(1, count / (float)goal), Palette.Mix(color, SKColors.White, 0.15f), width);
        // A goal of 1 gets no cut. The quarter turn back starts at the top: a goal of 4 cuts at
        // top, right, foot and left.
        for (int i = 0; i < goal && goal > 1; i++)
        {
            (float y, float x) = MathF.SinCos(i * MathF.Tau / goal - MathF.PI / 2);
            float inner = radius - width * 1.2f;
            // Opaque, because the ground's own alpha would let the ring shine through.
            canvas.Line(r.MidX + x * inner, r.MidY + y * inner, r.MidX + x * radius, r.MidY + y * radius, Ground.WithAlpha(255), 2);
        }
        if (job.Word(1) == "") return;
        canvas.Fill(Signs.Find(job.Word(1)).OutlineAt(r.MidX, r.MidY, radius * 1.04f), Palette.Mix(color, SKColors.White, 0.5f));
    }

    private static void PaintDone(SKCanvas canvas, SKRect track, float part, SKColor color, float width)
    {
        using var pen = new SKPaint { Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width };
        // Starts at the top and runs clockwise.
        canvas.DrawArc(track, -90, 360 * part, useCenter: false, pen);
    }
}
