/*
 * Paints a ragged ring of stone splinters around a glowing middle. Paint moves the canvas to the
 * middle of the rect and scales it, so that PaintFire and PaintSplinter work in fixed units around
 * 0, 0. The fire goes down first and shows through the hole and between the splinters, which
 * follow one another around the full turn.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A blow breaks the slate: splinters stand off from the hole, lit from behind.</summary>
public sealed class BlowPainter : IPainter
{
    private const float Reach = 188;
    private const float Width = 1.27f;

    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        canvas.Save();
        canvas.Translate(r.MidX, r.MidY);
        // Fits the ring by the tighter side: a rect 376 high and at least 478 wide gives a scale
        // of 1.
        canvas.Scale(MathF.Min(r.Width / Width, r.Height) / (2 * Reach));
        PaintFire(canvas);
        // The splinters share this generator, so one more draw, or another order of draws, changes
        // those that come later.
        var random = new RandomGenerator(21);
        // A remainder of 0.05 or less is left open, since the gaps at both sides of a splinter
        // would eat nearly all of it.
        for (float from = 0; from < MathF.Tau - 0.05f;)
        {
            float to = MathF.Min(MathF.Tau, from + random.Float(0.17f, 0.47f));
            PaintSplinter(canvas, from, to, random);
            from = to;
        }
        canvas.Restore();
    }

    private static void PaintFire(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Scale(Width, 1);
        using SKPath disc = Shapes.Disc(0, 0, 215);
        canvas.Fill(disc, Gradients.Radial(0, 0, 215,
            new SKColor(0xFF, 0xA0, 0x50, 235), Palette.Ember.Fade(0.78f), Palette.EmberDeep.Fade(0.27f), Palette.EmberDeep.Fade(0)));
        canvas.Restore();
    }

    private static void PaintSplinter(SKCanvas canvas, float from, float to, RandomGenerator random)
    {
        float middle = (from + to) / 2, push = random.Float(6, 26), inner = random.Float(100, 120), outer = random.Float(146, 188);
        // The push moves all corners alike along the splinter's middle, so it stands off without
        // changing shape; only then is x stretched.
        SKPoint At(float angle, float distance) => new(
            (MathF.Cos(angle) * distance + MathF.Cos(middle) * push) * Width, MathF.Sin(angle) * distance + MathF.Sin(middle) * push);

        using SKPath splinter = Shapes.Poly(
            At(from + 0.02f, inner), At(middle, inner + random.Float(-16, 14)), At(to - 0.02f, inner + 8),
            At(to - 0.04f, outer - 22), At(middle + 0.05f, outer + random.Float(0, 16)), At(from + 0.05f, outer - 10));
        canvas.Fill(splinter, Gradients.Radial(0, 0, 230, Palette.EmberHigh, Palette.EmberHigh, Palette.Ember, Palette.EmberDeep));
        canvas.Inside(splinter, () =>
        {
            // The stone is shifted outwards by 5 inside the unshifted outline, which leaves a
            // strip of the ember fill showing on the side that faces the fire.
            canvas.Translate(MathF.Cos(middle) * 5, MathF.Sin(middle) * 5);
            canvas.Fill(splinter, Gradients.Radial(0, 0, 250, new(0x6E, 0x3A, 0x22), new(0x4A, 0x32, 0x28),
                new(0x22, 0x38, 0x3A), Palette.Slate));
            Grain.Stone.Lay(canvas, splinter, 0.5f);
        });
    }
}
