/*
 * Paints an empty field under a low sun, in layers from back to front: sky, sun, hills, ground and
 * fog, then forks, banners, wheel and crows as dark shapes against them. Shine, forks and crows
 * draw in turn from one generator with a constant seed, so changing the number of forks also moves
 * the crows.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A trampled field at sunset, when everybody has gone home: forks and stakes, a wheel, two torn banners, crows.</summary>
public sealed class Battlefield : Place
{
    private const float Horizon = 520;

    private static readonly SKColor Sun = new(0xFF, 0xB8, 0x78), Ink = new(0x1A, 0x16, 0x1A);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(12);
        PaintSky(canvas, Horizon, new(0x22, 0x26, 0x38), new(0x6C, 0x4C, 0x50), new(0xE0, 0x90, 0x5C));
        PaintGlow(canvas, 1020, 430, 620, Sun, 0.8f);
        using SKPath sun = Shapes.Disc(1020, 420, 58);
        canvas.Fill(sun, new SKColor(0xFF, 0xE4, 0xB4));
        PaintHills(canvas, Horizon, 130, 8, new(0x54, 0x44, 0x4C));
        using SKPath field = Shapes.Cut(new SKRect(0, Horizon, Width, Height), 0);
        canvas.Fill(field, Gradients.Down(field.Bounds, new(0x6E, 0x54, 0x42), new(0x30, 0x2A, 0x26), Ink));
        Grain.Sand.Lay(canvas, field, 0.6f, 2);
        PaintShine(canvas, field.Bounds, 1020, Sun, 260, random);
        PaintFog(canvas, 440, 620, 0.35f);
        // Squaring i crowds the forks towards the horizon: i = 30 gives 0.25, so half of them
        // stand in the farthest quarter. Rising i also paints the far ones first.
        for (int i = 0; i < 60; i++) PaintFork(canvas, random.Float(0, Width), i * i / 3600f, random);
        PaintBanner(canvas, 720, -8, new(0x8A, 0x2E, 0x28));
        PaintBanner(canvas, 1270, 11, new(0x2C, 0x66, 0x62));
        using SKPath wheel = Outlines.Ring(1130, 620, 62, 10);
        canvas.Fill(wheel, Ink);
        // Eight spokes, from 0.2 to 5.1 radians. The next would be at 5.8, so stopping at 5.5
        // leaves one gap about twice as wide as the others.
        for (float turn = 0.2f; turn < 5.5f; turn += 0.7f)
            canvas.Line(1130, 620, 1130 + 60 * MathF.Cos(turn), 620 + 60 * MathF.Sin(turn), Ink, 6);
        for (int i = 0; i < 14; i++)
        {
            using SKPath crow = Outlines.Shape("M-22 -6 Q-8 -12 0 0 Q8 -14 22 -10 Q10 -6 0 6 Q-10 -4 -22 -6 Z")
                .At(random.Float(760, 1500), random.Float(110, 340), random.Float(0.5f, 1.2f), random.Float(-25, 25));
            canvas.Fill(crow, Ink);
        }
    }

    private static void PaintFork(SKCanvas canvas, float x, float near, RandomGenerator random)
    {
        // About half of them stay bare stakes. The prongs join the shaft's path, so both are
        // scaled and tilted together.
        string prongs = random.Float(0, 1) < 0.5f ? " M-9 -128 L-9 -108 L0 -100 L9 -108 L9 -128" : "";
        using SKPath fork = Outlines.Line("M0 0 L0 -100" + prongs, 3.4f)
            .At(x, Horizon + 10 + near * 260, 0.35f + near * 1.5f, random.Float(-32, 32));
        canvas.Fill(fork, Palette.Mix(new(0x54, 0x48, 0x48), Ink, 0.3f + near * 0.7f));
    }

    /// <summary>
    /// Cloth and pole take the same foot and the same lean, which keeps the cloth on its pole at
    /// any tilt.
    /// </summary>
    private static void PaintBanner(SKCanvas canvas, float x, float lean, SKColor color)
    {
        using SKPath cloth =
            Outlines.Shape("M0 -430 C60 -450 110 -400 190 -416 L150 -380 L186 -356 L126 -344 L160 -304 C90 -296 60 -330 0 -310 Z")
            .At(x, 680, 1, lean);
        using SKPath pole = Outlines.Line("M0 0 L0 -456", 9).At(x, 680, 1, lean);
        canvas.Fill(cloth, Gradients.Across(cloth.Bounds, Palette.Mix(color, Ink, 0.4f), color, Palette.Mix(color, Sun, 0.25f)));
        canvas.Fill(pole, Ink);
    }
}
