using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>
/// What is to be painted, and how large. Equal paintings share one picture, so a derived record must hold everything
/// that decides the look in members that compare by value. Painted on any thread.
/// </summary>
/// <param name="Size">The rectangle in layout units.</param>
/// <param name="Scale">Real pixels for one layout unit.</param>
public abstract record Painting(Vector2 Size, float Scale)
{
    /// <summary>How far the painting reaches beyond its rectangle, in layout units.</summary>
    public virtual float Bleed => 0;

    /// <summary>True for what can be painted within a frame, such as a line of text. All else is left to other threads.</summary>
    public virtual bool IsQuick => false;

    /// <summary>Paints in layout units; the rectangle's upper left corner is the origin, and y points down.</summary>
    public abstract void Paint(SKCanvas canvas);
}
