using System.Collections.Concurrent;
using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Platform;

/// <summary>Brings pixels to the graphics card and takes them off again, on the window's thread only.</summary>
internal static unsafe class GpuTextures
{
    // Textures are given up by finalizers too, which run on a thread of their own.
    private static readonly ConcurrentQueue<uint> Released = new();

    public static uint Upload(SKImage image, bool withSmallerCopies)
    {
        using SKPixmap pixels = image.PeekPixels();
        uint id = withSmallerCopies ? UploadWithCopies(pixels) : Load(pixels.GetPixels(), pixels, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, withSmallerCopies ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }

    /// <summary>
    /// Adds copies of half the size, down to a single pixel. The card could make them too, but computers without one
    /// take far longer for that.
    /// </summary>
    private static uint UploadWithCopies(SKPixmap pixels)
    {
        int levels = 1 + BitOperations.Log2((uint)Math.Max(pixels.Width, pixels.Height));
        using var all = SKData.Create(2 * pixels.BytesSize + 4 * levels);
        Buffer.MemoryCopy((void*)pixels.GetPixels(), (void*)all.Data, all.Size, pixels.BytesSize);
        SKPixmap larger = new(pixels.Info, all.Data);
        for (int level = 1; level < levels; level++)
        {
            SKImageInfo half = larger.Info.WithSize(Math.Max(1, larger.Width / 2), Math.Max(1, larger.Height / 2));
            var smaller = new SKPixmap(half, larger.GetPixels() + larger.BytesSize);
            larger.ScalePixels(smaller, new SKSamplingOptions(SKFilterMode.Linear));
            larger.Dispose();
            larger = smaller;
        }
        larger.Dispose();
        return Load(all.Data, pixels, levels);
    }

    private static uint Load(nint data, SKPixmap size, int levels) =>
        Rlgl.LoadTexture((void*)data, size.Width, size.Height, PixelFormat.UncompressedR8G8B8A8, levels);

    /// <summary>Any thread may ask; the window carries it out.</summary>
    public static void Release(uint id)
    {
        if (id != 0) Released.Enqueue(id);
    }

    public static void CarryOutReleases()
    {
        while (Released.TryDequeue(out uint id)) Rlgl.UnloadTexture(id);
    }

    /// <summary>With the window all its textures go.</summary>
    public static void Clear() => Released.Clear();
}
