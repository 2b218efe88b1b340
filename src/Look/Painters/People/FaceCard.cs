using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A plate whose head shows a face up to a leaning cut. Plate, face and light are painted apart, so that the face comes
/// from a pack and the light can come and go.
/// </summary>
/// <param name="Cut">How far down the corner is cut, as a part of the height.</param>
/// <param name="Head">How wide the face is at the top, as a part of the height.</param>
/// <param name="Shift">Moves the figure away from the leaning cut.</param>
public sealed record FaceCard(float Cut, float Head, float Shift)
{
    public static readonly FaceCard Hero = new(0.27f, 0.977f, -0.11f);
    public static readonly FaceCard Enemy = new(0.49f, 1.08f, -0.07f);

    internal SKPath PlateOf(SKRect r) => Shapes.Cut(r, r.Height * Cut);

    /// <summary>Where the cut between the face and the rest begins and ends.</summary>
    internal (SKPoint Top, SKPoint Foot) SeamOf(SKRect r)
    {
        float seam = r.Left + r.Height * Head;
        return (new(seam, r.Top), new(seam - r.Height * Shapes.Lean, r.Bottom));
    }
}
