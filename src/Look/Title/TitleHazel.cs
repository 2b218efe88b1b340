/*
 * Paints a split rod along the line that Split gives, with light in the gap. Places are a part of
 * the way down and a distance from the line, positive to the left, which is why a half multiplies
 * its distances by Side. Gap narrows from 46 at the top to 4 at the foot and sets the inner edge
 * for halves, light, leaves and splinters; TitleGlow uses it too. Paint goes from back to front:
 * glow, both halves, light, leaves, splinters.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A hazel stick as high as the sky, notched and split lengthwise: a promise that two people hold half of each. Light
/// comes through the cut, and one half is still green.
/// </summary>
public sealed class TitleHazel : TitleLayer
{
    // The notches are the words; both halves have the same.
    private static readonly float[] Notches = [0.13f, 0.17f, 0.21f, 0.25f, 0.31f, 0.43f, 0.47f, 0.51f, 0.62f, 0.66f, 0.76f];
    /// <summary>
    /// PaintNotch looks these up by exact comparison, so each must be written just as it is in
    /// Notches, or its notch stays shallow.
    /// </summary>
    private static readonly float[] DeepNotches = [0.31f, 0.51f];

    private static readonly HazelHalf Dry = new(-1, [0.22f, 0.58f],
        [new(0xF2, 0xA0, 0x5C), new(0xA8, 0x66, 0x42), new(0x5E, 0x40, 0x34), new(0x2A, 0x2A, 0x2A), new(0x44, 0x5A, 0x60)]);

    private static readonly HazelHalf Green = new(1, [0.12f, 0.40f, 0.71f],
        [new(0xF4, 0xBE, 0x6A), new(0x9E, 0x96, 0x4E), new(0x4E, 0x70, 0x40), new(0x1C, 0x34, 0x2A), new(0x3C, 0x66, 0x58)]);

    /// <summary>Half the distance between the halves: wide open at the top, still touching at the foot.</summary>
    internal static float Gap(float part) => 4 + 42 * MathF.Pow(MathF.Max(0, 1 - part), 1.3f);

    protected override void Paint(SKCanvas canvas)
    {
        using (SKPath whole = Split.Strip(t => -Gap(t) - Thick(Dry, t), t => Gap(t) + Thick(Green, t), 60))
        {
            Light.Glow(canvas, whole, Palette.EmberDeep, 90, 0.5f);
            Light.Glow(canvas, whole, Palette.Ember, 30, 0.35f);
        }
        PaintHalf(canvas, Dry);
        PaintHalf(canvas, Green);
        PaintLight(canvas);
        HazelLeaves.Paint(canvas, t => Gap(t) + Thick(Green, t));
        for (int i = 0; i < 54; i++) PaintSplinter(canvas, i);
    }

    /// <summary>A hazel rod is never straight: it swells at each knot.</summary>
    private static float Thick(HazelHalf half, float part)
    {
        // Each knot adds a bell curve: 15 at its middle, about 5.5 at 0.022 away, which is some 19
        // pixels, and next to nothing at 0.05.
        float knots = half.Knots.Sum(knot => 15 * MathF.Exp(-MathF.Pow((part - knot) / 0.022f, 2)));
        // Without waves and knots the rod grows from 82 at the top to 92 at the foot. The two
        // sides read different drifts, so their edges don't match.
        return 82 + 10 * part + 9 * (Drift(part * 4, half.Side < 0 ? 33 : 34) - 0.5f) + knots;
    }

    private static void PaintHalf(SKCanvas canvas, HazelHalf half)
    {
        using SKPath rod = Split.Strip(t => half.Side * Gap(t), t => half.Side * (Gap(t) + Thick(half, t)), 160);
        float near = half.Side * Gap(0.5f);
        // The shading is measured once, halfway down, where Gap is about 21, and runs straight
        // across the split for the whole rod. Bark needs five colours, one for each stop below.
        SKPoint inner = Split.At(0.5f, near), outer = Split.At(0.5f, near + half.Side * 92);
        canvas.Fill(rod, SKShader.CreateLinearGradient(inner, outer, half.Bark, [0, 0.25f, 0.58f, 0.9f, 1], SKShaderTileMode.Clamp));
        canvas.Inside(rod, () =>
        {
            PaintGrain(canvas, half);
            foreach (float knot in half.Knots) PaintKnot(canvas, Split.At(knot, half.Side * (Gap(knot) + 62)));
            // The wood covers grain and knots along the cut, and the notches come after it because
            // they go through both.
            PaintWood(canvas, half);
            foreach (float notch in Notches) PaintNotch(canvas, half, notch);
        });
        canvas.Stroke(rod, new SKColor(0x08, 0x14, 0x18, 230), 3);
    }

    /// <summary>Streaks run along the rod, pores lie across it.</summary>
    private static void PaintGrain(SKCanvas canvas, HazelHalf half)
    {
        // A fixed seed for each half, 19 or 21, gives the same grain at each painting.
        var random = new RandomGenerator(20 + half.Side);
        for (int i = 0; i < 500; i++)
        {
            // Here beside already carries its side; in the loop for the pores it is positive and
            // gets the side in Split.At.
            float part = random.Float(-0.05f, 0.95f), beside = half.Side * (Gap(part) + random.Float(14, 100));
            SKPoint from = Split.At(part, beside), to = Split.At(part + random.Float(0.04f, 0.16f), beside);
            SKColor streak = i % 2 == 0 ? new(0x14, 0x10, 0x0C) : new(0xF8, 0xD0, 0x98);
            canvas.Line(from.X, from.Y, to.X, to.Y, streak.Fade(random.Float(0.1f, 0.4f)), random.Float(0.8f, 2.6f));
        }
        for (int i = 0; i < 46; i++)
        {
            float part = random.Float(0, 1), beside = Gap(part) + random.Float(24, 82), width = random.Float(4, 11);
            SKPoint from = Split.At(part, half.Side * (beside - width)), to = Split.At(part, half.Side * (beside + width));
            canvas.Line(from.X, from.Y, to.X, to.Y, (i % 3 == 0 ? new SKColor(0x14, 0x12, 0x10) : new(0xF8, 0xD0, 0x98)).Fade(0.47f), 2.6f);
        }
    }

    private static void PaintKnot(SKCanvas canvas, SKPoint middle)
    {
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        // The split leans by atan(278 / 834), about 18.4 degrees, so the stretch that follows runs
        // along the rod. Another Top or Foot in Split needs another angle here.
        canvas.RotateDegrees(18.4f);
        canvas.Scale(1, 1.4f);
        using SKPath inner = Shapes.Disc(0, 0, 17), outer = Shapes.Disc(0, 0, 27), eye = Shapes.Disc(0, 0, 8);
        canvas.Stroke(inner, new SKColor(0x18, 0x14, 0x10, 150), 5);
        canvas.Stroke(outer, new SKColor(0x18, 0x14, 0x10, 150), 5);
        canvas.Fill(eye, new SKColor(0x14, 0x10, 0x0E, 210));
        canvas.Restore();
    }

    /// <summary>The pale inside, where the stick was split.</summary>
    private static void PaintWood(SKCanvas canvas, HazelHalf half)
    {
        using SKPath wood = Split.Strip(t => half.Side * Gap(t), t => half.Side * (Gap(t) + 12 + 8 * Drift(t * 22, 27)), 160);
        canvas.Fill(wood, Gradients.Line(Split.Top, Split.Foot, new(0xF6, 0xD8, 0xA2), new(0xFF, 0xF2, 0xD2), new(0xFF, 0xE2, 0xB0)));
        canvas.Stroke(wood, new SKColor(0x7A, 0x42, 0x24, 200), 2.5f);
    }

    private static void PaintNotch(SKCanvas canvas, HazelHalf half, float part)
    {
        float deep = DeepNotches.Contains(part) ? 74 : 46;
        // The notch starts 4 inside the open gap, so that no rim of wood is left standing at the
        // cut.
        SKPoint from = Split.At(part, half.Side * (Gap(part) - 4)), to = Split.At(part, half.Side * (Gap(part) + deep));
        canvas.Line(from.X, from.Y, to.X, to.Y, new(0x26, 0x12, 0x0A), 13);
        // The split is about 879 long, so this is a step of 8 pixels down along it. The dark line
        // reaches 6.5 from its middle, and the bright lip lies on its lower edge.
        SKPoint lip = Split.At(8 / 880f) - Split.Top;
        canvas.Line(from.X + lip.X, from.Y + lip.Y, to.X + lip.X, to.Y + lip.Y, new(0xFF, 0xDC, 0xA4), 3.4f);
    }

    /// <summary>The light comes last, over the edges of both halves.</summary>
    private static void PaintLight(SKCanvas canvas)
    {
        using SKPath slit = Split.Strip(t => -Gap(t) - 4, t => Gap(t) + 4, 60);
        using SKPath core = Split.Strip(t => -Gap(t) * 0.82f, t => Gap(t) * 0.82f, 90);
        // The slit is 4 wider than the gap on both sides, which lets the glow spill over the wood;
        // the core stays within 0.82 of the gap.
        Light.Glow(canvas, slit, Palette.Ember, 34, 0.9f);
        Light.Glow(canvas, slit, new(0xFF, 0xB0, 0x60), 12);
        canvas.Fill(core, Gradients.Line(Split.Top, Split.Foot,
            new(0xFF, 0xD0, 0x90), new(0xFF, 0xF2, 0xDA), new(0xFF, 0xFC, 0xF4), new(0xFF, 0xEC, 0xCC)));
    }

    /// <summary>Splinters stand in the light and drift out of it.</summary>
    private static void PaintSplinter(SKCanvas canvas, int number)
    {
        // The power keeps most values of far small, so that few splinters get a long way out.
        float part = 0.02f + 0.84f * Drift(number * 5.13f, 51), far = MathF.Pow(Drift(number * 1.9f, 57), 2.4f);
        float beside = Gap(part) * Drift(number * 2.7f, 52) + far * 420;
        // A splinter over the wood is left out: halfway down that means from about 21 to 131. So
        // fewer than the 54 that Paint asks for may show.
        if (beside > Gap(part) && beside < Gap(part) + 110) return;
        SKPoint place = Split.At(part, number % 2 == 0 ? beside : -beside);
        float size = (7 + 30 * MathF.Pow(Drift(number * 1.37f, 53), 2)) * (1 - far * 0.3f);
        using SKPath splinter = Shapes.Poly((0, -size), (size * 0.18f, -size * 0.2f), (size * 0.1f, size), (-size * 0.16f, size * 0.3f))
            .At(place.X, place.Y, 1, 18 + (Drift(number * 4.9f, 54) - 0.5f) * 80);
        canvas.Fill(splinter, new SKColor(0x6A, 0x30, 0x18));
        canvas.Inside(splinter, () =>
        {
            // The pale face moves outwards and up, which leaves the brown as a thin edge on the
            // inner and lower sides.
            canvas.Translate(number % 2 == 0 ? -2 : 2, -1);
            canvas.Fill(splinter, Palette.Mix(new(0xFF, 0xE6, 0xB4), new(0xC0, 0x6A, 0x3A), far));
        });
    }
}
