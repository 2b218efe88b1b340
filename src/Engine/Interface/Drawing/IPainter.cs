using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Paints one kind of part: a slate panel, a button, a mask. Called on any thread, also several at once.</summary>
public interface IPainter
{
    /// <summary>How far shadow and glow reach beyond the part's rectangle, in layout units.</summary>
    float Bleed { get; }

    /// <summary>The share of the real pixels that the part needs; less than 1 for what has nothing sharp in it.</summary>
    float Sharpness => 1;

    /// <summary>Paints in layout units; the rectangle's upper left corner is the origin, and y points down.</summary>
    void Paint(SKCanvas canvas, PaintJob job);
}
