/*
 * Paints a cellar with water on its floor in one of three states, using the inherited walls, cask
 * and lanterns. The state sets the colour of the light, the height of the water and whether
 * grating, cask and pages appear. Layers go from the back forward, and the opaque water comes
 * after walls and tuns so that it hides what lies below its level.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Brick vaults, one behind the other, with water on the floor. In the surgeon's stands the cask with the hand.</summary>
public sealed class Cellar(Cellarage kept) : CaskVault
{
    private SKColor Shine => kept switch { Cellarage.Writing => Plum, Cellarage.Drowned => Mist, _ => Lamp };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(11);
        PaintBox(canvas, new SKRect(0, 0, Width, Height), Dark);
        PaintGlow(canvas, Middle, 380, 420, Shine, 0.8f);
        // Comes before the vaults, so the bars are seen only through the smallest arch, whose half
        // width of 190 they fill.
        if (kept != Cellarage.Writing) PaintGrating(canvas);
        // The radii must rise: each opening is wider than the one before and frames it.
        foreach (float radius in (float[])[190, 310, 470, 700]) PaintVault(canvas, radius, Shine, random);
        // At 450 the smallest tuns, whose tops are at 510 - 58 = 452, go under altogether, while
        // the largest still show from 374. At 560 only the lowest part of each is covered.
        float level = kept == Cellarage.Drowned ? 450 : FloorLine + 40;
        foreach (int side in (int[])[-1, 1])
            foreach ((float away, float y, float size) in ((float, float, float)[])[(400, 510, 58), (560, 500, 84), (790, 490, 116)])
                PaintTun(canvas, Middle + side * away, y, size);
        var water = new SKRect(0, level, Width, Height);
        PaintBox(canvas, water, Gradients.Down(water, Palette.Mix(new(0x14, 0x30, 0x38), Shine, 0.2f), new(0x0C, 0x1A, 0x22), Dark));
        PaintShine(canvas, water, Middle, Shine, 520, random);
        if (kept == Cellarage.Writing) PaintCask(canvas, isOpen: true, random);
        if (kept != Cellarage.Empty) PaintPages(canvas, level, random);
        foreach (float x in (float[])[570, 1350]) PaintLantern(canvas, x, isLit: kept != Cellarage.Drowned);
    }

    private static void PaintGrating(SKCanvas canvas)
    {
        for (float x = Middle - 168; x < Middle + 190; x += 42) canvas.Line(x, 180, x, FloorLine + 40, Dark, 9);
        foreach (float y in (float[])[320, 440]) canvas.Line(Middle - 190, y, Middle + 190, y, Dark, 11);
    }

    private static void PaintTun(SKCanvas canvas, float x, float y, float radius)
    {
        using SKPath rim = Shapes.Disc(x, y, radius), head = Shapes.Disc(x, y, radius * 0.84f);
        Light.Shadow(canvas, rim, 16, 4, 0.8f);
        canvas.Fill(rim, Palette.Mix(Oak, Dark, 0.6f));
        canvas.Fill(head, Gradients.Down(head.Bounds, Oak, Palette.Mix(Oak, Dark, 0.7f)));
        canvas.Inside(head, () =>
        {
            for (int i = -2; i <= 2; i++) canvas.Line(x + i * radius / 3, y - radius, x + i * radius / 3, y + radius, Dark.Fade(0.6f), 3);
        });
        canvas.Line(x, y + radius * 0.2f, x, y + radius * 0.42f, Lamp.Fade(0.7f), radius / 9);
    }

    private static void PaintPages(SKCanvas canvas, float level, RandomGenerator random)
    {
        for (int i = 0; i < 26; i++)
        {
            float x = random.Float(200, 1720), y = level + random.Float(14, 200), size = 16 + (y - level) / 7, lean = random.Float(-16, 16);
            // Leaves the middle free, where the cask stands when there is one. The four draws
            // above are spent even on a page that is skipped.
            if (MathF.Abs(x - Middle) < 220) continue;
            using SKPath page = Shapes.Poly((x - size + lean, y), (x + size + lean, y - 3), (x + size, y + size / 2),
                (x - size, y + size / 2 + 3));
            canvas.Fill(page, Paper.Fade(random.Float(0.25f, 0.6f)));
        }
    }
}
