/*
 * Paints a road beside a lake from far to near: sky, hills, quarry, water, then the lane and
 * whatever meets us there. The traffic given to the constructor decides how much of the lane is
 * drawn, and RoadMeetings adds its own part on top. Road, wall and hedge are separate shapes that
 * agree on the same edges, from just below Horizon to the bottom of the picture. One generator
 * runs through them all, so what RoadMeetings draws from it depends on what the lane used before.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A road between a hedge and what was a meadow, with cows on it or a wall along it. Far off stands a quarry.</summary>
public sealed class FloodedRoad(RoadTraffic traffic) : Place
{
    private const float Horizon = 500;

    private static readonly SKColor Day = new(0xE6, 0xD8, 0xB4);
    private static readonly SKColor Leaves = new(0x22, 0x38, 0x30);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(31);
        PaintSky(canvas, 620, new(0x2C, 0x48, 0x54), new(0x5C, 0x7C, 0x80), new(0xA8, 0xB4, 0xA2), Day);
        PaintGlow(canvas, 980, 440, 640, Day, 0.5f);
        PaintHills(canvas, Horizon - 10, 190, 5, new(0x5E, 0x7A, 0x7A));
        // The quarry stands between two ranges of hills, so the nearer range and the fog are
        // painted over its foot.
        PaintCliff(canvas);
        PaintFog(canvas, 400, 560, 0.5f);
        PaintHills(canvas, Horizon + 20, 70, 2, new(0x3E, 0x5C, 0x58));
        PaintLake(canvas, random);
        // For Carts and WarmHill the whole lane is left out: no road, hedge, signpost, copse or
        // wall.
        if (traffic is not (RoadTraffic.Carts or RoadTraffic.WarmHill)) PaintLane(canvas, random);
        PaintFog(canvas, 470, 700, 0.25f);
        RoadMeetings.Paint(canvas, traffic, random);
    }

    private void PaintLane(SKCanvas canvas, RandomGenerator random)
    {
        PaintRoad(canvas, random);
        PaintHedge(canvas, random);
        // Cows get the signpost but neither copse nor wall, and Swimmer gets the copse alone.
        // Empty and Bees get signpost, copse and wall; any other traffic that reaches this point
        // has copse and wall.
        if (traffic is RoadTraffic.Cows or RoadTraffic.Empty or RoadTraffic.Bees) PaintSignpost(canvas, 846, 606);
        if (traffic == RoadTraffic.Cows) PaintCows(canvas);
        else PaintCopse(canvas, random);
        if (traffic is not (RoadTraffic.Cows or RoadTraffic.Swimmer)) PaintWall(canvas, random);
    }

    private static void PaintCows(SKCanvas canvas)
    {
        // Listed from the farthest to the nearest, so that the near ones overlap. The share of
        // mist falls with size, from about 0.19 at 0.4 to 0.03 at 0.95, and would drop below zero
        // for a cow larger than about 1.07.
        foreach ((float x, float y, float size, bool looksLeft) in ((float, float, float, bool)[])
            [(1130, 556, 0.4f, true), (1010, 572, 0.52f, false), (1200, 592, 0.66f, true), (1010, 634, 0.95f, false)])
            Cow.Paint(canvas, x, y, size, looksLeft, Palette.Mix(new(0x14, 0x20, 0x20), Mist, 0.3f - 0.28f * size), Day);
    }

    /// <summary>The trees behind which the road bends away.</summary>
    private static void PaintCopse(SKCanvas canvas, RandomGenerator random)
    {
        for (int row = 0; row < 3; row++)
        {
            for (float x = 960 + 14 * row; x < 1250; x += random.Float(8, 18))
            {
                // Each row sits 19 lower than the one behind it, with smaller crowns and less
                // scatter: radii of 14 to 24 in the first row, 6 to 16 in the last.
                float radius = random.Float(14, 24) - 4 * row;
                using SKPath crown = Shapes.Disc(x, Horizon - 12 + 19 * row - random.Float(0, 20 - 8 * row), radius);
                SKColor tone = Palette.Mix(Leaves, new(0x7C, 0x8C, 0x58), random.Float(0.1f, 0.4f) - 0.04f * row);
                canvas.Fill(crown, Gradients.Down(crown.Bounds, Palette.Mix(tone, Day, 0.22f), tone));
            }
        }
    }

    /// <summary>Four courses of dry stone along the water's side of the road, laid from the far end.</summary>
    private static void PaintWall(SKCanvas canvas, RandomGenerator random)
    {
        for (int course = 0; course < 4; course++)
        {
            // Odd courses start a little nearer, at 0.032 instead of 0.03, so the joints don't
            // begin in line. Each stone ends 1.1 to 1.2 times as far along as it starts, which
            // makes them longer towards us. The wall leaves the picture on the left at about 1.32,
            // before the loop ends.
            for (float far = 0.03f + 0.002f * (course % 2), near; far < 1.6f; far = near)
            {
                near = far * random.Float(1.1f, 1.2f);
                using SKPath stone = Shapes.Poly(At(far, course), At(near, course),
                    At(near, course + random.Float(0.92f, 1.12f)), At(far, course + random.Float(0.92f, 1.12f)));
                SKColor tone = Palette.Mix(new(0x3E, 0x48, 0x44), new(0x9A, 0x96, 0x80), random.Float(0, 0.5f) + 0.14f * course);
                // Mist fades with nearness, from a share of about 0.47 at the far end to none at
                // 1.6.
                canvas.Fill(stone, Gradients.Down(stone.Bounds, Palette.Mix(tone, Mist, 0.3f * MathF.Max(0, 1.6f - far)), tone));
                canvas.Stroke(stone, new SKColor(0x1A, 0x24, 0x22), 1 + 4 * far);
            }
        }

        // Maps a distance along the wall and a height in courses to the picture. At(0, 0) is
        // (1004, 524) and At(1, 0) is (244, 1080), so the foot follows the road's left edge. A
        // course is 3 high at the far end and 77 at near 1.
        static (float X, float Y) At(float near, float course) =>
            (1004 - 760 * near, Horizon + 24 + 556 * near - course * (3 + 74 * near));
    }

    /// <summary>A step cut out of the hill, in pale stone.</summary>
    private static void PaintCliff(SKCanvas canvas)
    {
        using SKPath cliff = Shapes.Poly((1380, 520), (1396, 392), (1430, 388), (1438, 336), (1520, 326),
            (1530, 282), (1680, 270), (1720, 304), (1790, 520));
        canvas.Fill(cliff, Gradients.Across(cliff.Bounds, new(0xC6, 0xC0, 0xA8), new(0x8A, 0x94, 0x88), new(0x5A, 0x70, 0x6C)));
        Grain.Stone.Lay(canvas, cliff, 0.55f);
        // The strokes all start at 270, above most of the cliff's stepped top, and the clip trims
        // them to its outline.
        canvas.Inside(cliff, () =>
        {
            for (int i = 0; i < 9; i++) canvas.Line(1410 + i * 42, 270, 1396 + i * 44, 520, new SKColor(0x3A, 0x4C, 0x4A).Fade(0.3f), 5);
        });
    }

    private static void PaintLake(SKCanvas canvas, RandomGenerator random)
    {
        var lake = new SKRect(0, Horizon + 20, Width, Height);
        PaintBox(canvas, lake, Gradients.Down(lake, new(0xC4, 0xC2, 0xA8), new(0x6C, 0x88, 0x86),
            new(0x2A, 0x44, 0x48), new(0x12, 0x20, 0x24)));
        PaintShine(canvas, lake, 640, Day, 320, random);
        // Nine posts come towards us, each longer and thicker than the last: 26 long and 4 wide at
        // x 560, 58 long and 9.6 wide at x 144.
        for (int i = 0; i < 9; i++) canvas.Line(560 - i * 52, 540 + i * 9, 560 - i * 52, 566 + i * 13, new(0x26, 0x38, 0x38), 4 + i * 0.7f);
    }

    private void PaintRoad(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath road = Shapes.Poly((1000, Horizon + 24), (1200, Horizon + 24), (1820, Height), (240, Height));
        canvas.Fill(road, Gradients.Down(road.Bounds, new(0xA0, 0x98, 0x80), new(0x5A, 0x5C, 0x50), new(0x1E, 0x28, 0x26)));
        Grain.Sand.Lay(canvas, road, 0.5f, 2);
        canvas.Inside(road, () =>
        {
            // A rut keeps the same share of the road's width at both ends. For 0.3 it runs from
            // 1060 at the top, where the road is 200 wide, to 714 at the bottom, where it is 1580
            // wide.
            foreach (float rut in (float[])[0.3f, 0.7f])
                canvas.Line(1000 + 200 * rut, Horizon + 24, 240 + 1580 * rut, Height, new SKColor(0x14, 0x1E, 0x1E).Fade(0.3f), 14);
            // The shine is drawn inside the clip, so it stays on the road and doesn't spill over
            // the verges.
            if (traffic == RoadTraffic.Cows) PaintShine(canvas, new SKRect(420, Horizon + 60, 1700, Height), 1060, Day, 150, random);
        });
    }

    /// <summary>Three rows of leaves, each cut from one sheet, that come towards us along the road.</summary>
    private static void PaintHedge(SKCanvas canvas, RandomGenerator random)
    {
        for (int row = 0; row < 3; row++)
        {
            var outline = new List<SKPoint>();
            for (int i = 0; i <= 260; i++)
            {
                // The power crowds the points at the far end, where leaves look smallest: halfway
                // through the loop near is only about 0.29. Each later row is lower, with a height
                // factor of 1.1, then 0.82, then 0.54, so the rows behind show above it.
                float near = MathF.Pow(i / 260f, 1.8f), high = (16 + 210 * near) * (1.1f - 0.28f * row);
                outline.Add(new(1204 + near * 800, Horizon + 26 + near * (300 + 40 * row) - high * random.Float(0.82f, 1.06f)));
            }
            // Closes the sheet along the road's right edge, from its near corner at 1820 back to
            // the far end. These points have to move with the road.
            outline.AddRange([new(2010, Height), new(1820, Height), new(1204, Horizon + 26)]);
            using SKPath hedge = Shapes.Poly([.. outline]);
            SKColor tone = Palette.Mix(Leaves, new(0x7C, 0x8C, 0x58), 0.42f - 0.2f * row);
            // Left to right is also far to near here, so the colour goes from mist to night along
            // the hedge.
            canvas.Fill(hedge, Gradients.Across(hedge.Bounds, Palette.Mix(tone, Mist, 0.5f), tone,
                Palette.Mix(tone, Palette.Night, 0.45f)));
        }
    }

    private static void PaintSignpost(SKCanvas canvas, float x, float foot)
    {
        SKColor wood = new(0x3C, 0x38, 0x2E);
        // The post comes first and the boards cover it. One board points right and the lower one
        // left.
        canvas.Line(x, foot, x, foot - 210, wood, 13);
        using SKPath near = Shapes.Poly((x - 10, foot - 196), (x + 96, foot - 204), (x + 120, foot - 186),
            (x + 96, foot - 166), (x - 10, foot - 166));
        using SKPath far = Shapes.Poly((x + 10, foot - 150), (x - 84, foot - 146), (x - 106, foot - 130),
            (x - 84, foot - 114), (x + 10, foot - 120));
        foreach (SKPath board in (SKPath[])[near, far])
        {
            Light.Shadow(canvas, board, 6, 4, 0.4f);
            canvas.Fill(board, Gradients.Down(board.Bounds, new(0xB8, 0xA8, 0x88), new(0x6E, 0x62, 0x4E)));
            canvas.Stroke(board, wood, 3);
        }
    }
}
