/*
 * Builds a bulging barrel from eleven staves in two halves, a sunken lid and four iron hoops. The
 * bulge is written down twice, as the radii passed to Stave and as the formula for the hoops, so
 * the two must be changed together.
 */
namespace Rendmark.Workshop;

/// <summary>A barrel of staves and hoops.</summary>
public sealed class Barrel : Model
{
    private const float Height = 0.5f;

    public override void Build(MeshBuilder b)
    {
        const int staves = 11;
        b.GrainSize = 1.1f;
        for (int i = 0; i < staves; i++)
        {
            // A stave takes up 2π / 11, about 0.571 radians, less 0.02 at either side, which
            // leaves a dark seam between neighbours.
            float from = i * MathF.Tau / staves + 0.02f, to = (i + 1) * MathF.Tau / staves - 0.02f;
            b.Paint = Palette.Oak.Vary(b.Random, 0.13f);
            Stave(b, from, to, 0, Height / 2, 0.155f, 0.195f);
            Stave(b, from, to, Height / 2, Height, 0.195f, 0.155f);
        }
        b.Paint = Palette.Oak;
        // The lid's radius of 0.135 goes just into the staves, whose inner side is near 0.13 at
        // that height.
        b.Loft(Outline.Round(14), [new(0.135f, Height - 0.05f), new(0.135f, Height - 0.03f)]);
        b.Paint = Palette.Iron;
        foreach (float y in (ReadOnlySpan<float>)[0.08f, 0.2f, Height - 0.2f, Height - 0.08f])
        {
            // This is the stave's outer radius plus 0.008. At y 0.08 the bracket is 0.32, giving
            // 0.176 against the wood's 0.168.
            float radius = 0.163f + 0.04f * (1 - MathF.Abs(y / Height * 2 - 1));
            b.Loft(Outline.Round(14),
                [new(radius - 0.01f, y - 0.018f), new(radius, y - 0.012f), new(radius, y + 0.012f), new(radius - 0.01f, y + 0.018f)],
                0.02f, hasLid: false);
        }
    }

    private static void Stave(MeshBuilder b, float from, float to, float low, float high, float radiusLow, float radiusHigh)
    {
        const float thick = 0.03f;
        // Corners go from inner to outer, then low to high, then from one angle to the other.
        // Hexahedron takes them by position, so keep this order.
        b.Hexahedron(
        [
            At(from, radiusLow - thick, low), At(from, radiusLow, low), At(from, radiusHigh - thick, high), At(from, radiusHigh, high),
            At(to, radiusLow - thick, low), At(to, radiusLow, low), At(to, radiusHigh - thick, high), At(to, radiusHigh, high),
        ], 0.008f);

        static Vector3 At(float angle, float radius, float height)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            return new Vector3(cos * radius, height, sin * radius);
        }
    }
}
