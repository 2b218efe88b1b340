/*
 * Paints a night street from back to front, so the order of calls in Paint is the order of depth:
 * sky and glow, three rows of roofs, the house, then the street over its foot. The house has its
 * own coordinates, with x 0 near its middle, and Paint's translate and skew bring it to its place.
 * Sky, roofs and street use canvas coordinates. The roofs and the street draw from one generator
 * in turn, so an extra draw in the roofs also changes the shine on the street.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A brick house across a wet street at night. Everything is dark but the dining room, where nine places are laid.
/// </summary>
public sealed class QuietHouse : Place
{
    private static readonly SKColor Frame = new(0x46, 0x5C, 0x60);
    private static readonly SKColor Ink = new(0x2A, 0x14, 0x10);
    /// <summary>
    /// In the house's own coordinates, as is DiningRoom. The bottom of 640 reaches below the
    /// street's upper edge at 600, so the street hides the foot of the wall and no gap shows.
    /// </summary>
    private static readonly SKRect Walls = new(-400, 190, 470, 640);
    private static readonly SKRect DiningRoom = new(-70, 396, 400, 560);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(12);
        PaintSky(canvas, 700, new(0x07, 0x12, 0x1C), new(0x10, 0x2C, 0x3A), new(0x2C, 0x52, 0x58));
        PaintGlow(canvas, 1640, 150, 300, new(0xDC, 0xEE, 0xE4), 0.6f);
        // Each row stands lower, larger and darker than the one before. PaintRoofs ends with fog,
        // so a row's fog veils it and the rows behind it, but not the next one.
        PaintRoofs(canvas, 360, 0.8f, new(0x2A, 0x4A, 0x52), random);
        PaintRoofs(canvas, 440, 1, new(0x1C, 0x38, 0x42), random);
        PaintRoofs(canvas, 520, 1.25f, new(0x12, 0x28, 0x32), random);

        // It leans a little, as old promises do.
        canvas.Save();
        // The skew works on the house's own coordinates first, then the translate moves the
        // result. A point at y 640 goes 9 to the left and one at y 84 only 1, which gives the
        // lean.
        canvas.Translate(1130, 0);
        canvas.Skew(-0.014f, 0);
        PaintWalls(canvas);
        foreach (float x in (float[])[-330, -170, 20, 200, 350]) PaintWindow(canvas, SKRect.Create(x - 37, 232, 74, 96));
        PaintDoor(canvas, -214, 412);
        PaintDiningRoom(canvas, DiningRoom);
        // The street must be painted without the lean and the shift, so the canvas goes back
        // first.
        canvas.Restore();
        PaintStreet(canvas, random);
    }

    private static void PaintRoofs(SKCanvas canvas, float foot, float size, SKColor tone, RandomGenerator random)
    {
        // The header has no step: x moves on at the end of the body by 0.94 of a width, so
        // neighbours overlap and no sky shows between them. The width must stay above zero or the
        // loop wouldn't end.
        for (float x = -60; x < Width + 40;)
        {
            // Heights are measured upward from the foot. With foot 360 and size 0.8 the eaves lie
            // between 240 and 312, and the ridge 40 to 72 above them.
            float width = random.Float(90, 180) * size, eaves = foot - random.Float(60, 150) * size,
            ridge = eaves - random.Float(50, 90) * size;
            using SKPath house = Shapes.Poly((x, eaves), (x + width / 2, ridge), (x + width, eaves), (x + width, 700), (x, 700));
            canvas.Fill(house, Gradients.Down(new SKRect(0, ridge, 0, foot + 120), Palette.Mix(tone, Mist, 0.1f),
                Palette.Mix(tone, Mist, 0.3f)));
            // At 0.7 of the width the roof has already dropped 40 percent of the way from ridge to
            // eaves, so the top of the chimney stands clear and the rest lies on the house.
            PaintBox(canvas, new SKRect(x + width * 0.7f, ridge, x + width * 0.7f + 13 * size, eaves), tone);
            x += width * 0.94f;
        }
        PaintFog(canvas, foot - 60, foot + 260, 0.45f);
    }

    private static void PaintWalls(SKCanvas canvas)
    {
        using SKPath house = Shapes.Poly((Walls.Left, Walls.Bottom), (Walls.Left, 190), (-430, 190),
            (-240, 92), (330, 92), (500, 190), (Walls.Right, 190), (Walls.Right, Walls.Bottom));
        // The shadow goes down before the fill, which then covers the part that falls inside the
        // outline.
        Light.Shadow(canvas, house, 40, 0, 0.8f);
        canvas.Fill(house, Gradients.Across(Walls, new(0x2C, 0x44, 0x4C), new(0x20, 0x33, 0x3A), new(0x16, 0x26, 0x2D)));
        // The clip lets the bricks, roof and ledges overshoot: the roof runs to 510 and the upper
        // ledge to 520, while the outline ends at 500. It also keeps the lamp's glow off the sky.
        canvas.Inside(house, () =>
        {
            PaintBricks(canvas);
            using SKPath roof = Shapes.Poly((-440, 196), (-240, 84), (340, 84), (510, 196));
            canvas.Fill(roof, Gradients.Down(new SKRect(0, 84, 0, 196), new(0x22, 0x36, 0x40), new(0x12, 0x20, 0x28)));
            Grain.Stone.Lay(canvas, roof, 0.5f);
            // Covers the seam where the bricks begin at 190 and the roof ends at 196.
            PaintBox(canvas, new SKRect(-440, 190, 520, 204), new SKColor(0x0C, 0x16, 0x1B));
            PaintBox(canvas, new SKRect(-400, 352, 470, 362), new SKColor(0x0C, 0x16, 0x1B));
            PaintGlow(canvas, 150, 480, 420, Lamp, 0.47f);
        });
        // The chimneys rise to 50 and 36, above the outline's top at 92, so they have to be
        // painted outside the clip.
        foreach ((float x, float height) in ((float, float)[])[(-300, 70), (380, 84)])
            PaintBox(canvas, new SKRect(x, 120 - height, x + 46, 140),
                Gradients.Down(new SKRect(0, 30, 0, 140), new(0x24, 0x38, 0x40), new(0x14, 0x24, 0x2B)));
    }

    private static void PaintBricks(SKCanvas canvas)
    {
        const float high = 13, wide = 30;
        // A generator of its own keeps the brickwork from using up numbers that the roofs and the
        // street share.
        var random = new RandomGenerator(8);
        SKColor joint = new SKColor(0x06, 0x0E, 0x12).Fade(0.27f);
        // The height of 450 gives 35 rows. The last runs from 632 to 645, beyond the wall, so the
        // caller must have clipped the canvas.
        for (int row = 0; row * high < Walls.Height; row++)
        {
            float top = Walls.Top + row * high;
            canvas.Line(Walls.Left, top, Walls.Right, top, joint, 2);
            // Odd rows start half a brick further in, at -385 instead of -400, so the upright
            // joints don't line up.
            for (float x = Walls.Left + row % 2 * wide / 2; x < Walls.Right; x += wide)
            {
                canvas.Line(x, top, x, top + high, joint, 2);
                SKColor brick = Palette.Mix(new(0x8A, 0x62, 0x56), new(0x50, 0x74, 0x78), random.Float(0, 1));
                PaintBox(canvas, SKRect.Create(x + 1, top + 1, wide - 2, high - 2), brick.Fade(random.Float(0, 0.24f)));
            }
        }
    }

    private static void PaintWindow(SKCanvas canvas, SKRect r)
    {
        // A negative inset makes the rectangle larger, which leaves a rim of 6 around the pane
        // painted over it.
        PaintBox(canvas, r.Inset(-6), new SKColor(0x3A, 0x50, 0x54));
        PaintBox(canvas, r, Gradients.Down(r, new(0x1C, 0x36, 0x40), new(0x0A, 0x16, 0x1C)));
        canvas.Line(r.MidX, r.Top, r.MidX, r.Bottom, new(0x2C, 0x40, 0x46), 5);
        canvas.Line(r.Left, r.MidY, r.Right, r.MidY, new(0x2C, 0x40, 0x46), 5);
        canvas.Line(r.Left + 10, r.Top + 34, r.Left + 26, r.Top + 8, new SKColor(0xA8, 0xCC, 0xC8).Fade(0.24f), 4);
    }

    private static void PaintDoor(SKCanvas canvas, float x, float top)
    {
        SKColor line = new SKColor(0x12, 0x0A, 0x12).Fade(0.8f);
        PaintBox(canvas, new SKRect(x - 62, top - 46, x + 62, top + 194), Frame);
        PaintBox(canvas, new SKRect(x - 50, top, x + 50, top + 194),
            Gradients.Across(new SKRect(x - 50, 0, x + 50, 0), new(0x4A, 0x28, 0x44), new(0x24, 0x14, 0x22)));
        PaintBox(canvas, new SKRect(x - 50, top - 36, x + 50, top - 6),
            Gradients.Down(new SKRect(0, top - 36, 0, top - 6), Lamp.Fade(0.75f), new(0xB0, 0x60, 0x34)));
        foreach (float pane in (float[])[-17, 17]) canvas.Line(x + pane, top - 36, x + pane, top - 6, line, 4);
        // Left edge and upper edge of each panel. The upper pair is 64 high and ends at 78, the
        // lower pair is 80 high and runs from 94 to 174.
        foreach ((float left, float upper) in ((float, float)[])[(-38, 14), (6, 14), (-38, 94), (6, 94)])
        {
            using SKPath panel = Shapes.Cut(SKRect.Create(x + left, top + upper, 32, upper > 50 ? 80 : 64), 0);
            canvas.Stroke(panel, line, 4);
        }
        canvas.Fill(Shapes.Disc(x + 40, top + 88, 5), new SKColor(0xE0, 0xA8, 0x60));
        PaintBox(canvas, SKRect.Create(x - 74, top + 190, 148, 14), new SKColor(0x5C, 0x70, 0x70));
    }

    /// <summary>Nine chairs round a laid table, black against the lamp. Over the smallest hang two green sparks.</summary>
    private static void PaintDiningRoom(SKCanvas canvas, SKRect r)
    {
        // Index of the small chair. The chair's size and the place of the sparks both depend on
        // it.
        const int smallest = 6;
        using SKPath room = Shapes.Cut(r, 0);
        PaintBox(canvas, r.Inset(-11), new SKColor(0x5A, 0x6C, 0x6A));
        Light.Glow(canvas, room, Palette.Ember, 46, 0.8f);
        canvas.Fill(room, Gradients.Radial(r.MidX + 10, r.Top + 40, 300, new(0xFF, 0xF2, 0xD6),
            new(0xFF, 0xC8, 0x80), new(0xD0, 0x74, 0x3C)));
        canvas.Inside(room, () =>
        {
            float lamp = r.MidX + 10, table = r.Bottom - 34;
            canvas.Line(lamp, r.Top, lamp, r.Top + 24, Ink, 3);
            using SKPath shade = Shapes.Poly((lamp - 32, r.Top + 44), (lamp - 14, r.Top + 22),
                (lamp + 14, r.Top + 22), (lamp + 32, r.Top + 44));
            canvas.Fill(shade, Ink);
            // Chairs stand 50 apart, from -36 to 364, inside a room from -70 to 400. Heights go
            // round 66, 71 and 76, except for the small one at 40.
            for (int i = 0; i < 9; i++)
                PaintChair(canvas, r.Left + 34 + i * 50, table, i == smallest ? 40 : 66 + i % 3 * 5, i == smallest ? 24 : 34);
            // The sparks use the small chair's x and hang 24 above its back, 7 to either side.
            foreach (float eye in (float[])[-7, 7]) PaintSpark(canvas, r.Left + 34 + smallest * 50 + eye, table - 64);
            // Comes after the chairs to hide their feet. It reaches 6 below the window, where the
            // clip cuts it off.
            PaintBox(canvas, new SKRect(r.Left, table, r.Right, table + 40), Ink);
            // Places lie 24 to the right of a chair, so they fall into the gaps. Places 1, 4 and 7
            // get a candle.
            for (int i = 0; i < 8; i++) PaintGlass(canvas, r.Left + 58 + i * 50, table, hasCandle: i % 3 == 1);
        });
        // The bars come last and outside the clip, so they stand before the whole party.
        for (int i = 1; i < 4; i++) canvas.Line(r.Left + r.Width * i / 4, r.Top, r.Left + r.Width * i / 4, r.Bottom, Frame, 7);
        canvas.Line(r.Left, r.Top + 52, r.Right, r.Top + 52, Frame, 7);
    }

    private static void PaintChair(SKCanvas canvas, float x, float foot, float height, float width)
    {
        PaintBox(canvas, SKRect.Create(x - width / 2, foot - height, width, 9), Ink);
        for (int bar = -1; bar <= 1; bar++) canvas.Line(x + bar * (width / 2 - 3), foot - height, x + bar * (width / 2 - 3), foot, Ink, 5);
    }

    private static void PaintSpark(SKCanvas canvas, float x, float y)
    {
        using SKPath spark = Shapes.Disc(x, y, 3.6f);
        Light.Glow(canvas, spark, Palette.Promise, 5);
        canvas.Fill(spark, new SKColor(0x5C, 0xB0, 0x2C));
    }

    private static void PaintGlass(SKCanvas canvas, float x, float table, bool hasCandle)
    {
        PaintBox(canvas, SKRect.Create(x - 5, table - 12, 10, 12), Ink);
        if (!hasCandle) return;
        PaintBox(canvas, SKRect.Create(x - 2, table - 34, 4, 30), Ink);
        // The flame's lower edge is at table - 35, just above the candle's top at table - 34.
        canvas.Fill(Shapes.Disc(x, table - 39, 4), SKColors.White);
    }

    /// <summary>The window lies in the wet street once more.</summary>
    private static void PaintStreet(SKCanvas canvas, RandomGenerator random)
    {
        var street = new SKRect(0, 600, Width, Height);
        PaintBox(canvas, street, Gradients.Down(street, new(0x1C, 0x30, 0x36), new(0x0A, 0x16, 0x1B)));
        using SKPath spill = Shapes.Poly((1060, 602), (1530, 602), (1780, 1010), (820, 1010));
        // The upper edge of the spill, 1060 to 1530, is the dining room's -70 to 400 moved by the
        // house's 1130. If either moves, the light no longer lies under its window.
        Light.Glow(canvas, spill, Lamp, 50, 0.13f);
        PaintShine(canvas, street, 1290, Lamp, 420, random);
        // Softens the hard edge at 600 where the street meets the houses.
        PaintFog(canvas, 520, 760, 0.2f);
    }
}
