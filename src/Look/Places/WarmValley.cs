/*
 * Paints a green valley whose far hill is a dragon, in the state of sleep given to the
 * constructor. Awake opens the eye and brightens the sky; Cold turns hide and turf to grey and
 * snow, leaves out the head and adds specks in the air. Back and head come before the meadow,
 * which covers their lower edges, and trees and walkers stand on top. Hide and Turf are worked out
 * from the state on each read, so the helpers follow it without being told.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>A green valley between snowy peaks. The hill at its head is a dragon.</summary>
public sealed class WarmValley(DragonSleep sleep) : Upland
{
    private static readonly SKColor Horn = new(0xE8, 0xD4, 0xA8), Snow = new(0xC4, 0xD4, 0xE8);

    private bool IsCold => sleep == DragonSleep.Cold;

    private SKColor Hide => IsCold ? new(0x5C, 0x60, 0x78) : new(0xB8, 0x5C, 0x34);

    private SKColor Turf => IsCold ? Snow : new(0x78, 0x98, 0x44);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(26);
        SKColor haze = IsCold ? new(0x58, 0x68, 0x88) : sleep == DragonSleep.Awake ? new(0xFF, 0xD0, 0x90) : new(0xC8, 0x98, 0x80);
        PaintSky(canvas, 520, sleep == DragonSleep.Awake ? new(0x3C, 0x70, 0xA0) : new(0x10, 0x24, 0x38), new(0x48, 0x6C, 0x84), haze);
        PaintPeaks(canvas, 470, 400, new(0x48, 0x58, 0x78), Snow, haze, 33);
        PaintBack(canvas, random);
        // The head takes nothing from the generator, so leaving it out in the cold does not move
        // the plum trees.
        if (!IsCold) PaintHead(canvas);
        using SKPath meadow = Shape("M0 470 C300 500 500 560 900 548 C1300 560 1600 520 1920 460 V1080 H0 Z");
        canvas.Fill(meadow, Gradients.Down(meadow.Bounds, Turf, Palette.Mix(Turf, Ink, 0.7f), Ink));
        Grain.Cloud.Lay(canvas, meadow, 0.4f);
        if (!IsCold) PaintGlow(canvas, 560, 500, 520, Flame, 0.45f);
        // The foot of each tree is drawn just before the tree takes its own random numbers, so a
        // change inside PaintPlumTree moves the trees after it.
        foreach (float x in (float[])[120, 290, 1400, 1560, 1760]) PaintPlumTree(canvas, x, random.Float(570, 630), random);
        for (int i = 0; i < 2; i++) PaintWalker(canvas, 376 + i * 46, 590 - i * 4, 0.6f, i, Lamp);
        if (IsCold) PaintSpecks(canvas, 900, Height, 2, random);
    }

    private void PaintBack(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath back = Shape("M820 580 C860 400 980 230 1220 210 C1460 200 1600 360 1700 450 C1780 490 1860 470 1900 420 "
            + "C1900 520 1800 580 1700 580 Z");
        using SKPath turf = Shape("M900 180 H1600 V330 C1480 350 1440 280 1340 300 C1240 270 1140 320 1080 300 C1020 340 960 330 900 380 Z");
        using SKPath wing = Shape("M1090 330 Q1330 300 1580 450 Q1480 440 1450 510 Q1370 470 1310 530 Q1240 480 1170 520 Z");
        using SKPath fingers = Line("M1090 330 Q1330 300 1580 450 M1090 330 Q1310 370 1450 510 M1090 330 Q1240 410 1310 530 "
            + "M1090 330 L1170 520", 8);
        canvas.Fill(back, Gradients.Down(back.Bounds, Hide, Palette.Mix(Hide, Ink, 0.65f)));
        // The turf outline reaches above the back, and Inside trims it to the ridge. It goes over
        // the scales, so they show only below the grass. The wing is painted outside this step and
        // may cross the edge.
        canvas.Inside(back, () =>
        {
            PaintScales(canvas, back.Bounds);
            canvas.Fill(turf, Turf);
        });
        canvas.Fill(wing, Palette.Mix(Hide, Ink, 0.55f));
        canvas.Fill(fingers, Palette.Mix(Hide, Horn, 0.25f));
        Grain.Stone.Lay(canvas, back, 0.4f);
        // The firs stand on a curve that follows the hump: the foot is at 222 where x is 1240 and
        // sinks to 260 at x 1080. The random step leaves gaps of 30 to 70.
        for (float x = 1080; x < 1420; x += random.Float(30, 70))
            PaintFir(canvas, x, 222 + MathF.Pow((x - 1240) / 26, 2), random.Float(50, 96), new(0x1C, 0x34, 0x30));
    }

    /// <summary>
    /// Fills the whole rectangle, so callers wrap it in Inside to hold it to the body. Odd rows
    /// shift by 18, half of the 36 between scales, so that they interlock like tiles.
    /// </summary>
    private static void PaintScales(SKCanvas canvas, SKRect area)
    {
        using SKPath scale = Line("M-17 0 Q0 20 17 0", 3);
        for (int row = 0; row * 22 < area.Height; row++)
            for (float x = area.Left + row % 2 * 18; x < area.Right; x += 36)
            {
                using SKPath placed = scale.At(x, area.Top + row * 22);
                canvas.Fill(placed, Ink.Fade(0.2f));
            }
    }

    private void PaintHead(SKCanvas canvas)
    {
        using SKPath horns = Shape("M880 350 C920 260 980 200 1070 170 C1010 230 980 300 950 380 Z "
            + "M820 340 C840 260 880 200 940 160 C910 230 890 290 880 360 Z");
        using SKPath head = Shape("M540 560 C516 520 520 470 550 452 C566 426 600 428 616 446 C670 440 710 410 740 370 "
            + "C780 310 900 310 960 370 L1060 350 L1010 420 L1070 450 L1010 480 C1010 520 1000 550 980 570 Z");
        using SKPath lines = Line("M534 512 C640 530 780 526 860 490 M752 386 Q810 346 872 380", 7);
        using SKPath teeth = Shape("M580 520 l10 28 l12 -26 Z M650 524 l10 26 l12 -25 Z M720 522 l10 22 l12 -24 Z");
        using SKPath nostril = Disc(578, 464, 12);
        // The horns go before the head, which then covers their roots.
        canvas.Fill(horns, Gradients.Down(horns.Bounds, Horn, Palette.Mix(Horn, Ink, 0.5f)));
        Light.Shadow(canvas, head, 24, 4, 0.5f);
        canvas.Fill(head, Gradients.Down(head.Bounds, Palette.Mix(Hide, Lamp, 0.3f), Hide, Palette.Mix(Hide, Ink, 0.4f)));
        canvas.Inside(head, () => PaintScales(canvas, new(870, 300, 1080, 580)));
        Grain.Stone.Lay(canvas, head, 0.4f);
        canvas.Fill(lines, Ink.Fade(0.7f));
        canvas.Fill(teeth, Horn);
        canvas.Fill(nostril, Flame);
        PaintEye(canvas);
        // The smoke climbs to the left from near the nostril, growing from a radius of 50 to 154,
        // and the sine makes it sway by up to 26 either way.
        for (int i = 0; i < 9; i++) PaintGlow(canvas, 560 - i * 22 + MathF.Sin(i) * 26, 440 - i * 36, 50 + i * 13, SKColors.White, 0.32f);
    }

    private void PaintEye(SKCanvas canvas)
    {
        // The head is not drawn in the cold, so a closed eye here means a warm sleeper. The same
        // flag swaps the upright pupil for the line of the lid.
        bool isOpen = sleep == DragonSleep.Awake;
        using SKPath eye = Shape("M764 416 Q812 360 866 410 Q818 456 764 416 Z");
        using SKPath slit = Line(isOpen ? "M815 392 V428" : "M764 412 Q814 446 866 406", 9);
        canvas.Fill(eye, isOpen ? new SKColor(0xFF, 0xD0, 0x48) : Palette.Mix(Hide, Horn, 0.35f));
        if (isOpen) PaintGlow(canvas, 815, 410, 150, Lamp, 0.6f);
        canvas.Fill(slit, Ink);
    }

    private void PaintPlumTree(SKCanvas canvas, float x, float foot, RandomGenerator random)
    {
        canvas.Line(x, foot, x + 6, foot - 80, Ink, 11);
        for (int i = 0; i < 60; i++)
        {
            // The last 14 blobs are plums, so they lie on top of the leaves. They skip the draws
            // for radius and tone, so moving this limit also changes later trees and, in the cold,
            // the specks.
            bool isPlum = i >= 46;
            using SKPath blob = Disc(x + random.Float(-52, 60), foot - 100 + random.Float(-32, 32), isPlum ? 5 : random.Float(12, 22));
            canvas.Fill(blob, isPlum ? new SKColor(0xA8, 0x50, 0xA0) : Palette.Mix(Turf, Ink, random.Float(0.3f, 0.75f)));
        }
    }
}
