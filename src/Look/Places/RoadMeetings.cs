/*
 * Paints one meeting on top of a road that is already on the canvas, at fixed places on a picture
 * of 1920 by 1080. Paint picks the painter by the kind of traffic. The figures are properties that
 * build their path anew on each read, around an origin at seat, feet or brim, and the painters
 * join them with With and then place, scale or mirror them with At. Cut turns such a path into a
 * dark silhouette with a lit edge, and Glow adds soft light.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What the party meets on the flooded road, black against the day.</summary>
internal static class RoadMeetings
{
    private static readonly SKColor Ink = new(0x10, 0x1A, 0x1C);
    private static readonly SKColor Day = new(0xF4, 0xE4, 0xBC);
    private static readonly SKColor Fog = new(0xC8, 0xD4, 0xCC);
    private static readonly SKColor Honey = new(0xE8, 0xA8, 0x38);

    /// <summary>Somebody who sits on the origin and looks to the right.</summary>
    public static SKPath Sitter => Shape("M-20 2 C-26 -30 -22 -62 -6 -70 L10 -70 C20 -60 20 -30 18 -12 L18 2 Z")
        .With(Disc(6, -84, 14), Line("M4 -56 L20 -28 L38 -18", 10));

    public static SKPath Stander => Shape("M-7 -140 L7 -140 C24 -134 26 -100 28 -54 L-28 -54 C-26 -100 -24 -134 -7 -140 Z")
        .With(Disc(0, -154, 15), Line("M-10 -56 L-18 -4 M10 -56 L16 -4", 15));

    /// <summary>
    /// The brim lies on the origin, so At takes the height on the head. A Sitter's head ends at
    /// -98, and a hat at -94 sits slightly over it.
    /// </summary>
    public static SKPath Hat => Shape("M-26 0 L-13 -4 L-10 -20 L10 -20 L13 -4 L26 0 L26 3 L-26 3 Z");

    public static SKPath Goat => Line("M-30 -52 L26 -52", 32).With(Line("M-36 -48 L-38 0 M-24 -48 L-22 0 M20 -48 L18 0 M30 -48 L34 0", 7),
        Line("M28 -58 L42 -86 L60 -76", 15), Line("M42 -92 C38 -112 24 -114 16 -104 M58 -72 L56 -56 M-42 -62 L-52 -74", 5));

    /// <summary>An open cart behind a horse that goes to the right.</summary>
    public static SKPath Cart => Shape("M-90 -96 L50 -96 L44 -46 L-84 -46 Z").With(Ring(-22, -28, 33, 7), Horse,
        Line("M-55 -28 h66 M-22 -61 v66 M-45 -51 l46 46 M1 -51 l-46 46", 4));

    /// <summary>
    /// Already stands to the right of the origin, with shafts that reach back to x 40, to meet the
    /// cart's box. Its hooves share the ground line of the wheels, near y 0 to 5.
    /// </summary>
    private static SKPath Horse => Line("M96 -66 L150 -66", 40).With(
        Line("M88 -60 L86 4 M102 -60 L106 4 M146 -60 L144 0 M158 -60 L166 0", 9),
        Line("M156 -74 L180 -112", 22), Line("M182 -116 L204 -92", 16), Line("M178 -122 L176 -138 M40 -56 L130 -70", 6));

    /// <summary>
    /// Traffic without a case leaves the canvas as it is. Only some of the painters draw from the
    /// generator, so how far it moves on depends on the traffic.
    /// </summary>
    public static void Paint(SKCanvas canvas, RoadTraffic traffic, RandomGenerator random)
    {
        switch (traffic)
        {
            case RoadTraffic.DeadMen: PaintDeadMen(canvas); break;
            case RoadTraffic.Swimmer: PaintSwimmer(canvas); break;
            case RoadTraffic.Bees: PaintBees(canvas, random); break;
            case RoadTraffic.Trader: PaintTrader(canvas); break;
            case RoadTraffic.WarmHill: PaintWarmHill(canvas, random); break;
            case RoadTraffic.Fog: PaintWoodcutter(canvas, random); break;
            case RoadTraffic.Carts: PaintCarts(canvas, random); break;
            case RoadTraffic.Counter: PaintCounter(canvas); break;
        }
    }

    /// <summary>
    /// Ink can't be a default value, since it is no constant, so null stands for it.
    /// </summary>
    public static void Cut(SKCanvas canvas, SKPath shape, SKColor? ink = null) =>
        Silhouettes.PaintLit(canvas, shape, Day, 2.6f, ink ?? Ink);

    /// <summary>
    /// The middle stop has half the colour's own opacity: alpha runs to 255, so dividing by 510
    /// gives half of it as a share of 1. A colour at 0.35 passes through about 0.17 on its way to
    /// nothing.
    /// </summary>
    public static void Glow(SKCanvas canvas, float x, float y, float reach, SKColor color) =>
        canvas.Fill(Gradients.Radial(x, y, reach, color, color.Fade(color.Alpha / 510f), color.Fade(0)));

    private static void PaintDeadMen(SKCanvas canvas)
    {
        // Runs from the farthest man to the nearest, so that the nearer ones cover those behind.
        // One number sets place and size: 0.14 gives (894, 550) at 0.84, and 0.63 gives (521, 678)
        // at 1.87.
        foreach ((int i, float near) in ((float[])[0.14f, 0.21f, 0.29f, 0.39f, 0.5f, 0.63f]).Index())
        {
            (float x, float y, float size) = (1000 - 760 * near, 514 + 260 * near, 0.55f + 2.1f * near);
            // The remainder moves the foot to 30, 39 or 48, so that neighbours don't sit alike.
            SKPath man = Sitter.With(Line($"M0 -6 L34 -4 L{30 + 9 * (i % 3)} 38 l10 2", 13));
            // Men 1 and 4 go bareheaded. The others' hats tilt from -14 to 11 degrees.
            if (i % 3 != 1) man = man.With(Hat.At(5, -94, 0.9f, 5 * i - 14));
            // The farther the man, the more fog in his ink, from 0.22 down to 0.02. A seventh man
            // would bring the share below zero.
            Cut(canvas, man.At(x, y, size), Palette.Mix(Ink, Fog, 0.22f - 0.04f * i));
            // Takes the height of the Sitter's head, -84, and lies a little to the right of its
            // centre, on the side he looks to.
            Glow(canvas, x + 12 * size, y - 84 * size, 9 * size, new(0x8F, 0xF0, 0xD0));
        }
    }

    /// <summary>Both stand near the middle: a window that stands upright shows little more.</summary>
    private static void PaintSwimmer(SKCanvas canvas)
    {
        const float water = 556;
        // The cow stands 78 below the waterline and the clip cuts her off there, so she seems to
        // swim.
        canvas.Inside(Box(0, 0, 1000, water), () => Cow.Paint(canvas, 826, water + 78, 1.2f, looksLeft: true, Ink, Day));
        // The ripples get shorter and fainter downward, from 242 wide at 0.6 to 132 wide at 0.15.
        for (int i = 0; i < 6; i++) canvas.Line(706 + 24 * i, water + 5 * i, 948 + 2 * i, water + 5 * i, Day.Fade(0.6f - 0.09f * i), 3);
        SKPath coat = Shape("M-6 -140 C12 -144 26 -128 28 -98 L40 -42 L14 -46 L-24 -40 "
            + "C-24 -70 -26 -92 -22 -112 C-20 -128 -16 -138 -6 -140 Z");
        SKPath head = Disc(-6, -156, 14).With(Shape("M-16 -164 L-27 -155 L-18 -151 Z"),
            Shape("M-20 -152 C-26 -132 -14 -122 -8 -128 L4 -144 Z"));
        SKPath legs = Line("M-8 -48 L-22 -4 L-34 -3 M14 -48 L24 -24 L38 -4 L28 -1", 13);
        // The hat is turned by -70 degrees and placed at the end of the arm, so he holds it in his
        // hand.
        Cut(canvas, coat.With(head, legs, Line("M-6 -124 L-30 -98 L-50 -106", 11), Hat.At(-58, -102, 1, -70)).At(1170, 676, 1.6f));
    }

    private static void PaintBees(SKCanvas canvas, RandomGenerator random)
    {
        Glow(canvas, 850, 450, 240, Honey.Fade(0.35f));
        for (int row = 0; row < 9; row++)
        {
            // The sine makes the hive's belly: half the width is about 25 in the lowest row, 58 in
            // the fifth and 30 in the top one. Strokes of 20 at steps of 15 overlap. The casts to
            // int keep decimal separators out of the path text.
            float half = 14 + 44 * MathF.Sin((row + 0.8f) / 10 * MathF.PI);
            Cut(canvas, Line($"M{(int)(850 - half)} {530 - 15 * row} h{(int)(2 * half)}", 20), Palette.Mix(Honey, Ink, 0.5f - 0.05f * row));
        }
        canvas.Fill(Disc(862, 484, 12), Ink);
        for (int i = 0; i < 110; i++)
        {
            // Way is the share of the flight from the hive. The power pulls it towards 0, so the
            // swarm is thick near the hive, while far bees are smaller and keep closer together.
            float way = MathF.Pow(random.Float(0, 1), 1.4f), spread = 70 - 30 * way, size = random.Float(4, 7) * (1 - 0.4f * way);
            // The swarm's path rises from 440 to its peak of 210 at about way 0.79, then sinks
            // slightly.
            float x = 850 + 720 * way + random.Float(-90, 90), y = 440 - 230 * MathF.Sin(way * 2) + random.Float(-spread, spread);
            // Wings first, then the body, then its stripe, since each partly covers the last.
            canvas.Fill(Disc(x - size / 2, y - size, size * 0.8f), Day.Fade(0.7f));
            canvas.Fill(Disc(x, y, size), Ink);
            canvas.Line(x, y - size * 0.8f, x, y + size * 0.8f, Honey, size * 0.7f);
        }
    }

    /// <summary>She has chosen a knoll, where her question doesn't hide her wares.</summary>
    private static void PaintTrader(SKCanvas canvas)
    {
        SKPath knoll = Shape("M1300 600 C1222 548 1168 470 1192 420 C1212 376 1600 366 1740 386 C1820 396 1880 416 1920 426 L1920 1010 Z");
        // The knoll has canvas coordinates and must be filled before the translate below.
        canvas.Fill(knoll, Gradients.Down(knoll.Bounds, new(0x7C, 0x84, 0x48), new(0x2C, 0x48, 0x38), new(0x14, 0x28, 0x28)));
        Grain.Sand.Lay(canvas, knoll, 0.5f, 2);
        canvas.Save();
        // Carries rug, trader, kettle and goat up onto the knoll together: the trader's 930, 626
        // becomes 1320, 364. The restore at the end keeps the shift from what is painted later.
        canvas.Translate(390, -262);
        canvas.Fill(Shapes.Poly((900, 622), (1240, 622), (1290, 676), (850, 676)), new SKColor(0xA0, 0x3C, 0x28));
        canvas.Line(868, 662, 1274, 662, Honey, 4);
        SKPath woman = Sitter.With(Line("M-14 -4 L40 -4", 18), Disc(-8, -96, 9), Line("M-10 -90 C-28 -76 -28 -56 -32 -40", 7));
        Cut(canvas, woman.At(930, 626, 2.1f));
        Cut(canvas, Shape("M-26 -34 L26 -34 L22 -28 C36 -8 20 0 14 0 L-14 0 C-20 0 -36 -8 -22 -28 Z")
            .With(Line("M-22 -34 C-18 -62 18 -62 22 -34", 3)).At(1080, 650, 1.2f));
        canvas.Fill(Shape("M0 0 L22 -2 L22 -6 L66 -4 L78 2 L0 6 Z").At(960, 646), Day);
        // Mirrored, so the goat looks left towards the trader.
        Cut(canvas, Goat.At(1210, 650, 1.4f, isMirrored: true));
        canvas.Restore();
    }

    /// <summary>Whoever looks twice sees the ridge of a back, and an eye that is shut.</summary>
    private static void PaintWarmHill(SKCanvas canvas, RandomGenerator random)
    {
        SKPath frost = Box(0, 520, 1920, 1080);
        canvas.Fill(frost, Gradients.Down(frost.Bounds, Fog, new(0x78, 0x94, 0x9C)));
        Grain.Sand.Lay(canvas, frost, 0.5f, 2);
        // Darkens the whole canvas, the road's own sky included. Glow and hill come later and so
        // keep their full colour.
        canvas.Fill(Gradients.Down(new SKRect(0, 0, 0, 1080), Palette.Night.Fade(0.7f), Palette.Night.Fade(0.3f)));
        Glow(canvas, 960, 500, 620, Honey.Fade(0.35f));
        SKPath hill = Shape("M180 660 C420 640 560 440 860 420 C1100 410 1180 540 1290 548 C1340 510 1420 520 1460 580 "
            + "L1560 612 C1590 630 1580 664 1560 670 C1100 720 600 710 180 660 Z");
        // The spikes join the hill before it is filled, so one gradient and one grain run over
        // both. Each rises 34 above its point and goes 24 below it: the one at 428 spans 394 to
        // 452.
        foreach ((int x, int y) in ((int, int)[])[(520, 548), (610, 494), (710, 452), (820, 428), (930, 424), (1040, 452), (1130, 496)])
            hill = hill.With(Shapes.Poly((x - 34, y + 24), (x - 12, y - 34), (x + 34, y + 24)));
        canvas.Fill(hill, Gradients.Down(hill.Bounds, new(0x9A, 0x94, 0x44), new(0x44, 0x54, 0x30), new(0x1C, 0x2C, 0x26)));
        Grain.Sand.Lay(canvas, hill, 0.6f, 2);
        canvas.Fill(Line("M1366 580 C1382 596 1406 598 1424 588 M1544 630 l8 4", 6), Ink);
        // Breath that starts at the right end of the head and rises to the right, while its puffs
        // widen from 24 to 89.
        for (int i = 0; i < 14; i++) Glow(canvas, 1570 + 9 * i + random.Float(-14, 14), 620 - 20 * i, 24 + 5 * i, Fog.Fade(0.14f));
    }

    private static void PaintWoodcutter(SKCanvas canvas, RandomGenerator random)
    {
        // Each puff is faint, and the fog gets its body from their overlap. They come before the
        // man, who would otherwise vanish behind them.
        for (int i = 0; i < 70; i++) Glow(canvas, random.Float(500, 1700), random.Float(400, 600), random.Float(140, 420), Fog.Fade(0.15f));
        SKPath man = Stander.With(Line("M8 -128 L34 -160 L14 -196", 11), Line("M24 -180 L-24 -236", 6),
            Shape("M-30 -232 L-16 -244 L2 -258 L10 -232 L-14 -222 Z"), Box(60, -34, 110, 0), Box(76, -70, 94, -34));
        // He fades towards the ground, from 0.55 at the axe to 0.1 at his feet, so he seems to
        // rise out of the fog.
        canvas.Fill(man.At(1050, 620, 1.25f), Gradients.Down(new SKRect(0, 300, 0, 630), Ink.Fade(0.55f), Ink.Fade(0.45f), Ink.Fade(0.1f)));
    }

    private static void PaintCarts(SKCanvas canvas, RandomGenerator random)
    {
        SKPath bridge = Shape("M0 640 C600 560 1320 560 1920 640 L1920 900 L0 900 Z");
        // Takes five openings out of the bridge, 300 wide at steps of 400, which leaves piers of
        // 100 between them.
        for (int x = 160; x < 1920; x += 400) bridge = bridge.Less(Line($"M{x} 820 v200", 300));
        // The carts stand 350 to either side of the middle and face each other, with different
        // loads. The bridge is filled after them, so its edge covers the foot of the wheels.
        foreach (bool isMirrored in (bool[])[false, true])
        {
            float x = isMirrored ? 1310 : 610;
            SKPath cart = Cart.With(Sitter.At(28, -96, 0.8f), Hat.At(32, -171, 0.8f),
                isMirrored ? Box(-80, -140, -10, -96) : Disc(-44, -100, 42));
            Cut(canvas, cart.At(x, 584, 1.6f, 0, isMirrored));
        }
        canvas.Fill(bridge, Gradients.Down(bridge.Bounds, new(0x8A, 0x8A, 0x78), new(0x3E, 0x48, 0x44), Ink));
        Grain.Stone.Lay(canvas, bridge, 0.7f);
        canvas.Inside(bridge, () =>
        {
            // Each row begins up to 80 left of the edge, less than a stone's 84, so the joints
            // shift and the left edge has no gap. The clip keeps stones out of the arches.
            for (int y = 570; y < 900; y += 34)
                for (float x = -random.Float(0, 80); x < 1920; x += 84) canvas.Stroke(Box(x, y, x + 84, y + 34), Ink.Fade(0.3f), 2);
        });
    }

    private static void PaintCounter(SKCanvas canvas)
    {
        // Lifts the Sitter onto the chair, whose seat is drawn with the desk at -48.
        SKPath man = Sitter.At(-84, -52).With(Line("M-84 -56 L-46 -54 L-44 -4 l10 0", 13),
            Line("M-98 -140 C-92 -156 -66 -158 -44 -136", 7));
        SKPath desk = Box(-44, -72, 84, -60).With(Line("M-30 -62 V0 M72 -62 V0 M-106 -110 V0 M-106 -48 H-66 V0", 7), Box(4, -84, 14, -72));
        Cut(canvas, man.With(desk).At(1100, 670, 1.8f));
        canvas.Fill(Shape("M0 0 C4 -20 14 -40 30 -50 C28 -30 16 -12 0 0 Z").At(1022, 540, 1.4f), Day);
        // The remainder shifts the sheets by 0, 7, 4, 1, 8, 5, 2, 9 and 6, so the pile looks
        // untidy without a generator. Lines of 6 at steps of 8 leave a gap between the sheets.
        for (int sheet = 0; sheet < 9; sheet++)
            canvas.Line(1160 + sheet * 7 % 10, 536 - 8 * sheet, 1232 + sheet * 7 % 10, 536 - 8 * sheet, Day, 6);
    }
}
