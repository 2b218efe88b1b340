/*
 * Draws one street in several states chosen by the ward's fate. Paint works from the sky forward
 * to the street, then puts either a lit house or a sheeted one at each of four spots, and after
 * them tents or carts. PaintHouse and PaintSheet share the Ground line and take a centre and a
 * size, so the two are interchangeable at a spot. Only the sheets draw from the random generator,
 * so an open ward gives the shine and specks different draws.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Four town houses of Kelmarr on the evening of the first frost, each under a dust sheet of its own.</summary>
public sealed class SheetedWard(WardFate fate) : Upland
{
    private const float Ground = 600;

    private static readonly SKColor Linen = new(0xDC, 0xDC, 0xE8), Dusk = new(0x48, 0x50, 0x84), Rose = new(0xE8, 0xB0, 0xA8);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(23);
        PaintSky(canvas, Ground, new(0x10, 0x16, 0x34), Dusk, fate == WardFate.Tents ? Dusk : Rose);
        PaintGlow(canvas, 1060, 260, 520, Linen, 0.35f);
        PaintPeaks(canvas, Ground - 30, 300, Dusk, Linen, Dusk, 4);
        // The street begins 10 above Ground, so that the houses stand on it and not at its edge.
        var street = new SKRect(0, Ground - 10, Width, Height);
        PaintBox(canvas, street, Gradients.Down(street, Palette.Mix(Dusk, Linen, 0.45f), Palette.Mix(Dusk, Ink, 0.6f), Ink));
        // Sizes rise through the list, so the larger, nearer houses are painted over the smaller
        // ones.
        foreach ((float x, float size) in ((float, float)[])[(500, 0.9f), (1570, 0.92f), (840, 1.05f), (1215, 1.2f)])
            if (fate == WardFate.Open) PaintHouse(canvas, x, size);
            else PaintSheet(canvas, x, size, random);
        PaintShine(canvas, street, 1050, fate == WardFate.Open ? Lamp : Linen, 240, random);
        // Tents and carts stand in a zigzag, each second one lower. An open ward gets neither.
        for (int i = 0; i < 5; i++)
            if (fate == WardFate.Tents) PaintTent(canvas, 400 + i * 300, Ground + 50 + i % 2 * 24, 0.9f, Linen);
            else if (fate == WardFate.Shut) PaintCart(canvas, 330 + i * 290, Ground + 40 + i % 2 * 20, 0.95f, Linen);
        PaintSpecks(canvas, fate == WardFate.Tents ? 900 : 260, Height, 0.8f, random);
    }

    private static void PaintSheet(SKCanvas canvas, float x, float size, RandomGenerator random)
    {
        using SKPath sheet = Shape("M-168 6 Q-134 -60 -134 -270 Q-60 -316 0 -390 Q24 -362 52 -346 L60 -392 H88 Q96 -310 134 -270 "
            + "Q134 -60 168 6 Q110 -10 60 8 Q0 -40 -50 8 Q-110 -10 -168 6 Z").At(x, Ground, size);
        Light.Shadow(canvas, sheet, 24, 4, 0.45f);
        // This dark box lies behind the sheet and shows only where the hem lifts, between 50 left
        // and 60 right of the centre, about 16 high at size 1.
        PaintBox(canvas, SKRect.Create(x - 50 * size, Ground - 40, 110 * size, 44), Ink);
        canvas.Fill(sheet, Gradients.Across(sheet.Bounds, Linen, Palette.Mix(Linen, Dusk, 0.3f), Palette.Mix(Linen, Dusk, 0.8f)));
        canvas.Inside(sheet, () =>
        {
            for (int i = 0; i < 16; i++)
            {
                // Folds hang in turn from the left corner, the ridge and the right corner, where
                // the sheet's outline has its high points. With i = 2 the fold starts at 130, -270
                // and ends somewhere from 11 to 171 at the hem.
                float from = (i % 3 - 1) * 130, to = from * 0.7f + random.Float(-80, 80), top = from == 0 ? -390 : -270;
                using SKPath fold = Shapes.Poly((from, top), (to, 10), (to + random.Float(8, 26), 10)).At(x, Ground, size);
                canvas.Fill(fold, Dusk.Fade(0.2f));
            }
            PaintGlow(canvas, x + 30 * size, Ground - 190 * size, 70, new(0x70, 0xD0, 0x90), 0.6f);
        });
        Grain.Skin.Lay(canvas, sheet, 0.3f);
    }

    private static void PaintHouse(SKCanvas canvas, float x, float size)
    {
        using SKPath house = Shape("M-130 4 V-270 L0 -386 L58 -334 V-390 H88 V-308 L130 -270 V4 Z").At(x, Ground, size);
        using SKPath snow = Line("M-140 -262 L0 -388 L140 -262", 13).At(x, Ground, size);
        canvas.Fill(house, Gradients.Across(house.Bounds, new(0x68, 0x50, 0x5C), new(0x2C, 0x24, 0x38)));
        Grain.Stone.Lay(canvas, house, 0.4f);
        canvas.Fill(snow, Linen);
        // Smoke starts over the chimney's middle, 73 right of centre, and bends away: puff 1 is 2
        // across and 15 up, puff 8 is 128 across and 120 up.
        for (int puff = 1; puff < 9; puff++)
            PaintGlow(canvas, x + 73 * size + puff * puff * 2, Ground - 390 * size - puff * 15, 20 + puff * 6, Linen, 0.35f);
        PaintGlow(canvas, x, Ground - 130 * size, 260 * size, Flame, 0.35f);
        for (int i = 0; i < 9; i++)
        {
            // Number 7 is the middle of the bottom row. Its top is 82 above the ground and it is
            // 86 high, so it reaches 4 below, level with the foot of the walls.
            bool isDoor = i == 7;
            float left = x + (i % 3 * 76 - 95) * size, top = Ground - (250 - i / 3 * 84) * size;
            var window = SKRect.Create(left, top, 38 * size, (isDoor ? 86 : 52) * size);
            PaintBox(canvas, window, Lamp);
            if (isDoor) continue;
            canvas.Line(window.MidX, window.Top, window.MidX, window.Bottom, Ink, 3);
            canvas.Line(window.Left, window.MidY, window.Right, window.MidY, Ink, 3);
        }
    }
}
