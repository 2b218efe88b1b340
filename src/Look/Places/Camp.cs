/*
 * Paints a camp in evening light from back to front: sky, peaks, firs, meadow, tents, cart, fire
 * and walkers. The firs come before the meadow because its edge, which rises to about 379, hides
 * their feet at 400.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Tents and carts on a high meadow, in the last of the day.</summary>
public sealed class Camp : Upland
{
    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(3);
        SKColor haze = new(0xB8, 0x8C, 0x74), felt = new(0xC8, 0xA4, 0x7C);
        PaintSky(canvas, 400, new(0x1C, 0x30, 0x50), new(0x5C, 0x6C, 0x7C), new(0xFF, 0xC0, 0x78));
        PaintPeaks(canvas, 350, 240, new(0x68, 0x60, 0x78), Lamp, haze, 12);
        for (int i = 0; i < 70; i++) PaintFir(canvas, random.Float(0, Width), 400, random.Float(60, 140), new(0x3C, 0x40, 0x44));
        using SKPath meadow = Outlines.Shape("M0 400 Q900 360 1920 396 V1080 H0 Z");
        canvas.Fill(meadow, Gradients.Down(meadow.Bounds, new(0x5C, 0x5C, 0x38), new(0x20, 0x28, 0x20), Ink));
        Grain.Slab.Lay(canvas, meadow, 0.5f);
        // Foot and size are tied: size 0.6 stands at 404 and 1.6 at 494. Keep the list in order of
        // size, or far tents may be painted over near ones.
        foreach ((float x, float size) in ((float, float)[])
            [(880, 0.6f), (1180, 0.7f), (420, 0.8f), (1620, 0.9f), (700, 1.25f), (1380, 1.6f)])
            PaintTent(canvas, x, 350 + 90 * size, size, felt);
        PaintCart(canvas, 200, 480, 1.2f, Lamp);
        PaintFire(canvas, 1040, 466, 0.8f, random);
        for (int i = 0; i < 3; i++) PaintWalker(canvas, 890 + i * 42, 456 + i * 9, 0.95f, i, Lamp);
    }
}
