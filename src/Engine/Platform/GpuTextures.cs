using System.Collections.Concurrent;
using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Platform;

/// <summary>Brings pixels to the graphics card and takes them off again, on the window's thread only.</summary>
internal static unsafe class GpuTextures
{
    // Textures are given up by finalizers too, which run on a thread of their own.
    private static readonly ConcurrentQueue<uint> Released = new();

    public static uint Upload(SKImage image)
    {
        using SKPixmap pixels = image.PeekPixels();
        return Load(pixels.GetPixels(), pixels.Size, 1, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public static uint Upload(SmallerCopies copies) => Load(copies.Pixels, copies.Size, copies.Count, Rlgl.TEXTURE_FILTER_MIP_LINEAR);

    private static uint Load(nint pixels, SKSizeI size, int levels, int filter)
    {
        uint id = Rlgl.LoadTexture((void*)pixels, size.Width, size.Height, PixelFormat.UncompressedR8G8B8A8, levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        // Nobody keeps pixels that the card has.
        NativeHeap.CountFreed(4L * size.Width * size.Height);
        return id;
    }

    /// <summary>Any thread may ask; the window carries it out.</summary>
    public static void Release(uint id)
    {
        if (id != 0) Released.Enqueue(id);
    }

    public static void CarryOutReleases()
    {
        while (Released.TryDequeue(out uint id)) Rlgl.UnloadTexture(id);
        NativeHeap.TrimIfWorthIt();
    }

    /// <summary>With the window all its textures go.</summary>
    public static void Clear() => Released.Clear();
}
