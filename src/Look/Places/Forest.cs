/*
 * Paints the forest scene from back to front: sky, glow, ground, four rows of beeches, then the
 * small things on the forest floor. The colour properties choose between day and night from the
 * hour, and the painting methods mix their tones from them. One generator, made anew with the same
 * number for each painting, passes through the rows, the beams and the final loop. An added,
 * dropped or reordered draw from it therefore shifts whatever is scattered afterwards.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A path through beeches to a clearing: with sunbeams and bluebells by day, with the moon and glow-worms by night.</summary>
public sealed class Forest(ForestHour hour) : Place
{
    private const float Clearing = 1080, Horizon = 560;

    private bool IsNight => hour == ForestHour.Night;

    private SKColor Shine => IsNight ? new(0xB4, 0xD4, 0xE8) : new(0xFF, 0xEC, 0xA8);

    private SKColor Haze => IsNight ? new(0x34, 0x58, 0x74) : new(0x9C, 0xB8, 0x78);

    private SKColor Ink => IsNight ? new(0x06, 0x0E, 0x18) : new(0x12, 0x22, 0x18);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(61);
        // The sky reaches 20 below the horizon and the ground is laid over that strip, so no gap
        // shows between them.
        PaintSky(canvas, Horizon + 20, Palette.Mix(Ink, Haze, 0.5f), Haze, Palette.Mix(Haze, Shine, 0.35f));
        PaintGlow(canvas, Clearing, 330, 620, Shine, IsNight ? 0.45f : 0.9f);
        using SKPath moon = Shapes.Disc(Clearing, 290, 54);
        if (IsNight) canvas.Fill(moon, new SKColor(0xEC, 0xF2, 0xE8));
        PaintGround(canvas);
        for (int row = 0; row < 4; row++)
        {
            PaintRow(canvas, row, random);
            // The beams go in after the third row, so the nearest trunks stand dark in front of
            // them.
            if (row == 2) PaintBeams(canvas, random);
        }
        for (int i = 0; i < (IsNight ? 46 : 700); i++)
        {
            // Squaring near crowds the points towards the horizon: 0.5 gives y 685, not the 790
            // halfway to 1000. By day, flowers are dropped from a strip that widens and drifts
            // left like the path: x 990 to 1170 at near 0, and 500 to 1340 at near 1.
            float x = random.Float(0, Width), near = random.Float(0, 1), y = Horizon + 20 + near * near * 420;
            if (IsNight) PaintGlowWorm(canvas, x, y - random.Float(0, 220));
            else if (MathF.Abs(x - Clearing + 160 * near) > 90 + 330 * near)
                canvas.Line(x, y, x + 2, y - 4 - 10 * near, new SKColor(0x84, 0x88, 0xE0).Fade(random.Float(0.3f, 0.8f)), 3 + 4 * near);
        }
    }

    private void PaintGround(SKCanvas canvas)
    {
        var ground = new SKRect(0, Horizon, Width, Height);
        PaintBox(canvas, ground, Gradients.Down(ground, Haze, Palette.Mix(Haze, Ink, 0.72f), Ink));
        using SKPath path = Outlines.Shape("M1070 560 C1130 600 940 640 900 720 C860 800 640 900 520 1080 L1340 1080 "
            + "C1260 900 1130 800 1130 720 C1130 650 1200 600 1104 560 Z");
        canvas.Fill(path, Gradients.Down(ground, Shine.Fade(0.7f), Shine.Fade(0.2f), Shine.Fade(0.04f)));
        Grain.Sand.Lay(canvas, path, 0.5f, 2);
    }

    /// <summary>Nearer rows are darker, thicker and further apart, and leave the clearing more room.</summary>
    private void PaintRow(SKCanvas canvas, int row, RandomGenerator random)
    {
        SKColor tone = Palette.Mix(Haze, Ink, 0.25f + 0.24f * row), lit = Palette.Mix(tone, IsNight ? Haze : new(0xC0, 0xD8, 0x60), 0.6f);
        // Feet drop from 574 in row 0 to 772 in row 3, while half the trunk's width grows from 7
        // to 47.5.
        float foot = Horizon + 14 + row * row * 22, half = 7 + row * row * 4.5f;
        for (float x = random.Float(0, 60); x < Width; x += random.Float(60, 120) * (1 + row * 0.8f))
        {
            if (MathF.Abs(x - Clearing) < 100 + row * 105) continue;
            float lean = random.Float(-40, 40), fork = random.Float(200, 340);
            using SKPath trunk = Shapes.Poly((x - half * 2, foot), (x - half * 1.15f, foot - half * 1.6f), (x + lean - half * 0.7f, 0),
                (x + lean + half * 0.7f, 0), (x + half * 1.15f, foot - half * 1.6f), (x + half * 2, foot));
            // The branch comes before its trunk, which then covers the joint.
            canvas.Line(x + lean / 2, fork, x + random.Float(-190, 190), 20, tone, half * 0.6f);
            SKColor rim = Palette.Mix(tone, Shine, 0.2f);
            // The paler rim lies on the side of the trunk that faces the clearing.
            canvas.Fill(trunk, Gradients.Across(trunk.Bounds, x < Clearing ? [tone, tone, rim] : [rim, tone, tone]));
            Foliage.Paint(canvas, x + random.Float(-70, 70), foot, 20 + row * 13, tone, lit, random);
        }
        for (float x = 0; x < Width; x += 58)
        {
            // The crowns arch over the clearing: they hang up to 130 lower towards the sides, and
            // the full drop is reached 700 away from it.
            float droop = MathF.Min(1, MathF.Abs(x - Clearing) / 700);
            Foliage.Paint(canvas, x, 110 - row * 48 + droop * 130 + random.Float(-40, 30), random.Float(50, 86), tone, lit, random);
        }
    }

    private void PaintBeams(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 7; i++)
        {
            // Tops are 34 apart and feet 120, so the beams fan out from the clearing: the first
            // runs from 1020 to 620, the last from 1224 to 1340.
            float top = Clearing - 60 + i * 34, foot = 620 + i * 120, wide = random.Float(24, 80);
            using SKPath beam = Shapes.Poly((top, 150), (top + 12, 150), (foot + wide, 760), (foot, 760));
            canvas.Fill(beam, Gradients.Down(beam.Bounds, Shine.Fade(0), Shine.Fade(IsNight ? 0.08f : 0.22f), Shine.Fade(0)),
                SKBlendMode.Screen);
        }
    }

    private static void PaintGlowWorm(SKCanvas canvas, float x, float y)
    {
        using SKPath spark = Shapes.Disc(x, y, 3);
        Light.Glow(canvas, spark, Lamp, 8);
        canvas.Fill(spark, new SKColor(0xF4, 0xF0, 0x9C));
    }
}
