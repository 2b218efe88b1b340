using SkiaSharp;

namespace Rendmark.Engine.Assets;

/// <summary>A picture from a PNG, JPEG or WebP file; it serves wherever a sprite or a texture is asked for.</summary>
public sealed class Picture : PixelTexture
{
    private const int MostQuickPixels = 256 * 256;
    private const int LeastScreenPixels = 1600 * 900;
    private const int MostScreenPixels = 3840 * 2160;

    private readonly byte[] _file;

    private Picture(byte[] file, SKImageInfo info)
    {
        _file = file;
        Width = info.Width;
        Height = info.Height;
    }

    public override int Width { get; }

    public override int Height { get; }

    internal override bool IsQuick => Width * Height <= MostQuickPixels;

    // Pictures that fill the screen are never drawn so small, and making the copies would hold up the first frame.
    // One that is larger than any screen is there to be zoomed out of.
    private protected override bool HasSmallerCopies => Width * Height is < LeastScreenPixels or > MostScreenPixels;

    /// <summary>Reads a picture file; null when the bytes are none. The pixels are unpacked when they are needed.</summary>
    public static Picture? Read(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return codec == null ? null : new Picture(file, codec.Info);
    }

    private protected override SKImage MakePixels()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = SKBitmap.Decode(_file, info) ?? new SKBitmap(info);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}
