/*
 * Draws a library aisle in one-point perspective, at night, at dawn or with the clerk close by.
 * Paint goes from the far window through gallery and ledger to four pairs of shelves, each pair
 * nearer than the last, and ends with a dawn glow or the clerk. PaintShelf and PaintClerk draw in
 * local units and set their own transform, which they restore. The shelves take their books from
 * the one generator that the shine on the floor has used before them.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An aisle of rolling shelves. At its end lies the ledger, and on the gallery above it walks the night clerk.</summary>
public sealed class Stacks(StacksHour hour) : Place
{
    private const float Middle = 1020, Horizon = 400, Floor = 520, Gallery = 270;

    private static readonly SKColor Ink = new(0x0A, 0x10, 0x16);
    private static readonly SKColor Haze = new(0x24, 0x4A, 0x54);
    private static readonly SKColor Paper = new(0xF0, 0xE0, 0xB8);
    /// <summary>
    /// Some entries are also picked by index, for the ledger and the shelf fittings, so reordering
    /// them changes more than the books.
    /// </summary>
    private static readonly SKColor[] Covers =
        [new(0xA8, 0x94, 0x6C), new(0x84, 0x34, 0x2C), new(0x34, 0x64, 0x68), new(0x8C, 0x68, 0x34), new(0x58, 0x48, 0x60)];

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(9);
        canvas.Fill(Gradients.Down(new SKRect(0, 0, Width, Floor), Ink, Haze));
        PaintWindow(canvas);
        var floor = new SKRect(0, Floor, Width, Height);
        PaintBox(canvas, floor, Gradients.Down(floor, new(0x24, 0x34, 0x38), Ink));
        PaintShine(canvas, floor, Middle, Lamp, 300, random);
        PaintGallery(canvas);
        PaintLedger(canvas);
        // The farthest pair comes first, so that nearer shelves cover it.
        foreach (float size in (float[])[1, 1.4f, 2, 2.9f])
            foreach (int side in (int[])[-1, 1]) PaintShelf(canvas, side, size, random);
        // The clerk comes after the shelves: on the gallery the beam reaches left to x 710, across
        // the far left shelf that begins at 805. When caught, the clerk stands in front of them
        // all at 3.6 times the size.
        if (hour == StacksHour.Dawn) PaintGlow(canvas, Middle, 160, 1000, Paper, 0.5f);
        else if (hour == StacksHour.Caught) PaintClerk(canvas, Middle - 20, 760, 3.6f);
        else PaintClerk(canvas, Middle + 70, Gallery, 1);
    }

    private void PaintWindow(SKCanvas canvas)
    {
        using SKPath pane = Shapes.Disc(Middle, 150, 128);
        (SKColor top, SKColor foot) = hour == StacksHour.Dawn
            ? (new SKColor(0xA4, 0xC8, 0xD0), new SKColor(0xFF, 0xD8, 0xA0))
            : (new SKColor(0x2C, 0x58, 0x6C), new SKColor(0x8C, 0xB8, 0xB8));
        Light.Glow(canvas, pane, foot, 50, 0.5f);
        canvas.Fill(pane, Gradients.Down(pane.Bounds, top, foot));
        canvas.Stroke(pane, Ink, 12);
        // Nine spokes stand 40 degrees apart. Sine gives x and minus cosine gives y, so the first
        // points straight up.
        for (int bar = 0; bar < 9; bar++)
        {
            (float sin, float cos) = MathF.SinCos(bar * MathF.Tau / 9);
            canvas.Line(Middle, 150, Middle + sin * 128, 150 - cos * 128, Ink, 5);
        }
    }

    private static void PaintGallery(SKCanvas canvas)
    {
        // The deck and rail cross the lower part of the window, which reaches down to 278 and has
        // to be painted before them.
        PaintBox(canvas, SKRect.Create(0, Gallery, Width, 22), Ink);
        canvas.Line(0, Gallery - 56, Width, Gallery - 56, Ink, 6);
        for (float x = 0; x < Width; x += 26) canvas.Line(x, Gallery - 56, x, Gallery, Ink, 4);
    }

    private static void PaintLedger(SKCanvas canvas)
    {
        PaintGlow(canvas, Middle, 420, 420, Lamp, 0.6f);
        using SKPath stand = Shapes.Poly((Middle - 150, 456), (Middle + 150, 456), (Middle + 30, 486), (Middle + 70, 545),
            (Middle - 70, 545), (Middle - 30, 486));
        canvas.Fill(stand, Ink);
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath page = Shapes.Poly((Middle, 362), (Middle + side * 40, 348), (Middle + side * 122, 354),
                (Middle + side * 142, 452), (Middle + side * 44, 446), (Middle, 458));
            // The filled page hides the inner half of this stroke, leaving a rim 6 wide as the
            // binding.
            canvas.Stroke(page, Covers[1], 12);
            canvas.Fill(page, Gradients.Line(new(Middle, 0), new(Middle + side * 60, 0), Covers[0], Paper));
            // The remainder makes the right ends ragged, from 86 and 103 to 90 and so on. On the
            // right page the last four lines take the cover colour.
            for (int line = 0; line < 7; line++)
                canvas.Line(Middle + side * 22, 370 + line * 11, Middle + side * (86 + line * 17 % 30), 368 + line * 11,
                    side > 0 && line > 2 ? Covers[1] : Ink.Fade(0.6f), 2.5f);
        }
    }

    /// <param name="size">How many times nearer it is than the farthest.</param>
    private static void PaintShelf(SKCanvas canvas, int side, float size, RandomGenerator random)
    {
        const float tier = 52, length = 260, end = 14;
        const int tiers = 6;
        canvas.Save();
        // Foot and distance from the aisle both grow with size, so the shelves recede to the point
        // (Middle, Horizon). Size 1 stands at y 530 and 215 to the side, size 2.9 at 777 and about
        // 624.
        canvas.Translate(Middle + side * 215 * size, Horizon + (Floor - Horizon + 10) * size);
        // A negative scale mirrors the left shelf, so the code below can draw with x running away
        // from the aisle on both sides.
        canvas.Scale(side * size, size);
        using SKPath body = Shapes.Cut(new SKRect(0, -tiers * tier - 26, length, -14), 0);
        Light.Shadow(canvas, body, 16, 0, 0.8f);
        canvas.Fill(body, Ink);
        for (int row = 0; row < tiers; row++)
        {
            // Boards lie 52 apart and are 6 thick, so a book of at most 43 stays clear of the
            // board above.
            float board = -22 - row * tier;
            // The step is at the end of the body, since each book has its own width.
            for (float x = end; x < length - 10;)
            {
                // Books darken away from the aisle and on nearer shelves. At size 2.9 the cap of
                // 0.9 is reached about 163 along.
                float thick = random.Float(6, 13), shade = Math.Min(0.9f, 0.14f * size + x / 330);
                // Taking 0.01 off the length keeps the truncated index at 4 or less.
                SKColor cover = Palette.Mix(Covers[(int)random.Float(0, Covers.Length - 0.01f)], Ink, shade);
                PaintBox(canvas, new SKRect(x, board - random.Float(30, 43), x + thick, board), cover);
                // The label's top is 26 above the board, below the top of even the shortest book,
                // which is 30.
                PaintBox(canvas, SKRect.Create(x + 1.5f, board - 26, thick - 3, 6), Paper.Fade(0.6f * (1 - shade)));
                x += thick + 1;
            }
            PaintBox(canvas, SKRect.Create(0, board, length, 6), new SKColor(0x38, 0x28, 0x20));
        }
        PaintBox(canvas, new SKRect(0, body.Bounds.Top, end, -14), Gradients.Across(new SKRect(0, 0, end, 0), Covers[3], Haze, Ink));
        using SKPath wheel = Shapes.Disc(34, -12, 12);
        canvas.Stroke(wheel, Covers[3], 4);
        // Local -215 is the centre of the aisle at any size, so the rails of both sides meet
        // there.
        canvas.Line(-215, 2, length, 2, Covers[3].Fade(0.5f), 1.5f);
        canvas.Restore();
    }

    private static void PaintClerk(SKCanvas canvas, float x, float foot, float size)
    {
        canvas.Save();
        canvas.Translate(x, foot);
        canvas.Scale(size);
        using SKPath beam = Shapes.Poly((-52, -84), (-150, 290), (-380, 290));
        // Only the small clerk on the gallery throws a beam.
        if (size <= 1) Light.Glow(canvas, beam, Lamp, 16, 0.3f);
        using SKPath gown = Shapes.Poly((-22, 0), (-14, -88), (-52, -104), (-50, -113), (-8, -112), (14, -112), (24, -70), (30, 0));
        using SKPath head = Shapes.Disc(-4, -126, 15), shade = Shapes.Poly((8, -138), (-14, -141), (-38, -126));
        using SKPath lamp = Shapes.Poly((-52, -104), (-43, -94), (-45, -72), (-59, -72), (-61, -94));
        canvas.Fill(gown, Ink);
        canvas.Fill(head, Ink);
        canvas.Fill(shade, new SKColor(0x3F, 0xA0, 0x70));
        // The glow goes under the lamp, so that the pane keeps its own bright colour.
        PaintGlow(canvas, -52, -84, 170, Lamp, 0.9f);
        canvas.Fill(lamp, new SKColor(0xFF, 0xF6, 0xDC));
        canvas.Stroke(lamp, Ink, 2);
        canvas.Restore();
    }
}
