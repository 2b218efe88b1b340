using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A rectangle of heights, one for each pixel.</summary>
internal sealed class HeightField(int width, int height)
{
    // Three box blurs after each other come as close to a soft one as eyes can tell.
    private const int Passes = 3;

    // A wide blur is made small: its result holds nothing finer than this part of it.
    private const float FinestPart = 0.2f;

    public int Width => width;

    public int Height => height;

    public float[] Values { get; } = new float[width * height];

    /// <summary>1 inside an outline and 0 outside, with soft edges.</summary>
    /// <param name="deviation">How soft, in pixels.</param>
    public static HeightField Of(SKPath outline, SKRectI area, float deviation)
    {
        float shrink = MathF.Max(1, deviation * FinestPart);
        // What the blur carries out of the area and back again counts too.
        int margin = (int)MathF.Ceiling(3 * deviation / shrink) + 2;
        var field = new HeightField((int)(area.Width / shrink) + 1 + 2 * margin, (int)(area.Height / shrink) + 1 + 2 * margin);
        field.Draw(outline, area, shrink, margin);
        field.Blur(deviation / shrink);
        return field.Enlarge(area.Width, area.Height, shrink, margin);
    }

    private void Draw(SKPath outline, SKRectI area, float shrink, int margin)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.Scale(1 / shrink);
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.Fill(outline, SKColors.White);
        using SKPixmap pixels = surface.PeekPixels();
        ReadOnlySpan<byte> bytes = pixels.GetPixelSpan();
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) Values[y * width + x] = bytes[y * pixels.RowBytes + x] / 255f;
    }

    private void Blur(float deviation)
    {
        float box = MathF.Sqrt(12 * deviation * deviation / Passes + 1);
        var line = new float[Math.Max(width, height)];
        for (int pass = 0; pass < Passes; pass++)
        {
            for (int y = 0; y < height; y++) BlurLine(Values.AsSpan(y * width), width, 1, box, line);
            for (int x = 0; x < width; x++) BlurLine(Values.AsSpan(x), height, width, box, line);
        }
    }

    /// <summary>Replaces each value by the mean of a box around it, whose ends may lie inside a pixel.</summary>
    private static void BlurLine(Span<float> values, int count, int step, float box, float[] line)
    {
        for (int i = 0; i < count; i++) line[i] = values[i * step];
        int reach = (int)((box - 1) / 2);
        float end = (box - 1) / 2 - reach, sum = 0;
        for (int i = 0; i < Math.Min(reach, count); i++) sum += line[i];
        for (int i = 0; i < count; i++)
        {
            int next = i + reach, last = i - reach - 1;
            if (next < count) sum += line[next];
            if (last >= 0) sum -= line[last];
            float ends = (next + 1 < count ? line[next + 1] : 0) + (last >= 0 ? line[last] : 0);
            values[i * step] = (sum + ends * end) / box;
        }
    }

    /// <summary>
    /// Cuts the margin off and brings the rest to its full size. The curve between the values bends smoothly, since
    /// light shows every kink in a slope.
    /// </summary>
    private HeightField Enlarge(int fullWidth, int fullHeight, float shrink, int margin)
    {
        var wide = new HeightField(fullWidth, height);
        for (int x = 0; x < fullWidth; x++)
        {
            (int first, Vector4 weights) = Place(x, shrink, margin);
            for (int y = 0; y < height; y++)
                wide.Values[y * fullWidth + x] = Vector4.Dot(new(Values.AsSpan(y * width + first, 4)), weights);
        }
        var full = new HeightField(fullWidth, fullHeight);
        for (int y = 0; y < fullHeight; y++)
        {
            (int first, Vector4 weights) = Place(y, shrink, margin);
            for (int x = 0, i = first * fullWidth; x < fullWidth; x++, i++)
                full.Values[y * fullWidth + x] = wide.Values[i] * weights.X + wide.Values[i + fullWidth] * weights.Y
                    + wide.Values[i + 2 * fullWidth] * weights.Z + wide.Values[i + 3 * fullWidth] * weights.W;
        }
        return full;
    }

    /// <summary>Which four small pixels a large one lies between, and how much each of them counts.</summary>
    private static (int First, Vector4 Weights) Place(int pixel, float shrink, int margin)
    {
        if (shrink == 1) return (pixel + margin, Vector4.UnitX);
        float at = (pixel + 0.5f) / shrink + margin - 0.5f;
        int before = (int)at;
        float t = at - before, s = 1 - t;
        return (before - 1, new Vector4(s * s * s, 4 - 6 * t * t + 3 * t * t * t, 4 - 6 * s * s + 3 * s * s * s, t * t * t) / 6);
    }
}
