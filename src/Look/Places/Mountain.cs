/*
 * Builds the view from back to front: sky and sun glow, far peaks, the summit, nearer peaks, a
 * wood, and last the ledge with its firs and walkers. Later layers hide the feet of earlier ones,
 * so the order matters.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A clear morning high up: one white summit, and a path that climbs towards it along a ledge.</summary>
public sealed class Mountain : Upland
{
    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(6);
        SKColor haze = new(0xA8, 0xBC, 0xCC), sun = new(0xFF, 0xEC, 0xD0), turf = new(0x6C, 0x7C, 0x4C);
        PaintSky(canvas, 560, new(0x24, 0x48, 0x7C), new(0x64, 0x90, 0xB4), sun);
        PaintGlow(canvas, 480, 260, 700, sun, 0.6f);
        PaintPeaks(canvas, 540, 280, new(0x7C, 0x90, 0xAC), sun, haze, 9);
        PaintPeak(canvas, new(1120, 90), 720, new(0x5C, 0x68, 0x84), sun, random);
        PaintPeaks(canvas, 720, 250, new(0x44, 0x54, 0x68), new(0x78, 0x8C, 0xA0), new(0x5C, 0x78, 0x88), 3);
        // From far to near: feet sink from 700 to 1056 while the firs grow and darken towards ink.
        for (int i = 0; i < 90; i++)
            PaintFir(canvas, random.Float(700, Width), 700 + i * 4, 70 + i * 1.6f, Palette.Mix(new(0x40, 0x5C, 0x68), Ink, i / 90f));
        PaintRock(canvas, "M0 610 L380 570 L700 520 L900 506 L930 560 L880 650 L940 780 L900 900 L1010 1080 H0 Z",
            new(0x5C, 0x58, 0x60), turf, random);
        // The feet follow the edge of the rock, which rises 40 over its first 380 units, or about
        // 8 for a step of 78. The walkers below do the same with 4 for 58.
        for (int i = 0; i < 5; i++) PaintFir(canvas, 30 + i * 78, 606 - i * 8, random.Float(220, 400), Ink);
        for (int i = 0; i < 4; i++) PaintWalker(canvas, 690 + i * 58, 514 - i * 4, 0.8f, i, sun);
    }
}
