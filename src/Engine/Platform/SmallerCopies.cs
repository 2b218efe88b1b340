using SkiaSharp;

namespace Rendmark.Engine.Platform;

/// <summary>
/// A picture followed by its copies of half the size, down to a single pixel, as the graphics card wants them. The card
/// could make them too, but computers without one take far longer for that.
/// </summary>
internal sealed class SmallerCopies : IDisposable
{
    private readonly SKData _all;

    /// <param name="paint">Fills the picture itself, without another one beside it: some are as large as a wall.</param>
    public SmallerCopies(SKImageInfo info, Action<SKPixmap> paint)
    {
        Size = info.Size;
        Count = 1 + BitOperations.Log2((uint)Math.Max(info.Width, info.Height));
        _all = SKData.Create(2 * info.BytesSize64 + 4 * Count);
        var larger = new SKPixmap(info, _all.Data);
        paint(larger);
        for (int i = 1; i < Count; i++)
        {
            SKImageInfo half = info.WithSize(Math.Max(1, larger.Width / 2), Math.Max(1, larger.Height / 2));
            var smaller = new SKPixmap(half, larger.GetPixels() + larger.BytesSize);
            larger.ScalePixels(smaller, new SKSamplingOptions(SKFilterMode.Linear));
            larger.Dispose();
            larger = smaller;
        }
        larger.Dispose();
    }

    /// <summary>Of the picture itself.</summary>
    public SKSizeI Size { get; }

    /// <summary>The picture itself counts too.</summary>
    public int Count { get; }

    public nint Pixels => _all.Data;

    public void Dispose() => _all.Dispose();
}
