/*
 * Holds one film frame in main memory and a copy on the graphics card. Write replaces the frame
 * and marks it new; the card gets it when GpuId is next asked for, so of several frames written in
 * between only the last arrives. Clear lets both go, and later use makes them again.
 */
using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Films;

/// <summary>The present picture of a film. It takes memory only between the first picture and <see cref="Clear"/>.</summary>
public sealed unsafe class FilmTexture : Texture
{
    internal const int Columns = 1280, Rows = 720, Bytes = Columns * Rows * 4;

    private static readonly SKImageInfo Format = new(Columns, Rows, SKColorType.Rgba8888, SKAlphaType.Premul);

    private SKBitmap? _picture;
    private uint _gpuId;
    private bool _isNew;

    public override int Width => Columns;

    public override int Height => Rows;

    internal override SKImage Pixels => SKImage.FromBitmap(Picture);

    internal override uint GpuId
    {
        get
        {
            // The first request uploads the whole picture; later ones overwrite that same texture,
            // and only if Write has come since.
            if (_gpuId == 0)
            {
                using SKImage first = Pixels;
                _gpuId = GpuTextures.Upload(first);
            }
            else if (_isNew) Rlgl.UpdateTexture(_gpuId, 0, 0, Columns, Rows, PixelFormat.UncompressedR8G8B8A8, (void*)Picture.GetPixels());
            _isNew = false;
            return _gpuId;
        }
    }

    private SKBitmap Picture => _picture ??= new SKBitmap(Format, SKBitmapAllocFlags.ZeroPixels);

    /// <summary>Makes it transparent.</summary>
    public void Clear()
    {
        GpuTextures.Release(_gpuId);
        _picture?.Dispose();
        (_picture, _gpuId) = (null, 0);
    }

    internal void Write(ReadOnlySpan<byte> rgba)
    {
        // More than Bytes bytes would make CopyTo throw; fewer would leave the end of the old
        // frame.
        rgba.CopyTo(Picture.GetPixelSpan());
        _isNew = true;
        Drawing.Touch();
    }
}
