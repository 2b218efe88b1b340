/*
 * Paints a symmetrical house front in layers from the sky to the railings, which stand nearest.
 * The hour given to the constructor only changes the sky and the colour of the drive; the building
 * is the same at both. `Paint` mirrors wings and poplars around `Middle`, sets the main block over
 * the inner ends of the wings, and puts one lit window on top of a dark one. `PaintBlock` does the
 * wings and the main block alike and calls `PaintWindow` for each of their windows. Only the
 * drive's shine uses the random generator.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A great house with two wings behind its railings. One window is lit, and the lamp over the steps.</summary>
public sealed class ManorHouse(ManorHour hour) : Place
{
    /// <summary>
    /// The mirror line of the house and the y on which it stands. Fog and railings have their own
    /// fixed heights.
    /// </summary>
    private const float Middle = 1060, Ground = 560;

    private static readonly SKColor Stone = new(0x5C, 0x68, 0x80);
    private static readonly SKColor Ink = new(0x0C, 0x10, 0x1E);
    private static readonly SKColor Moon = new(0xE4, 0xEA, 0xF4);
    private static readonly SKColor Sun = new(0xFF, 0xCC, 0x94);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(21);
        if (hour == ManorHour.Dawn) PaintDawn(canvas);
        else PaintMoonlight(canvas);
        PaintHills(canvas, 540, 190, 4, new(0x1C, 0x24, 0x3C));
        foreach (int side in (int[])[-1, 1])
        {
            // The wings cover 490 to 870 and 1250 to 1630. The main block, from 830 to 1290,
            // overlaps each by 40 and so has to be painted later.
            PaintBlock(canvas, SKRect.Create(Middle + side * 380 - 190, 300, 380, Ground - 300), 4, 2, 0.5f);
            PaintPoplar(canvas, Middle + side * 660, 400);
            PaintPoplar(canvas, Middle + side * 770, 330);
        }
        PaintBlock(canvas, new SKRect(Middle - 230, 190, Middle + 230, Ground), 5, 3, 0.3f);
        // This lands on the third upper window of the right wing, whose centre is 1250 + 380 * 2.5
        // / 4 = 1487.5 at y = 300 + 52. It covers the dark one already there, so it must be moved
        // by hand if the wing or its bays change.
        PaintWindow(canvas, Middle + 427, 352, isLit: true);
        var drive = new SKRect(0, Ground, Width, Height);
        PaintBox(canvas, drive, Gradients.Down(drive, hour == ManorHour.Dawn ? new(0x70, 0x6C, 0x74) : new(0x24, 0x2C, 0x40), Ink));
        PaintShine(canvas, drive, Middle, Lamp, 320, random);
        // The portico follows the drive because its steps reach down to 612, well below `Ground`.
        PaintPortico(canvas);
        PaintFog(canvas, 480, 720, 0.22f);
        PaintRailings(canvas);
    }

    private static void PaintMoonlight(SKCanvas canvas)
    {
        PaintSky(canvas, 620, new(0x0A, 0x0E, 0x24), new(0x24, 0x2C, 0x54), new(0x58, 0x5C, 0x7C));
        PaintGlow(canvas, 620, 130, 420, Moon, 0.55f);
        using SKPath moon = Shapes.Disc(620, 130, 46);
        canvas.Fill(moon, Moon);
    }

    private static void PaintDawn(SKCanvas canvas)
    {
        PaintSky(canvas, 620, new(0x48, 0x70, 0x94), new(0xA8, 0xA8, 0xB0), Sun);
        PaintGlow(canvas, 420, 520, 760, Sun, 0.7f);
    }

    private static void PaintBlock(SKCanvas canvas, SKRect r, int bays, int floors, float shade)
    {
        // The chimneys go down to 30 above the wall, and the roof, painted next, hides their lower
        // part.
        foreach (float x in (float[])[r.Left + 60, r.Right - 90]) PaintBox(canvas, SKRect.Create(x, r.Top - 110, 30, 80), Ink);
        using SKPath roof = Shapes.Poly((r.Left - 14, r.Top), (r.Left + 44, r.Top - 70), (r.Right - 44, r.Top - 70), (r.Right + 14, r.Top));
        using SKPath wall = Shapes.Cut(r, 0);
        canvas.Fill(roof, Gradients.Down(roof.Bounds, Palette.Mix(Stone, Ink, 0.55f), Ink));
        Light.Shadow(canvas, wall, 24, 0, 0.7f);
        // The wall darkens from left to right by 0.15 on either side of `shade`, so `shade` should
        // stay between 0.15 and 0.85.
        canvas.Fill(wall, Gradients.Across(r, Palette.Mix(Stone, Ink, shade - 0.15f), Palette.Mix(Stone, Ink, shade + 0.15f)));
        Grain.Stone.Lay(canvas, wall, 0.5f);
        for (float y = r.Top; y < r.Bottom; y += 20) canvas.Line(r.Left, y, r.Right, y, Ink.Fade(0.18f), 2);
        PaintBox(canvas, SKRect.Create(r.Left - 12, r.Top - 4, r.Width + 24, 10), Stone);
        // One counter walks the grid: the remainder is the bay and the whole-number quotient the
        // floor. In the main block window 7 is bay 2 on floor 1, at x = 830 + 460 * 2.5 / 5 = 1060
        // and y = 190 + 52 + 116 = 358.
        for (int window = 0; window < bays * floors; window++)
            PaintWindow(canvas, r.Left + r.Width * (window % bays + 0.5f) / bays, r.Top + 52 + window / bays * 116, isLit: false);
    }

    private static void PaintWindow(SKCanvas canvas, float x, float y, bool isLit)
    {
        // `y` is the height of the crossbar, not the middle: the pane reaches 26 above it and 46
        // below.
        SKRect r = SKRect.Create(x - 20, y - 26, 40, 72);
        if (isLit) PaintGlow(canvas, x, y, 170, Lamp, 0.7f);
        PaintBox(canvas, r.Inset(-5), Stone);
        PaintBox(canvas, r, isLit ? Gradients.Down(r, Moon, Lamp) : Gradients.Down(r, new(0x28, 0x34, 0x54), Ink));
        canvas.Line(x, r.Top, x, r.Bottom, Stone, 3);
        canvas.Line(r.Left, y, r.Right, y, Stone, 3);
    }

    private static void PaintPortico(SKCanvas canvas)
    {
        const float beam = 310;
        var porch = new SKRect(Middle - 150, beam, Middle + 150, Ground);
        // The light spreads from a point inside the porch, so the columns painted after it stand
        // dark-edged against it.
        PaintBox(canvas, porch, Gradients.Radial(Middle, 400, 220, Lamp, new(0x8C, 0x58, 0x40), new(0x30, 0x28, 0x34)));
        PaintBox(canvas, new SKRect(Middle - 36, 424, Middle + 36, Ground), new SKColor(0x2C, 0x18, 0x18));
        // The inner pair stands 72 from the middle and leaves the door, 36 to either side, in full
        // view.
        foreach (float x in (float[])[Middle - 140, Middle - 72, Middle + 72, Middle + 140])
        {
            var column = new SKRect(x - 14, beam, x + 14, Ground);
            PaintBox(canvas, column, Gradients.Across(column, Palette.Mix(Stone, Moon, 0.4f), Stone, Palette.Mix(Stone, Ink, 0.6f)));
            PaintBox(canvas, SKRect.Create(x - 20, beam, 40, 14), Stone);
        }
        using SKPath gable = Shapes.Poly((Middle - 180, beam), (Middle - 180, beam - 20), (Middle, beam - 100), (Middle + 180, beam - 20),
            (Middle + 180, beam));
        Light.Shadow(canvas, gable, 12, 6, 0.7f);
        canvas.Fill(gable, Gradients.Down(gable.Bounds, Palette.Mix(Stone, Moon, 0.3f), Stone));
        using SKPath eye = Shapes.Disc(Middle, beam - 46, 20), lamp = Shapes.Disc(Middle, 388, 12);
        canvas.Fill(eye, Ink);
        // The glow comes after columns and gable so that it spills over them, and the lamp itself
        // after the glow so that it stays white.
        PaintGlow(canvas, Middle, 388, 280, Lamp, 0.6f);
        canvas.Fill(lamp, SKColors.White);
        // Each step is 13 lower and 16 wider on either side than the one above, and being 10 high
        // leaves 3 between them. The last runs from 826 to 1294 and is the darkest.
        for (int step = 0; step < 5; step++)
            PaintBox(canvas, SKRect.Create(Middle - 170 - step * 16, Ground - 10 + step * 13, 340 + step * 32, 10),
                Palette.Mix(Palette.Mix(Stone, Lamp, 0.3f), Ink, step * 0.13f));
    }

    private static void PaintPoplar(SKCanvas canvas, float x, float height)
    {
        using SKPath crown = Shapes.Poly((x, Ground - height), (x + 30, Ground - height * 0.75f), (x + 48, Ground - height * 0.3f),
            (x + 10, Ground), (x - 10, Ground), (x - 46, Ground - height * 0.35f), (x - 26, Ground - height * 0.8f));
        // Only the height of the crown scales with `height`; its width is fixed, so a taller tree
        // looks slimmer.
        canvas.Fill(crown, Gradients.Across(crown.Bounds, new(0x1C, 0x30, 0x3C), Ink));
    }

    private static void PaintRailings(SKCanvas canvas)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float post = Middle + side * 330;
            // The bars start at the post and go outwards, left on one side and right on the other,
            // so the loop has to test both edges of the picture. Between the posts, at 730 and
            // 1390, the way to the steps stays open.
            for (float x = post; x > 0 && x < Width; x += side * 34)
            {
                using SKPath bar = Shapes.Poly((x, 500), (x + 8, 526), (x + 3, 530), (x + 3, 800), (x - 3, 800), (x - 3, 530),
                    (x - 8, 526));
                canvas.Fill(bar, Ink);
            }
            // The rails are longer than the picture needs and simply run off its edge.
            foreach (float y in (float[])[560, 740]) canvas.Line(post, y, post + side * Width, y, Ink, 7);
            using SKPath ball = Shapes.Disc(post, 468, 26);
            canvas.Fill(ball, Ink);
            // The pillar comes last and covers the first bar, which stands at the same x, and the
            // lowest 4 of the ball.
            PaintBox(canvas, SKRect.Create(post - 32, 490, 64, 320), Ink);
        }
    }
}
