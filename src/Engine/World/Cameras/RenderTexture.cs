using SkiaSharp;

namespace Rendmark.Engine.World;

/// <summary>A texture that a camera draws: the animated figure in a dialog.</summary>
public sealed class RenderTexture : Texture
{
    [Saved] private int _width = 512;
    [Saved] private int _height = 512;

    private CardTarget? _card;

    public RenderTexture() { }

    public RenderTexture(int width, int height) => (_width, _height) = (width, height);

    public override int Width => _width;

    public override int Height => _height;

    internal override uint GpuId => Card.Texture;

    internal override SKImage? Pixels => null;

    /// <summary>Only for the window's thread.</summary>
    internal CardTarget Card => _card ??= new CardTarget(_width, _height, hasDepth: true);

    /// <summary>Makes all of it transparent; whatever is drawn at the moment goes on where it was.</summary>
    public void Clear()
    {
        if (Window.IsOpen) Card.Clear();
    }
}
