using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>The grain of the surroundings on the graphics card; even grey, which shows none, where they have none.</summary>
internal sealed unsafe class GrainTexture(DrawingQuality quality) : IDisposable
{
    private readonly uint _grey = MakeGrey();

    public uint IdFor(Surroundings? surroundings)
    {
        if (surroundings?.Grain is not { } grain) return _grey;
        LetRepeat(grain.GpuId);
        // Most of what a slow machine does for a pixel is to look up its grain.
        Rlgl.TextureParameters(grain.GpuId, Rlgl.TEXTURE_MIN_FILTER,
            quality.LightsPixels ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
        return grain.GpuId;
    }

    /// <summary>
    /// Pictures of the interface end at their edges; those on surfaces go on and on. To be called before the texture is
    /// bound, which this undoes.
    /// </summary>
    public static void LetRepeat(uint texture)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_REPEAT);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_REPEAT);
    }

    public void Dispose() => Rlgl.UnloadTexture(_grey);

    private static uint MakeGrey()
    {
        uint pixel = 0x80808080;
        return Rlgl.LoadTexture(&pixel, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
    }
}
