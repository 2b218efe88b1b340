/*
 * Paints the far view of the Citadel and the statues on its square, by night or in the morning.
 * CityPainter.Paint calls PaintView with the origin at the middle of the square's far edge, then
 * PaintThings, and PaintHour last over everything. The view is built from far to near: sky, sun or
 * moon, two ranges of mountains, then the wards, each with its towers and a band of mist. Random
 * numbers come from a seed fixed per ward and are drawn in the same order at both hours, so the
 * same towers stand there by day and by night.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The Citadel from its lowest yard: built for four thousand. Under the moon, there is a light in one window of seven; in the
/// morning there is none.
/// </summary>
public sealed class CitadelPainter(bool isMorning) : CityPainter
{
    /// <summary>
    /// Must be at least 2, because PaintWard divides by one less than this.
    /// </summary>
    private const int Wards = 5;

    private static readonly SKColor Moon = new(0xDC, 0xEE, 0xE4), Sun = new(0xFF, 0xE8, 0xBC);

    /// <summary>
    /// The light on every lit edge in the view, mixed into the tone of whatever it falls on.
    /// </summary>
    private SKColor Shine => isMorning ? Sun : Moon;

    protected override void PaintView(SKCanvas canvas)
    {
        if (isMorning) PaintSky(canvas, -200, new(0x4C, 0x8C, 0xB0), new(0x8C, 0xBC, 0xC8), new(0xF0, 0xDC, 0xB4), new(0xFF, 0xE4, 0xB0));
        else PaintSky(canvas, -200, new(0x06, 0x0E, 0x1E), new(0x12, 0x28, 0x44), new(0x34, 0x58, 0x6C), new(0x7C, 0x9C, 0xA4));
        if (isMorning) canvas.Glow(380, -330, 760, Sun, 0.9f);
        else PaintMoon(canvas);
        PaintMountains(canvas, -260, 330, 3, isMorning ? new(0x90, 0xA8, 0xB0) : new(0x3C, 0x5A, 0x6C));
        PaintMountains(canvas, -150, 280, 8, isMorning ? new(0x78, 0x92, 0x98) : new(0x28, 0x42, 0x54));
        // Ward 0 is the farthest. Counting up lets each nearer wall cover the feet and the mist of
        // the one behind.
        for (int ward = 0; ward < Wards; ward++) PaintWard(canvas, ward);
    }

    protected override void PaintHour(SKCanvas canvas, SKRect sheet)
    {
        // The morning replaces the dark corners of the night with a warm light, and does not call
        // the base method.
        if (!isMorning) base.PaintHour(canvas, sheet);
        else canvas.Fill(Gradients.Radial(sheet.MidX, sheet.Height * 0.42f, 1300, Sun.Fade(0.55f), Sun.Fade(0.4f), Sun.Fade(0.1f)),
            SKBlendMode.SoftLight);
    }

    private static void PaintMoon(SKCanvas canvas)
    {
        // The wide glow and the narrow one go under the disc, and the cloud grain darkens the disc
        // afterwards in blotches.
        canvas.Glow(-300, -620, 620, Moon, 0.5f);
        using SKPath moon = Disc(-300, -620, 64);
        Light.Glow(canvas, moon, Moon, 20);
        canvas.Fill(moon, Moon);
        Grain.Cloud.Lay(canvas, moon, 0.3f, 0.3f, SKBlendMode.Multiply);
    }

    protected override void PaintThings(SKCanvas canvas, SKRect square)
    {
        foreach (float part in (float[])[0.03f, 0.34f, 0.66f, 0.97f])
        {
            // Somebody's ancestor, with one arm raised.
            canvas.At(square.Width * part, square.Top + 70, 0.9f, () =>
            {
                // The plinth comes first, as the hem of the sheet hangs over its upper edge.
                canvas.Stone(Box(-34, -40, 34, 0), new(0x34, 0x48, 0x50), 20);
                canvas.Cloth(Shape("M-40 -30 C-30 -80 -34 -130 -20 -146 C-22 -180 10 -180 12 -152 L40 -190 C48 -140 34 -90 42 -32 "
                    + "C14 -20 -12 -44 -40 -30 Z"), CitadelHouses.Linen);
            });
        }
    }

    private void PaintMountains(SKCanvas canvas, float foot, float height, int seed, SKColor tone)
    {
        List<SKPoint> outline = [new(-1000, 0), new(1000, 0)];
        // Folding the noise about its middle makes sharp crests: 0.5 gives 1 and a peak at foot -
        // height, while 0.25 and 0.75 give 0 and a point at foot. The points run from right to
        // left because the outline has just gone from left to right along the bottom.
        for (float x = 1000; x >= -1000; x -= 20)
            outline.Add(new(x, foot - height * (1 - MathF.Abs(Noise.Fractal(x / 330 + 9, 0, 3, seed: seed) * 4 - 2))));
        using SKPath range = Shapes.Poly([.. outline]);
        Silhouettes.PaintLit(canvas, range, Palette.Mix(tone, Shine, 0.5f), 4, tone);
        canvas.Fill(range, Gradients.Down(new SKRect(0, foot - height, 0, foot + 80), Mist.Fade(0), Mist.Fade(0.7f)));
    }

    /// <summary>One ring of wall and towers. The highest is the farthest and the narrowest.</summary>
    private void PaintWard(SKCanvas canvas, int ward)
    {
        var random = new RandomGenerator(40 + ward);
        // near runs from 0 for the farthest ward to 1 for the nearest. The middle one, at 0.5, has
        // size 0.87, foot -290 and a reach of about 428. The power of one and a half keeps the far
        // wards narrow and widens the near ones quickly.
        float near = ward / (Wards - 1f), size = 0.62f + 0.5f * near, foot = -490 + 400 * near, reach = 110 + 900 * near * MathF.Sqrt(near);
        SKColor far = isMorning ? new(0xA0, 0xB0, 0xAC) : new(0x3C, 0x56, 0x68);
        SKColor close = isMorning ? new(0x50, 0x66, 0x6C) : new(0x0C, 0x1A, 0x24);
        SKColor ink = Palette.Mix(far, close, MathF.Pow(near, 0.7f));
        using SKPath wall = Facade.Battlements(-reach, foot - 56 * size, reach, foot + 150, (int)(reach / 11 / size));
        Silhouettes.PaintLit(canvas, wall, Palette.Mix(ink, Shine, 0.5f), 2, ink);
        int towers = 3 + ward * 3;
        for (int i = 0; i < towers; i++)
        {
            // Towers are spread evenly from end to end. Ward 0 has three, so its tower 1 stands in
            // the middle at x 0, and it is made 2.1 times as high to crown the city.
            float x = float.Lerp(-reach, reach, i / (towers - 1f)), height = random.Float(90, 170) * (ward == 0 && i == 1 ? 2.1f : 1);
            canvas.At(x, foot, size, () => PaintTower(canvas, height, ink, random));
        }
        // The mist is thickest in the middle of this band, 60 below the foot, and is painted
        // before the next ward so that it parts the two.
        var band = new SKRect(-1000, foot - 50, 1000, foot + 170);
        using SKPath haze = Shapes.Cut(band, 0);
        canvas.Fill(haze, Gradients.Down(band, Mist.Fade(0), Mist.Fade(0.36f), Mist.Fade(0)));
    }

    private void PaintTower(SKCanvas canvas, float height, SKColor ink, RandomGenerator random)
    {
        float half = random.Float(20, 32), roof = half * random.Float(2, 3.4f);
        using SKPath tower = Box(-half, -height, half, 110);
        Silhouettes.PaintLit(canvas, tower, Palette.Mix(ink, Shine, 0.55f), 3, ink);
        canvas.Fill(tower, Gradients.Across(tower.Bounds, Shine.Fade(0.08f), Palette.Night.Fade(0.3f)));
        using SKPath top = Shapes.Poly((-half - 8, -height), (0, -height - roof), (half + 8, -height));
        // A draw of 0 hangs a sheet over the top in place of a roof; its lower corners are uneven,
        // 28 and 50 below the eaves.
        if (random.Int(0, 4) > 0)
            Silhouettes.PaintLit(canvas, top, Palette.Mix(ink, Shine, 0.7f), 3, Palette.Mix(ink, Palette.Night, 0.3f));
        else canvas.Cloth(
            top.With(Shapes.Poly((-half - 8, -height), (half + 8, -height), (half + 4, 50 - height), (-half - 5, 28 - height))),
            Palette.Mix(ink, CitadelHouses.Linen, 0.7f));
        // Windows stand 36 apart. A height of 90 gives one, at -34; a height of 170 gives three,
        // at -114, -78 and -42.
        for (float y = 56 - height; y < -10; y += 36)
        {
            // The draw stands before the test for morning on purpose of order: with the two
            // swapped, mornings would skip it and later towers would take other shapes than at
            // night.
            bool isLit = random.Int(0, 7) < 2 && !isMorning;
            if (isLit) canvas.Glow(0, y + 8, 34, Palette.Ember, 0.5f);
            canvas.Flat(Box(-4, y, 4, y + 16), isLit ? Facade.Lamp : Palette.Night.Fade(0.6f));
        }
    }
}
