/*
 * Paints a street back to front, so that each layer covers the feet of the one behind it: sky, far
 * houses, tower, near houses, street, and then what stands or flies in front. The hour is the only
 * thing an instance holds; it picks the colours, the crowd, the clock's hands, the dragon's pose
 * and which of the last layers are drawn. `Paint` runs the private painters in turn and hands one
 * random generator through them. A draw added, dropped or moved therefore changes the values that
 * later steps receive.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>A market below the court's clock, where a young dragon shouts at the pigeons. Later she is quiet, or it rains.</summary>
public sealed class HearingStreet(HearingHour hour) : Upland
{
    /// <summary>
    /// `Ground` is the y where houses and tower end, and `Tower` is the x of the tower's middle
    /// line; y grows downwards.
    /// </summary>
    private const float Ground = 540, Tower = 1290;

    /// <summary>
    /// The bunting cycles through these by index, and `PaintTower` takes the fourth for the clock
    /// face, so the array needs at least four entries.
    /// </summary>
    private static readonly SKColor[] Flags = [new(0xD0, 0x44, 0x34), new(0xE8, 0xB8, 0x40), new(0x3C, 0x9C, 0x88), new(0xF0, 0xE2, 0xC4)];

    /// <summary>
    /// The haze of the hour. Distant stone is mixed towards it, and it also tints the street, the
    /// walkers and some of the windows.
    /// </summary>
    private SKColor Air => hour switch
    {
        HearingHour.Heard => new(0xF8, 0xB0, 0x78),
        HearingHour.Adjourned => new(0x84, 0x90, 0x9C),
        _ => new(0xE4, 0xEC, 0xF0),
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(12);
        PaintSky(canvas, Ground, hour == HearingHour.Morning ? new(0x34, 0x68, 0xB8) : new(0x28, 0x2C, 0x50), Air);
        for (float x = 0; x < Width; x += 110) PaintGable(canvas, x, random.Float(150, 230), 0.7f, random);
        PaintTower(canvas);
        // The nearer row leaves out x from 690 to 1490, which keeps the tower and the dragon in
        // view. Heights grow with the distance from 1090: the house at 640 gets 170 + 450 * 0.26 =
        // 287, plus up to 50.
        for (float x = 40; x < Width; x += 150)
            if (MathF.Abs(x - 1090) > 400) PaintGable(canvas, x, 170 + MathF.Abs(x - 1090) * 0.26f + random.Float(0, 50), 0.2f, random);
        // The street starts 20 above `Ground` and so covers the bottom edge of the houses and the
        // tower, which must be painted before it.
        var street = new SKRect(0, Ground - 20, Width, Height);
        PaintBox(canvas, street, Gradients.Down(street, Palette.Mix(Air, new(0x80, 0x6C, 0x58), 0.6f), new(0x44, 0x3C, 0x3C), Ink));
        PaintShine(canvas, street, 1000, Air, 900, random);
        if (hour != HearingHour.Adjourned) PaintBunting(canvas);
        int people = hour == HearingHour.Morning ? 9 : 4;
        // Each walker stands 58 further left and 4 lower than the one before, from 730 in the
        // middle of the street outwards.
        for (int i = 0; i < people; i++) PaintWalker(canvas, 730 - i * 58, Ground + i * 4, random.Float(1.1f, 1.45f), i, Air);
        PaintDragon(canvas);
        if (hour == HearingHour.Morning) PaintPigeons(canvas, random);
        if (hour == HearingHour.Adjourned) PaintSpecks(canvas, 500, Height, 2, random);
    }

    /// <summary>The gables of Kelmarr rise in steps.</summary>
    private void PaintGable(SKCanvas canvas, float x, float height, float distance, RandomGenerator random)
    {
        // The three boxes are 144, 100 and 52 wide, and each narrower one starts higher, which
        // makes the steps.
        float top = Ground - height;
        using SKPath house = Box(x - 72, top + 66, x + 72, Ground)
            .With(Box(x - 50, top + 34, x + 50, Ground), Box(x - 26, top, x + 26, Ground));
        SKColor stone = Palette.Mix(Palette.Mix(new(0x70, 0x50, 0x48), new(0x58, 0x5C, 0x68), random.Float(0, 1)), Air, distance * 0.8f);
        // A far house (0.7) gets a shadow of about 0.17 and a near one (0.2) about 0.33, so
        // `distance` has to stay below 1.2 for the value to remain positive.
        Light.Shadow(canvas, house, 12, 0, 0.4f - distance / 3);
        canvas.Fill(house, stone);
        Grain.Stone.Lay(canvas, house, 0.45f);
        // The bound keeps the 42 high windows above the street's edge at `Ground` - 20. A house of
        // 150 gets one row, and one of 146 or less would get none.
        for (float y = top + 86; y < Ground - 60; y += 70)
            foreach (float left in (float[])[-46, 18])
                PaintBox(canvas, SKRect.Create(x + left, y, 28, 42), random.Float(0, 1) < 0.3f ? Air : Palette.Mix(stone, Ink, 0.6f));
    }

    private void PaintTower(SKCanvas canvas)
    {
        SKColor stone = Palette.Mix(new(0xC4, 0xB0, 0x8C), Air, 0.3f);
        using SKPath walls = Box(Tower - 66, 150, Tower + 66, Ground).With(Box(Tower - 170, 370, Tower + 170, Ground));
        using SKPath roofs = Shape("M-82 152 L-26 104 L0 24 L26 104 L82 152 Z M-190 374 L0 300 L190 374 Z").At(Tower, 0);
        using SKPath door = Disc(Tower, 446, 32).With(Box(Tower - 32, 446, Tower + 32, Ground)), dial = Disc(Tower, 224, 50);
        using SKPath hands = Line(hour switch
        {
            HearingHour.Morning => "M40 0 L0 0 L-10 -26",
            HearingHour.Heard => "M0 -40 L0 0 L14 24",
            _ => "M10 -39 L0 0 L0 -28",
        }, 6).At(Tower, 224);
        Light.Shadow(canvas, walls, 16, 0, 0.4f);
        canvas.Fill(walls, Gradients.Across(walls.Bounds, stone, Palette.Mix(stone, Ink, 0.5f)));
        Grain.Stone.Lay(canvas, walls, 0.5f);
        canvas.Fill(roofs, new SKColor(0x38, 0x78, 0x74));
        canvas.Fill(door, hour == HearingHour.Adjourned ? Ink : Lamp);
        canvas.Fill(dial, Flags[3]);
        canvas.Stroke(dial, Ink, 5);
        // The hands are one bent line with its corner on the dial's centre, the long arm 40 and
        // the short one about 28. `Heard` points them at twelve and five, so it is five o'clock;
        // `Morning` shows about a quarter past eleven, and the remaining case just after twelve.
        canvas.Fill(hands, Ink);
    }

    private static void PaintBunting(SKCanvas canvas)
    {
        // The string sags as half a sine wave and drops 1.4 more per knot. It runs from x = 300 to
        // 300 + 22 * 42 = 1224, which is the left wall of the tower.
        static SKPoint Knot(int i) => new(300 + i * 42, 130 + 90 * MathF.Sin(MathF.PI * i / 22) + i * 1.4f);
        for (int i = 0; i < 22; i++)
        {
            using SKPath flag = Shapes.Poly(Knot(i), Knot(i + 1), Knot(i) + new SKPoint(24, 46));
            canvas.Fill(flag, Flags[i % Flags.Length]);
        }
    }

    private void PaintDragon(SKCanvas canvas)
    {
        // From here to `Restore` the coordinates are the dragon's own, with y = 0 under her feet.
        canvas.Save();
        canvas.Translate(930, Ground + 14);
        SKColor gold = new(0xE0, 0xB4, 0x48), green = new(0x48, 0x94, 0x78);
        using SKPath body = Shape("M-190 -70 C-160 -20 -120 -40 -90 -84 C-60 -130 10 -120 40 -140 L52 -200 L100 -190 C100 -130 92 -90 68 -60 "
            + "L76 -12 L96 0 H42 L30 -44 H-30 L-36 -12 L-16 0 H-70 L-78 -34 C-130 0 -184 -16 -190 -70 Z");
        using SKPath wing = Shape("M6 -112 L-24 -214 L-116 -176 Q-84 -166 -88 -138 Q-58 -142 -52 -108 Z");
        // Head, ear and eye are placed with the same point and the same turn, so they move as one.
        // The jaw is changed apart from this, in the head's outline, where its tip drops from 12
        // to 42 in the morning.
        float nod = hour switch { HearingHour.Morning => -24, HearingHour.Heard => 0, _ => 28 };
        using SKPath head = Shape("M-38 0 C-40 -48 20 -54 42 -26 L84 -20 Q96 -6 84 6 L30 8 "
            + (hour == HearingHour.Morning ? "L74 42 Q40 54 0 32" : "L82 12 Q50 36 0 32") + " Q-34 26 -38 0 Z").At(76, -204, 1, nod);
        using SKPath ear = Shape("M-18 -14 L-78 -62 L-68 -28 L-90 -8 L-62 2 L-66 24 Z").At(76, -204, 1, nod);
        using SKPath eye = Disc(16, -18, 8).At(76, -204, 1, nod);
        // The order matters, because each part throws its shadow on the parts already painted.
        foreach ((SKPath part, SKColor color) in ((SKPath, SKColor)[])[(body, gold), (wing, green), (head, gold), (ear, green)])
        {
            Light.Shadow(canvas, part, 10, 6, 0.5f);
            canvas.Fill(part, Gradients.Down(part.Bounds, Palette.Mix(color, Air, 0.25f), Palette.Mix(color, Ink, 0.3f)));
            Grain.Stone.Lay(canvas, part, 0.4f);
        }
        canvas.Fill(eye, Ink);
        // Without this the pigeons and specks, which use the coordinates of the whole picture,
        // would be shifted by the dragon's position.
        canvas.Restore();
    }

    private static void PaintPigeons(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 16; i++)
        {
            using SKPath bird = Line("M-16 -8 Q-6 -10 0 0 Q6 -10 16 -8", 4)
                .At(random.Float(1100, 1600), random.Float(90, 340), random.Float(0.7f, 1.3f), random.Float(-30, 30));
            canvas.Fill(bird, Ink.Fade(0.8f));
        }
    }
}
