/*
 * Shows hill, barge and flooded farm for one of three fates. Paint goes from back to front,
 * through sky, hills, water, farm and hill, and puts the barge last, either hauled up the slope by
 * PaintHaul or upright by PaintBarge. The fate picks the sky, and the sky's three colours tint
 * most of the rest, so a change to Sky reaches water, turf, rims and figures.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Tedder Hill in autumn, with a state barge on it, and behind it a farm up to its eaves in water.</summary>
public sealed class Portage(PortageFate fate) : Upland
{
    private const float Shore = 540;

    private static readonly SKColor Gilt = new(0xF0, 0xBE, 0x58);

    /// <summary>
    /// From top to horizon. Other methods read the entries 0 to 2 by number, so a fate needs at
    /// least three colours.
    /// </summary>
    private SKColor[] Sky => fate switch
    {
        PortageFate.Afloat => [new(0x38, 0x34, 0x60), new(0xC0, 0x6C, 0x58), new(0xFF, 0xC8, 0x78)],
        PortageFate.Inn => [new(0x0A, 0x0E, 0x24), new(0x20, 0x2C, 0x50), new(0x50, 0x64, 0x80)],
        _ => [new(0x24, 0x48, 0x68), new(0x70, 0x9C, 0xA8), new(0xF8, 0xE0, 0xA8)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(22);
        PaintSky(canvas, Shore, Sky);
        if (fate == PortageFate.Inn) PaintSpecks(canvas, 160, 420, 0, random);
        else PaintGlow(canvas, 1180, 380, 620, Lamp, 0.7f);
        PaintHills(canvas, Shore - 20, 110, 9, Palette.Mix(Sky[1], Ink, 0.3f));
        var water = new SKRect(0, Shore - 20, Width, Height);
        // The sky's colours upside down, as a mirror would show them. The water also hides the
        // lower edge of the far hills, which reaches 200 below their foot.
        PaintBox(canvas, water, Gradients.Down(water, Sky[2], Sky[0], Palette.Night));
        PaintShine(canvas, water, 1300, Sky[2], 420, random);
        PaintFarm(canvas, random);
        // Afloat, the hill moves 760 to the left and clears the water for the barge.
        PaintHill(canvas, fate == PortageFate.Afloat ? -760 : 0, random);
        // At the inn the keel stands at 392, because the crest of the hill is at about 392 near x
        // 1000. Afloat it lies at 590, below the water's upper edge at 520.
        if (fate == PortageFate.Climbing) PaintHaul(canvas);
        else PaintBarge(canvas, 1000, fate == PortageFate.Inn ? 392 : 590, 0);
    }

    private void PaintFarm(SKCanvas canvas, RandomGenerator random)
    {
        SKColor tone = Palette.Mix(Sky[1], Ink, 0.7f);
        Foliage.Paint(canvas, 1720, 490, 64, tone, Palette.Mix(tone, Sky[2], 0.3f), random);
        using SKPath roofs = Shape("M1420 548 L1456 480 H1560 V456 H1578 V480 L1616 548 Z M1610 548 L1640 510 H1700 L1726 548 Z");
        canvas.Fill(roofs, tone);
        // While the barge still climbs, people sit out the flood on the left roof, whose ridge
        // runs from 1456 to 1560 at 480.
        if (fate != PortageFate.Climbing) return;
        for (int i = 0; i < 4; i++) PaintWalker(canvas, 1470 + i * 24, 482, 0.4f, i, Sky[2]);
    }

    private void PaintHill(SKCanvas canvas, float shift, RandomGenerator random)
    {
        using SKPath hill = Shape("M0 1080 V700 C300 660 560 520 800 430 C920 384 1100 376 1200 430 "
            + "C1340 510 1420 680 1800 1080 Z").At(shift, 0);
        using SKPath rim = hill.At(0, -7);
        SKColor turf = Palette.Mix(new(0x88, 0x7C, 0x34), Sky[0], fate == PortageFate.Climbing ? 0.15f : 0.65f);
        foreach ((float x, float y) in ((float, float)[])[(90, 610), (230, 590)])
            Foliage.Paint(canvas, x + shift, y, 90, Palette.Mix(turf, Ink, 0.5f), Palette.Mix(turf, Flame, 0.5f), random);
        PaintFir(canvas, 1290 + shift, 520, 190, Palette.Mix(turf, Ink, 0.75f));
        // The same outline, 7 higher and filled first, leaves a thin bright edge along the crest.
        // The trees come before both, so that the hill hides their feet.
        canvas.Fill(rim, Sky[2]);
        canvas.Fill(hill, Gradients.Down(hill.Bounds, turf, Palette.Mix(turf, Ink, 0.7f), Ink));
        Grain.Stone.Lay(canvas, hill, 0.4f);
    }

    private void PaintHaul(SKCanvas canvas)
    {
        // Rollers along the slope. From the second to the fourth it climbs 77 over 180, which is
        // about 23 degrees, the turn given to the barge. Its keel at (700, 442) rests on their
        // upper sides.
        foreach ((float x, float y) in ((float, float)[])[(560, 520), (650, 479), (740, 438), (830, 402), (930, 378)])
        {
            using SKPath end = Disc(x, y, 15);
            using SKPath heart = Disc(x, y, 9);
            canvas.Fill(end, Ink);
            canvas.Fill(heart, Lamp);
        }
        PaintBarge(canvas, 700, 442, -23);
        canvas.Line(905, 300, 1150, 345, Ink, 3);
        for (int i = 0; i < 3; i++) PaintWalker(canvas, 1030 + i * 58, 396 + i * 7, 0.85f, i * 2, Sky[2]);
    }

    /// <summary>
    /// The parts are drawn around the middle of the keel, then turned and moved into place. Later
    /// parts cover earlier ones: the hull hides the feet of masts and cabin, and the lamps come
    /// last.
    /// </summary>
    private void PaintBarge(SKCanvas canvas, float x, float keel, float turn)
    {
        void Part(SKPath path, SKColor color)
        {
            // Part owns the path it is given and disposes of it, so callers pass a new one. At the
            // inn colours go 0.55 of the way to the night sky, except Lamp, which stays bright.
            using (path)
            using (SKPath placed = path.At(x, keel, 1, turn))
                canvas.Fill(placed, Palette.Mix(color, Sky[0], fate == PortageFate.Inn && color != Lamp ? 0.55f : 0));
        }
        if (fate == PortageFate.Inn) PaintGlow(canvas, x, keel - 90, 380, Flame, 0.5f);
        // Before the hull, so that its side covers the feet.
        if (fate == PortageFate.Afloat)
            for (int i = 0; i < 5; i++) PaintWalker(canvas, x + 60 + i * 30, keel - 56, 0.7f, i, Lamp);
        Part(Line("M-170 -70 V-170 M20 -70 V-170 M-236 -90 V-250", 6), Gilt);
        Part(Shape("M-236 -250 L-150 -232 L-236 -208 Z"), new(0xB0, 0x34, 0x28));
        Part(Shape("M-120 -70 V-140 Q-105 -164 -90 -140 V-108 H-56 V-70 Z"), Ink);
        // Ten scallops of 23 lead back along the awning's lower edge from 40 to -190. Number and
        // width must make 230 together, or the outline closes with a slanted line.
        string fringe = string.Concat(Enumerable.Repeat("q-11.5 20 -23 0 ", 10));
        Part(Shape($"M-190 -160 Q-75 -236 40 -160 {fringe}Z"), new(0x2C, 0x74, 0x74));
        Part(Shape("M-260 -104 Q-180 -66 0 -68 Q180 -66 250 -100 Q236 -10 170 0 H-180 Q-246 -14 -260 -104 Z"), new(0x94, 0x28, 0x22));
        Part(Shape("M-218 -20 H212 Q194 -3 170 0 H-180 Q-202 -5 -218 -20 Z"), Ink);
        Part(Line("M-260 -104 Q-180 -66 0 -68 Q180 -66 250 -100", 10), Gilt);
        Part(Line("M240 -84 C290 -120 226 -160 250 -190 Q270 -204 284 -178", 17), Gilt);
        for (int i = -3; i <= 3; i++) Part(Disc(i * 54, -43, 10), Lamp);
    }
}
