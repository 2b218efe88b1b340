using SkiaSharp;

namespace Rendmark.Look;

/// <summary>One plate of a mask, in a box of 512.</summary>
internal sealed record Plate(SKPath Shape, SKColor Color, Make Make = Make.Metal);
