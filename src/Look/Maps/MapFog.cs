using System.Runtime.InteropServices;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The fog on a map. It stands on whatever was taken back, and is brightest where it thins out.</summary>
internal static class MapFog
{
    private static readonly Vector3 Dark = new(0.2f, 0.3f, 0.33f), Pale = new(0.62f, 0.72f, 0.71f), Rim = new(0.2f, 0.22f, 0.2f);

    /// <summary>Covers all that the land doesn't hold.</summary>
    public static void Paint(SKCanvas canvas, Land land) => PaintPixels(canvas, new(Land.Width, Land.Height), 3, place =>
    {
        float inside = float.MinValue;
        foreach ((float x, float y, float reach) in land.Held) inside = MathF.Max(inside, reach - Vector2.Distance(new(x, y), place));
        return At(place, 0.5f - inside / 260);
    });

    /// <summary>The colour of fog at a place that is lost by so much, from 0 to 1.</summary>
    public static Vector4 At(Vector2 place, float lost)
    {
        float billow = Billow(place), thick = Numbers.SmoothStep(0.3f, 0.72f, lost + (billow - 0.5f) * 0.75f);
        Vector3 color = Vector3.Lerp(Dark, Pale, Numbers.SmoothStep(0.15f, 0.95f, billow) * 0.85f) + Rim * thick * (1 - thick) * 4;
        return new(color, thick * 0.95f);
    }

    /// <summary>Cloudy noise from 0 to 1.</summary>
    public static float Billow(Vector2 place) =>
        Grain.Cloud.At(place.X * 0.42f + place.Y * 0.13f, place.Y * 0.42f) * 0.65f
        + Grain.Cloud.At(place.X * 1.1f + 310, place.Y * 0.9f + place.X * 0.17f) * 0.35f;

    /// <summary>Paints something soft point by point, each of which is so many units wide.</summary>
    public static void PaintPixels(SKCanvas canvas, Vector2 size, float coarse, Func<Vector2, Vector4> colorAt)
    {
        var info = new SKImageInfo((int)(size.X / coarse), (int)(size.Y / coarse), SKColorType.Bgra8888, SKAlphaType.Unpremul);
        var pixels = new uint[info.Width * info.Height];
        for (int i = 0; i < pixels.Length; i++)
        {
            Vector2 place = (new Vector2(i % info.Width, i / info.Width) + new Vector2(0.5f)) * coarse;
            Vector4 color = Vector4.Clamp(colorAt(place), Vector4.Zero, Vector4.One) * 255;
            pixels[i] = (uint)new SKColor((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
        }
        using SKImage image = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes<uint>(pixels));
        canvas.DrawImage(image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
