/*
 * Paints a road that meets a great hedge, and lets the fate choose sky, ground and hedge. Paint
 * lays down sky, hills, road and May tree, then exactly one of ashes, laid hedge or standing wall,
 * and last what floats or stands in front. A benighted hedge is the standing wall with PaintNight
 * over it, and without drifting petals. GrowBough gathers twigs in a list that PaintMayTree then
 * covers with leaves. The seeded generator is shared throughout, so a change in the draws of one
 * step alters the later ones.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A road that runs into a hedge as high as a barn, with a May tree and a wedding's flags behind it. Laid or burnt, it
/// lets the road through.
/// </summary>
public sealed class GreatHedge(HedgeFate fate) : Place
{
    /// <summary>
    /// Foot is the height at which the hedge stands, and Road the x where the road meets it; gaps,
    /// lantern, couple and wolves are all placed from these two.
    /// </summary>
    private const float Foot = 600, Road = 1060;

    private static readonly SKColor Thorn = new(0x1C, 0x16, 0x16);
    private static readonly SKColor Petal = new(0xFF, 0xEC, 0xE4);
    private static readonly SKColor Flame = new(0xFF, 0x84, 0x30);
    /// <summary>
    /// Static fields are set in the order they are written, so Petal has to stay above this line,
    /// or the last flag would get the empty default colour.
    /// </summary>
    private static readonly SKColor[] Flags = [new(0xD8, 0x4C, 0x38), new(0xF0, 0xC4, 0x50), new(0x5C, 0x98, 0xC8), Petal];

    /// <summary>
    /// The colours run from the top of the sky to the horizon. The hills borrow the second and the
    /// road the third, so a new fate needs all three.
    /// </summary>
    private SKColor[] Sky => fate switch
    {
        HedgeFate.Laid => [new(0x28, 0x34, 0x64), new(0x9C, 0x70, 0x88), new(0xFF, 0xC8, 0x84)],
        HedgeFate.Burnt => [new(0x14, 0x0E, 0x14), new(0x54, 0x28, 0x24), new(0xD8, 0x64, 0x2C)],
        HedgeFate.Benighted => [new(0x0C, 0x16, 0x2C), new(0x2C, 0x48, 0x68), new(0x54, 0x74, 0x88)],
        _ => [new(0x48, 0x5C, 0x88), new(0xF0, 0xB4, 0x90), new(0xFF, 0xD8, 0x98)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(66);
        PaintSky(canvas, Foot, Sky);
        PaintHills(canvas, 590, 130, 6, Palette.Mix(Sky[1], Thorn, 0.45f));
        PaintRoad(canvas);
        PaintMayTree(canvas, random);
        if (fate == HedgeFate.Burnt) PaintAshes(canvas, random);
        else if (fate == HedgeFate.Laid) PaintLaid(canvas, random);
        else PaintWall(canvas, random);
        if (fate == HedgeFate.Benighted) PaintNight(canvas);
        // The fate is part of the loop's condition, so a benighted hedge gets no specks at all.
        // Otherwise they are sparks over the ashes and petals elsewhere.
        for (int i = 0; i < 150 && fate != HedgeFate.Benighted; i++)
        {
            float x = random.Float(200, 1800), y = random.Float(100, 800), size = random.Float(2, 5);
            canvas.Line(x, y, x + size, y - size, (fate == HedgeFate.Burnt ? Flame : Petal).Fade(random.Float(0.2f, 0.8f)), size);
        }
    }

    private void PaintRoad(SKCanvas canvas)
    {
        var ground = new SKRect(0, 570, Width, Height);
        SKColor grass = fate == HedgeFate.Burnt ? new(0x40, 0x2C, 0x24) : new(0x58, 0x70, 0x3C);
        PaintBox(canvas, ground, Gradients.Down(ground, grass, Palette.Mix(grass, Palette.Night, 0.6f), Palette.Night));
        using SKPath road = Shapes.Poly((Road - 40, 570), (Road + 40, 570), (1560, Height), (380, Height));
        canvas.Fill(road, Gradients.Down(ground, Palette.Mix(Sky[2], grass, 0.3f), new(0x60, 0x52, 0x40), new(0x24, 0x20, 0x1C)));
        Grain.Sand.Lay(canvas, road, 0.5f, 2);
        // The ruts follow the road as it widens. Its middle shifts from 1060 at the top to 970 at
        // the bottom, halfway between 380 and 1560.
        foreach (int side in (int[])[-1, 1]) canvas.Line(Road + side * 16, 574, 970 + side * 250, Height, Thorn.Fade(0.25f), 12);
    }

    private void PaintMayTree(SKCanvas canvas, RandomGenerator random)
    {
        var twigs = new List<SKPoint>();
        GrowBough(canvas, new(1270, 592), 0, 116, 44, twigs, random);
        // A burnt tree keeps its bare boughs, and loses both the leaves and the string of flags
        // below.
        if (fate == HedgeFate.Burnt) return;
        // The lowest twigs come first, so that higher clumps overlap the ones beneath them.
        foreach (SKPoint twig in twigs.OrderBy(twig => -twig.Y))
            Foliage.Paint(canvas, twig.X, twig.Y, random.Float(26, 40), new(0xA8, 0x5C, 0x74), Petal, random);
        canvas.Line(740, 590, 730, 120, Thorn, 8);
        for (int i = 0; i < 11; i++)
        {
            // The cord follows a slice of a sine curve. As next is the height at which the
            // following flag starts, the pieces join without a break.
            float left = 732 + i * 30, y = 128 + 84 * MathF.Sin(i * 0.17f), next = 128 + 84 * MathF.Sin((i + 1) * 0.17f);
            using SKPath flag = Shapes.Poly((left, y), (left + 28, next), (left + 13, y + 38));
            canvas.Fill(flag, Flags[i % Flags.Length]);
            canvas.Line(left, y, left + 30, next, Thorn, 2);
        }
    }

    /// <summary>Each bough tapers and forks into two that are thinner and shorter, down to the twigs, on which leaves can grow.</summary>
    /// <param name="lean">Its angle from upright, to the right.</param>
    private static void GrowBough(
        SKCanvas canvas, SKPoint foot, float lean, float length, float width, List<SKPoint> twigs, RandomGenerator random)
    {
        (float right, float up) = MathF.SinCos(lean);
        // The lean is measured from upright, so its sine goes sideways and its cosine up; a lean
        // of 0 puts the trunk's end straight above its foot.
        var end = new SKPoint(foot.X + right * length, foot.Y - up * length);
        // Both are half widths. The tip is 0.72 of the foot's width, close to the 0.7 that the
        // next boughs start with, and the disc at the end rounds off the joint.
        float thick = width / 2, thin = width * 0.36f;
        using SKPath bough = Shapes.Poly((foot.X - up * thick, foot.Y - right * thick), (end.X - up * thin, end.Y - right * thin),
            (end.X + up * thin, end.Y + right * thin), (foot.X + up * thick, foot.Y + right * thick)).With(Shapes.Disc(end.X, end.Y, thin));
        canvas.Fill(bough, Thorn);
        // Widths go 44, 30.8, 21.6, 15.1, 10.6, 7.4, 5.2. The last three generations are under 12
        // and carry leaves, 16 + 32 + 64 = 112 twigs, and the last is under 7, which ends the
        // recursion.
        if (width < 12) twigs.Add(end);
        if (width < 7) return;
        // The factor 0.9 bends the boughs back towards upright, while the random part spreads the
        // pair to left and right.
        foreach (int side in (int[])[-1, 1])
            GrowBough(canvas, end, lean * 0.9f + side * random.Float(0.28f, 0.6f), length * random.Float(0.68f, 0.84f), width * 0.7f, twigs,
                random);
    }

    private static void PaintWall(SKCanvas canvas, RandomGenerator random)
    {
        // Rows go from the top and back to the bottom and front, getting darker, so that lower
        // clumps cover the roots of the upper ones.
        for (int row = 0; row < 6; row++)
        {
            SKColor shade = Palette.Mix(new(0x30, 0x50, 0x30), new(0x0E, 0x20, 0x18), row / 5f);
            SKColor light = Palette.Mix(new(0xC4, 0xD0, 0x68), new(0x48, 0x74, 0x40), row / 5f);
            for (float x = -20; x < Width + 40; x += random.Float(44, 76))
            {
                // The upper rows climb away from the road and so dip above it: at x 0 the top row
                // is raised by 1060 * 0.03 * 5 = 159, and the bottom row not at all.
                float y = 340 + row * 50 + random.Float(-26, 26) - MathF.Abs(x - Road) * 0.03f * (5 - row);
                canvas.Line(x, y, x + random.Float(-50, 50), y - random.Float(70, 110), Thorn, 3);
                Foliage.Paint(canvas, x, y, random.Float(48, 68), shade, light, random);
                PaintBlossom(canvas, x, y - 24, 12 - row * 2, random);
            }
        }
        // All that shows of the wedding: a lantern, deep inside, and a ribbon that didn't get in.
        canvas.Fill(Gradients.Radial(Road, 440, 900, Thorn.Fade(0), Thorn.Fade(0.3f), Thorn.Fade(0.35f)));
        // The lantern's glow has to follow the clumps and the darkening, or they would cover it.
        PaintGlow(canvas, Road, 440, 220, Lamp, 1);
        // Nine steps of 0.7 come to 6.3, about one full turn, so the lit leaves close into a ring
        // round the lantern.
        for (int i = 0; i < 9; i++)
            Foliage.Paint(canvas, Road + 70 * MathF.Cos(i * 0.7f), 440 + 60 * MathF.Sin(i * 0.7f), 26, new(0x28, 0x40, 0x24), Lamp, random);
        using SKPath ribbon = Outlines.Line("M1100 470 C1150 480 1140 520 1190 520 C1230 524 1220 560 1270 570", 8);
        canvas.Fill(ribbon, Flags[0]);
    }

    private static void PaintBlossom(SKCanvas canvas, float x, float y, int count, RandomGenerator random)
    {
        for (int i = 0; i < count; i++)
        {
            using SKPath flower = Outlines.Star(x + random.Float(-30, 30), y + random.Float(-18, 18), random.Float(4, 8));
            canvas.Fill(flower, Petal.Fade(random.Float(0.5f, 1)));
        }
    }

    private static void PaintLaid(SKCanvas canvas, RandomGenerator random)
    {
        PaintGlow(canvas, Road, 520, 420, Lamp, 0.7f);
        for (float x = 0; x < Width; x += 46)
        {
            // This leaves out seven stakes, so the gap for the road and the couple runs from the
            // stake at 874 to the one at 1242.
            if (MathF.Abs(x - Road) < 170) continue;
            Foliage.Paint(canvas, x, Foot - 44, 58, new(0x16, 0x2C, 0x1E), new(0x84, 0xA4, 0x50), random);
            // A slanting stem spans 100, more than two stakes' distance, so neighbours cross. The
            // binding below is 48 long on a pitch of 46, so that its pieces meet.
            canvas.Line(x - 50, Foot + 16, x + 50, Foot - 110, new SKColor(0x4C, 0x38, 0x28), 9);
            canvas.Line(x, Foot + 20, x, Foot - 146, new SKColor(0xC8, 0xA4, 0x70), 7);
            canvas.Line(x - 24, Foot - 118, x + 24, Foot - 128, new SKColor(0x8C, 0x68, 0x40), 7);
            PaintBlossom(canvas, x, Foot - 60, 6, random);
        }
        PaintCouple(canvas);
    }

    private static void PaintAshes(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 8; i++) PaintGlow(canvas, 120 + i * 240, Foot - 20, 280, Flame, 0.5f);
        for (float x = 0; x < Width; x += random.Float(8, 24))
        {
            // Skipped stems still take a random step to the next x, but draw nothing for their own
            // shape.
            if (MathF.Abs(x - Road) < 130) continue;
            float tip = x + random.Float(-50, 50), top = random.Float(330, 540);
            canvas.Line(x, Foot + 20, tip, top, Thorn, random.Float(4, 10));
            canvas.Line((x + tip) / 2, (Foot + top) / 2, tip + random.Float(-60, 60), top + 20, Thorn, 3);
            canvas.Line(x, Foot + 22, x + 9, Foot + random.Float(8, 26), Flame.Fade(random.Float(0.3f, 1)), 5);
        }
        PaintCouple(canvas);
    }

    private static void PaintCouple(SKCanvas canvas)
    {
        using SKPath bride = Outlines.Shape("M-30 0 C-20 -40 -10 -56 -13 -84 L13 -84 C10 -56 20 -40 30 0 Z").With(Shapes.Disc(0, -97, 12));
        using SKPath groom = Outlines.Shape("M-13 0 L-18 -90 L18 -90 L13 0 L3 0 L0 -40 L-3 0 Z M-20 -112 L20 -112 L10 -117 L9 -132 "
            + "L-9 -132 L-10 -117 Z").With(Shapes.Disc(0, -103, 12));
        // The joined arms go first, so that the two bodies hide their ends.
        canvas.Line(Road - 20, Foot - 62, Road + 26, Foot - 58, Thorn, 6);
        canvas.Fill(bride.At(Road - 30, Foot), Petal);
        canvas.Fill(groom.At(Road + 34, Foot), Thorn);
    }

    private static void PaintNight(SKCanvas canvas)
    {
        canvas.Fill(Gradients.Down(new SKRect(0, 0, Width, Height), Palette.Night.Fade(0.45f), Palette.Night.Fade(0.7f)));
        PaintFog(canvas, 460, 760, 0.5f);
        using SKPath wolf = Outlines.Shape("M-70 0 C-96 -4 -104 -24 -98 -34 C-88 -16 -70 -14 -56 -18 C-54 -60 -20 -84 -6 -112 L-16 -140 "
            + "L4 -130 L42 -166 L46 -150 L28 -112 C36 -80 28 -50 28 -10 L38 0 Z");
        // The wolves to the right of the road are mirrored, so both pairs face it. They come after
        // the veil and the fog and stay the darkest shapes.
        foreach ((float x, float size) in ((float, float)[])[(760, 0.8f), (900, 1.05f), (1240, 0.95f), (1390, 0.75f)])
            canvas.Fill(wolf.At(x, Foot + 30, size, 0, x > Road), new SKColor(0x06, 0x0A, 0x10));
    }
}
