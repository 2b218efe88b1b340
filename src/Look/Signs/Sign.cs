using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A mark that can be read at 28 pixels: its outline in a box of 512, cut when it is first needed, and its colour.</summary>
public sealed class Sign(string name, SKColor color, Func<SKPath> cut)
{
    private readonly Lazy<SKPath> _outline = new(cut);

    internal Sign(string name, uint color, Func<SKPath> cut) : this(name, new SKColor(0xFF000000 | color), cut) { }

    public string Name => name;

    public SKColor Color => color;

    public SKPath Outline => _outline.Value;

    /// <summary>The outline with its middle at a point.</summary>
    public SKPath OutlineAt(float x, float y, float size) => Outline.At(x - size / 2, y - size / 2, size / 512);
}
