using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Ysketh at sunset, from the quay below Ninth Bridge. Its chairs stand in the street, and nobody sits down.</summary>
public sealed class YskethPainter : CityPainter
{
    private const float Horizon = -400;

    protected override void PaintView(SKCanvas canvas)
    {
        PaintSky(canvas, Horizon, new(0x08, 0x16, 0x22), new(0x10, 0x34, 0x44), new(0x3A, 0x62, 0x64), new(0xB0, 0x84, 0x60));
        canvas.Glow(0, Horizon - 30, 900, new(0xC8, 0x48, 0x1C), 0.6f);
        canvas.Glow(0, Horizon - 30, 420, new(0xFF, 0x9A, 0x50), 0.9f);
        using SKPath sun = Disc(0, Horizon - 62, 62);
        Light.Glow(canvas, sun, Palette.EmberHigh, 26);
        canvas.Fill(sun, new SKColor(0xFF, 0xF4, 0xDC));
        // The title shows the same nine bridges from further up.
        foreach (TitleLayer layer in (TitleLayer[])[new TitleHills(), new TitleCity(0, TitleCity.Rows)])
            canvas.At(-CityRow.Middle, Horizon - 712, 1, () => layer.Paint(canvas, new PaintJob("", new(1920, 1080), 1)));
    }

    protected override void PaintThings(SKCanvas canvas, SKRect square)
    {
        bool isTall = square.Height > square.Width / 2;
        (float X, float Down, float Size)[] chairs = isTall
            ? [(470, 70, 0.7f), (610, 96, 0.8f), (110, 560, 1.3f), (220, 640, 1.45f), (950, 600, 1.4f)]
            : [(640, 60, 0.7f), (740, 96, 0.82f), (1180, 70, 0.75f), (660, 270, 1.35f), (1250, 250, 1.25f)];
        foreach ((float x, float down, float size) in chairs) canvas.At(x, square.Top + down, size, () => PaintChair(canvas));
    }

    /// <summary>Each has its card: not idle, resting.</summary>
    private static void PaintChair(SKCanvas canvas)
    {
        using SKPath shadow = Box(-30, -6, 40, 6);
        Light.Shadow(canvas, shadow, 5, 0, 0.8f);
        canvas.Silhouette(Line("M-22 0 L-20 -108 M22 0 L20 -108 M-20 -102 L20 -102 M-20 -78 L20 -78 M-22 -18 L22 -18", 6)
            .With(Shape("M-22 -54 L22 -54 L30 -42 L-30 -42 Z"), Line("M-27 -42 L-29 8 M27 -42 L29 8", 6)));
        canvas.RotateDegrees(-5);
        canvas.Flat(Box(-11, -98, 25, -70), Palette.VellumShade);
        foreach (float y in (float[])[-89, -80]) canvas.Line(-6, y, 20, y, Palette.Ink, 3);
    }
}
