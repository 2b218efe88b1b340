using SkiaSharp;

namespace Rendmark.Engine.Assets;

/// <summary>
/// A texture whose pixels can be made again at any time. So memory holds them only until the graphics card has them,
/// and the card only as long as somebody refers to the texture.
/// </summary>
public abstract class PixelTexture : Texture
{
    private readonly Lock _gate = new();
    private SKImage? _pixels;
    private SmallerCopies? _copies;
    private uint _gpuId;

    ~PixelTexture() => Forget();

    /// <summary>False while drawing it would first have to make the pixels.</summary>
    internal bool IsReady => _pixels != null || _copies != null || _gpuId != 0;

    /// <summary>True while the pixels are made and the graphics card lacks them.</summary>
    internal bool WaitsForCard => IsReady && _gpuId == 0;

    /// <summary>True when the pixels can be made within a frame. All else is left to other threads.</summary>
    internal abstract bool IsQuick { get; }

    /// <summary>True while another thread is to make the pixels.</summary>
    internal bool IsQueued { get; set; }

    /// <summary>How many parts of the interface show the texture; the paint shop keeps its pixels for these.</summary>
    internal int Users { get; set; }

    internal long LastUse { get; set; }

    internal long Bytes => 4L * Width * Height;

    internal override SKImage Pixels
    {
        get
        {
            lock (_gate) return _pixels ??= MakeImage();
        }
    }

    internal override uint GpuId
    {
        get
        {
            if (_gpuId != 0) return _gpuId;
            lock (_gate)
            {
                MakeForCard();
                _gpuId = _copies == null ? GpuTextures.Upload(Pixels) : GpuTextures.Upload(_copies);
                _pixels?.Dispose();
                _copies?.Dispose();
                (_pixels, _copies) = (null, null);
            }
            return _gpuId;
        }
    }

    private SKImageInfo Info => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>Whether the texture is drawn much smaller than it is, and would glitter without copies for that.</summary>
    private protected virtual bool HasSmallerCopies => false;

    /// <summary>
    /// Makes everything that the graphics card will get, unless the texture can be drawn already. Any thread may call it.
    /// </summary>
    internal void Prepare()
    {
        lock (_gate)
            if (!IsReady) MakeForCard();
    }

    /// <summary>Gives up memory and the graphics card's copy; both come back when they are needed.</summary>
    internal void Forget()
    {
        GpuTextures.Release(_gpuId);
        _gpuId = 0;
        (_pixels, _copies) = (null, null);
    }

    /// <summary>Fills all of the memory, which holds anything before. Called on any thread.</summary>
    private protected abstract void MakePixels(SKPixmap memory);

    private void MakeForCard()
    {
        // The copies begin with the picture itself, so pixels that nobody else has asked for are not kept beside them.
        if (HasSmallerCopies) _copies ??= new SmallerCopies(Info, _pixels == null ? MakePixels : CopyPixels);
        else _ = Pixels;
    }

    private void CopyPixels(SKPixmap memory) => _pixels!.ReadPixels(memory);

    private SKImage MakeImage()
    {
        using var memory = SKData.Create(Info.BytesSize64);
        using var pixels = new SKPixmap(Info, memory.Data);
        MakePixels(pixels);
        return SKImage.FromPixels(Info, memory);
    }
}
