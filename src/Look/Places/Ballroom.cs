/*
 * Paints the ball from the back forwards: wall, windows, pillars, floor, chandelier, then the
 * people, with later steps lying over earlier ones. The hour reaches the drawing in two ways:
 * IsDancing and Air set light and colours throughout the room and choose between PaintDancers and
 * PaintLast, and only PaintLast tells the two late hours apart. Figures are outlined around an
 * origin at their feet and brought to their place and size with At, so one outline serves for
 * several people.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The Monsters' Ball: everybody in somebody else's shape, and six of them in the same violet coat. Later the chandelier is
/// out, and one is left.
/// </summary>
public sealed class Ballroom(BallHour hour) : Upland
{
    /// <summary>
    /// Ground is the height at which wall and floor meet, and Middle the axis of floor and
    /// chandelier. The chandelier's frame and candles are written around 960 in plain numbers, so
    /// they don't follow if Middle is moved.
    /// </summary>
    private const float Ground = 560, Middle = 960;

    internal static readonly SKColor Violet = new(0x7A, 0x48, 0xA4);

    private static readonly SKColor Velvet = new(0x8C, 0x20, 0x30);
    private static readonly SKColor Gold = new(0xD8, 0xA0, 0x48);
    private static readonly SKColor Silk = new(0x3C, 0x18, 0x2C);
    private static readonly SKColor[] Gowns = [new(0xD0, 0x48, 0x50), new(0x3C, 0x98, 0x90), new(0xE0, 0xA8, 0x40), new(0x58, 0x78, 0xC0)];

    private bool IsDancing => hour == BallHour.Dancing;

    /// <summary>
    /// The light that wall, hems and slabs are mixed towards: the lamps while they burn, a grey
    /// blue at both late hours.
    /// </summary>
    private SKColor Air => IsDancing ? Lamp : new(0x90, 0xA4, 0xB8);

    protected override void Paint(SKCanvas canvas)
    {
        // Made anew with the same number at each painting; only PaintDancers draws from it, once
        // for each pair.
        var random = new RandomGenerator(10);
        var wall = new SKRect(0, 0, Width, Ground);
        PaintBox(canvas, wall, Gradients.Down(wall, Palette.Mix(Silk, Ink, 0.5f), Palette.Mix(Silk, Air, IsDancing ? 0.24f : 0.08f)));
        for (int bay = 0; bay < 6; bay++) PaintWindow(canvas, 110 + bay * 340);
        // The pillars stand 170 from the windows, half of the 340 between bays, so there is one
        // more of them, and the first and last stand at -60 and 1980.
        for (int bay = 0; bay < 7; bay++) PaintPillar(canvas, -60 + bay * 340);
        PaintFloor(canvas);
        PaintChandelier(canvas);
        if (IsDancing) PaintDancers(canvas, random);
        else PaintLast(canvas);
    }

    /// <summary>A gentleman with a queue and a cane, who stands on the origin and looks to the right.</summary>
    internal static SKPath Gentleman() =>
        Shape("M-12 -166 C-14 -186 14 -188 14 -166 C14 -156 9 -150 6 -146 L-6 -146 C-9 -150 -12 -156 -12 -166 Z").With(
            Shape("M-7 -150 L7 -150 C22 -146 26 -134 26 -112 L18 -82 L20 -60 L-8 -60 C-14 -40 -22 -24 -34 -14 C-34 -44 -30 -66 -22 -86 "
                + "L-26 -112 C-26 -134 -20 -146 -7 -150 Z"),
            Line("M-6 -62 L-8 -3 L2 -3 M10 -62 L14 -3 L24 -3", 12), Line("M-12 -160 C-24 -152 -26 -140 -22 -128", 6),
            Line("M22 -134 C34 -118 38 -104 40 -92 M40 -98 L42 2", 8));

    /// <summary>The same without his coat.</summary>
    private static SKPath Undressed() =>
        Shape("M-12 -166 C-14 -186 14 -188 14 -166 C14 -156 9 -150 6 -146 L-6 -146 C-9 -150 -12 -156 -12 -166 Z").With(
            Shape("M-7 -150 L7 -150 C22 -146 26 -134 26 -112 L18 -58 H-14 L-26 -112 C-26 -134 -20 -146 -7 -150 Z"),
            Line("M-6 -62 L-8 -3 L2 -3 M10 -62 L14 -3 L24 -3", 12), Line("M-12 -160 C-24 -152 -26 -140 -22 -128", 6),
            Line("M22 -134 C34 -118 38 -104 40 -92 M40 -98 L42 2", 8));

    /// <summary>
    /// The glass is a disc on a box as wide as it, which makes a round arch; the bars begin at 76,
    /// the top of a disc around 150 with a radius of 74.
    /// </summary>
    private void PaintWindow(SKCanvas canvas, float x)
    {
        using SKPath glass = Disc(x, 150, 74).With(Box(x - 74, 150, x + 74, 500));
        using SKPath bars = Line($"M{x} 76 V500 M{x - 74} 220 H{x + 74} M{x - 74} 330 H{x + 74} M{x - 74} 430 H{x + 74}", 7);
        canvas.Fill(glass, IsDancing ? Gradients.Down(glass.Bounds, new(0x10, 0x1C, 0x40), new(0x30, 0x50, 0x84))
            : Gradients.Down(glass.Bounds, new(0x70, 0x88, 0xA0), new(0xD8, 0xDC, 0xD0)));
        canvas.Fill(bars, Palette.Mix(Gold, Ink, 0.5f));
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath curtain = Shape("M-20 30 H64 C58 170 40 250 20 330 C34 400 40 470 42 536 H-20 Z")
                .At(x + side * 92, 0, 1, 0, side > 0);
            Light.Shadow(canvas, curtain, 12, 0, 0.5f);
            SKColor hem = Palette.Mix(Velvet, Air, IsDancing ? 0.14f : 0);
            canvas.Fill(curtain, Gradients.Down(curtain.Bounds, Palette.Mix(Velvet, Ink, 0.4f), hem));
            Grain.Skin.Lay(canvas, curtain, 0.5f);
        }
    }

    private void PaintPillar(SKCanvas canvas, float x)
    {
        using SKPath pillar = Box(x - 16, 40, x + 16, Ground).With(Box(x - 30, 24, x + 30, 54), Box(x - 26, Ground - 34, x + 26, Ground));
        SKColor lit = Palette.Mix(Gold, Ink, IsDancing ? 0.2f : 0.6f);
        canvas.Fill(pillar, Gradients.Across(pillar.Bounds, lit, Palette.Mix(Gold, Ink, 0.75f)));
    }

    /// <summary>The rows of slabs grow towards us.</summary>
    private void PaintFloor(SKCanvas canvas)
    {
        PaintBox(canvas, new SKRect(0, Ground, Width, Height), Ink);
        for (int row = 0; row < 9; row++)
        {
            // The power makes the rows grow: the first takes about 2 percent of the floor's depth,
            // the last about 18. The foot of one row is worked out just as the top of the next, so
            // no gap opens between them.
            float near = MathF.Pow(row / 9f, 1.7f), far = MathF.Pow((row + 1) / 9f, 1.7f);
            float top = Ground + near * (Height - Ground), foot = Ground + far * (Height - Ground);
            float wide = 90 + near * 190, wider = 90 + far * 190;
            // Slabs widen from 90 at the wall to 280 at the lower edge. At the wall, where they
            // are narrowest, these 29 columns reach from -300 to 2310.
            for (int column = -14; column <= 14; column++)
            {
                // Leaves out every second slab, so the ink beneath makes the dark squares. Odd
                // sums below zero give -1, which is why the test is against 0 and not 1.
                if ((row + column) % 2 != 0) continue;
                using SKPath slab = Shapes.Poly((Middle + column * wide, top), (Middle + (column + 1) * wide, top),
                    (Middle + (column + 1) * wider, foot), (Middle + column * wider, foot));
                canvas.Fill(slab, Palette.Mix(new(0x34, 0x2C, 0x3C), Air, IsDancing ? 0.4f - near * 0.3f : 0.22f - near * 0.14f));
            }
        }
        if (IsDancing) PaintGlow(canvas, Middle, Ground + 40, 700, Lamp, 0.4f);
    }

    private void PaintChandelier(SKCanvas canvas)
    {
        if (IsDancing) PaintGlow(canvas, Middle, 170, 760, Lamp, 0.75f);
        using SKPath frame = Line("M960 0 V250 M960 60 C900 110 790 130 760 190 M960 60 C1020 110 1130 130 1160 190 M748 200 C820 250 1100 250 1172 200 "
            + "M850 120 C890 150 1030 150 1070 120", 9).With(Disc(Middle, 262, 17));
        canvas.Fill(frame, Palette.Mix(Gold, Ink, IsDancing ? 0.1f : 0.6f));
        for (int i = 0; i < 9; i++)
        {
            // Nine candles from 752 to 1168 follow the sag of the frame's wide arm: the sine gives
            // 196 at both ends and 230 at the fifth, in the middle. The 8 is one less than their
            // number; with another count both it and the step of 52 must change.
            float x = 752 + i * 52, y = 196 + 34 * MathF.Sin(MathF.PI * i / 8);
            PaintBox(canvas, new SKRect(x - 5, y - 36, x + 5, y), new SKColor(0xF0, 0xE4, 0xCC).Fade(IsDancing ? 1 : 0.5f));
            if (!IsDancing) continue;
            PaintGlow(canvas, x, y - 48, 60, Lamp, 0.8f);
            using SKPath flame = Shape("M0 -18 C9 -6 7 6 0 8 C-7 6 -9 -6 0 -18 Z").At(x, y - 44);
            canvas.Fill(flame, new SKColor(0xFF, 0xF6, 0xDC));
        }
    }

    private void PaintDancers(SKCanvas canvas, RandomGenerator random)
    {
        float[] pairs = [170, 450, 690, 975, 1500, 1750];
        // Pairs come first and stand higher and smaller than the men in violet, who therefore seem
        // nearer.
        for (int i = 0; i < pairs.Length; i++) PaintPair(canvas, pairs[i], Ground + random.Float(10, 30), 1.02f, i);
        // All of them are Aumery Lisle, and one is.
        float[] lisles = [330, 560, 800, 1130, 1370, 1610];
        for (int i = 0; i < lisles.Length; i++)
        {
            using SKPath man = Gentleman().At(lisles[i], Ground + 48, 1.22f, 0, i % 2 == 1);
            Light.Shadow(canvas, man, 10, 4, 0.5f);
            Silhouettes.PaintLit(canvas, man, Lamp, 2.4f, Violet);
        }
        using SKPath fleece = Shape("M-52 -30 C-78 -40 -72 -76 -48 -78 C-44 -104 -8 -106 0 -90 C16 -104 44 -98 44 -76 C66 -70 64 -36 44 -30 Z")
            .At(1245, Ground + 56, 1.3f);
        using SKPath rest = Line("M-30 -30 V0 M26 -30 V0", 11)
            .With(Shape("M40 -92 C44 -112 74 -110 82 -92 L92 -76 C80 -62 58 -62 46 -70 Z")).At(1245, Ground + 56, 1.3f);
        // Legs and head go beneath the fleece, which hides where they join it.
        Silhouettes.PaintLit(canvas, rest, Lamp, 2, Ink);
        canvas.Fill(fleece, new SKColor(0xF0, 0xE6, 0xD0));
        Grain.Cloud.Lay(canvas, fleece, 0.5f);
    }

    /// <summary>Heads with horns, ears or a crown: nobody has come as themselves.</summary>
    private static void PaintPair(SKCanvas canvas, float x, float foot, float size, int number)
    {
        // Heads repeat after three pairs and gowns after four, so pair 4 has the crown of pair 1
        // with the gown colour of pair 0, and no two of the six match.
        SKPath head = (number % 3) switch
        {
            0 => Line("M14 -172 L4 -196 M34 -172 L44 -196", 7),
            1 => Shape("M8 -170 L12 -196 L22 -180 L26 -200 L32 -180 L42 -196 L42 -170 Z"),
            _ => Disc(6, -180, 11).With(Disc(44, -180, 11)),
        };
        using SKPath lord = Disc(25, -160, 16).With(head, Shape("M10 -144 H38 C50 -130 46 -90 42 -64 H8 C4 -90 0 -130 10 -144 Z"),
            Line("M14 -64 L12 -2 M34 -64 L40 -2", 12), Line("M12 -132 C-10 -134 -26 -140 -42 -152", 9)).At(x, foot, size);
        using SKPath gown = Shape("M-20 -128 H2 C8 -104 10 -90 12 -76 C30 -50 40 -24 44 0 H-66 C-60 -30 -46 -56 -30 -76 C-30 -92 -28 -110 -20 -128 Z")
            .With(Disc(-10, -142, 14)).At(x, foot, size);
        Silhouettes.PaintLit(canvas, lord, Lamp, 2, Ink);
        Silhouettes.PaintLit(canvas, gown, Lamp, 2, Palette.Mix(Gowns[number % Gowns.Length], Ink, 0.45f));
    }

    private void PaintLast(SKCanvas canvas)
    {
        PaintGlow(canvas, 450, 300, 560, Air, 0.5f);
        using SKPath chairs = Line("M-30 0 L-24 -60 H24 L30 0 M-24 -60 L-34 -132 M-30 -100 H-28", 7);
        foreach (float x in (float[])[420, 520, 1420, 1530, 1640])
        {
            using SKPath chair = chairs.At(x, Ground + 26, 0.9f, 0, x > Middle);
            canvas.Fill(chair, Ink);
        }
        using SKPath man = (hour == BallHour.Coat ? Gentleman() : Undressed()).At(Middle, Ground + 60, 1.7f);
        using SKPath shadow = Shape("M-20 0 H30 L210 120 H90 Z").At(Middle, Ground + 60, 1.7f);
        canvas.Fill(shadow, Ink.Fade(0.5f));
        Silhouettes.PaintLit(canvas, man, Air, 3, Violet);
        // In his coat he is done. Otherwise shirt and waistcoat go over the figure just painted,
        // so they must keep the same place and size as it; his head and legs stay as they are.
        if (hour == BallHour.Coat) return;
        using SKPath shirt = Shape("M-7 -150 L7 -150 C22 -146 26 -134 26 -112 L18 -60 H-14 L-26 -112 C-26 -134 -20 -146 -7 -150 Z")
            .With(Line("M22 -134 C34 -118 38 -104 40 -92", 9)).At(Middle, Ground + 60, 1.7f);
        using SKPath waistcoat = Shape("M-14 -118 L2 -100 L20 -122 L18 -58 H-14 Z").At(Middle, Ground + 60, 1.7f);
        canvas.Fill(shirt, new SKColor(0xEC, 0xE8, 0xDC));
        canvas.Fill(waistcoat, Palette.Mix(Violet, Ink, 0.5f));
    }
}
