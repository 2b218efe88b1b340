/*
 * Paints a night scene lit from its middle, where the glow on the ground, the fire, the tripod and
 * the hearth stones are all placed from Middle and Ground. Firs and tent are laid down first, then
 * the fire, the tripod over it, the seats, the people on them, and last the stones in front.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A family round a kettle over a fire among firs, and a great many stars.</summary>
public sealed class Campfire : Upland
{
    private const float Middle = 1040, Ground = 570;

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(14);
        SKColor haze = new(0x24, 0x30, 0x50);
        PaintSky(canvas, 500, new(0x06, 0x0A, 0x1C), new(0x14, 0x20, 0x40), haze);
        PaintSpecks(canvas, 420, 420, 0, random);
        PaintPeaks(canvas, 480, 240, new(0x20, 0x28, 0x48), new(0x58, 0x68, 0x94), haze, 7);
        using SKPath ground = Outlines.Shape("M0 520 Q960 470 1920 520 V1080 H0 Z");
        canvas.Fill(ground, Gradients.Radial(Middle, Ground, 700, new(0x84, 0x50, 0x2C), new(0x28, 0x20, 0x20), Ink));
        Grain.Slab.Lay(canvas, ground, 0.6f);
        for (int i = 0; i < 26; i++)
        {
            // At least 380 to either side keeps the trunks away from the fire. A fir farther out
            // also stands lower and tends to be taller: its foot is at about 534 for 380 and at
            // 575 for 1040.
            float away = random.Float(380, 1040);
            PaintFir(canvas, Middle + (i % 2 == 0 ? away : -away), 510 + away / 16, away * random.Float(0.45f, 0.7f), Ink);
        }
        PaintTent(canvas, 1400, 550, 1.5f, new(0xA8, 0x70, 0x44));
        PaintFire(canvas, Middle, Ground, 1.5f, random);
        using SKPath kettle = Outlines.Line("M-120 10 L14 -300 M120 10 L-14 -300", 8).With(Outlines.Line("M0 -270 V-196", 3),
            Outlines.Ring(0, -170, 26, 4), Outlines.Shape("M-30 -170 H30 L36 -156 L58 -172 L42 -136 Q0 -112 -40 -136 Z"))
                .At(Middle, Ground);
        canvas.Fill(kettle, Ink);
        using SKPath seat = Outlines.Line("M640 590 L860 572", 44).With(Outlines.Line("M1216 606 L1326 612", 36));
        Silhouettes.PaintLit(canvas, seat, Flame, 4, Ink);
        PaintFamily(canvas);
        // Half a sine wave bends the row of nine: the end stones lie 14 below Ground and the
        // middle one 32.
        for (int i = 0; i < 9; i++)
        {
            using SKPath stone = Shapes.Disc(Middle - 104 + i * 26, Ground + 14 + 18 * MathF.Sin(i * MathF.PI / 8), random.Float(12, 18));
            Silhouettes.PaintLit(canvas, stone, Flame, 3, Ink);
        }
    }

    private static void PaintFamily(SKCanvas canvas)
    {
        // The flag turns the figure and also the sign of its edge light, since the fire lies on
        // the other side of those who look left. Someone moved across the fire needs it switched.
        foreach ((float x, float y, float size, bool looksLeft) in ((float, float, float, bool)[])
            [(668, 568, 1.2f, false), (744, 562, 1.35f, false), (822, 556, 0.95f, false), (1222, 582, 1.3f, true), (1296, 590, 0.9f, true)])
        {
            using SKPath person = RoadMeetings.Sitter.With(Outlines.Line("M0 -6 L30 -8 L36 26 l10 2", 13))
                .At(x, y, size, isMirrored: looksLeft);
            Silhouettes.PaintLit(canvas, person, Flame, looksLeft ? 2.5f : -2.5f, Ink);
        }
    }
}
