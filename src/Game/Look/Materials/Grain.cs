using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Grey pictures of noise around middle grey. Laid over a fill they make stone, cloth or old skin of it. Each is made
/// when it is first needed and tiles without a seam.
/// </summary>
public sealed class Grain
{
    public static readonly Grain Stone = new(0.034f, 0.010f, octaves: 5, contrast: 1.35f, seed: 7);
    public static readonly Grain Hammered = new(0.045f, 0.055f, octaves: 3, contrast: 1.5f, seed: 5);
    public static readonly Grain Sand = new(0.7f, 0.7f, octaves: 2, contrast: 1.2f, seed: 3);
    public static readonly Grain Fibre = new(0.006f, 0.32f, octaves: 3, contrast: 1.6f, seed: 9);
    public static readonly Grain Cloud = new(0.004f, 0.009f, octaves: 5, contrast: 2.2f, seed: 11, size: 1024);

    // The layers of slate run along the lean of all cuts.
    private const float Angle = 18.4f;

    private readonly Lazy<SKImage> _picture;
    private readonly Lazy<byte[]> _values;
    private readonly int _size;

    private Grain(float across, float down, int octaves, float contrast, int seed, int size = 512)
    {
        _size = size;
        _picture = new(() => Make(across, down, octaves, contrast, seed, size));
        _values = new(() => _picture.Value.PeekPixels().GetPixelSpan().ToArray());
    }

    public SKShader ToShader(SKMatrix place, SKShaderTileMode mode = SKShaderTileMode.Repeat) =>
        _picture.Value.ToShader(mode, mode, new SKSamplingOptions(SKFilterMode.Linear), place);

    /// <summary>Works the grain into what a path has been filled with.</summary>
    public void Lay(SKCanvas canvas, SKPath path, float strength, float scale = 1, SKBlendMode mode = SKBlendMode.Overlay)
    {
        using SKShader shader = ToShader(SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateRotationDegrees(Angle)));
        using var paint = new SKPaint { IsAntialias = true, BlendMode = mode, Color = SKColors.White.Fade(strength), Shader = shader };
        canvas.DrawPath(path, paint);
    }

    /// <summary>The grain at a point between its pixels, from 0 to 1.</summary>
    public float At(float x, float y)
    {
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        float across = x - left, down = y - top;
        float upper = Pixel(left, top) * (1 - across) + Pixel(left + 1, top) * across;
        float lower = Pixel(left, top + 1) * (1 - across) + Pixel(left + 1, top + 1) * across;
        return (upper * (1 - down) + lower * down) / 255;
    }

    // The size is a power of two, so that the picture goes on in all directions.
    private byte Pixel(int x, int y) => _values.Value[(y & (_size - 1)) * _size + (x & (_size - 1))];

    private static SKImage Make(float across, float down, int octaves, float contrast, int seed, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Gray8, SKAlphaType.Opaque));
        float shift = 0.5f - contrast * 0.5f;
        float[] toGrey =
        [
            contrast, 0, 0, 0, shift,
            contrast, 0, 0, 0, shift,
            contrast, 0, 0, 0, shift,
            0, 0, 0, 0, 1,
        ];
        using SKShader noise = SKShader.CreatePerlinNoiseFractalNoise(across, down, octaves, seed, new SKSizeI(size, size));
        using SKColorFilter grey = SKColorFilter.CreateColorMatrix(toGrey);
        using var paint = new SKPaint { Shader = noise, ColorFilter = grey };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
