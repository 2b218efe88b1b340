using SkiaSharp;

namespace Rendmark.Look;

/// <summary>One half of the split stick.</summary>
/// <param name="Side">1 for the left one, -1 for the right one.</param>
/// <param name="Knots">How far down each of its knots sits.</param>
/// <param name="Bark">From the light into the dark, and the sky's edge at the end.</param>
internal sealed record HazelHalf(int Side, float[] Knots, SKColor[] Bark);
