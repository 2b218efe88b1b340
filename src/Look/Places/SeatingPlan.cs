/*
 * Draws a lodging room whose door, fire and invitation card all depend on one reply. Paint lays
 * wall and floor, then the door, then the hearth, and PaintHearth moves the canvas before
 * PaintCard draws the card around its own origin. Door and hearth share one random generator in
 * that order, so the draws an open door takes change what the fire gets.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>An invitation over the hearth of the lodgings: eight places in ink, and one in pencil. Beside it is the way out.</summary>
public sealed class SeatingPlan(SupperReply reply) : Upland
{
    private const float Floor = 566, Middle = 820;

    private static readonly SKColor Plaster = new(0x4C, 0x34, 0x52), Oak = new(0x3E, 0x24, 0x1C), Card = new(0xF6, 0xEC, 0xD4),
        Gold = new(0xC8, 0x94, 0x3C), Night = new(0xA8, 0xC0, 0xDC);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(9);
        var wall = new SKRect(0, 0, Width, Floor);
        PaintBox(canvas, wall, Gradients.Down(wall, Palette.Mix(Plaster, Ink, 0.5f), Plaster));
        // Broad faint stripes, 84 apart, serve as wallpaper.
        for (int x = 30; x < Width; x += 84) canvas.Line(x, 0, x, Floor, Gold.Fade(0.09f), 14);
        var floor = new SKRect(0, Floor, Width, Height);
        PaintBox(canvas, floor, Gradients.Down(floor, Oak, Ink));
        // The squared step spreads the board joints towards the viewer: they lie 14, 30, 78, 158,
        // 270 and 414 below Floor, and each is one unit thicker than the last.
        for (int y = 0; y < 6; y++) canvas.Line(0, Floor + 14 + y * y * 16, Width, Floor + 14 + y * y * 16, Ink.Fade(0.5f), 3 + y);
        PaintBox(canvas, new SKRect(0, Floor - 34, Width, Floor), Oak);
        PaintDoor(canvas, random);
        PaintGlow(canvas, Middle, 300, 620, Lamp, 0.26f);
        PaintHearth(canvas, random);
    }

    /// <summary>The card stands on it, or lies in it.</summary>
    private void PaintHearth(SKCanvas canvas, RandomGenerator random)
    {
        bool isBurnt = reply == SupperReply.Burnt;
        var stones = new SKRect(Middle - 250, 412, Middle + 250, Floor + 12);
        using SKPath surround = Shapes.Cut(stones, 0);
        canvas.Fill(surround, Gradients.Down(stones, new(0x84, 0x78, 0x7C), new(0x3C, 0x34, 0x40)));
        Grain.Stone.Lay(canvas, surround, 0.6f);
        PaintBox(canvas, new SKRect(Middle - 170, 444, Middle + 170, Floor + 12), Ink);
        PaintFire(canvas, Middle, Floor + 6, isBurnt ? 0.95f : 0.5f, random);
        // The mantel goes on after stones and fire, so it covers the top edge of the surround.
        PaintBox(canvas, new SKRect(Middle - 284, 398, Middle + 284, 420), Palette.Mix(Oak, Gold, 0.25f));
        canvas.Save();
        if (isBurnt)
        {
            canvas.Translate(Middle + 66, Floor - 28);
            canvas.RotateDegrees(24);
            canvas.Scale(0.26f);
        }
        else
        {
            // The card is 170 from centre to foot, and 170 * 0.94 is about 160, so its foot comes
            // to 398, the top of the mantel. A change to the scale or the mantel has to move this
            // height too.
            canvas.Translate(Middle, 238);
            canvas.RotateDegrees(-2);
            canvas.Scale(0.94f);
        }
        PaintCard(canvas);
        canvas.Restore();
    }

    private void PaintDoor(SKCanvas canvas, RandomGenerator random)
    {
        var way = new SKRect(1230, 150, 1430, Floor);
        // Inflating also pushes the frame 18 below the floor line, so the bottom is set back to
        // Floor.
        PaintBox(canvas, SKRect.Inflate(way, 18, 18) with { Bottom = Floor }, Palette.Mix(Oak, Gold, 0.25f));
        PaintBox(canvas, way, Gradients.Down(way, new(0x2C, 0x3C, 0x64), Night));
        // Awaited and Burnt both leave the door shut.
        bool isOpen = reply == SupperReply.Accepted;
        if (isOpen)
            for (int i = 0; i < 26; i++)
                PaintGlow(canvas, random.Float(1240, 1440), Floor + 60 - 9 * i, random.Float(60, 130), Night, 0.22f);
        using SKPath door = isOpen
            ? Shapes.Poly((1430, 150), (1526, 116), (1526, Floor + 40), (1430, Floor))
            : Box(way.Left, way.Top, way.Right, way.Bottom);
        // The open leaf keeps its hinge at x 1430 and is taller at its free edge, 116 to 606
        // against 150 to 566, which makes it swing towards the viewer.
        canvas.Fill(door, Gradients.Across(door.Bounds, new(0x7A, 0x44, 0x2C), Oak));
        Grain.Stone.Lay(canvas, door, 0.3f);
        if (!isOpen)
            for (int i = 1; i < 5; i++) canvas.Line(way.Left + 40 * i, way.Top, way.Left + 40 * i, way.Bottom, Ink.Fade(0.6f), 3);
        // The knob sits near the free edge, which is on the right when open and on the left when
        // shut.
        canvas.Fill(Disc(isOpen ? 1508 : 1252, 374, 9), Gold);
        // Whoever has gone in shoes for company means to need the others again.
        SKPath boot = Shape("M-14 -62 L10 -62 L10 -26 C24 -22 36 -18 38 -2 L-14 -2 Z").With(Box(-16, -4, 40, 2));
        if (isOpen)
            foreach (int x in (int[])[1130, 1176]) Silhouettes.PaintLit(canvas, boot.At(x, Floor + 16, 1.1f), Night, 2.4f, Ink);
    }

    private void PaintCard(SKCanvas canvas)
    {
        using SKPath sheet = reply == SupperReply.Burnt
            ? Shape("M-250 -170 H250 V40 L214 96 L170 58 L128 132 L70 84 L10 150 L-44 92 L-104 138 L-150 70 L-208 104 L-250 30 Z")
            : Box(-250, -170, 250, 170);
        Light.Shadow(canvas, sheet, 26, 8, 0.6f);
        canvas.Fill(sheet, Gradients.Down(sheet.Bounds, Card, new(0xD8, 0xC4, 0x9C)));
        // Drawing inside the sheet lets the charred edge cut the contents: the burnt outline ends
        // at y 150, so the lower border at 154 vanishes.
        canvas.Inside(sheet, () =>
        {
            canvas.Stroke(Box(-234, -154, 234, 154), Gold, 4);
            canvas.Fill(Line("M-70 -122 q10 -22 20 0 t20 0 t20 0 t20 0 t20 0 t20 0 t20 0", 4), Oak);
            canvas.Stroke(Box(-160, -16, 160, 44), Oak, 5);
            // The ninth place, at the left end of the table, is as large as the others but only a
            // thin, half-faded ring.
            canvas.Stroke(Disc(-204, 14, 21), Ink.Fade(0.45f), 3);
            // Seats 0 to 3 lie above the table and 4 to 7 below it, at x -126, -42, 42 and 126;
            // seat 5, for instance, is at (-42, 80).
            for (int seat = 0; seat < 8; seat++)
            {
                (int x, int y) = (seat % 4 * 84 - 126, seat < 4 ? -52 : 80);
                canvas.Fill(Disc(x, y, 21), Oak);
                canvas.Fill(Line($"M{x - 9} {y} q5 -8 9 0 t9 0", 3), Gold);
            }
        });
    }
}
