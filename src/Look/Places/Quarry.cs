/*
 * Paints the quarry either standing, with cut faces, crane and golem, or as a slope of rubble, and
 * adds the weather of the fate. Paint goes from back to front: sky, hills, floor, then works or
 * hill, the gate, and at last motes or night and rain. One random generator passes through nearly
 * all steps, so the number of draws in one decides the look of those after it. PaintFace and
 * PaintBoulder do the stonework for several callers.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// The quarry on the road to Bressik, late in the afternoon: a face of pale stone with a crack in it, and a golem in the
/// crack. Paid, it stands there in blossom time. Without it there is a hill, in evening dust or in rain.
/// </summary>
public sealed class Quarry(QuarryFate fate) : Place
{
    private const float Ground = 640, Middle = 1120;

    private static readonly SKColor Sun = new(0xFF, 0xD2, 0x8C);
    private static readonly SKColor Stone = new(0xE2, 0xC4, 0x92);
    private static readonly SKColor Shade = new(0x4A, 0x3C, 0x44);
    private static readonly SKColor Timber = new(0x2C, 0x20, 0x1E);
    private static readonly SKColor Turf = new(0x56, 0x68, 0x34);

    /// <summary>
    /// Decides between PaintWorks and PaintHill. A fate that is not named here gets the hill.
    /// </summary>
    private bool IsStanding => fate is QuarryFate.Unpaid or QuarryFate.Washed or QuarryFate.Paid;

    private SKColor[] Sky => fate switch
    {
        QuarryFate.Paid => [new(0x3C, 0x78, 0xA0), new(0x84, 0xB4, 0xC0), new(0xF0, 0xE4, 0xBC)],
        QuarryFate.Shut => [new(0x24, 0x22, 0x48), new(0x8C, 0x50, 0x5C), new(0xFF, 0xA8, 0x60)],
        QuarryFate.Robbed => [new(0x0C, 0x10, 0x18), new(0x28, 0x30, 0x3A), new(0x62, 0x68, 0x68)],
        _ => [new(0x2C, 0x38, 0x58), new(0x94, 0x74, 0x6C), new(0xFF, 0xC4, 0x78)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(31);
        PaintSky(canvas, Ground, Sky);
        if (fate != QuarryFate.Robbed) PaintGlow(canvas, 420, 440, 760, Sun, 0.7f);
        PaintHills(canvas, 590, 170, 4, new(0x6A, 0x62, 0x6C));
        // The floor starts at 590, above the sky's lower edge at 640, and covers that and the
        // lower part of the hills.
        PaintFloor(canvas, random);
        if (IsStanding) PaintWorks(canvas, random);
        else PaintHill(canvas, random);
        PaintGate(canvas);
        if (fate == QuarryFate.Robbed) PaintNightfall(canvas, random);
        else PaintMotes(canvas, random, fate == QuarryFate.Paid ? new SKColor(0xFF, 0xE0, 0xE4) : Sun);
    }

    private static void PaintFloor(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath floor = Shapes.Cut(new SKRect(0, 590, Width, Height), 0);
        canvas.Fill(floor, Gradients.Down(floor.Bounds, new(0xB8, 0x94, 0x68), new(0x5E, 0x4A, 0x3E), new(0x20, 0x1A, 0x1C)));
        Grain.Slab.Lay(canvas, floor, 0.5f);
        // Ruts that run together in the distance: 380 apart at the lower edge of the picture, 95
        // apart at the ground line.
        foreach (float x in (float[])[520, 900]) canvas.Line(880 + x * 0.25f, Ground, x, Height, Timber.Fade(0.3f), 16);
        for (int i = 0; i < 70; i++)
        {
            float near = random.Float(0, 1);
            // The square crowds the stones towards the back: near 0.5 gives y 730, not 840. Nearer
            // stones are larger and darker.
            PaintBoulder(canvas, random.Float(0, Width), 620 + near * near * 440, 4 + 14 * near, Palette.Mix(Stone, Shade, near), random);
        }
    }

    private void PaintWorks(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath back = Shapes.Poly((640, Ground), (668, 330), (740, 318), (756, 190), (880, 168), (900, 104), (1400, 84),
            (1470, 130), (1720, 116), (Width, 170), (Width, Ground));
        // The back wall and its crack come first, then the two ledges before them. The crane
        // stands on the right ledge, whose top is at 434 there.
        PaintFace(canvas, back, 0.16f, random);
        using SKPath crack = Shapes.Poly((1040, Ground), (1062, 420), (1046, 330), (1094, 250), (1080, 190), (1124, 140), (1116, 94),
            (1146, 92), (1160, 150), (1138, 200), (1178, 262), (1166, 340), (1204, 430), (1200, Ground));
        canvas.Fill(crack, new SKColor(0x16, 0x10, 0x16));
        using SKPath left = Shapes.Poly((560, Ground + 14), (574, 520), (690, 508), (700, 452), (900, 446), (916, Ground + 14));
        using SKPath right = Shapes.Poly((1330, Ground + 14), (1344, 440), (Width, 424), (Width, Ground + 24));
        PaintFace(canvas, left, 0, random);
        PaintFace(canvas, right, 0.1f, random);
        PaintCrane(canvas, 1560, 432);
        StoneGolem.Paint(canvas, Middle, Ground + 22, isWashed: fate != QuarryFate.Unpaid, Sun);
        // Rubble after the golem, so that it lies over the feet, which stand at 662.
        for (int i = 0; i < 12; i++) PaintBoulder(canvas, random.Float(880, 1380), Ground + random.Float(20, 44), 16, Stone, random);
    }

    /// <summary>Beds of stone with the joints and drill marks of those who cut them, and turf on top.</summary>
    private static void PaintFace(SKCanvas canvas, SKPath face, float depth, RandomGenerator random)
    {
        Light.Shadow(canvas, face, 26, 6, 0.55f);
        using SKPath turf = face.At(0, -9);
        canvas.Fill(turf, Turf);
        SKRect r = face.Bounds;
        // The gradient runs over the whole quarry from 560 on, not over this face alone, so that
        // the faces darken together to the right. A depth of 0.16 starts with 0.16 of shade and
        // passes 0.44 on the way to 0.8.
        canvas.Fill(face, Gradients.Across(new SKRect(560, 0, Width, 0), Palette.Mix(Stone, Shade, depth),
            Palette.Mix(Stone, Shade, depth + 0.28f), Palette.Mix(Stone, Shade, 0.8f)));
        canvas.Inside(face, () =>
        {
            // Fills the bounding box with rows of blocks and lets the clip cut them to the face.
            // Bed and width are drawn anew in the body before the loop adds them; both must stay
            // above zero or the loops would not end.
            for (float y = r.Top, bed; y < r.Bottom; y += bed)
            {
                bed = random.Float(40, 84);
                // Each row starts up to 90 to the left of the face, so that the joints of two rows
                // seldom meet.
                for (float x = r.Left - random.Float(0, 90), width; x < r.Right; x += width)
                {
                    width = random.Float(90, 260);
                    var block = SKRect.Create(x, y, width, bed);
                    PaintBox(canvas, block, Gradients.Down(block, Sun.Fade(random.Float(0, 0.2f)), Shade.Fade(random.Float(0.05f, 0.3f))));
                    canvas.Line(x, y, x + random.Float(-8, 8), y + bed, Timber.Fade(0.4f), 3);
                    // Zero and negative numbers give no drill marks, so many blocks stay plain.
                    // Five marks reach 5 * 17 = 85, still within the narrowest block of 90.
                    for (int drill = random.Int(-5, 5); drill > 0; drill--)
                        canvas.Line(x + drill * 17, y, x + drill * 17, y + bed * 0.45f, Timber.Fade(0.22f), 3);
                }
                canvas.Line(r.Left, y, r.Right, y + 3, Timber.Fade(0.35f), 2.5f);
            }
        });
        Grain.Stone.Lay(canvas, face, 0.55f);
    }

    private static void PaintCrane(SKCanvas canvas, float x, float foot)
    {
        canvas.Line(x, foot, x, foot - 290, Timber, 15);
        canvas.Line(x + 96, foot, x, foot - 200, Timber, 9);
        canvas.Line(x, foot - 60, x - 170, foot - 260, Timber, 11);
        canvas.Line(x, foot - 286, x - 170, foot - 260, Timber, 3);
        canvas.Line(x - 168, foot - 260, x - 168, foot - 130, Timber, 3);
        // The load is 68 wide and hangs with its middle at x - 168, under its rope.
        var load = SKRect.Create(x - 202, foot - 130, 68, 44);
        PaintBox(canvas, load, Gradients.Diagonal(load, Sun, Shade));
        using SKPath winch = Outlines.Ring(x, foot - 44, 32, 7);
        canvas.Fill(winch, new SKColor(0x6E, 0x2A, 0x26));
        canvas.Line(x, foot - 210, x + 84, foot - 210, Timber, 7);
        using SKPath bell = Outlines.Shape("M-22 44 C-12 34 -18 4 0 2 C18 4 12 34 22 44 Z").At(x + 66, foot - 208);
        canvas.Fill(bell, Gradients.Across(bell.Bounds, Sun, new(0x6A, 0x46, 0x1C)));
    }

    /// <summary>What is left when nobody holds the cliff. The jib of the crane still looks out of it.</summary>
    private void PaintHill(SKCanvas canvas, RandomGenerator random)
    {
        // A bell curve with its top at x 1330 and y 240. At 470 to either side about 0.37 of the
        // height is left, which gives y 493.
        static float Crest(float x) => Ground - 400 * MathF.Exp(-MathF.Pow((x - 1330) / 470, 2));
        // The jib starts at 330, below the crest, which is at about 261 there. It has to come
        // before the hill, so that its lower end is buried.
        canvas.Line(1440, 330, 1540, 150, Timber, 12);
        canvas.Line(1540, 150, 1546, 226, Timber, 3);
        using SKPath hill = Shapes.Poly([.. Enumerable.Range(0, 40).Select(i => new SKPoint(480 + i * 38, Crest(480 + i * 38))),
            new SKPoint(Width, Ground + 30), new SKPoint(480, Ground + 10)]);
        canvas.Fill(hill, Gradients.Across(hill.Bounds, Palette.Mix(Stone, Shade, 0.5f), Shade));
        for (int i = 0; i < 420; i++)
        {
            // The stones go from the crest down to the foot as i grows, so that lower ones lie
            // over higher ones.
            float x = random.Float(560, Width), y = float.Lerp(Crest(x) + 14, Ground + 34, i / 420f);
            // The shade grows to the right and stays below 1: at x 1920 it is at most 0.747 +
            // 0.25.
            PaintBoulder(canvas, x, y, random.Float(12, 40), Palette.Mix(Stone, Shade, (x - 500) / 1900 + random.Float(0, 0.25f)), random);
        }
        for (int i = 0; i < 7; i++) PaintGlow(canvas, 700 + i * 170, 600 - i % 3 * 60, 260, Stone, 0.2f);
        if (fate == QuarryFate.Shut) StoneGolem.PaintFarOff(canvas, 600, 606, new SKColor(0x40, 0x30, 0x44));
    }

    /// <summary>
    /// Takes two random values, for lean and height. The dark side shares its corners with the
    /// boulder, so the edges fit, and lies on the right, away from the sun.
    /// </summary>
    private static void PaintBoulder(SKCanvas canvas, float x, float y, float size, SKColor tone, RandomGenerator random)
    {
        float lean = random.Float(-0.4f, 0.4f) * size, top = y - size * random.Float(0.7f, 1.1f);
        using SKPath boulder = Shapes.Poly((x - size, y), (x - size * 0.8f, top + size * 0.25f), (x + lean, top),
            (x + size * 0.9f, top + size * 0.35f), (x + size, y), (x, y + size * 0.15f));
        using SKPath dark = Shapes.Poly((x + lean, top), (x + size * 0.9f, top + size * 0.35f), (x + size, y), (x, y + size * 0.15f));
        canvas.Fill(boulder, tone);
        canvas.Fill(dark, Timber.Fade(0.4f));
    }

    /// <summary>Ostra built it, so it outlasts the quarry.</summary>
    private static void PaintGate(SKCanvas canvas)
    {
        foreach (float x in (float[])[470, 740]) canvas.Line(x, 716, x, 548, Timber, 20);
        // The bars spread from 34 apart at the post to 40 at the free end, as if that end stood
        // nearer. The brace runs from the lowest bar at the post to the top bar at the free end.
        for (int bar = 0; bar < 4; bar++) canvas.Line(470, 584 + bar * 34, 700, 578 + bar * 40, Timber, 9);
        canvas.Line(470, 686, 700, 578, Timber, 9);
        canvas.Line(700, 568, 700, 708, Timber, 11);
        for (float x = 0; x < 470; x += 92) canvas.Line(x, 716, x, 604, Timber, 11);
        foreach (float y in (float[])[626, 672]) canvas.Line(0, y, 470, y, Timber, 7);
    }

    private static void PaintMotes(SKCanvas canvas, RandomGenerator random, SKColor color)
    {
        for (int i = 0; i < 170; i++)
        {
            // One size serves as length and thickness, so larger motes are also longer.
            float x = random.Float(300, 1700), y = random.Float(120, 760), size = random.Float(1.5f, 4.5f);
            canvas.Line(x, y, x + size, y + size / 2, color.Fade(random.Float(0.15f, 0.7f)), size);
        }
    }

    private static void PaintNightfall(SKCanvas canvas, RandomGenerator random)
    {
        // The veil first, then fog, then the lantern, which would otherwise be dimmed. The rain
        // comes last and falls in front of everything.
        canvas.Fill(Gradients.Down(new SKRect(0, 0, Width, Height), Palette.Night.Fade(0.3f), Palette.Night.Fade(0.6f)));
        PaintFog(canvas, 440, 760, 0.35f);
        PaintGlow(canvas, 560, 520, 110, Lamp, 0.8f);
        PaintBox(canvas, SKRect.Create(555, 513, 10, 14), Lamp);
        for (int i = 0; i < 500; i++)
        {
            // Streaks are 56 long, so starting at -60 lets some enter from above the picture.
            float x = random.Float(0, Width), y = random.Float(-60, Height);
            canvas.Line(x, y, x + 10, y + 56, Mist.Fade(random.Float(0.06f, 0.3f)), 1.5f);
        }
    }
}
