/*
 * Paints the road scene from far to near: sky, peaks, hills, citadel, moor and road, then the
 * encounter from UplandMeetings and fog at the left edge. One generator with a fixed seed passes
 * through moor, fire, encounter and fog in that order. The moor draws first and so looks the same
 * for all traffic, while the fog depends on how many draws the encounter took.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A high road over the moor in autumn, with the Citadel at its end. The fog has come along.</summary>
public sealed class UplandRoad(UplandTraffic traffic) : Upland
{
    /// <summary>
    /// The horizon. The sky reaches down to here and the moor starts 50 higher, so no gap shows
    /// between them.
    /// </summary>
    private const float Ground = 560;

    private static readonly SKColor Dusk = new(0x3C, 0x3A, 0x5C), Rose = new(0xE8, 0xB4, 0x90), Heather = new(0x6C, 0x4C, 0x6C),
        Grass = new(0x7C, 0x74, 0x48), White = new(0xD4, 0xDC, 0xE4);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(47);
        PaintSky(canvas, Ground, new(0x24, 0x2C, 0x50), new(0x6C, 0x64, 0x88), Rose);
        PaintGlow(canvas, 1120, 400, 620, Rose, 0.6f);
        PaintPeaks(canvas, Ground - 70, 260, Dusk, White, Palette.Mix(Dusk, Rose, 0.6f), 12);
        PaintHills(canvas, Ground - 8, 90, 6, Palette.Mix(Heather, Dusk, 0.4f));
        PaintCitadel(canvas);
        PaintMoor(canvas, random);
        // Has to come before the wardrobe, which is painted at the same 1050 and stands in front
        // of the flames.
        if (traffic == UplandTraffic.WardrobeOnFire) PaintFire(canvas, 1050, 650, 4, random);
        UplandMeetings.Paint(canvas, traffic, random);
        // It keeps its distance, but it keeps it well.
        for (int i = 0; i < 34; i++)
            PaintGlow(canvas, random.Float(-60, 300), random.Float(300, 640), random.Float(90, 230), White, 0.2f);
    }

    private static void PaintCitadel(SKCanvas canvas)
    {
        SKColor stone = Palette.Mix(Dusk, White, 0.35f);
        // Nine towers, 20 wide and 30 apart, from 1420 to 1660. The tallest, 152, has its top at
        // 318, and the odd ones have a lit window.
        foreach ((int i, int height) in ((int[])[60, 92, 74, 130, 100, 152, 88, 112, 66]).Index())
        {
            float x = 1420 + 30 * i, top = 470 - height;
            PaintBox(canvas, new SKRect(x, top, x + 20, 520), stone);
            canvas.Fill(Shapes.Poly((x - 4, top), (x + 10, top - 30), (x + 24, top)), Dusk);
            if (i % 2 == 1) PaintBox(canvas, SKRect.Create(x + 7, top + 20, 6, 10), Lamp);
        }
        // The wall covers the feet of the towers, and the moor, painted next, covers its lowest
        // 10.
        PaintBox(canvas, new SKRect(1400, 470, 1710, 520), Gradients.Down(new SKRect(0, 470, 0, 520), stone, Dusk));
    }

    private static void PaintMoor(SKCanvas canvas, RandomGenerator random)
    {
        var moor = new SKRect(0, Ground - 50, Width, Height);
        PaintBox(canvas, moor, Gradients.Down(moor, Heather, Palette.Mix(Heather, Ink, 0.5f), Ink));
        for (int i = 0; i < 900; i++)
        {
            // The power crowds the stalks towards the horizon: a draw of 0.5 gives near 0.35, a
            // foot at about 651 and a height of about 16.
            float near = MathF.Pow(random.Float(0, 1), 1.5f), x = random.Float(0, Width), y = moor.Top + near * 400, high = 5 + 30 * near;
            SKColor stalk = Palette.Mix(Grass, Heather, random.Float(0, 1)).Fade(0.5f);
            canvas.Line(x, y, x + random.Float(-0.4f, 0.4f) * high, y - high, stalk, 1.5f + 3 * near);
        }
        using SKPath road = Outlines.Shape("M1500 512 C1420 530 1300 528 1330 548 C1380 574 900 570 760 640 C560 740 400 900 360 1080 H1500 "
            + "C1420 860 1300 720 1380 640 C1440 590 1560 560 1470 538 C1450 530 1500 524 1520 512 Z");
        canvas.Fill(road, Gradients.Down(road.Bounds, Rose, new(0x94, 0x80, 0x74), new(0x3C, 0x34, 0x40)));
        Grain.Sand.Lay(canvas, road, 0.5f, 2);
    }
}
