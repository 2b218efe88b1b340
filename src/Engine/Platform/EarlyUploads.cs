using System.Collections.Concurrent;

namespace Rendmark.Engine.Platform;

/// <summary>
/// Brings the pictures of the next scenes to the graphics card in frames that have nothing to draw, so that their first ones don't
/// have to wait for all of them.
/// </summary>
internal static class EarlyUploads
{
    /// <summary>The others go up when they are drawn. Without a window nobody would ever take them out.</summary>
    private const int MostWaiting = 40;

    private static readonly ConcurrentQueue<PixelTexture> Waiting = new();

    /// <summary>Any thread may call it.</summary>
    public static void Add(PixelTexture picture)
    {
        if (Waiting.Count < MostWaiting) Waiting.Enqueue(picture);
    }

    public static void Clear() => Waiting.Clear();

    /// <summary>One at a time, since a large one can take as long as a frame. Only for the window's thread.</summary>
    public static void CarryOn()
    {
        if (Waiting.TryDequeue(out PixelTexture? picture) && picture.IsReady) _ = picture.GpuId;
    }
}
