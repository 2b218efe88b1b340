/*
 * Paints one room in several states, chosen by the supper given to the constructor. Paint works
 * from the wall forward: windows, portraits, chairs, table, plates, candles, then the dish or the
 * swan. SeatAt gives chairs, plates and candles their common spacing, and TableTop gives them
 * their common height. The state decides which candles burn, whose eyes show, what stands in the
 * middle and whether the windows and the air hold night or morning.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The inside of the quiet house: nine chairs behind a long table, by candlelight or on the morning after.</summary>
public sealed class DiningRoom(Supper supper) : Place
{
    /// <summary>
    /// Guest and Smallest are seat indexes counted from 0. Guest must stay the middle one of Seats,
    /// since SeatAt places that seat on Middle and the rest around it.
    /// </summary>
    private const int Seats = 9, Guest = 4, Smallest = 6;
    private const float TableTop = 500, TableEdge = 566, Middle = 960;

    private static readonly SKColor Wood = new(0x24, 0x12, 0x12);
    private static readonly SKColor Brass = new(0xB8, 0x84, 0x3C);
    private static readonly SKColor Linen = new(0xEC, 0xDC, 0xBC);

    private bool IsMorning => supper == Supper.Cleared;

    protected override void Paint(SKCanvas canvas)
    {
        PaintWall(canvas);
        // PaintSunbeams repeats these two centres, so a window that moves must take its beam
        // along.
        foreach (float x in (float[])[520, 1400]) PaintWindow(canvas, SKRect.Create(x - 95, 70, 190, 280));
        foreach ((float x, float y) in ((float, float)[])[(210, 190), (770, 160), (1150, 160), (1710, 190)]) PaintPortrait(canvas, x, y);
        if (!IsMorning) PaintGlow(canvas, Middle, 400, supper == Supper.Served ? 900 : 680, Lamp, 0.62f);
        // Chairs come before the table because their posts run down to TableTop, where the table
        // takes over.
        for (int seat = 0; seat < Seats; seat++) PaintChair(canvas, seat);
        PaintTable(canvas);
        // The second half of the condition ends the loop at once in the morning, so no plates are
        // laid then.
        for (int seat = 0; seat < Seats && !IsMorning; seat++) PaintPlate(canvas, SeatAt(seat));
        // Nine seats leave eight gaps, with a candle halfway across each; the first is at (408 +
        // 546) / 2 = 477. Served lights all eight, the morning none, and any other state the even
        // gaps 0, 2, 4 and 6.
        for (int gap = 0; gap < Seats - 1; gap++)
            PaintCandle(canvas, (SeatAt(gap) + SeatAt(gap + 1)) / 2, supper == Supper.Served || (!IsMorning && gap % 2 == 0));
        // While the supper is Waiting the middle stays bare; the swan also stands there on the
        // morning after.
        if (supper == Supper.Served) PaintRoast(canvas);
        else if (supper != Supper.Waiting) PaintSwan(canvas);
        if (IsMorning) PaintSunbeams(canvas);
    }

    /// <summary>
    /// Seats are 138 apart: seat 0 is at 408, Guest at 960, Smallest at 1236 and seat 8 at 1512.
    /// </summary>
    private static float SeatAt(int seat) => Middle + (seat - Guest) * 138;

    private static void PaintWall(SKCanvas canvas)
    {
        var paper = new SKRect(0, 0, Width, 400);
        PaintBox(canvas, paper, Gradients.Down(paper, new(0x1A, 0x10, 0x22), new(0x42, 0x24, 0x3C)));
        // A stripe fills the first 26 of each 64, and the sprig's centre at x + 45 is the middle
        // of the space that is left.
        for (float x = 0; x < Width; x += 64)
        {
            PaintBox(canvas, SKRect.Create(x, 0, 26, paper.Height), Linen.Fade(0.05f));
            for (float y = 24; y < paper.Bottom; y += 52)
            {
                using SKPath sprig = Shapes.Poly((x + 45, y - 9), (x + 50, y), (x + 45, y + 9), (x + 40, y));
                canvas.Fill(sprig, Brass.Fade(0.2f));
            }
        }
        var wainscot = new SKRect(0, paper.Bottom, Width, Height);
        PaintBox(canvas, wainscot, Gradients.Down(wainscot, new(0x36, 0x20, 0x1A), new(0x0E, 0x08, 0x0A)));
        // The rail runs from 392 to 406 and hides the seam at 400 between paper and wainscot.
        PaintBox(canvas, SKRect.Create(0, paper.Bottom - 8, Width, 14), new SKColor(0x54, 0x34, 0x24));
        for (float x = 14; x < Width; x += 128) PaintBox(canvas, SKRect.Create(x, 430, 100, 210), Wood.Fade(0.5f));
        using SKPath all = Shapes.Cut(new SKRect(0, 0, Width, Height), 0);
        // The grain is laid before anything hangs on the wall, so windows, portraits and furniture
        // keep smooth faces.
        Grain.Stone.Lay(canvas, all, 0.35f);
    }

    private void PaintWindow(SKCanvas canvas, SKRect r)
    {
        // The wood is painted larger than the pane, which then covers all but a rim of 12.
        PaintBox(canvas, r.Inset(-12), Wood);
        PaintBox(canvas, r, IsMorning ? Gradients.Down(r, new(0x9C, 0xC4, 0xCC), new(0xFF, 0xE4, 0xB0))
            : Gradients.Down(r, new(0x0C, 0x22, 0x30), new(0x3C, 0x68, 0x6E)));
        using SKPath roofs = Shapes.Poly((r.Left, r.Bottom), (r.Left, r.Bottom - 60), (r.Left + 50, r.Bottom - 110),
            (r.Left + 104, r.Bottom - 56), (r.Left + 150, r.Bottom - 92), (r.Right, r.Bottom - 54), (r.Right, r.Bottom));
        canvas.Fill(roofs, new SKColor(0x12, 0x28, 0x32).Fade(IsMorning ? 0.3f : 0.8f));
        canvas.Line(r.MidX, r.Top, r.MidX, r.Bottom, Wood, 8);
        // The bars divide a pane 280 high into thirds. These are fixed distances, as are those of
        // the roofs, and they don't follow a change in the size of r.
        foreach (float y in (float[])[r.Top + 93, r.Top + 186]) canvas.Line(r.Left, y, r.Right, y, Wood, 6);
        // Both curtains share one outline: inwards is 1 or -1 and mirrors each distance from the
        // outer edge. At y 270 the cloth is gathered to 26, which clears the pane that starts 40
        // further in.
        foreach ((float edge, int inwards) in ((float, int)[])[(r.Left - 40, 1), (r.Right + 40, -1)])
        {
            using SKPath curtain = Shapes.Poly((edge, 40), (edge + inwards * 100, 40), (edge + inwards * 72, 170),
                (edge + inwards * 26, 270), (edge + inwards * 48, 390), (edge, 390));
            Light.Shadow(canvas, curtain, 12, 4, 0.6f);
            canvas.Fill(curtain, Gradients.Down(r, new(0x14, 0x30, 0x34), new(0x24, 0x4C, 0x4C)));
        }
        // The rod comes last and covers the cut upper edge of both curtains.
        canvas.Line(r.Left - 54, 40, r.Right + 54, 40, Brass, 7);
    }

    private static void PaintPortrait(SKCanvas canvas, float x, float y)
    {
        using SKPath frame = Oval(x, y, 58, 76), paper = Oval(x, y, 48, 66), head = Oval(x, y - 10, 20, 25),
        chest = Oval(x, y + 56, 42, 44);
        Light.Shadow(canvas, frame, 10, 5, 0.7f);
        canvas.Fill(frame, Palette.Mix(Brass, Wood, 0.35f));
        canvas.Fill(paper, Palette.Mix(Linen, Wood, 0.55f));
        // The chest reaches down to y + 100 but the paper ends at y + 66, so the clip keeps the
        // sitter inside the frame.
        canvas.Inside(paper, () =>
        {
            canvas.Fill(head, Wood);
            canvas.Fill(chest, Wood);
        });
    }

    private void PaintChair(SKCanvas canvas, int seat)
    {
        // A smaller top means a taller chair. Guest's rises to 220 and Smallest's stops at 416,
        // while the others vary by seat % 3 among 330, 338 and 346 so that the row looks uneven.
        float x = SeatAt(seat), top = seat switch { Guest => 220, Smallest => 416, _ => 330 + seat % 3 * 8 };
        float half = seat switch { Guest => 56, Smallest => 30, _ => 42 };
        using SKPath crest = Shapes.Poly((x - half, top + 22), (x - half, top + 4), (x, top - 12),
            (x + half, top + 4), (x + half, top + 22));
        // Guest's chair has a solid red back. The others get three bars, for half 42 at -21, 0 and
        // 21 from the centre.
        if (seat == Guest)
            PaintBox(canvas, new SKRect(x - half, top + 10, x + half, TableTop),
                Gradients.Down(new SKRect(0, top, 0, TableTop), new(0x4C, 0x10, 0x18), new(0x9C, 0x2C, 0x28)));
        else
            for (int bar = -1; bar <= 1; bar++) canvas.Line(x + bar * half / 2, top + 10, x + bar * half / 2, TableTop, Wood, 6);
        canvas.Fill(crest, Wood);
        foreach (float post in (float[])[x - half, x + half])
        {
            canvas.Line(post, top - 6, post, TableTop, Wood, 11);
            canvas.Fill(Shapes.Disc(post, top - 12, 9), Wood);
        }
        // Served puts eyes above eight chairs, all but Guest's. Waiting shows one pair, over
        // Smallest, and the other states show none.
        if (supper == Supper.Served ? seat != Guest : supper == Supper.Waiting && seat == Smallest) PaintEyes(canvas, x, top - 44);
    }

    private static void PaintEyes(SKCanvas canvas, float x, float y)
    {
        foreach (float eye in (float[])[x - 13, x + 13])
        {
            using SKPath spark = Shapes.Disc(eye, y, 6);
            // The glow goes under the spark, so the bright disc keeps a sharp edge.
            Light.Glow(canvas, spark, Palette.Promise, 10);
            canvas.Fill(spark, new SKColor(0xB4, 0xF0, 0x6C));
        }
    }

    private static void PaintTable(SKCanvas canvas)
    {
        using SKPath top = Shapes.Poly((330, TableTop), (1590, TableTop), (1680, TableEdge), (240, TableEdge));
        Light.Shadow(canvas, top, 30, 0, 0.6f);
        canvas.Fill(top, Gradients.Radial(Middle, TableTop, 760, Linen, new(0xC8, 0xA0, 0x74), new(0x64, 0x4C, 0x48)));
        var cloth = new SKRect(240, TableEdge, 1680, 800);
        PaintBox(canvas, cloth, Gradients.Down(cloth, new(0x7C, 0x60, 0x50), new(0x20, 0x16, 0x1C)));
        // The folds have a generator of their own, so their places don't depend on the state of
        // the supper.
        var random = new RandomGenerator(9);
        for (float x = cloth.Left + 30; x < cloth.Right - 30; x += random.Float(50, 110))
        {
            using SKPath fold = Shapes.Poly((x, TableEdge + 8), (x + 20, cloth.Bottom), (x - 14, cloth.Bottom));
            canvas.Fill(fold, Wood.Fade(0.3f));
        }
    }

    private static void PaintPlate(SKCanvas canvas, float x)
    {
        using SKPath rim = Oval(x, TableTop + 30, 42, 13), well = Oval(x, TableTop + 30, 29, 8);
        Light.Shadow(canvas, rim, 4, 3, 0.5f);
        canvas.Fill(rim, new SKColor(0x3C, 0x74, 0x74));
        canvas.Fill(well, Linen);
        // The cutlery leans outward, from 49 at the far end to 52 at the near one, in keeping with
        // a table that widens towards us.
        foreach (int side in (int[])[-1, 1]) canvas.Line(x + side * 49, TableTop + 20, x + side * 52, TableTop + 44, Mist, 3);
    }

    private void PaintCandle(SKCanvas canvas, float x, bool isLit)
    {
        // Morning leaves a stump: the wax is 64 tall by night and 12 afterwards, measured from the
        // top of the stick at foot - 40.
        float foot = TableTop + 14, wick = foot - (IsMorning ? 52 : 104);
        using SKPath stick = Shapes.Poly((x - 17, foot), (x - 4, foot - 10), (x - 4, foot - 32), (x - 12, foot - 40), (x + 12, foot - 40),
            (x + 4, foot - 32), (x + 4, foot - 10), (x + 17, foot));
        canvas.Fill(stick, Brass);
        PaintBox(canvas, new SKRect(x - 5, wick, x + 5, foot - 40), Linen);
        if (!isLit) return;
        PaintGlow(canvas, x, wick - 14, 110, Lamp, 0.7f);
        using SKPath flame = Oval(x, wick - 15, 6, 14);
        canvas.Fill(flame, new SKColor(0xFF, 0xF6, 0xDC));
    }

    private static void PaintSwan(SKCanvas canvas)
    {
        const float x = Middle, y = TableTop + 28;
        using SKPath swan = Shapes.Poly((x - 26, y), (x - 46, y - 52), (x + 8, y - 24), (x + 10, y - 76),
            (x + 22, y - 84), (x + 42, y - 64),
            (x + 22, y - 70), (x + 32, y - 20), (x + 20, y));
        // The swan stands at Guest's place. When plates are laid they are painted earlier, so it
        // stands on top of his.
        Light.Shadow(canvas, swan, 6, 3, 0.6f);
        canvas.Fill(swan, new SKColor(0xFF, 0xF6, 0xE4));
        canvas.Line(x - 26, y, x + 8, y - 24, Wood.Fade(0.25f), 2);
    }

    private static void PaintRoast(SKCanvas canvas)
    {
        using SKPath dish = Oval(Middle, TableTop + 34, 96, 20), joint = Oval(Middle - 10, TableTop, 62, 38);
        canvas.Fill(dish, Mist);
        // The bone comes before the joint, which then hides its lower end.
        canvas.Line(Middle + 30, TableTop - 6, Middle + 92, TableTop - 40, Linen, 13);
        canvas.Fill(joint, Gradients.Radial(Middle - 26, TableTop - 20, 80, new(0xC8, 0x74, 0x34), new(0x4C, 0x20, 0x14)));
    }

    private static void PaintSunbeams(SKCanvas canvas)
    {
        // The beams slant to the right as they fall, and being painted last they lie over the
        // table and the chairs.
        foreach (float x in (float[])[520, 1400])
        {
            using SKPath beam = Shapes.Poly((x - 80, 90), (x + 90, 90), (x + 420, 700), (x + 60, 700));
            Light.Glow(canvas, beam, Linen, 30, 0.2f);
            PaintGlow(canvas, x, 240, 620, Linen, 0.45f);
        }
    }

    /// <summary>
    /// A unit disc is scaled first and moved afterwards, so its rightmost point (1, 0) lands on (x
    /// + halfWidth, y). The caller owns the path and has to dispose of it.
    /// </summary>
    private static SKPath Oval(float x, float y, float halfWidth, float halfHeight)
    {
        SKPath oval = Shapes.Disc(0, 0, 1);
        oval.Transform(SKMatrix.CreateScaleTranslation(halfWidth, halfHeight, x, y));
        return oval;
    }
}
