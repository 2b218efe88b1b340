/*
 * Paints a round slice of wood that is split along a slanted line, with light in the split. Paint
 * centres and scales the canvas, lays a glow, has PaintHalf draw each side, and draws the rend
 * last so that it lies over both. PaintHalf clips to its side and calls PaintWood, which draws the
 * whole slice each time. Ring supplies the outlines of bark, wood and year rings, in units round a
 * middle at 0, 0.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The mark of the game's makers: the end of a hazel stick, cut through. Its rings make the O of their name.</summary>
public sealed class MakerMark : IPainter
{
    private const float Radius = 150;
    private const int Rings = 9;
    private const int Corners = 180;

    /// <summary>The halves have slipped along the cut.</summary>
    private const float Gap = 9;
    private const float Slip = 8;

    private static readonly SKColor[] Wood = [new(0xFF, 0xE6, 0xBC), new(0xE2, 0xB0, 0x74), new(0x9A, 0x64, 0x3E)];
    private static readonly SKColor Bark = new(0x2E, 0x3A, 0x30);

    public float Bleed => 60;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        canvas.Translate(r.MidX, r.MidY);
        // The shorter side holds 340 units, the slice of 300 and 20 to spare at both ends, so a
        // place of 680 by 900 gives a scale of 2.
        canvas.Scale(MathF.Min(r.Width, r.Height) / (2 * Radius + 40));
        using (SKPath end = Ring(1)) Light.Glow(canvas, end, Palette.EmberDeep, 45, 0.55f);
        PaintHalf(canvas, -1);
        PaintHalf(canvas, 1);
        const float reach = Radius + 34;
        Light.Rend(canvas, new(reach * Shapes.Lean, -reach), new(-reach * Shapes.Lean, reach), 7);
    }

    private static void PaintHalf(SKCanvas canvas, int side)
    {
        const float far = 3 * Radius;
        using SKPath half = Shapes.Poly((side * Gap + far * Shapes.Lean, -far), (side * far, -far),
            (side * far, far), (side * Gap - far * Shapes.Lean, far));
        canvas.Inside(half, () =>
        {
            // The clip is set already, so only the wood moves. The shift runs along the cut and
            // keeps the gap even: the left half goes up by 8 and the right half down by 8.
            canvas.Translate(-side * Slip * Shapes.Lean, side * Slip);
            PaintWood(canvas);
        });
    }

    private static void PaintWood(SKCanvas canvas)
    {
        using SKPath bark = Ring(1), wood = Ring(0.9f);
        Light.Shadow(canvas, bark, 16, 8, 0.7f);
        canvas.Fill(bark, Gradients.Diagonal(bark.Bounds, Palette.Mix(Bark, Palette.Patina, 0.45f), Bark, Palette.Night));
        Grain.Hammered.Lay(canvas, bark, 0.5f);
        Light.Bevel(canvas, bark, Palette.Copper, 0.7f);
        canvas.Fill(wood, Gradients.Radial(0, 0, Radius, Wood));
        Grain.Fibre.Lay(canvas, wood, 0.35f, mode: SKBlendMode.SoftLight);
        // The power below 1 pushes the inner rings outwards: the first lies at 0.14 of the radius,
        // where even steps would give 0.1. The loop stops at 8, since the wood's own edge, stroked
        // at the end, is the ninth.
        for (int i = 1; i < Rings; i++)
        {
            using SKPath ring = Ring(0.9f * MathF.Pow(i / (float)Rings, 0.85f));
            canvas.Stroke(ring, new SKColor(0x5A, 0x2C, 0x18).Fade(i % 3 == 0 ? 0.75f : 0.45f), i % 3 == 0 ? 4.5f : 2.6f);
        }
        // The cut lights the wood on both sides of it.
        SKPoint side = new(Radius * 0.8f, Radius * 0.8f * Shapes.Lean);
        canvas.Fill(bark, Gradients.Line(new(-side.X, -side.Y), side,
            Palette.Ember.Fade(0), Palette.Ember.Fade(0.25f), Palette.EmberHigh.Fade(0.9f),
            Palette.Ember.Fade(0.25f), Palette.Ember.Fade(0)), SKBlendMode.SoftLight);
        canvas.Stroke(wood, new SKColor(0x24, 0x12, 0x0A), 5);
    }

    /// <summary>No year is like the other, so the rings are not quite round, and the pith is not quite in the middle.</summary>
    private static SKPath Ring(float part)
    {
        var outline = new SKPoint[Corners];
        for (int i = 0; i < Corners; i++)
        {
            float angle = MathF.Tau * i / Corners;
            // Whole multiples of the angle let the outline meet itself without a step. The waves
            // add at most 3.5 percent, and part shifts two of them, so that the rings differ.
            float swell = 1 + 0.016f * MathF.Sin(3 * angle + 0.6f) + 0.012f * MathF.Sin(5 * angle + part * 2)
                + 0.007f * MathF.Sin(11 * angle + part * 9);
            (float sin, float cos) = MathF.SinCos(angle);
            outline[i] = new(cos * Radius * part * swell - (1 - part) * 12, sin * Radius * part * swell + (1 - part) * 8);
        }
        return Shapes.Poly(outline);
    }
}
