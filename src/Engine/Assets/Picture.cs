using SkiaSharp;

namespace Rendmark.Engine.Assets;

/// <summary>A picture from a PNG, JPEG or WebP file; it serves wherever a sprite or a texture is asked for.</summary>
public sealed class Picture : PixelTexture
{
    private const int MostQuickPixels = 256 * 256;
    private const int LeastScreenPixels = 1600 * 900;
    private const int ScreenWidth = 1920;
    private const int MostScreenPixels = 3840 * 2160;

    /// <summary>As a rule a picture's size stands within these bytes.</summary>
    private const int StartLength = 4096;

    private readonly Func<byte[]> _readFile;

    private Picture(Func<byte[]> readFile, SKImageInfo info)
    {
        _readFile = readFile;
        Width = info.Width;
        Height = info.Height;
        IsOpaque = info.AlphaType == SKAlphaType.Opaque;
    }

    public override int Width { get; }

    public override int Height { get; }

    internal override bool IsOpaque { get; }

    internal override bool IsQuick => Width * Height <= MostQuickPixels;

    // Pictures that fill the screen or reach across it are never drawn so small, and making the copies would hold up the
    // first frame. One that is larger than any screen is there to be zoomed out of.
    private protected override bool HasSmallerCopies =>
        Width * Height > MostScreenPixels || Width * Height < LeastScreenPixels && Width < ScreenWidth;

    /// <summary>Reads a picture file; null when the bytes are none. The pixels are unpacked when they are needed.</summary>
    public static Picture? Read(byte[] file) => Read(file, () => file);

    /// <summary>Like the other, but leaves the file where it is until its pixels are needed.</summary>
    internal static Picture? Read(AssetFile file) => Read(file.ReadStart(StartLength), file.Read) ?? Read(file.Read(), file.Read);

    private static Picture? Read(byte[] file, Func<byte[]> readAgain)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return codec == null ? null : new Picture(readAgain, codec.Info);
    }

    private protected override void MakePixels(SKPixmap memory)
    {
        if (TryUnpack(memory)) return;
        memory.Erase(SKColors.Transparent);
    }

    /// <summary>False when the file has been damaged since it was found to be a picture.</summary>
    private bool TryUnpack(SKPixmap memory)
    {
        try
        {
            using var data = SKData.CreateCopy(_readFile());
            using var codec = SKCodec.Create(data);
            return codec?.GetPixels(memory.Info, memory.GetPixels()) is SKCodecResult.Success or SKCodecResult.IncompleteInput;
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Exception(error, this);
            return false;
        }
    }
}
