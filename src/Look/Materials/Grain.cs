using System.Runtime.InteropServices;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Grey noise around middle grey. Laid over a fill it makes stone, cloth or old skin of it. Its streaks lean like all
/// cuts, and it goes on without a seam. Each is made when it is first needed.
/// </summary>
public sealed class Grain
{
    public static readonly Grain Stone = new(0.034f, 0.010f, octaves: 5, contrast: 1.35f, seed: 7);
    public static readonly Grain Hammered = new(0.045f, 0.055f, octaves: 3, contrast: 1.5f, seed: 5);
    public static readonly Grain Sand = new(0.7f, 0.7f, octaves: 2, contrast: 1.2f, seed: 3);
    public static readonly Grain Fibre = new(0.006f, 0.32f, octaves: 3, contrast: 1.6f, seed: 9);
    public static readonly Grain Cloud = new(0.005f, 0.011f, octaves: 5, contrast: 2.2f, seed: 11);

    /// <summary>Several grains in one go, each as strong as its part: the streaks of slate with sand in them.</summary>
    public static readonly Grain Slab = new((Stone, 0.7f), (Sand, 0.3f));

    /// <summary>Old skin: stained, with fibres and pores.</summary>
    public static readonly Grain Skin = new((Cloud, 0.55f), (Fibre, 0.2f), (Sand, 0.25f));

    private const int Size = 512;

    // After this many rows the lean has moved the noise by its whole width, so that the picture fits onto itself.
    private const int LeaningRows = (int)(Size / Shapes.Lean);

    private readonly Lazy<byte[]> _noise;
    private readonly Lazy<SKImage> _leaning;

    private Grain(float across, float down, int octaves, float contrast, int seed)
        : this(() => MakeNoise(across, down, octaves, contrast, seed)) { }

    private Grain(params (Grain Grain, float Part)[] mix) : this(() => Mix(mix)) { }

    private Grain(Func<byte[]> make)
    {
        _noise = new(make);
        _leaning = new(MakeLeaning);
    }

    /// <summary>Works the grain into what a path has been filled with.</summary>
    public void Lay(SKCanvas canvas, SKPath path, float strength, float scale = 1, SKBlendMode mode = SKBlendMode.Overlay)
    {
        // Tiles one by one: a shader that repeats itself takes five times as long.
        float width = Size * scale, height = LeaningRows * scale;
        SKRect bounds = path.Bounds;
        bool isPixelForPixel = MathF.Abs(canvas.TotalMatrix.ScaleX * scale - 1) < 1e-3f;
        var sampling = new SKSamplingOptions(isPixelForPixel ? SKFilterMode.Nearest : SKFilterMode.Linear);
        for (float top = MathF.Floor(bounds.Top / height) * height; top < bounds.Bottom; top += height)
        {
            for (float left = MathF.Floor(bounds.Left / width) * width; left < bounds.Right; left += width)
            {
                SKMatrix place = SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateTranslation(left, top));
                using SKShader tile = _leaning.Value.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling, place);
                using var paint = new SKPaint
                {
                    IsAntialias = true,
                    BlendMode = mode,
                    Color = SKColors.White.Fade(strength),
                    Shader = tile
                };
                canvas.Save();
                canvas.ClipRect(SKRect.Create(left, top, width, height));
                canvas.DrawPath(path, paint);
                canvas.Restore();
            }
        }
    }

    /// <summary>The leaning grain as a shader without an end, for shapes of its own.</summary>
    public SKShader ToShader(SKMatrix place) =>
        _leaning.Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), place);

    /// <summary>The upright grain at a point between its pixels, from 0 to 1.</summary>
    public float At(float x, float y)
    {
        byte[] noise = _noise.Value;
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        float across = x - left, down = y - top;
        int upper = (top & (Size - 1)) * Size, lower = (top + 1 & (Size - 1)) * Size;
        int near = left & (Size - 1), far = left + 1 & (Size - 1);
        float above = noise[upper + near] * (1 - across) + noise[upper + far] * across;
        float below = noise[lower + near] * (1 - across) + noise[lower + far] * across;
        return (above * (1 - down) + below * down) / 255;
    }

    private static byte[] MakeNoise(float across, float down, int octaves, float contrast, int seed)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Gray8, SKAlphaType.Opaque));
        float shift = 0.5f - contrast * 0.5f;
        float[] toGrey =
        [
            contrast, 0, 0, 0, shift,
            contrast, 0, 0, 0, shift,
            contrast, 0, 0, 0, shift,
            0, 0, 0, 0, 1,
        ];
        using SKShader noise = SKShader.CreatePerlinNoiseFractalNoise(across, down, octaves, seed, new SKSizeI(Size, Size));
        using SKColorFilter grey = SKColorFilter.CreateColorMatrix(toGrey);
        using var paint = new SKPaint { Shader = noise, ColorFilter = grey };
        surface.Canvas.DrawPaint(paint);
        using SKPixmap pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    private static byte[] Mix((Grain Grain, float Part)[] mix)
    {
        var mixed = new byte[Size * Size];
        for (int i = 0; i < mixed.Length; i++)
        {
            float value = 0;
            foreach ((Grain grain, float part) in mix) value += grain._noise.Value[i] * part;
            mixed[i] = (byte)value;
        }
        return mixed;
    }

    private SKImage MakeLeaning()
    {
        var pixels = new uint[Size * LeaningRows];
        for (int y = 0; y < LeaningRows; y++)
            for (int x = 0; x < Size; x++) pixels[y * Size + x] = 0xFF000000 | (uint)(At(x + y * Shapes.Lean, y) * 255) * 0x010101;
        var info = new SKImageInfo(Size, LeaningRows, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using SKData data = SKData.CreateCopy(MemoryMarshal.AsBytes<uint>(pixels));
        return SKImage.FromPixels(info, data);
    }
}
