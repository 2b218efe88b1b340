using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// Ysketh at sunset, from the quay below Ninth Bridge. Its chairs stand in the street, and nobody sits down. In the end the river
/// stands in the lower town.
/// </summary>
public sealed class YskethPainter(bool isFlooded) : CityPainter
{
    private const float Horizon = -400;

    /// <summary>The rows of houses from here on stand in the water.</summary>
    private const int FirstInWater = 3;

    protected override void PaintView(SKCanvas canvas)
    {
        PaintSky(canvas, Horizon, new(0x08, 0x16, 0x22), new(0x10, 0x34, 0x44), new(0x3A, 0x62, 0x64), new(0xB0, 0x84, 0x60));
        canvas.Glow(0, Horizon - 30, 900, new(0xC8, 0x48, 0x1C), 0.6f);
        canvas.Glow(0, Horizon - 30, 420, new(0xFF, 0x9A, 0x50), 0.9f);
        using SKPath sun = Disc(0, Horizon - 62, 62);
        Light.Glow(canvas, sun, Palette.EmberHigh, 26);
        canvas.Fill(sun, new SKColor(0xFF, 0xF4, 0xDC));
        // The title shows the same nine bridges from further up.
        canvas.At(-CityRow.Middle, Horizon - 712, 1, () =>
        {
            PaintLayer(canvas, new TitleHills());
            PaintLayer(canvas, new TitleCity(0, isFlooded ? FirstInWater : TitleCity.Rows));
            for (int row = FirstInWater; isFlooded && row < TitleCity.Rows; row++)
            {
                PaintLayer(canvas, new TitleCity(row, row + 1));
                PaintWater(canvas, new CityRow(row));
            }
        });
    }

    private static void PaintLayer(SKCanvas canvas, TitleLayer layer) => layer.Paint(canvas, new PaintJob("", new(1920, 1080), 1));

    /// <summary>It reaches up to the first floor, and the evening lies on it.</summary>
    private static void PaintWater(SKCanvas canvas, CityRow row)
    {
        float top = row.Foot - 46 * row.Scale, depth = 400 * row.Scale;
        using SKPath water = Box(-500, top, 2400, top + depth);
        canvas.Fill(water, Gradients.Down(water.Bounds, new SKColor(0x9A, 0x84, 0x6C).Fade(0.85f), new SKColor(0x2C, 0x4C, 0x54).Fade(0.9f),
            new SKColor(0x1C, 0x38, 0x42).Fade(0)));
        var random = new RandomGenerator((int)row.Foot);
        for (int i = 0; i < 90; i++)
        {
            float y = top + random.Float(0.02f, 0.5f) * depth, width = random.Float(20, 90) * row.Scale;
            float x = CityRow.Middle + random.Float(-1, 1) * random.Float(60, 900);
            canvas.Line(x, y, x + width, y, new SKColor(0xFF, 0xC8, 0x8C).Fade(random.Float(0.15f, 0.6f)), MathF.Max(1, 3 * row.Scale));
        }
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
