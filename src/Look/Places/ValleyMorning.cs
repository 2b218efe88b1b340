/*
 * Paints the valley on the morning after, in one of three scenes picked by the word given to the
 * constructor: a marsh with bridges, a street of unfinished houses, or a field with a gate. Paint
 * first lays what the scenes share, sky, sun and two rows of hills, tinted by Air and placed by
 * SunX, and then hands over to one of PaintMarsh, PaintStreet and PaintGate. Within a scene things
 * are drawn from far to near, often with a nearness between 0 and 1 that sets place, size and
 * colour together. All three scenes draw from the generator made in Paint, so added or moved draws
 * change what comes later.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The valley of the Yske on the morning after the supper. By the bell's word it is a marsh with nine bridges for herons, a
/// gravel street beside a river that has moved over, or a gate with two neighbours, a cow, and splinters in the air.
/// </summary>
public sealed class ValleyMorning(LastWord word) : Upland
{
    /// <summary>
    /// Distances down the picture are measured from Horizon, so a change there moves sky, hills,
    /// ground and most of what stands on it. Pump, gate and the drawn river and street have fixed
    /// heights and would stay behind.
    /// </summary>
    private const float Horizon = 330, Near = 760;

    private static readonly SKColor Sun = new(0xFF, 0xE2, 0xA0), Reed = new(0x4C, 0x6C, 0x3C), Splinter = new(0xE8, 0xC0, 0x80);

    /// <summary>
    /// Three colours from the top of the sky to the horizon. Hills, marsh, bridges and river pick
    /// them by index, so each arm must keep all three in this order.
    /// </summary>
    private SKColor[] Air => word switch
    {
        LastWord.Mend => [new(0x5C, 0x94, 0xB4), new(0xF8, 0xC4, 0x94), new(0xFF, 0xEC, 0xBC)],
        LastWord.Shape => [new(0x3C, 0x78, 0xC0), new(0xA8, 0xD0, 0xE0), new(0xFF, 0xF0, 0xCC)],
        _ => [new(0x6C, 0x54, 0x8C), new(0xE8, 0x94, 0x80), new(0xFF, 0xD4, 0x90)],
    };

    private float SunX => word switch { LastWord.Mend => 1010, LastWord.Shape => 1380, _ => 760 };

    protected override void Paint(SKCanvas canvas)
    {
        // The word goes into the seed, so each scene has a seed of its own.
        var random = new RandomGenerator((int)word + 61);
        // The sky reaches 40 below Horizon while the ground of each scene starts at 10 below, and
        // the overlap leaves no bare strip between them.
        PaintSky(canvas, Horizon + 40, Air);
        PaintGlow(canvas, SunX, Horizon - 40, 780, Sun, 0.8f);
        using SKPath sun = Disc(SunX, Horizon - 48, 50);
        Light.Glow(canvas, sun, Sun, 34);
        canvas.Fill(sun, Palette.Mix(Sun, SKColors.White, 0.7f));
        PaintHills(canvas, Horizon + 20, 120, 8, Palette.Mix(Air[0], Air[1], 0.5f));
        PaintHills(canvas, Horizon + 34, 60, 5, Palette.Mix(Air[0], Reed, 0.5f));
        switch (word)
        {
            case LastWord.Mend: PaintMarsh(canvas, random); break;
            case LastWord.Shape: PaintStreet(canvas, random); break;
            default: PaintGate(canvas, random); break;
        }
    }

    private void PaintMarsh(SKCanvas canvas, RandomGenerator random)
    {
        var water = new SKRect(0, Horizon + 10, Width, Height);
        PaintBox(canvas, water, Gradients.Down(water, Air[2], Palette.Mix(Air[1], Air[0], 0.5f), new(0x1C, 0x34, 0x40)));
        PaintShine(canvas, water, SunX, Sun, 900, random);
        for (int island = 0; island < 46; island++)
        {
            // Squaring the nearness crowds the islands towards the horizon. At 0.5 an island lies
            // at y 455.5 and is 175 to either side; the last, at 0.98, lies near 759. The loop
            // runs from far to near, so closer banks cover those behind.
            float near = island / 46f, y = Horizon + 18 + near * near * 430, x = random.Float(-60, Width + 60), wide = 60 + near * 230;
            using SKPath bank = Disc(0, 0, 1).Transformed(SKMatrix.CreateScaleTranslation(wide, 5 + near * 15, x, y));
            canvas.Fill(bank, Palette.Mix(Air[1], Reed, 0.35f + near * 0.6f));
            PaintReeds(canvas, x, y, wide, near, random);
        }
        // Nine bridges, each alone.
        (float X, float Near)[] bridges =
            [(300, 0.1f), (1660, 0.14f), (560, 0.22f), (1420, 0.3f), (860, 0.34f), (250, 0.48f), (1700, 0.6f), (640, 0.66f), (1180, 0.95f)];
        // The list is sorted by nearness, so a closer bridge is painted over a further one. The
        // square works on place and size alike: 0.1 gives a foot at 362 and a size of 0.17, 0.95 a
        // foot at 550 and a size of 1.02. A new bridge belongs at its place in the order.
        foreach ((float x, float near) in bridges)
            PaintBridge(canvas, x, Horizon + 30 + near * near * 210, 0.16f + near * near * 0.95f, near);
        // The distance from the third bird makes the wedge: the heights run 202, 176, 150, 176,
        // 202.
        for (int i = 0; i < 5; i++) PaintFlyingHeron(canvas, 470 + i * 64, 150 + MathF.Abs(i - 2) * 26, 0.8f);
    }

    private void PaintBridge(SKCanvas canvas, float x, float foot, float size, float near)
    {
        using SKPath bridge = Shape("M-230 0 L-224 -66 Q0 -128 224 -66 L230 0 H186 C186 -54 98 -54 98 0 H50 C50 -70 -50 -70 -50 0 H-98 "
            + "C-98 -54 -186 -54 -186 0 Z").At(x, foot, size);
        using SKPath image = bridge.Transformed(SKMatrix.CreateScale(1, -0.55f, 0, foot));
        SKColor stone = Palette.Mix(Air[1], new(0x5C, 0x54, 0x58), 0.3f + near * 0.7f);
        // The image is the bridge turned over at its foot and pressed to 0.55 of its height, so a
        // point 100 above the water shows 55 below it. It fades out downwards and is painted
        // before the bridge itself.
        canvas.Fill(image, Gradients.Down(image.Bounds, stone.Fade(0.4f), stone.Fade(0)));
        Silhouettes.PaintLit(canvas, bridge, Sun, 3 * size, stone);
        Grain.Stone.Lay(canvas, bridge, 0.25f);
        for (int heron = 0; heron < 3; heron++)
        {
            // The birds stand at -130, -10 and 110 in the bridge's own units. Taking off along
            // squared over 900 lets their feet sink with the hump, from almost 92 up near the
            // middle to 73 up at -130.
            float along = -130 + heron * 120;
            using SKPath bird = Line("M0 0 V-26 M6 0 V-26", 3).With(Shape("M-24 -30 C-10 -48 12 -46 16 -34 L8 -26 Z"),
                Line(heron == 1 ? "M13 -36 C24 -52 8 -62 18 -74 L36 -72" : "M13 -36 C26 -50 12 -64 20 -78 L2 -76", 5))
                .At(x + along * size, foot + (-92 + along * along / 900f) * size, size * 1.1f, 0, heron == 2);
            canvas.Fill(bird, Palette.Mix(Ink, stone, 0.25f));
        }
    }

    private static void PaintReeds(SKCanvas canvas, float x, float y, float wide, float near, RandomGenerator random)
    {
        // The limit is a fraction, so a far bank gets 5 reeds, one at 0.5 gets 11 and the nearest
        // 17.
        for (int i = 0; i < 5 + near * 12; i++)
        {
            float at = x + random.Float(-0.8f, 0.8f) * wide, lean = random.Float(-7, 7) * near;
            float tall = (14 + 74 * near) * random.Float(0.6f, 1.2f);
            SKColor tone = Palette.Mix(Reed, Ink, random.Float(0, 0.5f)).Fade(0.5f + near * 0.5f);
            canvas.Line(at, y, at + lean, y - tall, tone, 1.5f + 2.5f * near);
            // Every third reed carries a brown head, a thicker stroke over the top 24 hundredths
            // of its height.
            if (i % 3 == 0) canvas.Line(at + lean, y - tall, at + lean, y - tall * 0.76f, new(0x5C, 0x38, 0x24), 3 + 5 * near);
        }
    }

    private static void PaintFlyingHeron(SKCanvas canvas, float x, float y, float size)
    {
        using SKPath bird = Shape("M-40 -10 Q-18 -22 0 0 Q18 -22 40 -10 Q18 -12 4 6 L26 12 L0 9 L-26 14 L-4 4 Q-18 -12 -40 -10 Z")
            .At(x, y, size);
        canvas.Fill(bird, Ink.Fade(0.75f));
    }

    private void PaintStreet(SKCanvas canvas, RandomGenerator random)
    {
        var ground = new SKRect(0, Horizon + 10, Width, Height);
        PaintBox(canvas, ground, Gradients.Down(ground, new(0xA4, 0xB8, 0x6C), new(0x5C, 0x7C, 0x3C), new(0x24, 0x34, 0x24)));
        // The river has lain down again, further over.
        using SKPath river = Shape("M430 340 C560 360 300 400 380 440 C480 500 60 540 120 640 L-400 1080 H-600 V500 "
            + "C-100 470 240 440 200 400 C180 370 330 352 430 340 Z");
        canvas.Fill(river, Gradients.Down(river.Bounds, Air[2], Air[0], new(0x1C, 0x44, 0x68)));
        // The shine is laid over a plain rectangle, and only Inside holds it to the bends of the
        // river.
        canvas.Inside(river, () => PaintShine(canvas, new SKRect(0, Horizon, 700, Near), 300, SKColors.White, 320, random));
        using SKPath street = Shape("M900 340 C960 360 860 420 840 470 C780 600 620 800 380 1080 H1560 C1360 800 1180 600 1100 470 "
            + "C1080 420 1010 360 940 340 Z");
        Light.Shadow(canvas, street, 16, 2, 0.35f);
        canvas.Fill(street, Gradients.Down(street.Bounds, new(0xF0, 0xE0, 0xBC), new(0xB4, 0x98, 0x74)));
        canvas.Inside(street, () =>
        {
            for (int i = 0; i < 1500; i++)
            {
                // Pebbles are strewn over the whole width from 300 to 1600 and cut off at the edge
                // of the street. The square packs them near the horizon, and they grow with
                // nearness: at 0.5 one lies at y 505 and measures 6.5 by 3 from its centre.
                float near = random.Float(0, 1), y = Horizon + 20 + near * near * 620, x = random.Float(300, 1600);
                using SKPath pebble = Disc(0, 0, 1).Transformed(SKMatrix.CreateScaleTranslation(2 + near * 9, 1 + near * 4, x, y));
                canvas.Fill(pebble, (i % 3 == 0 ? SKColors.White : Ink).Fade(random.Float(0.06f, 0.28f)));
            }
        });
        for (int house = 4; house >= 0; house--)
        {
            // Counting down paints the far pair first. House 4 has nearness 0.2, size 0.29 and
            // foot 388; house 0 has 1, 1.2 and 580, while the two rows move apart to x 520 and
            // 1470.
            float near = 1 - house / 5f, size = 0.25f + near * near * 0.95f, foot = Horizon + 50 + near * near * 200;
            // The two rows test opposite remainders, so exactly one house of each pair has a wall.
            PaintFrame(canvas, 850 - near * near * 330, foot, size, house % 2 == 0);
            PaintFrame(canvas, 1090 + near * near * 380, foot, size, house % 2 == 1);
        }
        PaintPump(canvas, random);
    }

    /// <summary>A house that is going to be one: posts, rafters, and perhaps a first wall.</summary>
    private static void PaintFrame(SKCanvas canvas, float x, float foot, float size, bool hasWall)
    {
        using SKPath frame = Line("M-100 0 V-120 M0 0 V-120 M100 0 V-120 M-112 -120 H112 M-100 -120 L0 -206 L100 -120 "
            + "M-50 -120 L0 -164 L50 -120 M-100 -60 H100", 11).At(x, foot, size);
        using SKPath wall = Box(-96, -116, -4, 0).At(x, foot, size);
        // The wall fills the bay between the left and the middle post and goes first, so that the
        // timber stays visible in front of it.
        if (hasWall) canvas.Fill(wall, new SKColor(0xE8, 0xD4, 0xB0));
        Silhouettes.PaintLit(canvas, frame, Sun, 2.4f * size, new SKColor(0x84, 0x54, 0x30));
    }

    private static void PaintPump(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath pump = Shape("M-12 0 V-96 H12 V0 Z").With(Line("M10 -78 H38 V-58 M-8 -88 L-56 -60", 8), Box(-18, -108, 18, -96))
            .At(985, 560, 1.25f);
        for (int i = 0; i < 4; i++) PaintWalker(canvas, 790 + i * 44, 560 + i % 2 * 14, 1.25f, i, Sun);
        Silhouettes.PaintLit(canvas, pump, Sun, 3, new SKColor(0x2C, 0x5C, 0x58));
        foreach ((float x, int number) in ((float, int)[])[(1190, 1), (1146, 3), (1096, 2)])
        {
            canvas.Save();
            // Mirrors about the walker's own x, so he turns round without leaving his place.
            // Without the restore the next mirroring would come on top of this one.
            canvas.Scale(-1, 1, x, 0);
            PaintWalker(canvas, x, 562 + random.Float(0, 14), 1.25f, number, Sun);
            canvas.Restore();
        }
    }

    private void PaintGate(SKCanvas canvas, RandomGenerator random)
    {
        var field = new SKRect(0, Horizon + 10, Width, Height);
        PaintBox(canvas, field, Gradients.Down(field, new(0xD8, 0xA4, 0x68), new(0x6C, 0x74, 0x40), new(0x20, 0x28, 0x20)));
        for (int row = 0; row < 26; row++)
        {
            // Furrows part as they come closer, since the row is squared: y is 346 for the first,
            // 441 for the eleventh and about 940 for the last.
            float y = Horizon + 16 + row * row * 0.95f;
            canvas.Line(0, y, Width, y + 8, Ink.Fade(0.1f), 2 + row * 0.2f);
        }
        // The third cottage, straight behind the gate at x 1000, is the only one without a lit
        // window and smoke.
        for (int house = 0; house < 5; house++) PaintCottage(canvas, 260 + house * 370, Horizon + 34 + house % 2 * 12, 0.62f, house != 2);
        const float foot = 560;
        using SKPath fence = Line("M-1100 -74 H-120 M-1100 -36 H-120 M120 -74 H1100 M120 -36 H1100 M-120 6 V-112 M120 6 V-112 "
            + "M-330 4 V-92 M-560 4 V-92 M-800 4 V-92 M330 4 V-92 M560 4 V-92 M800 4 V-92", 13).At(1000, foot);
        using SKPath gate = Line("M-106 -92 H106 M-106 -56 H106 M-106 -18 H106 M-106 -92 V-14 M106 -92 V-14 M-106 -18 L106 -92", 10)
            .At(1000, foot);
        // The cow comes before the fence, so the rails pass in front of her. The neighbours follow
        // after the gate and stand 16 lower, on our side of it.
        Cow.Paint(canvas, 1400, foot + 4, 1.4f, looksLeft: true, new SKColor(0x3C, 0x24, 0x20), Sun);
        Silhouettes.PaintLit(canvas, fence, Sun, 3, new SKColor(0x54, 0x38, 0x2C));
        Silhouettes.PaintLit(canvas, gate, Sun, 3, new SKColor(0x6C, 0x48, 0x34));
        PaintNeighbour(canvas, 850, foot + 16, isMirrored: false);
        PaintNeighbour(canvas, 1150, foot + 16, isMirrored: true);
        PaintSplinters(canvas, random);
    }

    private static void PaintCottage(SKCanvas canvas, float x, float foot, float size, bool isUp)
    {
        using SKPath house = Shape("M-90 0 V-70 L-104 -66 L0 -150 L104 -66 L90 -70 V0 Z").With(Box(44, -150, 66, -90)).At(x, foot, size);
        Silhouettes.PaintLit(canvas, house, Sun, 2, new SKColor(0x6C, 0x4C, 0x54));
        if (!isUp) return;
        PaintBox(canvas, SKRect.Create(x - 36 * size, foot - 50 * size, 26 * size, 26 * size), Lamp);
        // Each puff is higher, wider and further to the right than the last: before scaling, the
        // first is 165 up with a radius of 16, the fifth 301 up with 52.
        for (int puff = 0; puff < 5; puff++)
            PaintGlow(canvas, x + (55 + puff * 9) * size, foot - (165 + puff * 34) * size, (16 + puff * 9) * size, SKColors.White, 0.35f);
    }

    /// <summary>Somebody who leans on a gate and looks at somebody else.</summary>
    private static void PaintNeighbour(SKCanvas canvas, float x, float foot, bool isMirrored)
    {
        using SKPath man = Shape("M-30 -150 C-8 -168 18 -160 24 -144 L70 -112 L66 -96 L22 -108 L24 -72 H-32 C-38 -104 -40 -134 -30 -150 Z")
            .With(Disc(2, -182, 22), Line("M-20 -74 L-24 -4 M10 -74 L14 -4", 20),
                Shape(isMirrored ? "M-30 -190 H36 L30 -198 H20 V-216 H-16 V-198 H-26 Z" : "M-24 -188 C-26 -214 28 -214 26 -192 L44 -186 Z"))
            .At(x, foot, 1, 0, isMirrored);
        // The flag does more than turn the man round: it also gives him a different hat, so the
        // two do not look like one man and his reflection.
        Silhouettes.PaintLit(canvas, man, Sun, 3, Palette.Mix(Ink, new(0x4C, 0x38, 0x50), 0.5f));
    }

    /// <summary>All the promises of the Halves, on their way down.</summary>
    private static void PaintSplinters(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 420; i++)
        {
            // The squared nearness keeps many splinters short and thin; length runs from 6 to 40.
            float near = random.Float(0, 1), x = random.Float(0, Width), y = random.Float(-20, 700), reach = 6 + 34 * near * near;
            (float sin, float cos) = MathF.SinCos(random.Float(0, MathF.PI));
            SKColor tone = Palette.Mix(Splinter, i % 4 == 0 ? new(0x7C, 0xA8, 0x48) : Ink, random.Float(0, 0.35f));
            // The angle lies between 0 and pi, so the sine is not negative and no splinter ends
            // higher than it starts.
            canvas.Line(x, y, x + cos * reach, y + sin * reach, tone.Fade(0.5f + 0.5f * near), 1.5f + 5 * near * near);
        }
    }
}
