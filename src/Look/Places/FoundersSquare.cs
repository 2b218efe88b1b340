/*
 * Paints a town square from back to front: sky and glow, two rows of stepped houses, paving,
 * plinth, statue and pigeons, with later shapes covering earlier ones. The hour enters through Sun
 * alone, which tints sky, walls, paving, stone and bronze. One generator with a fixed seed is
 * handed to the houses and then the shine, so an extra or missing random draw changes what is
 * drawn after it.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A founder in bronze holds up half a stick, against the last sun. Pigeons sit on her, and gables stand round her.</summary>
public sealed class FoundersSquare(SquareHour hour) : Place
{
    /// <summary>
    /// Middle is the statue's x; Ground and Plinth are heights on the page, where y grows
    /// downwards, so the plinth's top at 410 is 170 above the ground line.
    /// </summary>
    private const float Middle = 1040, Ground = 580, Plinth = 410;

    private static readonly SKColor Ink = new(0x1A, 0x10, 0x1C);
    private static readonly SKColor Bronze = new(0x3C, 0x74, 0x68);

    private SKColor Sun => hour == SquareHour.Evening ? new(0xFF, 0xC0, 0x78) : new(0x60, 0x70, 0x98);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(5);
        PaintSky(canvas, 520, new(0x1C, 0x18, 0x38), Palette.Mix(new(0x48, 0x24, 0x4C), Sun, 0.3f), Sun);
        PaintGlow(canvas, Middle - 60, 300, 620, Sun, 0.8f);
        PaintGables(canvas, 0.7f, 420, Palette.Mix(Ink, Sun, 0.4f), random);
        PaintGables(canvas, 1.15f, 400, Palette.Mix(Ink, Sun, 0.12f), random);
        var paving = new SKRect(0, Ground, Width, Height);
        PaintBox(canvas, paving, Gradients.Down(paving, Palette.Mix(Ink, Sun, 0.3f), Ink));
        PaintShine(canvas, paving, Middle - 60, Sun, 460, random);
        PaintPlinth(canvas);
        PaintFounder(canvas);
        // The first pigeon sits on the statue's head: the gown's highest point, -338, scaled by
        // 0.8 and counted from 410, is about 140. Two stand on the plinth's edge, and three on the
        // paving below Ground.
        foreach ((float x, float y) in ((float, float)[])[(-4, 140), (-84, Plinth), (78, Plinth), (-210, 600), (190, 612), (250, 596)])
            PaintPigeon(canvas, Middle + x, y);
    }

    /// <summary>The nearer the houses, the wider the gap that they leave for the statue.</summary>
    private static void PaintGables(SKCanvas canvas, float size, float eaves, SKColor tone, RandomGenerator random)
    {
        const int steps = 4;
        for (float x = -40; x < Width; x += 152 * size)
        {
            // The square of the size makes heights vary more in the near row, by up to about 145,
            // against 54 in the far one.
            float width = 148 * size, top = eaves - random.Float(0, 110) * size * size;
            // Only the near row skips houses. At size 1.15 four of them fall out, which leaves x
            // 655 to 1358 open.
            if (size > 1 && MathF.Abs(x + width / 2 - Middle) < 330) continue;
            SKColor wall = Palette.Mix(tone, new(0x70, 0x34, 0x30), random.Float(0, 0.25f));
            // Five boxes, each inset by 16 and raised by 22 times the size, pile up into a stepped
            // gable. The last is still 20 wide, because 148 - 2 * 64 = 20.
            for (int step = 0; step <= steps; step++)
                PaintBox(canvas, new SKRect(x + step * 16 * size, top - step * 22 * size, x + width - step * 16 * size, Ground), wall);
            for (float y = top + 14; y < Ground - 50 * size; y += 66 * size)
                for (int bay = 0; bay < 3; bay++)
                    PaintBox(canvas, SKRect.Create(x + (20 + bay * 42) * size, y, 24 * size, 38 * size),
                        random.Float(0, 1) < 0.2f ? Lamp.Fade(0.85f) : Ink.Fade(0.5f));
        }
    }

    private void PaintPlinth(SKCanvas canvas)
    {
        // The shaft comes first, so that the cornice and the two base steps overlap it and drop
        // their shadows on it.
        foreach ((float half, float top, float foot) in ((float, float, float)[])
            [(84, Plinth, 560), (104, Plinth, Plinth + 20), (112, 548, 576), (150, 574, 596)])
        {
            using SKPath block = Shapes.Cut(new SKRect(Middle - half, top, Middle + half, foot), 0);
            Light.Shadow(canvas, block, 10, 5, 0.6f);
            canvas.Fill(block, Gradients.Across(block.Bounds, Palette.Mix(Ink, Sun, 0.55f), new(0x44, 0x38, 0x44), Ink));
            Grain.Stone.Lay(canvas, block, 0.5f);
        }
        PaintBox(canvas, SKRect.Create(Middle - 52, 456, 104, 62), Palette.Mix(Bronze, Ink, 0.4f));
        for (int line = 0; line < 3; line++)
            canvas.Line(Middle - 38 + line * 8, 472 + line * 15, Middle + 38 - line * 8, 472 + line * 15, Lamp.Fade(0.5f), 3);
    }

    private void PaintFounder(SKCanvas canvas)
    {
        canvas.Save();
        // From here the origin is the plinth's top and up is negative, until Restore gives the
        // pigeons page coordinates again.
        canvas.Translate(Middle, Plinth);
        canvas.Scale(0.9f, 0.8f);
        using SKPath gown = Shapes.Poly((-66, 0), (-44, -130), (-40, -222), (-92, -250), (-112, -306), (-98, -312), (-78, -268),
            (-34, -266), (-14, -278), (-26, -300), (-20, -326), (-2, -338), (20, -328), (28, -300), (18, -278), (48, -258), (66, -180),
            (52, -140), (74, 0));
        Light.Glow(canvas, gown, Sun, 14, 0.8f);
        canvas.Fill(gown, Gradients.Across(new SKRect(-70, 0, 70, 0), Bronze, Palette.Mix(Bronze, Ink, 0.6f), Ink));
        foreach (float fold in (float[])[-40, -14, 14, 42]) canvas.Line(fold * 0.4f, -170, fold, -4, Ink.Fade(0.45f), 5);
        canvas.Line(-36, -180, 40, -172, Ink.Fade(0.6f), 8);
        // The half stick runs through the raised hand at the gown's upper left.
        canvas.Line(-96, -270, -122, -380, Palette.Mix(Bronze, Ink, 0.5f), 9);
        using SKPath face = Shapes.Disc(-6, -304, 14);
        canvas.Fill(face, Palette.Mix(Bronze, Sun, 0.25f));
        canvas.Restore();
    }

    private static void PaintPigeon(SKCanvas canvas, float x, float foot)
    {
        using SKPath bird = Shapes.Poly((x - 4, foot), (x - 13, foot - 12), (x - 12, foot - 22), (x - 19, foot - 24), (x - 9, foot - 30),
            (x - 2, foot - 19), (x + 24, foot - 7), (x + 5, foot - 4));
        canvas.Fill(bird, Ink);
    }
}
