/*
 * Paints a snowy pass in five states, chosen by the winter given to the constructor. IsClear
 * splits them into bright and dark ones and sets the colours, the strength of the fire and whether
 * snow falls. Paint works forward from the sky to the rock arch, the nest on it and the snowfield,
 * and then adds what belongs to the state: a road, carts, golems, runestones or a drift.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The pass to Kelmarr: an arch of rock with a dragon's empty nest on it, and a beacon beside the road.</summary>
public sealed class Eyrie(EyrieWinter winter) : Upland
{
    private const float Middle = 1090, Ground = 520;

    private static readonly SKColor Rune = new(0x70, 0xE8, 0xF0);

    private bool IsClear => winter is EyrieWinter.Golems or EyrieWinter.Runestones;

    /// <summary>
    /// More than the colour of the snow: it also tints the edges of rock and stones, the carts and
    /// the glow under the arch.
    /// </summary>
    private SKColor Snow => IsClear ? new(0xFF, 0xE8, 0xDC) : new(0xA8, 0xBC, 0xD8);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(12);
        SKColor haze = IsClear ? new(0xF0, 0xC0, 0xA8) : new(0x60, 0x74, 0x98);
        SKColor rock = IsClear ? new(0x58, 0x58, 0x78) : new(0x30, 0x38, 0x54);
        PaintSky(canvas, Ground, IsClear ? new(0x34, 0x5C, 0x98) : new(0x0E, 0x16, 0x2C), Palette.Mix(rock, haze, 0.4f), haze);
        PaintPeaks(canvas, Ground, 330, Palette.Mix(rock, haze, 0.5f), Snow, haze, 21);
        // The glow goes behind the rock, which covers all of it but the part seen through the
        // arch.
        PaintGlow(canvas, Middle, 460, 260, Snow, 0.7f);
        // The lower edge of this outline climbs from 1300 over 1160 and back down to 880, and that
        // leaves the arch open.
        PaintRock(canvas,
            "M0 150 L180 190 L330 170 L470 300 L640 330 L800 290 L900 232 L1290 226 L1400 270 L1560 240 L1700 130 L1920 90 V760 "
            + "H1300 L1262 470 L1236 372 L1160 312 L1030 308 L950 366 L916 470 L880 760 H0 Z", rock, Snow, random);
        PaintNest(canvas, random);
        PaintSnowfield(canvas, "M0 470 C300 430 600 500 900 516 H1280 C1500 490 1700 440 1920 450 V1080 H0 Z");
        // Shut replaces the road altogether, and with it go the cairn and its fire.
        if (winter == EyrieWinter.Shut) PaintBlockage(canvas);
        else PaintRoad(canvas, random);
        if (winter == EyrieWinter.Golems)
            foreach (float x in (float[])[760, 1420]) PaintKeeper(canvas, x);
        if (winter == EyrieWinter.Runestones)
            foreach ((float x, float size) in ((float, float)[])
                [(900, 0.7f), (770, 1), (1270, 0.7f), (1460, 1.1f)]) PaintStone(canvas, x, size);
        if (!IsClear) PaintSpecks(canvas, 1300, Height, 4, random);
    }

    private void PaintNest(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath shell = Shape("M-40 0 L-46 -50 L-28 -34 L-16 -66 L4 -40 L22 -58 L30 -32 L44 -44 L38 0 Z").At(Middle + 30, 176, 1, 10);
        canvas.Fill(shell, Gradients.Across(shell.Bounds, new(0x9C, 0xD0, 0xC4), new(0x2C, 0x5C, 0x68)));
        for (int i = 0; i < 110; i++)
        {
            // low runs from the brim at 0 to the bottom at 1. The sticks spread 150 to each side
            // at y 166 and 80 at y 226, which makes a bowl that rests on the ridge.
            float low = random.Float(0, 1), x = Middle + random.Float(-1, 1) * (150 - 70 * low), y = 166 + 60 * low;
            float reach = random.Float(40, 80), tilt = random.Float(-16, 16);
            canvas.Line(x - reach, y - tilt, x + reach, y + tilt, Palette.Mix(new(0x5C, 0x44, 0x38), Ink, random.Float(0, 1)), 7);
            // Snow lies on the sticks nearest the brim, about a fifth of them, as a shorter stroke
            // 5 higher.
            if (low < 0.2f) canvas.Line(x - reach / 2, y - tilt / 2 - 5, x + reach / 2, y + tilt / 2 - 5, Snow, 4);
        }
    }

    private void PaintSnowfield(SKCanvas canvas, string outline)
    {
        using SKPath field = Shape(outline);
        canvas.Fill(field, Gradients.Down(field.Bounds, Snow, new(0x4C, 0x5C, 0x88), new(0x1C, 0x24, 0x40)));
        Grain.Cloud.Lay(canvas, field, 0.25f);
    }

    private void PaintRoad(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath road = Shape("M1050 516 C1000 570 600 600 0 720 V900 C700 720 1130 610 1140 516 Z");
        canvas.Fill(road, Ink.Fade(0.35f));
        using SKPath cairn = Shape("M-44 0 L-36 -34 L-30 -38 L-24 -80 L-34 -100 H34 L24 -80 L32 -44 L38 -36 L46 0 Z").At(1330, 560);
        Silhouettes.PaintLit(canvas, cairn, Lamp, 3, Ink);
        // The fire burns at 460, the top of the cairn, whose foot is at 560 and which is 100 high.
        PaintFire(canvas, 1330, 460, IsClear ? 0.4f : 0.85f, random);
        if (winter != EyrieWinter.Snowing) return;
        // Listed from the arch towards us, so that a nearer cart is painted over a farther one.
        foreach ((float x, float y, float size) in ((float, float, float)[])
            [(1070, 530, 0.5f), (920, 572, 0.75f), (700, 630, 1), (400, 710, 1.3f)])
            PaintCart(canvas, x, y, size, Snow);
    }

    private void PaintBlockage(SKCanvas canvas)
    {
        // The cart has to come before the drift, which then buries its lower part.
        PaintCart(canvas, 800, 540, 1.1f, Snow);
        PaintSnowfield(canvas, "M0 540 C400 500 640 520 820 486 C940 440 980 346 1100 340 C1260 350 1400 480 1920 520 V1080 H0 Z");
        canvas.Line(1180, 400, 1204, 316, Ink, 7);
        canvas.Line(1188, 312, 1220, 320, Ink, 7);
    }

    private void PaintKeeper(SKCanvas canvas, float x)
    {
        canvas.Save();
        // The golem is drawn at full size and shrunk about the very point where it is placed, so
        // it stays at (x, Ground + 50).
        canvas.Scale(0.62f, 0.62f, x, Ground + 50);
        StoneGolem.Paint(canvas, x, Ground + 50, isWashed: true, Snow);
        canvas.Restore();
    }

    private void PaintStone(SKCanvas canvas, float x, float size)
    {
        // Larger stones stand lower and so look nearer: size 0.7 puts the foot at 533 and size 1
        // at 560.
        float foot = 470 + 90 * size;
        using SKPath stone = Shape("M-44 0 L-38 -150 L-14 -196 L26 -184 L42 -110 L46 0 Z").At(x, foot, size);
        using SKPath rune = Line("M0 -160 V-40 M0 -140 L22 -116 M0 -108 L-22 -84 M0 -76 L20 -56", 7).At(x, foot, size);
        Silhouettes.PaintLit(canvas, stone, Snow, 5, new(0x34, 0x3C, 0x58));
        Light.Glow(canvas, rune, Rune, 12);
        canvas.Fill(rune, Rune);
    }
}
