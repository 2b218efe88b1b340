using System.Runtime.InteropServices;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Lights a plate as beaten metal. Three blurs of its outline make its heights, from chiselled features to the swell
/// of the whole plate; the light is warm from the upper left, with ember on the right edge.
/// </summary>
internal static class Relief
{
    // How steep the metal seems: the smaller, the deeper its dents.
    private const float Flatness = 0.018f;

    /// <summary>Paints one plate, in pixels.</summary>
    /// <param name="solid">The plate with closed holes and a border.</param>
    /// <param name="size">Of the whole mask.</param>
    public static void Paint(SKCanvas canvas, SKPath plate, SKPath solid, SKColor pigment, float size)
    {
        SKRectI area = SKRectI.Ceiling(solid.Bounds.Inset(-2), outwards: true);
        HeightField features = HeightField.Of(plate, area, size * 0.0035f);
        uint[] pixels = Light(Beat(features, solid, area, size), features, new Metal(pigment), size);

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
                if (border[i] <= 0) continue;
                float dent = Grain.Hammered.At((x + area.Left) * grain, (y + area.Top) * grain);
                heights.Values[i] = features.Values[i] * 0.028f + border[i] * 0.12f + swell[i] * 0.85f + dent * 0.011f;
            }
        }
        return heights;
    }

    private static uint[] Light(HeightField heights, HeightField features, Metal metal, float size)
    {
        int width = heights.Width, height = heights.Height;
        // Slopes are measured over the same part of the mask at every size.
        float reach = size / 300;
        int step = Math.Max(1, (int)MathF.Round(reach));
        float steepness = reach / step;
        float[] values = heights.Values;
        var pixels = new uint[width * height];
        for (int y = 0; y < height; y++)
        {
            int row = y * width, above = Math.Max(0, y - step) * width, below = Math.Min(height - 1, y + step) * width;
            for (int x = 0; x < width; x++)
            {
                if (values[row + x] == 0) continue;
                float across = values[row + Math.Min(width - 1, x + step)] - values[row + Math.Max(0, x - step)];
                float down = values[below + x] - values[above + x];
                Vector3 normal = Vector3.Normalize(new(-across * steepness, -down * steepness, Flatness));
                pixels[row + x] = ToPixel(metal.Light(normal, features.Values[row + x]));
            }
        }
        return pixels;
    }

    private static uint ToPixel(Vector3 color)
    {
        color = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
        return 0xFF000000 | (uint)color.Z << 16 | (uint)color.Y << 8 | (uint)color.X;
    }
}
