/*
 * Paints the shop from back to front: a wall lit from the lamp's place, three shelves of pledges,
 * the counter, the lamp and at last the brooch. One random generator decides kind, size, tone and
 * spacing of the pledges, so a further draw anywhere changes those after it.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Behind a pawnbroker's counter: other people's things, each with its ticket. Under the lamp lies a brooch.</summary>
public sealed class Pawnshop : Place
{
    private const float Middle = 1000, Counter = 500;

    private static readonly SKColor Wood = new(0x2A, 0x18, 0x12);
    private static readonly SKColor Ticket = new(0xEC, 0xDC, 0xBC);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(22);
        canvas.Fill(Gradients.Radial(Middle, 280, 1100, new(0x6C, 0x4C, 0x30), new(0x24, 0x2C, 0x28), new(0x0C, 0x12, 0x14)));
        // The boards lie at 150, 300 and 450. The tallest pledge is 116 * 1.1 = 127.6 high and so
        // stays under the board above, whose lower edge leaves 136.
        for (float board = 150; board < Counter; board += 150)
        {
            for (float x = random.Float(0, 60); x < Width; x += random.Float(92, 128)) PaintPledge(canvas, x, board, random);
            // Laid after its pledges, the board covers the ends of their tickets, which hang up to
            // 12 * 1.1 = 13.2 below the foot. It is 14 thick.
            PaintBox(canvas, SKRect.Create(0, board, Width, 14), Wood);
        }
        var front = new SKRect(0, Counter + 70, Width, Height);
        PaintBox(canvas, SKRect.Create(0, Counter - 20, Width, 90), Gradients.Radial(Middle, Counter, 800, new(0xB0, 0x74, 0x40), Wood));
        PaintBox(canvas, front, Gradients.Down(front, Wood, Palette.Night));
        canvas.Line(Middle, 0, Middle, 200, Wood, 5);
        // The glow brightens what is already there, so it comes before bulb and shade, which keep
        // their own colours.
        PaintGlow(canvas, Middle, 290, 560, Lamp, 0.65f);
        using SKPath bulb = Shapes.Disc(Middle, 256, 24);
        using SKPath shade = Shapes.Poly((Middle - 96, 256), (Middle - 22, 190), (Middle + 22, 190), (Middle + 96, 256));
        // The shade ends at the bulb's middle and is filled after it, so the lower half of the
        // bulb looks out.
        canvas.Fill(bulb, SKColors.White);
        canvas.Fill(shade, Gradients.Down(shade.Bounds, new(0x14, 0x38, 0x30), new(0x38, 0x84, 0x5C)));
        PaintBrooch(canvas);
    }

    /// <summary>A clock, a jug, a boot or a fiddle.</summary>
    private static void PaintPledge(SKCanvas canvas, float x, float foot, RandomGenerator random)
    {
        // The cast cuts the fraction off: 2.7 gives 2, a boot. As the range ends at 3.99, the
        // result is 0 to 3, and the last arm of the switch takes the 3.
        int kind = (int)random.Float(0, 3.99f);
        canvas.Save();
        canvas.Translate(x, foot);
        canvas.Scale(random.Float(0.8f, 1.1f));
        using SKPath thing = kind switch
        {
            0 => Shapes.Poly((-34, 0), (-30, -70), (0, -98), (30, -70), (34, 0)),
            1 => Shapes.Poly((-18, 0), (-34, -36), (-14, -66), (-26, -86), (16, -82), (14, -66), (40, -60), (32, -30), (18, 0)),
            2 => Shapes.Poly((-40, 0), (-38, -18), (-4, -32), (-6, -84), (30, -84), (32, 0)),
            _ => Shapes.Poly((-16, 0), (-28, -20), (-13, -38), (-22, -56), (-4, -70), (-4, -116), (4, -116), (4, -70), (22, -56), (13, -38),
                (28, -20), (16, 0)),
        };
        SKColor tone = Palette.Mix(kind == 1 ? Mist : new(0x8C, 0x4C, 0x28), Wood, random.Float(0.2f, 0.7f));
        Light.Shadow(canvas, thing, 8, 4, 0.6f);
        canvas.Fill(thing, Gradients.Across(thing.Bounds, tone, Wood));
        using SKPath dial = Shapes.Disc(0, -56, 19), ticket = Shapes.Poly((18, -24), (30, -18), (34, 10), (16, 12), (12, -16));
        if (kind == 0)
        {
            canvas.Fill(dial, Ticket.Fade(0.6f));
            canvas.Line(0, -71, 0, -45, Wood, 3);
        }
        canvas.Fill(ticket, Ticket.Fade(0.75f));
        canvas.Restore();
    }

    /// <summary>
    /// Ticket and cushion lie on the counter, and the brooch shares the cushion's middle, 1000 - 40
    /// = 960. Its glow comes before its fill, so that the light stands around it and not over it.
    /// The sign must exist, as the result of Find is used without a check.
    /// </summary>
    private static void PaintBrooch(SKCanvas canvas)
    {
        using SKPath ticket = Shapes.Poly((Middle + 50, Counter), (Middle + 170, Counter - 6), (Middle + 190, Counter + 40),
            (Middle + 60, Counter + 48));
        using SKPath cushion = Shapes.Cut(SKRect.Create(Middle - 110, Counter - 6, 140, 46), 12);
        // As the trinket shows it.
        using SKPath brooch = Signs.Find("TarnishedBrooch").OutlineAt(Middle - 40, Counter - 26, 92);
        canvas.Fill(ticket, Ticket);
        canvas.Line(Middle + 76, Counter + 22, Middle + 156, Counter + 17, Wood, 4);
        canvas.Fill(cushion, new SKColor(0x64, 0x1C, 0x28));
        Light.Glow(canvas, brooch, Lamp, 18);
        canvas.Fill(brooch, Gradients.Diagonal(brooch.Bounds, Ticket, new(0x9F, 0xB8, 0xA0), new(0x3C, 0x50, 0x4C)));
    }
}
