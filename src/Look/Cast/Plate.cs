using SkiaSharp;

namespace Rendmark.Look;

/// <summary>One plate of a mask, in a box of 512.</summary>
internal sealed class Plate(SKPath shape, SKColor color, Make make = Make.Metal)
{
    private const float BorderWidth = 0.034f * 512;

    private readonly Lazy<SKPath> _bordered = new(() => Border.Around(shape, BorderWidth, make == Make.Wire));

    public SKPath Shape => shape;

    public SKColor Color => color;

    public Make Make => make;

    /// <summary>The plate with the border that it throws its shadow from.</summary>
    /// <param name="leastWidth">Small masks need a wider one, or it could not be seen.</param>
    public SKPath WithBorder(float leastWidth) =>
        leastWidth <= BorderWidth ? _bordered.Value : Border.Around(shape, leastWidth, make == Make.Wire);
}
