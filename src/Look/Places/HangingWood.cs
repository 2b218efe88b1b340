/*
 * Paints a path through a wood from back to front: sky, glow, ground, four rows of trees, then
 * three walkers. The fate works mainly through Haze, the colour into which distance fades, and
 * only a found wood gets the trunk of PaintHalf, set in the open middle after the other trees.
 * PaintTree hangs its sticks along the same line as its boughs. A single seeded generator is used
 * throughout, so the order of the draws fixes where things stand.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An aisle of trees at dusk, with half sticks hanging from every bough.</summary>
public sealed class HangingWood(WoodFate fate) : Upland
{
    private const float Middle = 1040, Horizon = 540;

    private static readonly SKColor Stick = new(0xF0, 0xD8, 0xA0), Sap = new(0x90, 0xE8, 0x70);

    private SKColor Haze => fate switch
    {
        WoodFate.Found => new(0x88, 0xC0, 0x80),
        WoodFate.Dark => new(0x40, 0x54, 0x80),
        _ => new(0xE0, 0x90, 0x68),
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(29);
        PaintSky(canvas, Horizon, new(0x24, 0x20, 0x38), Palette.Mix(Ink, Haze, 0.55f), Haze);
        PaintGlow(canvas, Middle, 420, 560, Palette.Mix(Haze, SKColors.White, 0.4f), 0.7f);
        var ground = new SKRect(0, Horizon, Width, Height);
        PaintBox(canvas, ground, Gradients.Down(ground, Palette.Mix(Ink, Haze, 0.6f), Palette.Mix(Ink, Haze, 0.12f), Ink));
        using SKPath path = Shapes.Poly((Middle - 24, Horizon), (Middle + 24, Horizon), (Middle + 300, Height), (Middle - 380, Height));
        canvas.Fill(path, Gradients.Down(ground, Haze.Fade(0.7f), Haze.Fade(0.04f)));
        // Row 0 is the farthest. Nearer rows start farther from the middle, at 110, 230, 350 and
        // 470, and are spaced more widely, so that the path stays open.
        for (int row = 0; row < 4; row++)
            for (float away = 110 + row * 120; away < 1100; away += random.Float(110, 170) * (1 + row * 0.7f))
                foreach (int side in (int[])[-1, 1])
                    PaintTree(canvas, Middle + side * (away + random.Float(0, 50)), row, random);
        if (fate == WoodFate.Found) PaintHalf(canvas, random);
        // The walkers get lower, larger and farther left one by one, which brings them nearer.
        for (int i = 0; i < 3; i++) PaintWalker(canvas, 930 - i * 66, 570 + i * 16, 0.8f + i * 0.1f, i, Haze);
    }

    private void PaintTree(SKCanvas canvas, float x, int row, RandomGenerator random)
    {
        // The share of Ink goes from 0.4 in the far row to 1 in the nearest, which is therefore a
        // plain silhouette.
        SKColor tone = Palette.Mix(Haze, Ink, 0.4f + 0.2f * row), pale = Palette.Mix(Haze, Stick, fate == WoodFate.Dark ? 0.3f : 0.8f);
        // The feet of the rows are at 550, 570, 630 and 730, so the ground seems to come closer
        // faster and faster. The trunks run up to y 0, so no treetop shows.
        float size = 1 + row * 0.7f, foot = Horizon + 10 + row * row * 20, half = 7 * size + row * 4;
        using SKPath trunk = Shapes.Poly((x - half * 2, foot), (x - half, foot - half * 2), (x - half * 0.6f, 0), (x + half * 0.6f, 0),
            (x + half, foot - half * 2), (x + half * 2, foot));
        canvas.Fill(trunk, tone);
        foreach (int side in (int[])[-1, 1])
        {
            float fork = random.Float(260, 400) - row * 60, reach = side * random.Float(90, 130) * size, rise = random.Float(40, 70) * size;
            // The bough is two strokes, a thick one to 0.4 of its reach and 0.7 of its rise, then
            // a thinner, flatter one to the tip.
            canvas.Line(x, fork, x + reach * 0.4f, fork - rise * 0.7f, tone, 7 * size);
            canvas.Line(x + reach * 0.4f, fork - rise * 0.7f, x + reach, fork - rise, tone, 4 * size);
            for (float along = 0.4f; along <= 1; along += 0.12f)
            {
                // The knots lie on the outer stroke: 0.5 + along / 2 gives 0.7 of the rise at the
                // bend and 1 at the tip. Changing the bend above means changing this too.
                float knotX = x + reach * along, knotY = fork - rise * (0.5f + along / 2), top = knotY + random.Float(14, 70) * size;
                canvas.Line(knotX, knotY, knotX, top, tone, 1.2f);
                canvas.Line(knotX, top, knotX + random.Float(-3, 3) * size, top + 20 * size,
                    Palette.Mix(pale, tone, random.Float(0, 0.55f)), 3 * size);
            }
        }
    }

    private static void PaintHalf(SKCanvas canvas, RandomGenerator random)
    {
        PaintGlow(canvas, Middle, 320, 340, Sap, 0.7f);
        // This trunk stops at 150, while the others run off the page.
        PaintBox(canvas, new(Middle - 24, 150, Middle + 24, 570), new SKColor(0x5C, 0x48, 0x2C));
        for (int root = -2; root <= 2; root++)
            canvas.Line(Middle + root * 8, 556, Middle + root * 34, 588, new SKColor(0x40, 0x34, 0x24), 11);
        // The marks start at the left edge and end near the middle, so that only one half of the
        // trunk is notched.
        for (float y = 170; y < 540; y += 24) canvas.Line(Middle - 22, y, Middle + random.Float(-6, 8), y, Stick, 5);
        // Leaves alternate between right and left, starting on the right, 46 lower each time.
        for (int i = 0; i < 7; i++)
            Foliage.Paint(canvas, Middle + (i % 2 == 0 ? 44 : -44), 160 + i * 46, 26, new(0x2C, 0x68, 0x30), Sap, random);
    }
}
