/*
 * Supplies static painters for mountain scenery, which a derived place calls from its own Paint,
 * from the farthest thing to the nearest. Figures are outlined around a foot at (0, 0) and then
 * set down at x and foot, enlarged by size. Nothing is remembered between calls except through the
 * generator a caller passes in: painters that take one move it on, so adding or reordering calls
 * changes what is drawn after them. PaintPeaks makes its own from a seed and so leaves the
 * caller's alone.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>A place in the mountains, with what they all have: peaks, firs, tents, fires and people on their way.</summary>
public abstract class Upland : Place
{
    protected static readonly SKColor Ink = new(0x12, 0x14, 0x20);
    protected static readonly SKColor Flame = new(0xFF, 0x8C, 0x30);

    /// <summary>A range of summits, lit from the left, whose feet are lost in haze.</summary>
    protected static void PaintPeaks(SKCanvas canvas, float foot, float height, SKColor rock, SKColor snow, SKColor haze, int seed)
    {
        // The range depends only on the seed and the measures given. The height must be above
        // zero, because it also sets the step to the next summit and the loop would otherwise not
        // end.
        var random = new RandomGenerator(seed);
        for (float x = random.Float(-100, 60); x < Width + 200; x += random.Float(0.55f, 0.95f) * height)
            PaintPeak(canvas, new(x, foot - height * random.Float(0.6f, 1)), foot + 60, rock, snow, random);
        var low = new SKRect(0, foot - height * 0.5f, Width, foot + 40);
        // The haze goes down to the picture's foot, not just to the end of low, so nearer land has
        // to be painted afterwards.
        PaintBox(canvas, low with { Bottom = Height }, Gradients.Down(low, haze.Fade(0), haze));
    }

    /// <summary>
    /// Expects foot to lie below the top, since their distance scales the whole mountain: at 240
    /// high, the feet spread about 264 to the left and 276 to the right.
    /// </summary>
    protected static void PaintPeak(SKCanvas canvas, SKPoint top, float foot, SKColor rock, SKColor snow, RandomGenerator random)
    {
        float height = foot - top.Y;
        // Twelve steps lead down from the top to the foot, shaken sideways by up to 4% of the
        // height. The points are stored in an array, so the dice fall once and peak and shade
        // share exactly the same right edge.
        SKPoint[] Ridge(float lean) => [.. Enumerable.Range(1, 12).Select(i =>
            new SKPoint(top.X + height * (lean * i / 12 + random.Float(-0.04f, 0.04f)), top.Y + height * i / 12))];
        SKPoint[] left = Ridge(-1.1f), right = Ridge(1.15f), spine = Ridge(random.Float(-0.1f, 0.3f));
        using SKPath peak = Shapes.Poly([.. left.Reverse(), top, .. right]);
        using SKPath shade = Shapes.Poly([.. spine.Reverse(), top, .. right]);
        using SKPath cap = Shapes.Poly([new(top.X + height, top.Y - 9), new(top.X - height, top.Y - 9), .. Enumerable.Range(-12, 25)
            .Select(i => new SKPoint(top.X + i * height / 20, top.Y + height * (0.3f + (i & 1) * random.Float(0.03f, 0.2f))))]);
        canvas.Fill(peak, rock);
        // The cap is wider than the summit and is cut to it. Its lower edge zigzags: even points
        // stay at 0.3 of the height, odd ones hang to between 0.33 and 0.5.
        canvas.Inside(peak, () => canvas.Fill(cap, snow));
        // The shade lies between the spine and the right edge and comes after the snow, so that it
        // darkens both snow and rock.
        canvas.Fill(shade, Palette.Mix(rock, Ink, 0.6f).Fade(0.5f));
        Grain.Stone.Lay(canvas, peak, 0.3f);
    }

    /// <summary>A mass of rock with upright clefts, and a rim of turf or snow.</summary>
    protected static void PaintRock(SKCanvas canvas, string outline, SKColor tone, SKColor rim, RandomGenerator random)
    {
        using SKPath rock = Shape(outline);
        using SKPath above = rock.At(0, -11);
        SKRect r = rock.Bounds;
        Light.Shadow(canvas, rock, 24, 4, 0.4f);
        // The same outline, 11 higher and painted first, shows past the rock as a rim along its
        // upper edges.
        canvas.Fill(above, rim);
        canvas.Fill(rock, Gradients.Down(r, tone, Palette.Mix(tone, Ink, 0.6f), Ink));
        canvas.Inside(rock, () =>
        {
            // The number of clefts follows the area of the bounds: 800 by 400 gives 100.
            for (int i = 0; i < r.Width * r.Height / 3200; i++)
            {
                float x = random.Float(r.Left, r.Right), y = random.Float(r.Top, r.Bottom), wide = random.Float(20, 70);
                using SKPath facet = Shapes.Poly((x, y), (x + wide, y + 9), (x + wide * random.Float(0, 0.8f), y + random.Float(70, 210)));
                // Every third facet is a faint light one and the rest are dark. Every fourth also
                // gets a bright upper edge, whichever kind it is.
                canvas.Fill(facet, i % 3 == 0 ? rim.Fade(0.07f) : Ink.Fade(0.2f));
                if (i % 4 == 0) canvas.Line(x, y, x + wide, y + 9, rim.Fade(0.35f), 4);
            }
        });
        Grain.Stone.Lay(canvas, rock, 0.5f);
    }

    protected static void PaintFir(SKCanvas canvas, float x, float foot, float height, SKColor tone)
    {
        canvas.Line(x, foot, x, foot - height / 2, tone, height / 24);
        for (int tier = 0; tier < 7; tier++)
        {
            // Tiers start 0.105 of the height apart but hang 0.24, so they overlap without gaps.
            // On a fir 100 high the first runs from 100 down to 76 above the foot, the last from
            // 37 to 13, and the trunk shows below.
            float top = foot - height * (1 - tier * 0.105f), half = height * (0.05f + tier * 0.028f), hem = top + height * 0.24f;
            using SKPath boughs = Shapes.Poly((x, top), (x + half, hem), (x, hem - height * 0.04f), (x - half, hem));
            canvas.Fill(boughs, tone);
        }
    }

    /// <summary>Somebody who walks to the right. The number decides what they carry.</summary>
    protected static void PaintWalker(SKCanvas canvas, float x, float foot, float size, int number, SKColor light)
    {
        // Numbers repeat by fours, so 5 carries the same as 1. A negative number that is no
        // multiple of four falls to the last case.
        SKPath load = (number % 4) switch
        {
            0 => Disc(-20, -66, 17),
            1 => Line("M22 0 L26 -104 M4 -66 L24 -60", 4),
            2 => Line("M-14 -101 L22 -99", 5).With(Box(-4, -112, 12, -100)),
            _ => Line("M-16 -44 L-22 -118 M-20 -76 L-44 -74 L-42 -44", 5),
        };
        using SKPath person = Shape("M-4 -82 L9 -82 C17 -72 15 -50 19 -28 L-17 -28 C-14 -50 -16 -74 -4 -82 Z")
            .With(Disc(4, -92, 10), Line("M-5 -30 L-12 -3 M6 -30 L12 -3", 8), load).At(x, foot, size);
        Silhouettes.PaintLit(canvas, person, light, 1.8f, Ink);
    }

    protected static void PaintCart(SKCanvas canvas, float x, float foot, float size, SKColor light)
    {
        using SKPath cart = Shape("M-62 -34 L-66 -84 C-60 -122 44 -122 50 -84 L46 -34 Z")
            .With(Ring(-36, -21, 19, 5), Ring(24, -21, 19, 5), Line("M-36 -40 V-2 M-55 -21 H-17 M24 -40 V-2 M5 -21 H43 M44 -40 L96 -48", 3))
            .At(x, foot, size);
        Silhouettes.PaintLit(canvas, cart, light, 2.2f, Ink);
        // The shaft ends at 96 and the walker who pulls stands at 100, both in the cart's units.
        // He always carries load 2.
        PaintWalker(canvas, x + 100 * size, foot, size * 0.8f, 2, light);
        PaintGlow(canvas, x + 56 * size, foot - 76 * size, 70 * size, Lamp, 0.8f);
        PaintBox(canvas, Shapes.Square(x + 56 * size, foot - 76 * size, 9 * size), Lamp);
    }

    protected static void PaintTent(SKCanvas canvas, float x, float foot, float size, SKColor felt)
    {
        using SKPath poles = Line("M14 -100 V-140 M6 -140 H22", 7).At(x, foot, size);
        using SKPath tent = Shape("M-92 0 L-82 -56 C-70 -92 -30 -110 0 -112 C30 -110 70 -92 82 -56 L92 0 Q0 12 -92 0 Z").At(x, foot, size);
        using SKPath band = Line("M-84 -52 l14 -12 l14 14 l14 -12 l14 14 l14 -13 l14 13 l14 -13 l14 13 l14 -14 l14 12 l14 -14 l14 12", 6)
            .At(x, foot, size);
        using SKPath door = Shape("M-24 6 Q-14 -20 -4 -44 Q6 -20 22 6 Z").At(x, foot, size);
        // The tent comes after the poles and hides their lower ends.
        canvas.Fill(poles, Ink);
        canvas.Fill(tent, Gradients.Across(tent.Bounds, felt, Palette.Mix(felt, Ink, 0.75f)));
        // The zigzag runs from -84 to 84, a little wider than the felt at that height, so it is
        // cut to the tent.
        canvas.Inside(tent, () => canvas.Fill(band, new SKColor(0x7C, 0x28, 0x22)));
        Grain.Skin.Lay(canvas, tent, 0.5f);
        canvas.Fill(door, Lamp);
        PaintGlow(canvas, x, foot - 10 * size, 90 * size, Flame, 0.4f);
    }

    protected static void PaintFire(SKCanvas canvas, float x, float foot, float size, RandomGenerator random)
    {
        PaintGlow(canvas, x, foot - 40 * size, 440 * size, Flame, 0.7f);
        using SKPath logs = Line("M-48 8 L40 -10 M48 8 L-40 -10", 13).At(x, foot, size);
        canvas.Fill(logs, Ink);
        // One outline in three sizes on the same foot. The largest must come first, or it would
        // cover the hotter ones.
        foreach ((float part, SKColor heat) in ((float, SKColor)[])
            [(1, new(0xE8, 0x54, 0x1C)), (0.72f, Flame), (0.42f, new(0xFF, 0xE8, 0xA8))])
        {
            using SKPath flame = Shape("M-30 0 C-52 -26 -30 -46 -30 -72 C-20 -62 -16 -56 -12 -50 C-16 -84 8 -96 6 -128 "
                + "C30 -100 18 -76 24 -56 C30 -62 34 -70 36 -80 C50 -46 48 -20 30 0 Z").At(x, foot - 4 * size, size * part);
            canvas.Fill(flame, heat);
        }
        for (int i = 0; i < 40; i++)
        {
            // Drift grows with the rise and leans to the right: a spark 100 up lies between 20 to
            // the left and 40 to the right. With the opacity this takes three draws a spark, 120
            // in all.
            float rise = random.Float(70, 300) * size, drift = x + rise * random.Float(-0.2f, 0.4f);
            canvas.Line(drift, foot - rise, drift + size, foot - rise - 4 * size, Lamp.Fade(random.Float(0.2f, 0.9f)), 1.6f * size);
        }
    }

    /// <summary>Stars, or with some wind, snow.</summary>
    protected static void PaintSpecks(SKCanvas canvas, int count, float foot, float wind, RandomGenerator random)
    {
        for (int i = 0; i < count; i++)
        {
            float x = random.Float(0, Width), y = random.Float(0, foot), size = random.Float(1.2f, wind > 0 ? 4.5f : 3);
            // The 1 keeps a star from shrinking to a point when there is no wind. With wind 2 and
            // size 4 the flake becomes a streak 9 to the right and 4 down.
            canvas.Line(x, y, x + 1 + wind * size, y + wind * size / 2, SKColors.White.Fade(random.Float(0.15f, 0.75f)), size);
        }
    }
}
