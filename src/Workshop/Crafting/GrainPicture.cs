using SkiaSharp;

namespace Rendmark.Workshop;

/// <summary>
/// The grain of stone, wood, earth and cloth as one seamless picture, a pattern in each channel. So one look at a
/// texture serves every material of the board.
/// </summary>
public sealed class GrainPicture : Recipe
{
    /// <summary>Pixels along each side.</summary>
    public int Size = 1024;

    public override byte[] Make() => WorkshopCache.GetOrMake($"grain {Size} {CodeFingerprint.Of(Code)}", () =>
    {
        using SKBitmap bitmap = Paint(Size);
        using SKPixmap pixels = bitmap.PeekPixels();
        // Players wait for it before every quest. Packing would save 2 MB, and take ten times as long to undo.
        using SKData png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.NoFilters, zLibLevel: 0))!;
        return png.ToArray();
    });

    private static SKBitmap Paint(int size)
    {
        var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var rows = new SKColor[size][];
        Parallel.For(0, size, y =>
        {
            rows[y] = new SKColor[size];
            for (int x = 0; x < size; x++)
            {
                float u = x / (float)size, v = y / (float)size;
                rows[y][x] = new SKColor(ToByte(Stone(u, v)), ToByte(Wood(u, v)), ToByte(Earth(u, v)), ToByte(Cloth(u, v)));
            }
        });
        bitmap.Pixels = [.. rows.SelectMany(row => row)];
        return bitmap;
    }

    private static byte ToByte(float value) => (byte)Math.Clamp(value * 255, 0, 255);

    /// <summary>Soft clouds, chisel marks, small pits and a few hair cracks.</summary>
    private static float Stone(float u, float v)
    {
        float clouds = Noise.Fractal(u * 5, v * 5, 5, 5), grit = Noise.Fractal(u * 64, v * 64, 2, 64, 3);
        (float pit, _) = Noise.Cells(u * 34, v * 34, 34, 5);
        float worn = Numbers.SmoothStep(0.45f, 0.7f, Noise.Fractal(u * 7, v * 7, 2, 7, 31));
        float bend = Noise.Fractal(u * 8, v * 8, 3, 8, 9) * 0.35f;
        (float first, float second) = Noise.Cells(u * 6 + bend, v * 6 + bend, 6, 11);
        float crack = (1 - Numbers.SmoothStep(0, 0.026f, second - first))
            * Numbers.SmoothStep(0.5f, 0.66f, Noise.Value(u * 6, v * 6, 6, 21));
        return 0.5f + (clouds - 0.5f) * 0.95f + (grit - 0.5f) * 0.34f - Numbers.SmoothStep(0.2f, 0.05f, pit) * 0.2f * worn - crack * 0.4f;
    }

    /// <summary>Long fibres along u, with darker rings.</summary>
    private static float Wood(float u, float v)
    {
        float sway = Noise.Fractal(u * 3, v * 6, 3, 3, 0, 6) * 0.1f;
        float rings = Noise.Value((v + sway) * 26, u * 2, 26, 4, 2);
        float fibres = Noise.Fractal(u * 6, (v + sway * 0.6f) * 110, 2, 6, 6, 110);
        float pores = Numbers.SmoothStep(0.72f, 0.8f, Noise.Value(u * 24, v * 180, 24, 8, 180));
        return 0.5f + (rings - 0.5f) * 0.55f + (fibres - 0.5f) * 0.75f - pores * 0.22f;
    }

    /// <summary>Tufts and crumbs.</summary>
    private static float Earth(float u, float v)
    {
        (float tufts, _) = Noise.Cells(u * 30, v * 30, 30, 2);
        (float crumbs, _) = Noise.Cells(u * 88, v * 88, 88, 4);
        float fine = Noise.Value(u * 230, v * 230, 230, 12) - 0.5f;
        return 0.24f + 0.62f * Noise.Fractal(u * 7, v * 7, 4, 7, 5) + (0.45f - tufts) * 0.34f + (0.4f - crumbs) * 0.42f + fine * 0.28f;
    }

    /// <summary>Soft blots of paint with a trace of the brush.</summary>
    private static float Cloth(float u, float v)
    {
        float blots = Noise.Fractal(u * 14, v * 14, 4, 14, 7), strokes = Noise.Fractal(u * 60, v * 22, 2, 60, 3, 22);
        return 0.5f + (blots - 0.5f) * 0.8f + (strokes - 0.5f) * 0.3f;
    }
}
