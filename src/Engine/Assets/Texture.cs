using SkiaSharp;

namespace Rendmark.Engine.Assets;

/// <summary>Pixels that can be drawn: a picture from a file, a painted part, or what a camera sees.</summary>
public abstract class Texture : Asset
{
    public abstract int Width { get; }

    public abstract int Height { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>True when nothing can be seen through it.</summary>
    internal virtual bool IsOpaque => false;

    /// <summary>The number by which the graphics card knows the texture. Only asked for on the window's thread.</summary>
    internal abstract uint GpuId { get; }

    /// <summary>The pixels for drawing without a window; null while only a graphics card has them.</summary>
    internal abstract SKImage? Pixels { get; }
}
