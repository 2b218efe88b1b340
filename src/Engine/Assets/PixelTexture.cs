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

    /// <summary>True when the pixels can be made within a frame. All else is left to other threads.</summary>
    internal abstract bool IsQuick { get; }

    /// <summary>True while another thread is to make the pixels.</summary>
    internal bool IsQueued { get; set; }

    internal override SKImage Pixels
    {
        get
        {
            lock (_gate) return _pixels ??= MakePixels();
        }
    }

    internal override uint GpuId
    {
        get
        {
            if (_gpuId != 0) return _gpuId;
            Prepare();
            _gpuId = _copies == null ? GpuTextures.Upload(Pixels) : GpuTextures.Upload(_copies);
            _pixels?.Dispose();
            _copies?.Dispose();
            (_pixels, _copies) = (null, null);
            return _gpuId;
        }
    }

    /// <summary>Whether the texture is drawn much smaller than it is, and would glitter without copies for that.</summary>
    private protected virtual bool HasSmallerCopies => false;

    /// <summary>Makes everything that the graphics card will get. Any thread may call it.</summary>
    internal void Prepare()
    {
        lock (_gate)
            if (HasSmallerCopies) _copies ??= MakeCopies();
            else _ = Pixels;
    }

    /// <summary>Gives up memory and the graphics card's copy; both come back when they are needed.</summary>
    internal void Forget()
    {
        GpuTextures.Release(_gpuId);
        _gpuId = 0;
        (_pixels, _copies) = (null, null);
    }

    /// <summary>Called on any thread.</summary>
    private protected abstract SKImage MakePixels();

    /// <summary>The copies begin with the picture itself, so pixels that nobody else has asked for are not kept beside them.</summary>
    private SmallerCopies MakeCopies()
    {
        if (_pixels != null) return new SmallerCopies(_pixels);
        using SKImage pixels = MakePixels();
        return new SmallerCopies(pixels);
    }
}
