/*
 * Paints a hall laid out around Middle, from back to front: room, windows, banners, chairs, table,
 * and beams of light over all of it. Windows, banners and beams share a spacing of 360 that is
 * written out in each loop, so the three have to be changed together. One generator supplies small
 * irregularities to the wall's blocks, the window lattice and the papers, in that order.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A chamber where councils sit: three tall windows, banners between them, and nine high chairs behind a green table.</summary>
public sealed class CouncilChamber : Place
{
    private const float Middle = 1000, Floor = 600, TableTop = 540;

    private static readonly SKColor Day = new(0xC4, 0xDC, 0xE4);
    private static readonly SKColor Wood = new(0x2A, 0x1A, 0x16);
    private static readonly SKColor Gilt = new(0xC8, 0x9C, 0x50);
    private static readonly SKColor Red = new(0x7A, 0x2A, 0x28);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(9);
        PaintRoom(canvas, random);
        for (int i = -1; i <= 1; i++) PaintWindow(canvas, Middle + i * 360, random);
        // Half steps put the banners between the windows: 460, 820, 1180 and 1540 against 640,
        // 1000 and 1360.
        foreach (float place in (float[])[-1.5f, -0.5f, 0.5f, 1.5f]) PaintBanner(canvas, Middle + place * 360);
        for (int i = -4; i <= 4; i++) PaintChair(canvas, Middle + i * 124, i == 0 ? 1.25f : 1);
        PaintTable(canvas, random);
        for (int i = -1; i <= 1; i++)
        {
            float x = Middle + i * 360;
            using SKPath beam = Shapes.Poly((x - 76, 150), (x + 76, 150), (x - 60, 900), (x - 380, 900));
            // Screen can only lighten, so the beam brightens chairs and table without hiding them.
            canvas.Fill(beam, Gradients.Down(beam.Bounds, Day.Fade(0.14f), Day.Fade(0)), SKBlendMode.Screen);
        }
    }

    private static void PaintRoom(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath wall = Shapes.Cut(new SKRect(0, 0, Width, Floor), 0);
        canvas.Fill(wall, Gradients.Down(wall.Bounds, new(0x1C, 0x20, 0x28), new(0x54, 0x50, 0x4C)));
        // Nine rows of 48 reach 428, just past 420, where the panelling painted next covers them.
        // Odd rows start 50 to the left, half a block.
        for (int row = 0; row < 9; row++)
            for (float x = row % 2 * -50; x < Width; x += 100)
                PaintBox(canvas, SKRect.Create(x, row * 48, 96, 44), Day.Fade(random.Float(0.01f, 0.07f)));
        Grain.Stone.Lay(canvas, wall, 0.45f);
        PaintBox(canvas, new SKRect(0, 420, Width, Floor), new SKColor(0x3E, 0x2A, 0x20));
        for (float x = 10; x < Width; x += 96) PaintBox(canvas, SKRect.Create(x, 440, 76, 140), Wood.Fade(0.6f));
        var floor = new SKRect(0, Floor, Width, Height);
        PaintBox(canvas, floor, Gradients.Down(floor, new(0x4C, 0x44, 0x3E), new(0x14, 0x12, 0x16)));
        for (int i = -12; i <= 12; i++) canvas.Line(Middle + i * 110, Floor, Middle + i * 290, Height, Wood.Fade(0.5f), 3);
        // Squares widen the gaps towards the viewer: 12, 48, 108, up to 432 below Floor.
        for (int i = 1; i < 7; i++) canvas.Line(0, Floor + i * i * 12, Width, Floor + i * i * 12, Wood.Fade(0.5f), 3);
        using SKPath carpet = Shapes.Poly((Middle - 120, Floor), (Middle + 120, Floor), (Middle + 320, Height), (Middle - 320, Height));
        canvas.Fill(carpet, Gradients.Down(carpet.Bounds, Red, Wood));
    }

    private static void PaintWindow(SKCanvas canvas, float x, RandomGenerator random)
    {
        using SKPath window = Outlines.Shape("M-76 340 L-76 120 C-76 60 -30 20 0 0 C30 20 76 60 76 120 L76 340 Z").At(x, 50);
        PaintGlow(canvas, x, 220, 330, Day, 0.35f);
        // The glass filled in next covers the inner half of the 24, which leaves a frame 12 wide.
        canvas.Stroke(window, new SKColor(0x84, 0x7C, 0x70), 24);
        canvas.Fill(window, Gradients.Down(window.Bounds, new(0x5C, 0x88, 0xA8), Day, new(0xF0, 0xE4, 0xC4)));
        canvas.Inside(window, () =>
        {
            // Starts far above the window because each line drops by 152: the first arrives at 42,
            // and the window's tip is at 50. As 152 is four steps of 38, lines from both sides
            // meet at the edges.
            for (float y = -110; y < 400; y += 38)
            {
                canvas.Line(x - 76, y, x + 76, y + 152, Wood.Fade(random.Float(0.3f, 0.5f)), 2);
                canvas.Line(x + 76, y, x - 76, y + 152, Wood.Fade(random.Float(0.3f, 0.5f)), 2);
            }
            canvas.Line(x, 50, x, 390, Wood, 8);
            canvas.Line(x - 76, 180, x + 76, 180, Wood, 8);
        });
    }

    /// <summary>The arms are a split stick.</summary>
    private static void PaintBanner(SKCanvas canvas, float x)
    {
        using SKPath cloth = Shapes.Poly((x - 46, 80), (x + 46, 80), (x + 46, 350), (x, 310), (x - 46, 350));
        Light.Shadow(canvas, cloth, 14, 8, 0.6f);
        canvas.Fill(cloth, Gradients.Across(cloth.Bounds, Palette.Mix(Red, Wood, 0.5f), Red, Palette.Mix(Red, Wood, 0.6f)));
        canvas.Line(x - 58, 80, x + 58, 80, Gilt, 7);
        foreach (int side in (int[])[-1, 1]) canvas.Line(x + side * 16, 140, x + side * 6, 260, Gilt, 8);
    }

    /// <summary>
    /// The back is scaled by At but the cushion by hand, since PaintBox takes a rectangle; both
    /// have to use the same size. They end at TableTop, where the table painted later begins.
    /// </summary>
    private static void PaintChair(SKCanvas canvas, float x, float size)
    {
        using SKPath back = Outlines.Shape("M-38 0 L-38 -150 L-28 -136 L0 -168 L28 -136 L38 -150 L38 0 Z").At(x, TableTop, size);
        Light.Shadow(canvas, back, 12, 4, 0.6f);
        canvas.Fill(back, Wood);
        canvas.Stroke(back, Gilt.Fade(0.5f), 2.5f);
        var cushion = new SKRect(x - 24 * size, TableTop - 120 * size, x + 24 * size, TableTop);
        PaintBox(canvas, cushion, Gradients.Down(cushion, Red, Wood));
    }

    private static void PaintTable(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath top = Shapes.Poly((430, TableTop), (1570, TableTop), (1620, 580), (380, 580));
        var front = new SKRect(380, 580, 1620, 680);
        canvas.Fill(top, new SKColor(0x44, 0x74, 0x58));
        PaintBox(canvas, front, Gradients.Down(front, new(0x26, 0x48, 0x3A), new(0x10, 0x20, 0x1C)));
        canvas.Line(380, 672, 1620, 672, Gilt.Fade(0.6f), 5);
        for (int i = -4; i <= 4; i++)
        {
            // Only the far edge moves, so a sheet looks a little turned while its near edge stays
            // in line.
            float x = Middle + i * 128, askew = random.Float(-8, 8);
            using SKPath paper = Shapes.Poly((x - 20 + askew, 550), (x + 20 + askew, 550), (x + 24, 570), (x - 24, 570));
            canvas.Fill(paper, Palette.Vellum);
            // Candles stand halfway to the next sheet, after i = -4, -2, 0 and 2. After 4 there is
            // no next sheet.
            if (i % 2 != 0 || i == 4) continue;
            PaintGlow(canvas, x + 64, 504, 150, Lamp, 0.6f);
            canvas.Line(x + 64, 558, x + 64, 516, Palette.Vellum, 8);
            canvas.Line(x + 64, 508, x + 64, 498, Lamp, 7);
        }
    }
}
