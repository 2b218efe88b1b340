using System.Collections.Concurrent;
using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Platform;

/// <summary>Brings pixels to the graphics card and takes them off again, on the window's thread only.</summary>
internal static unsafe class GpuTextures
{
    /// <summary>A scene leaves hundreds of textures at once, just as the next one is to appear.</summary>
    private static readonly TimeSpan LongestTurn = TimeSpan.FromMilliseconds(3);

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
        uint id = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Fill(id, pixels, size, levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        // Nobody keeps pixels that the card has.
        NativeHeap.CountFreed(4L * size.Width * size.Height);
        return id;
    }

    /// <summary>
    /// Raylib's own call doesn't say how many copies will follow. Software OpenGL then makes room for the picture alone, and
    /// once more for all of them.
    /// </summary>
    private static void Fill(uint id, nint pixels, SKSizeI size, int levels)
    {
        Gl.BindTexture(Gl.Texture2D, id);
        Gl.TexParameteri(Gl.Texture2D, Gl.MaxLevel, levels - 1);
        for (int level = 0; level < levels; level++)
        {
            (int width, int height) = (Math.Max(1, size.Width >> level), Math.Max(1, size.Height >> level));
            Gl.TexImage2D(Gl.Texture2D, level, Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, pixels);
            pixels += 4 * width * height;
        }
        Gl.BindTexture(Gl.Texture2D, 0);
    }

    /// <summary>Any thread may ask; the window carries it out.</summary>
    public static void Release(uint id)
    {
        if (id != 0) Released.Enqueue(id);
    }

    /// <summary>Once a frame, also when nothing is drawn. What would hold the frame up is left to the next ones.</summary>
    public static void CarryOutReleases()
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < LongestTurn && Released.TryDequeue(out uint id)) Rlgl.UnloadTexture(id);
        NativeHeap.TrimIfWorthIt();
    }

    /// <summary>With the window all its textures go.</summary>
    public static void Clear()
    {
        Released.Clear();
        EarlyUploads.Clear();
    }
}
