using System.Collections.Concurrent;

namespace Rendmark.Engine.Platform;

/// <summary>
/// Brings the pictures of the next scenes to the graphics card in frames that have nothing to draw, so that their first ones don't
/// have to wait for all of them.
/// </summary>
internal static class EarlyUploads
{
    /// <summary>Those of several scenes. What a busy screen leaves no time for goes up when it is drawn.</summary>
    private const int MostWaiting = 200;

    // A scene that is gone takes its pictures along.
    private static readonly ConcurrentQueue<WeakReference<PixelTexture>> Waiting = new();

    /// <summary>Any thread may call it.</summary>
    public static void Add(PixelTexture picture)
    {
        Waiting.Enqueue(new WeakReference<PixelTexture>(picture));
        if (Waiting.Count > MostWaiting) Waiting.TryDequeue(out _);
    }

    public static void Clear() => Waiting.Clear();

    /// <summary>One at a time, since a large one can take as long as a frame. Only for the window's thread.</summary>
    public static void CarryOn()
    {
        while (Waiting.TryDequeue(out WeakReference<PixelTexture>? next))
        {
            if (!next.TryGetTarget(out PixelTexture? picture) || !picture.WaitsForCard) continue;
            _ = picture.GpuId;
            return;
        }
    }
}
