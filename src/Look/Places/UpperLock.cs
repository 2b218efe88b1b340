/*
 * Paints the lock above the meadow on a Skia canvas, in the state of the gate given to the
 * constructor. Paint lays the scene from back to front, sky and hills first and rain last, so the
 * order of its calls is the depth of the picture. Sun, leak, torrent and rain each belong to one
 * state, while meadow, house, clock and gate leaves are always drawn and choose their look inside
 * their own methods. One random generator passes through the meadow and then the leak, or the
 * torrent and the rain, so an extra draw in an early step moves what later steps paint.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// The lock above the meadow, shortly before six: a gate that leaks, a gantry over it, one lit window, and the cows on
/// the road, since the meadow is under water. Once the gate is shut the sun is up, the lamp is out and the cows are back
/// in the grass; once it has burst there is only rain.
/// </summary>
public sealed class UpperLock(LockGate gate) : Place
{
    /// <summary>
    /// The threads of the leak end 100 below this, at 700, where the gate leaves end too. The
    /// leaves have that 700 written out, so moving this line alone parts the water from the gate.
    /// </summary>
    private const float WaterLine = 600;

    private static readonly SKColor Timber = new(0x1A, 0x28, 0x2A);
    private static readonly SKColor TimberHigh = new(0x3E, 0x50, 0x4C);
    private static readonly SKColor Foam = new(0xDC, 0xEE, 0xE8);
    private static readonly SKColor Dawn = new(0xF0, 0xA8, 0x70);

    /// <summary>
    /// Each read builds a new array. PaintSky takes it for the air, and PaintHouse reads it again
    /// for the panes once the window is dark, so that the glass shows the colours of the sky.
    /// </summary>
    private SKColor[] Sky => gate switch
    {
        LockGate.Shut => [new(0x3C, 0x74, 0x8C), new(0x78, 0xA4, 0xA8), new(0xE0, 0xC8, 0x98), new(0xFF, 0xD0, 0x88)],
        LockGate.Burst => [new(0x08, 0x0E, 0x14), new(0x16, 0x22, 0x2A), new(0x2C, 0x3C, 0x44), new(0x50, 0x60, 0x64)],
        _ => [new(0x0A, 0x1A, 0x26), new(0x1A, 0x3C, 0x48), new(0x5A, 0x74, 0x70), new(0xE0, 0xA4, 0x78)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(6);
        PaintSky(canvas, 640, Sky);
        if (gate != LockGate.Burst) PaintGlow(canvas, 760, 560, 620, Dawn, 0.5f);
        if (gate == LockGate.Shut) PaintSun(canvas);
        PaintHills(canvas, 520, 170, 3, new(0x3A, 0x5A, 0x5E));
        PaintFog(canvas, 430, 600, 0.5f);
        PaintHills(canvas, 560, 90, 8, new(0x26, 0x42, 0x48));
        PaintMeadow(canvas, random);
        PaintHouse(canvas);
        PaintGate(canvas);
        // Leak and torrent come after PaintGate, so that the water runs over the leaves, and
        // before PaintGantry, so that the legs of the footbridge stand in front of the spray.
        if (gate == LockGate.Leaking) PaintLeak(canvas, random);
        if (gate == LockGate.Burst) PaintTorrent(canvas, random);
        PaintGantry(canvas);
        PaintFog(canvas, 560, 820, gate == LockGate.Shut ? 0.1f : 0.28f);
        if (gate == LockGate.Burst) PaintRain(canvas, random);
    }

    private static void PaintSun(SKCanvas canvas)
    {
        PaintGlow(canvas, 700, 390, 900, Lamp, 0.6f);
        // Eleven wedges fan out above the sun, each 0.11 radians wide and 0.27 from the next. The
        // first starts at 0.2 and the last ends at 3.01, just short of pi, so the sine stays
        // positive and no ray points below the horizon; it is subtracted because y grows
        // downwards.
        for (int i = 0; i < 11; i++)
        {
            (float up, float across) = MathF.SinCos(0.2f + i * 0.27f);
            (float nextUp, float nextAcross) = MathF.SinCos(0.31f + i * 0.27f);
            using SKPath ray = Shapes.Poly((700, 390), (700 + across * Width, 390 - up * Width),
                (700 + nextAcross * Width, 390 - nextUp * Width));
            canvas.Fill(ray, Gradients.Down(new SKRect(0, 0, Width, 390), Lamp.Fade(0.04f), Lamp.Fade(0.3f)));
        }
        using SKPath sun = Shapes.Disc(700, 390, 96);
        Light.Glow(canvas, sun, Lamp, 50, 0.9f);
        canvas.Fill(sun, new SKColor(0xFF, 0xF2, 0xD6));
    }

    private static void PaintRain(SKCanvas canvas, RandomGenerator random)
    {
        canvas.Fill(Gradients.Down(new SKRect(0, 0, Width, Height), Timber.Fade(0.1f), Timber.Fade(0.45f)));
        for (int i = 0; i < 700; i++)
        {
            // Streaks are 64 tall, so one that starts at -60 still reaches 4 into the picture and
            // the top edge does not run dry.
            float x = random.Float(0, Width + 100), y = random.Float(-60, Height);
            canvas.Line(x, y, x - 18, y + 64, Foam.Fade(random.Float(0.04f, 0.2f)), 1.5f);
        }
    }

    /// <summary>A lake with the sky in it, fence posts that end in the water, and the bank with the road on it.</summary>
    private void PaintMeadow(SKCanvas canvas, RandomGenerator random)
    {
        var lake = new SKRect(0, 548, Width, Height);
        PaintBox(canvas, lake, Gradients.Down(lake, new(0xB8, 0x94, 0x7C), new(0x4A, 0x66, 0x68),
            new(0x16, 0x2A, 0x30), new(0x0A, 0x16, 0x1B)));
        PaintShine(canvas, lake, 720, Dawn, 360, random);
        // The grass is opaque and fills the same rectangle, so once the gate is shut it hides the
        // lake and its shine. The bank must come after it, or the road would vanish as well.
        if (gate == LockGate.Shut)
            PaintBox(canvas, lake, Gradients.Down(lake, new(0x9C, 0xA8, 0x58), new(0x4C, 0x6A, 0x3C), new(0x1C, 0x30, 0x24)));
        using SKPath bank = Shapes.Poly((0, 566), (Width, 566), (Width, 640), (1440, 652), (1000, 652), (560, 622), (0, 614));
        canvas.Fill(bank, Gradients.Down(bank.Bounds, new(0x4E, 0x56, 0x4A), new(0x1C, 0x2A, 0x2A), new(0x10, 0x1C, 0x20)));
        Grain.Stone.Lay(canvas, bank, 0.3f);
        // The posts shrink towards the right to look further off: the first is 44 tall and 7 thick
        // at x 210, the ninth 28 tall and 4.6 thick at x 802.
        for (int i = 0; i < 9; i++) canvas.Line(210 + i * 74, 668 - i * 2, 210 + i * 74, 712 - i * 4, Timber, 7 - i * 0.3f);
        (float X, float Y, float Size, bool LooksLeft)[] cows = gate == LockGate.Shut
            ? [(820, 652, 0.6f, true), (560, 672, 0.8f, false), (300, 690, 0.95f, true), (1680, 690, 0.85f, true)]
            : [(500, 584, 0.62f, false), (622, 584, 0.7f, true), (716, 584, 0.6f, false), (868, 584, 0.7f, true)];
        // With the gate shut the cows stand at y 652 to 690, below the edge of the bank and so in
        // the grass. Otherwise they stand in a row at 584, on the road.
        foreach ((float x, float y, float size, bool looksLeft) in cows)
            Cow.Paint(canvas, x, y, size, looksLeft, new(0x0C, 0x18, 0x1C), Dawn);
    }

    private void PaintHouse(SKCanvas canvas)
    {
        using SKPath house = Shapes.Poly((1440, 572), (1440, 372), (1420, 372), (1500, 292), (1700, 292),
            (1784, 372), (1764, 372), (1764, 572));
        // The house goes before the gate, since its wall starts at x 1440 where the right pier
        // ends, and the pier then covers the shadow on that side.
        Light.Shadow(canvas, house, 30, 0, 0.6f);
        canvas.Fill(house, Gradients.Across(house.Bounds, new(0x32, 0x46, 0x48), new(0x18, 0x28, 0x2E)));
        Grain.Stone.Lay(canvas, house, 0.35f);
        using SKPath roof = Shapes.Poly((1416, 376), (1500, 288), (1700, 288), (1790, 376));
        canvas.Fill(roof, Gradients.Down(roof.Bounds, new(0x2C, 0x3C, 0x42), new(0x12, 0x1E, 0x24)));
        PaintBox(canvas, new SKRect(1640, 236, 1672, 300), new SKColor(0x1C, 0x2A, 0x30));

        var window = new SKRect(1494, 410, 1560, 486);
        bool isLit = gate != LockGate.Shut;
        if (isLit) PaintGlow(canvas, window.MidX, window.MidY, 240, Palette.Ember, 0.6f);
        // The negative inset makes the box larger than the window, so a rim of 7 is left as its
        // frame when the panes are painted over it.
        PaintBox(canvas, window.Inset(-7), TimberHigh);
        PaintBox(canvas, window, isLit
            ? Gradients.Down(window, new(0xFF, 0xF2, 0xD6), Lamp, new(0xD0, 0x74, 0x3C))
            : Gradients.Down(window, Sky));
        canvas.Line(window.MidX, window.Top, window.MidX, window.Bottom, Timber, 5);
        canvas.Line(window.Left, window.MidY, window.Right, window.MidY, Timber, 5);
        PaintBox(canvas, new SKRect(1624, 430, 1690, 572), new SKColor(0x10, 0x1C, 0x22));
        PaintClock(canvas, 1600, 338, 24);
    }

    /// <summary>Twenty to six, or five past when all is over.</summary>
    private void PaintClock(SKCanvas canvas, float x, float y, float radius)
    {
        // Shut and burst share the later time, about 6.08 hours; only the leaking gate has 5.67.
        float hours = gate == LockGate.Leaking ? 5 + 40 / 60f : 6 + 5 / 60f;
        using SKPath face = Shapes.Disc(x, y, radius);
        Light.Glow(canvas, face, Lamp, 14, 0.5f);
        canvas.Fill(face, Palette.Vellum);
        canvas.Stroke(face, Timber, 4);
        (float down, float across) = MathF.SinCos(MathF.Tau * (hours - 0.25f));
        // Angle zero points to three o'clock, so a quarter turn is taken off to start from twelve.
        // Whole hours are whole turns and drop out: 5.67 leaves 0.67 - 0.25 = 0.42 of a turn,
        // which points down and left, at the eight.
        canvas.Line(x, y, x + across * radius * 0.8f, y + down * radius * 0.8f, Timber, 3);
        (down, across) = MathF.SinCos(MathF.Tau * (hours / 12 - 0.25f));
        // Divided by twelve, the same 5.67 gives 0.22 of a turn, almost straight down and a little
        // short of the six.
        canvas.Line(x, y, x + across * radius * 0.5f, y + down * radius * 0.5f, Timber, 4);
    }

    /// <summary>Two leaves of beams between two piers. When they burst, they hang askew.</summary>
    private void PaintGate(SKCanvas canvas)
    {
        PaintBox(canvas, new SKRect(960, 372, 1030, 730),
            Gradients.Across(new SKRect(960, 0, 1030, 0), new(0x5A, 0x66, 0x62), new(0x20, 0x30, 0x34)));
        PaintBox(canvas, new SKRect(1370, 372, 1440, 730),
            Gradients.Across(new SKRect(1370, 0, 1440, 0), new(0x4A, 0x58, 0x56), new(0x18, 0x26, 0x2A)));
        foreach (int side in (int[])[-1, 1])
        {
            // Saves the canvas now and restores it at the end of each pass, so the turn of the
            // left leaf does not carry over to the right one.
            using var upright = new SKAutoCanvasRestore(canvas);
            // Each leaf turns about a point below the inner edge of its own pier, x 1030 or 1370.
            // The sign of side turns them opposite ways, so both tops lean away from the middle.
            if (gate == LockGate.Burst) canvas.RotateDegrees(side * 34, 1200 + side * 170, 760);
            float middle = 1200 + side * 86;
            // The leaves run from 1030 to 1198 and from 1202 to 1370. They meet the piers exactly
            // and leave a gap of 4 at x 1200, the line on which leak and torrent are centred.
            var leaf = new SKRect(middle - 84, 396, middle + 84, 700);
            PaintBox(canvas, leaf, Gradients.Down(leaf, TimberHigh, Timber, new(0x0C, 0x16, 0x1A)));
            // Five seams, 28 apart, cut the 168 of a leaf into six boards.
            for (int i = 1; i < 6; i++)
                canvas.Line(leaf.Left + i * 28, leaf.Top, leaf.Left + i * 28, leaf.Bottom, new SKColor(0x08, 0x10, 0x14).Fade(0.7f), 3);
            foreach (float beam in (float[])[410, 500, 600])
                PaintBox(canvas, new SKRect(leaf.Left, beam, leaf.Right, beam + 22), TimberHigh.Fade(0.85f));
        }
    }

    /// <summary>The whole river, where the gate was.</summary>
    private static void PaintTorrent(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath fall = Shapes.Poly((1030, 430), (1370, 430), (1420, 600), (1640, 780), (700, 780), (980, 600));
        canvas.Fill(fall, Gradients.Down(fall.Bounds, new(0x2E, 0x58, 0x60), new(0x78, 0xA0, 0xA0), Foam.Fade(0)));
        for (int i = 0; i < 420; i++)
        {
            // The spread grows with depth as the fall widens: 165 at the top, just inside its
            // edge, and 354 at y 700. The end of a streak takes 60 more, so the middle falls
            // straight and the sides fly outwards.
            float away = random.Float(-1, 1), top = random.Float(430, 700), spread = 165 + (top - 430) * 0.7f;
            canvas.Line(1200 + away * spread, top, 1200 + away * (spread + 60), top + 84, Foam.Fade(random.Float(0.08f, 0.45f)), 3);
        }
        PaintGlow(canvas, 1200, WaterLine + 110, 480, Foam, 0.55f);
    }

    /// <summary>Between the leaves the river comes through in threads.</summary>
    private static void PaintLeak(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 90; i++)
        {
            // The product of two draws crowds the threads around the gap at 1200. Those further
            // out start lower: with away at 0.5, x is 1235 and the top lies between 495 and 545.
            float away = random.Float(0, 1) * random.Float(-1, 1), x = 1200 + away * 70,
            top = 430 + 130 * MathF.Abs(away) + random.Float(0, 50);
            canvas.Line(x, top, x + away * 46, WaterLine + 100, Foam.Fade(random.Float(0.05f, 0.3f)), random.Float(1, 3));
        }
        PaintGlow(canvas, 1200, WaterLine + 100, 190, Foam, 0.4f);
    }

    /// <summary>A footbridge over the gate with its railing, and the wheel that shuts everything.</summary>
    private static void PaintGantry(SKCanvas canvas)
    {
        using SKPath deck = Shapes.Poly((900, 352), (1500, 352), (1500, 380), (900, 380));
        Light.Shadow(canvas, deck, 14, 8, 0.6f);
        canvas.Fill(deck, Gradients.Down(deck.Bounds, new(0x6E, 0x78, 0x6C), Timber));
        for (float x = 916; x < 1500; x += 71) canvas.Line(x, 352, x, 286, TimberHigh, 8);
        canvas.Line(900, 290, 1500, 290, new(0x6E, 0x78, 0x6C), 9);
        canvas.Line(900, 322, 1500, 322, TimberHigh, 5);
        // The legs stand at 914 and 1468, outside the piers, so they do not cross the leaves.
        foreach (float x in (float[])[914, 1468]) canvas.Line(x, 380, x, 590, Timber, 20);

        using SKPath wheel = Outlines.Ring(1200, 278, 46, 10);
        canvas.Line(1200, 352, 1200, 278, Timber, 14);
        canvas.Fill(wheel, new SKColor(0x8A, 0x5A, 0x40));
        for (int i = 0; i < 3; i++)
        {
            (float down, float across) = MathF.SinCos(i * MathF.PI / 3 + 0.2f);
            // Each line is a full diameter, so three of them, a sixth of a turn apart, give six
            // spokes.
            canvas.Line(1200 - across * 46, 278 - down * 46, 1200 + across * 46, 278 + down * 46, new(0x8A, 0x5A, 0x40), 7);
        }
        PaintLantern(canvas, 946, 300);
    }

    /// <summary>
    /// The point given is the middle of the light; the two dark caps come after it and cover its
    /// upper and lower edges.
    /// </summary>
    private static void PaintLantern(SKCanvas canvas, float x, float y)
    {
        PaintGlow(canvas, x, y, 190, Lamp, 0.75f);
        canvas.Line(x, y - 34, x, y - 14, Timber, 4);
        PaintBox(canvas, SKRect.Create(x - 11, y - 16, 22, 32), Lamp);
        PaintBox(canvas, SKRect.Create(x - 14, y - 20, 28, 7), Timber);
        PaintBox(canvas, SKRect.Create(x - 14, y + 14, 28, 6), Timber);
    }
}
