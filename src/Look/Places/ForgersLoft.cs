/*
 * Paints the loft from back to front: planks, window, floor, three depths of rafters with their
 * strings and sticks, then the lathe. The fate sets the colour of the light and decides what is
 * there: a shut loft loses its sticks and the work on the lathe, a working one gains a lamp glow,
 * and a burning one gets fires over everything else. The planks, rafters and fires draw in turn
 * from one generator, so their order is part of the picture.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>A loft under a steep roof: a copying lathe before a round window, and half sticks hanging from every rafter.</summary>
public sealed class ForgersLoft(LoftFate fate) : Upland
{
    private const float Middle = 960, Boards = 640;

    private static readonly SKColor Timber = new(0x1C, 0x12, 0x10);
    private static readonly SKColor Hazel = new(0xC8, 0x9C, 0x60);

    private SKColor Shine => fate switch
    {
        LoftFate.Shut => new(0x98, 0xB0, 0xC0),
        LoftFate.Burning => new(0xFF, 0x70, 0x30),
        _ => Lamp,
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(8);
        PaintBox(canvas, new SKRect(0, 0, Width, Height), Timber);
        // Planks are 61 wide at steps of 64, and the dark timber left between them makes the
        // seams.
        for (float x = 0; x < Width; x += 64)
        {
            using SKPath plank = Box(x, 0, x + 61, Boards);
            canvas.Fill(plank, Palette.Mix(Timber, Hazel, random.Float(0.08f, 0.2f)));
            Grain.Stone.Lay(canvas, plank, 0.3f);
        }
        PaintGlow(canvas, Middle, 440, 820, Shine, 0.5f);
        PaintWindow(canvas);
        var floor = new SKRect(0, Boards, Width, Height);
        PaintBox(canvas, floor, Gradients.Down(floor, Palette.Mix(Timber, Shine, 0.3f), Timber, Ink));
        // Boards are 70 apart at the wall and 190 at the lower edge, which makes the floor run
        // towards the viewer.
        for (int i = -14; i <= 14; i++) canvas.Line(Middle + i * 70, Boards, Middle + i * 190, Height, Timber, 3);
        for (int depth = 0; depth < 3; depth++) PaintRafters(canvas, depth, random);
        PaintLathe(canvas);
        if (fate == LoftFate.Working) PaintGlow(canvas, 1270, 440, 170, Lamp, 0.95f);
        // Only a burning loft goes on from here. The fires come last, so they stand before the
        // lathe and the rafters.
        if (fate != LoftFate.Burning) return;
        foreach (float x in (float[])[380, 620, 1010, 1330, 1560]) PaintFire(canvas, x, Boards + 30, random.Float(1.4f, 2.2f), random);
    }

    private static void PaintWindow(SKCanvas canvas)
    {
        using SKPath glass = Disc(Middle, 290, 150);
        canvas.Fill(glass, Gradients.Down(glass.Bounds, new(0x18, 0x30, 0x54), new(0x50, 0x80, 0x98), new(0xC8, 0xD0, 0xC0)));
        using SKPath frame = Ring(Middle, 290, 152, 18).With(Line("M810 290 H1110 M960 140 V440", 9), Ring(Middle, 290, 66, 8));
        canvas.Fill(frame, Timber);
    }

    /// <summary>The nearer pairs are wider and darker. A shut loft has only the strings left.</summary>
    private void PaintRafters(SKCanvas canvas, int depth, RandomGenerator random)
    {
        // From depth 0 to 2 the ridge rises from 40 to -340 and the eaves sink from 640 to 720, so
        // the nearest pair starts above the picture and frames the others.
        float ridge = 40 - depth * 190, reach = 720 + depth * 300, drop = Boards + depth * 40 - ridge;
        foreach (int side in (int[])[-1, 1])
        {
            for (float along = 0.26f; along < 0.84f; along += 0.028f)
            {
                // The same fraction goes into x and y, which keeps the string's upper end on the
                // slope: at depth 0, along 0.5 is 360 to the side at y 340.
                float x = Middle + side * reach * along, y = ridge + drop * along, knot = y + random.Float(34, 70);
                canvas.Line(x, y, x, knot, Shine.Fade(0.4f), 2);
                if (fate == LoftFate.Shut) continue;
                float foot = knot + 56 + depth * 26;
                SKColor tone = Palette.Mix(Hazel, Timber, depth * 0.2f + random.Float(0, 0.35f));
                canvas.Line(x, knot, x, foot, tone, 8 + depth * 3);
                // Notches begin 10 below the knot and stop at least 8 short of the stick's end,
                // with uneven gaps.
                for (float cut = knot + 10; cut < foot - 8; cut += random.Float(8, 24)) canvas.Line(x, cut, x + 5, cut, Timber, 2.5f);
            }
            // The rafter is drawn after what hangs from it and hides the upper ends of the
            // strings.
            canvas.Line(Middle, ridge, Middle + side * reach, ridge + drop, Timber, 30 + depth * 14);
        }
    }

    private void PaintLathe(SKCanvas canvas)
    {
        using SKPath lathe = Ring(700, 520, 128, 18).With(
            Line("M572 520 H828 M700 392 V648 M610 430 L790 610 M790 430 L610 610", 8), Line("M640 680 L700 520 L760 680", 18),
            Box(820, 552, 1340, 582), Line("M870 580 L850 680 M1290 580 L1310 680 M860 640 H1300", 20),
            Line("M1060 552 V400 M930 524 L900 456 L1060 400 L1200 456 L1170 524", 10), Line("M1270 552 V470", 8),
            Disc(900, 456, 12), Disc(1200, 456, 12));
        // The whole machine is one path, so the light edges its joined outline and not its single
        // parts.
        Silhouettes.PaintLit(canvas, lathe, Shine, 3, Timber);
        // In a shut loft the lathe stays empty. Otherwise two sticks of equal thickness lie on it
        // at the same height, one in plain hazel and one in the lamp's colour.
        if (fate == LoftFate.Shut) return;
        canvas.Line(860, 538, 1020, 538, Hazel, 13);
        canvas.Line(1096, 538, 1244, 538, Lamp, 13);
    }
}
