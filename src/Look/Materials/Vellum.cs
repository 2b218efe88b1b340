/*
 * Paints a torn sheet. Sheet walks the four sides with Tear to build one closed outline, and Page
 * lays shadow, fill, grain and browned edge along that same path, so they all follow the tear.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Torn skin: what the story is written on.</summary>
public static class Vellum
{
    public static void Page(SKCanvas canvas, SKRect r, int seed, float tear = 5)
    {
        using SKPath sheet = Sheet(r, seed, tear);
        Light.PanelShadow(canvas, sheet, 14, 9, 0.7f);
        canvas.Fill(sheet, Gradients.Radial(r.Left + r.Width * 0.4f, r.Top + r.Height * 0.35f, MathF.Max(r.Width, r.Height) * 0.75f,
            new SKColor(0xF7, 0xEC, 0xD3), Palette.Vellum, Palette.Mix(Palette.Vellum, Palette.VellumShade, 0.8f)));
        Grain.Skin.Lay(canvas, sheet, 0.55f, mode: SKBlendMode.SoftLight);
        // Both strokes are centred on the outline; staying inside the sheet leaves just their
        // inner halves, about 13 of brown and 2 of pale rim.
        canvas.Inside(sheet, () =>
        {
            Age(canvas, sheet);
            canvas.Stroke(sheet, new SKColor(0xFF, 0xF8, 0xE6, 200), 4);
        });
    }

    /// <summary>The edge is older than the middle.</summary>
    private static void Age(SKCanvas canvas, SKPath sheet)
    {
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 15);
        using var brown = new SKPaint
        {
            Color = new SKColor(0x7A, 0x4C, 0x28, 120),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 26,
            MaskFilter = soft,
        };
        canvas.DrawPath(sheet, brown);
    }

    /// <summary>A sheet with ragged edges, torn deepest along the foot.</summary>
    private static SKPath Sheet(SKRect r, int seed, float tear)
    {
        var random = new RandomGenerator(seed);
        var outline = new List<SKPoint>();
        SKPoint upperLeft = new(r.Left, r.Top), upperRight = new(r.Right, r.Top);
        SKPoint lowerRight = new(r.Right, r.Bottom), lowerLeft = new(r.Left, r.Bottom);
        // The sides run clockwise and share one generator, so the order matters: each stops short
        // of its end corner, which the next side adds as its start.
        Tear(outline, upperLeft, upperRight, tear * 0.5f, random);
        Tear(outline, upperRight, lowerRight, tear * 0.7f, random);
        Tear(outline, lowerRight, lowerLeft, tear * 1.9f, random);
        Tear(outline, lowerLeft, upperLeft, tear * 0.7f, random);
        return Shapes.Poly([.. outline]);
    }

    /// <summary>Walks along a side and strays from it; near the corners it keeps to the line.</summary>
    private static void Tear(List<SKPoint> outline, SKPoint from, SKPoint to, float depth, RandomGenerator random)
    {
        SKPoint way = to - from;
        float length = way.Length, wave = 0;
        // The first step adds the corner itself. A side without length adds nothing, so the
        // division by length below isn't reached.
        for (float at = 0; at < length; at += random.Float(3, 11))
        {
            wave = wave * 0.82f + random.Float(-0.5f, 0.5f) * depth;
            // Straying fades within 12 of either corner: 6 away it is halved, at the corner it is
            // 0, so neighbouring sides meet. A positive value strays into the sheet.
            float off = (wave + random.Float(-0.5f, 0.5f) * depth * 0.35f) * MathF.Min(1, MathF.Min(at, length - at) / 12);
            outline.Add(new(from.X + (way.X * at - way.Y * off) / length, from.Y + (way.Y * at + way.X * off) / length));
        }
    }
}
