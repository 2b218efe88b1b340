using System.Collections.Concurrent;

namespace Rendmark.Engine.Platform;

/// <summary>
/// Brings the pictures of the next scene to the graphics card in frames that have nothing to draw, so that its first one doesn't
/// have to wait for all of them.
/// </summary>
internal static class EarlyUploads
{
    private static volatile ConcurrentQueue<PixelTexture> s_pictures = [];

    /// <summary>Any thread may call it. What is left of an earlier scene goes up when it is drawn.</summary>
    public static void Begin(IEnumerable<PixelTexture> pictures) => s_pictures = new ConcurrentQueue<PixelTexture>(pictures);

    /// <summary>One at a time, since a large one can take as long as a frame. Only for the window's thread.</summary>
    public static void CarryOn()
    {
        if (s_pictures.TryDequeue(out PixelTexture? picture) && picture.IsReady) _ = picture.GpuId;
    }
}
