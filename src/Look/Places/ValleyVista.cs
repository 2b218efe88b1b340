/*
 * Paints the valley from a height, from far to near: sky and sun, hills, the plain with its
 * fields, the river, the city, fog, and last the dark ledge we look from. There are no states to
 * choose from; the helpers share one generator with a fixed seed, fields first and then city, so a
 * change to the fields also shifts the houses. The river is a fixed outline, and houses and
 * bridges follow its bend by numbers of their own, so they must be moved together.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The whole valley from a height, late in the day: the river, the city on it, and fog in the side valleys.</summary>
public sealed class ValleyVista : Place
{
    private static readonly SKColor Far = new(0x80, 0x84, 0x9C);
    private static readonly SKColor Field = new(0x4C, 0x62, 0x4C);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(11);
        PaintSky(canvas, 420, new(0x24, 0x40, 0x64), new(0x78, 0x8C, 0xA4), new(0xFF, 0xD0, 0x98));
        PaintGlow(canvas, 1120, 270, 700, Lamp, 0.7f);
        using SKPath sun = Disc(1120, 250, 54);
        Light.Glow(canvas, sun, Lamp, 40);
        canvas.Fill(sun, Palette.Bone);
        PaintHills(canvas, 380, 190, 2, Far);
        PaintHills(canvas, 410, 110, 7, Palette.Mix(Far, Field, 0.55f));
        var plain = new SKRect(0, 400, Width, Height);
        PaintBox(canvas, plain, Gradients.Down(plain, new(0x9C, 0x9C, 0x78), Field, Palette.Slate, Palette.Night));
        PaintFields(canvas, random);
        using SKPath river = Shape("M1110 400 C1000 424 1230 440 1090 480 C900 530 760 560 900 660 C1020 750 900 900 700 1080 H1180 "
            + "C1300 880 1220 740 1040 640 C930 570 1060 540 1160 490 C1280 436 1040 424 1126 400 Z");
        canvas.Fill(river, Gradients.Down(river.Bounds, Palette.EmberHigh, Far, Palette.SlateHigh));
        // The city has to follow the river, since its bridges lie across the water.
        PaintCity(canvas, random);
        PaintFog(canvas, 370, 450, 0.45f);
        foreach (float x in (float[])[260, 480, 1500, 1720]) PaintGlow(canvas, x, 480, 230, Mist, 0.55f);
        using SKPath ledge = Shape("M0 470 L150 500 L330 590 L560 616 L680 720 L760 1080 H0 Z")
            .With(Shape("M1920 520 L1700 570 L1500 690 L1380 1080 H1920 Z"), Line("M500 610 V470", 10),
                Shape("M462 478 H560 L582 494 L560 510 H462 Z"));
        Silhouettes.PaintLit(canvas, ledge, Lamp, 3, Palette.SlateDeep);
        Grain.Stone.Lay(canvas, ledge, 0.3f);
    }

    /// <summary>Strips that widen towards us, with a tree at some corners.</summary>
    private static void PaintFields(SKCanvas canvas, RandomGenerator random)
    {
        // Each row is a quarter deeper than the one before: they start at 408, 418, 430.5 and so
        // on, eleven in all. The new y is added up before the depth grows, so rows join without
        // gaps. Every row begins at a random point left of the edge, which keeps the corners from
        // lining up.
        for (float y = 408, depth = 10; y < 820; y += depth, depth *= 1.25f)
            for (float x = -random.Float(0, 200); x < Width; x += depth * 7)
            {
                using SKPath strip =
                    Shapes.Poly((x, y), (x + depth * 6.8f, y), (x + depth * 5.8f, y + depth - 2), (x - depth, y + depth - 2));
                canvas.Fill(strip, Palette.Mix(Palette.SlateHigh, Lamp, random.Float(0, 0.7f)).Fade(0.3f));
                // About half of the strips stop here; the others get a tree at their upper left
                // corner.
                if (random.Float(0, 1) < 0.5f) continue;
                using SKPath tree = Disc(x, y - depth * 0.2f, depth * 0.3f).With(Disc(x + depth * 0.35f, y - depth * 0.1f, depth * 0.22f));
                canvas.Fill(tree, Palette.SlateHigh);
            }
    }

    private static void PaintCity(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 70; i++)
        {
            // Houses follow a line that slants down and to the left, even ones on its right and
            // odd ones on its left. None is placed closer to it than 70, which leaves a lane for
            // the river.
            float y = 492 + i * 0.9f, x = 1100 - i * 2.4f + (i % 2 == 0 ? 1 : -1) * random.Float(70, 210);
            using SKPath house = Shape(i % 13 == 5 ? "M-6 0 V-44 L0 -68 L6 -44 V0 Z" : "M-12 0 V-18 L0 -30 L12 -18 V0 Z").At(x, y);
            Silhouettes.PaintLit(canvas, house, Lamp, -1.5f, Palette.Mix(Far, Palette.Night, 0.5f + i / 180f));
            if (i % 3 == 0) PaintBox(canvas, SKRect.Create(x - 2, y - 14, 4, 6), Lamp);
        }
        // Three discs cut the arches out of each bridge. The steps of -46 and 19 carry the four of
        // them down the bend, from (1090, 500) to (952, 557).
        for (int i = 0; i < 4; i++)
        {
            using SKPath bridge = Box(-80, -8, 80, 6).Less(Disc(-42, 10, 14), Disc(0, 10, 14), Disc(42, 10, 14))
                .At(1090 - i * 46, 500 + i * 19);
            canvas.Fill(bridge, Palette.Slate);
        }
    }
}
