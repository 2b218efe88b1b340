using System.Runtime.InteropServices;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Lights a plate as beaten metal. Three blurs of its outline make its heights, from chiselled features to the swell
/// of the whole plate; the light is warm from the upper left, with ember on the right edge.
/// </summary>
internal static class Relief
{
    private static readonly Vector3 KeyLight = Vector3.Normalize(new(-0.56f, -0.62f, 0.60f));
    private static readonly Vector3 RimLight = Vector3.Normalize(new(0.92f, 0.10f, 0.10f));
    private static readonly Vector3 Ember = new(1, 0.42f, 0.14f);

    // How steep the metal seems: the smaller, the deeper its dents.
    private const float Flatness = 0.018f;

    /// <summary>Paints one plate, in pixels.</summary>
    /// <param name="solid">The plate with closed holes and a border.</param>
    /// <param name="size">Of the whole mask.</param>
    public static void Paint(SKCanvas canvas, SKPath plate, SKPath solid, SKColor pigment, float size)
    {
        SKRectI area = SKRectI.Ceiling(solid.Bounds.Inset(-2), outwards: true);
        HeightField features = HeightField.Of(plate, area, size * 0.0035f);
        HeightField heights = Beat(features, solid, area, size);
        uint[] pixels = Light(heights, features, new Vector3(pigment.Red, pigment.Green, pigment.Blue) / 255, size);

        using SKData data = SKData.CreateCopy(MemoryMarshal.AsBytes<uint>(pixels));
        using SKImage lit = SKImage.FromPixels(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), data);
        canvas.Fill(solid, lit.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(area.Left, area.Top)));
    }

    /// <summary>The heights of the plate: its features, its rounded border, its swell and the marks of the hammer.</summary>
    private static HeightField Beat(HeightField features, SKPath solid, SKRectI area, float size)
    {
        float[] border = HeightField.Of(solid, area, size * 0.022f).Values;
        float[] swell = HeightField.Of(solid, area, size * 0.13f).Values;
        var heights = new HeightField(area.Width, area.Height);
        float grain = 420 / size;
        for (int y = 0, i = 0; y < area.Height; y++)
        {
            for (int x = 0; x < area.Width; x++, i++)
            {
                float dent = Grain.Hammered.At((x + area.Left) * grain, (y + area.Top) * grain);
                heights.Values[i] = features.Values[i] * 0.028f + border[i] * 0.12f + swell[i] * 0.85f + dent * 0.011f;
            }
        }
        return heights;
    }

    private static uint[] Light(HeightField heights, HeightField features, Vector3 pigment, float size)
    {
        int width = heights.Width, height = heights.Height;
        // Slopes are measured over the same part of the mask at every size.
        float reach = size / 300;
        int step = Math.Max(1, (int)MathF.Round(reach));
        var pixels = new uint[width * height];
        for (int y = 0; y < height; y++)
        {
            int above = Math.Max(0, y - step) * width, below = Math.Min(height - 1, y + step) * width;
            for (int x = 0; x < width; x++)
            {
                int i = y * width + x;
                float across = heights.Values[y * width + Math.Min(width - 1, x + step)] - heights.Values[y * width + Math.Max(0, x - step)];
                float down = heights.Values[below + x] - heights.Values[above + x];
                Vector3 normal = Vector3.Normalize(new(-across * reach / step, -down * reach / step, Flatness));
                pixels[i] = ToPixel(Shade(normal, pigment, features.Values[i]));
            }
        }
        return pixels;
    }

    /// <summary>The colour of a point: metal in the light, or the dark of a cut between two features.</summary>
    private static Vector3 Shade(Vector3 normal, Vector3 pigment, float feature)
    {
        float key = Vector3.Dot(normal, KeyLight), edge = Vector3.Dot(normal, RimLight);
        Vector3 rim = edge > 0 ? Ember * MathF.Pow(edge, 1.6f) : Vector3.Zero;
        Vector3 shade = Vector3.Lerp(new(0.03f, 0.075f, 0.095f), pigment * 0.34f, 0.68f);
        Vector3 high = Vector3.Lerp(pigment, new(1, 0.94f, 0.82f), 0.8f);
        Vector3 face = Vector3.Lerp(shade, pigment * 0.8f, SmoothStep(0.06f, 0.56f, key));
        face = Vector3.Lerp(face, high, SmoothStep(0.58f, 0.97f, key)) + rim * 0.8f;
        Vector3 cut = new Vector3(0.016f, 0.032f, 0.038f) + pigment * 0.05f + rim * 0.12f;
        return Vector3.Lerp(cut, face, SmoothStep(0.2f, 0.8f, feature));
    }

    private static float SmoothStep(float from, float to, float value)
    {
        float part = Math.Clamp((value - from) / (to - from), 0, 1);
        return part * part * (3 - 2 * part);
    }

    private static uint ToPixel(Vector3 color)
    {
        color = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
        return 0xFF000000 | (uint)color.Z << 16 | (uint)color.Y << 8 | (uint)color.X;
    }
}
