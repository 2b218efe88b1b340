/*
 * Lays two jambs of four blocks, a half circle of nine wedges on top of them and a slab across the
 * foot. The opening is Half wide to either side and round above Spring, so its crown is at 0.43 +
 * 0.72 = 1.15. TopAt gives that curve, a little lowered, to whatever has to fit inside.
 */
namespace Rendmark.Workshop;

/// <summary>The opening that archways, doors and gates share: jambs and a ring of wedge-shaped stones.</summary>
internal static class Arch
{
    public const float Half = 0.43f, Spring = 0.72f;

    private const float Thick = 0.17f;
    /// <summary>
    /// An odd number, so that one stone, number 4, sits across the crown from 80 to 100 degrees.
    /// </summary>
    private const int Stones = 9;

    public static void Build(MeshBuilder b, Paint keystone)
    {
        Paint paint = Palette.Sandstone.Towards(Palette.Masonry, 0.4f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 4; i++)
            {
                float inner = side * Half, outer = side * (Half + (i % 2 == 0 ? 0.2f : 0.16f));
                b.Paint = paint.Vary(b.Random, 0.09f);
                // On the left side outer is less than inner, hence Min and Max to keep the block's
                // corners in order.
                b.Block(new(MathF.Min(inner, outer), i * Spring / 4 + 0.004f, -Thick),
                    new(MathF.Max(inner, outer), (i + 1) * Spring / 4 - 0.004f, Thick),
                    0.024f, 0.004f);
            }
        for (int i = 0; i < Stones; i++)
        {
            bool isKey = i == Stones / 2;
            float from = MathF.PI * i / Stones + 0.008f, to = MathF.PI * (i + 1) / Stones - 0.008f;
            float outer = Half + (isKey ? 0.25f : 0.18f), depth = isKey ? Thick + 0.03f : Thick;
            b.Paint = isKey ? keystone : paint.Vary(b.Random, 0.09f);
            // Corners go front four, then back four, and within each four the inner pair comes
            // before the outer.
            b.Hexahedron(
            [
                At(from, Half, -depth), At(to, Half, -depth), At(from, outer, -depth), At(to, outer, -depth),
                At(from, Half, depth), At(to, Half, depth), At(from, outer, depth), At(to, outer, depth),
            ], 0.022f);
        }
        b.Paint = Palette.Slate;
        b.Block(new(-Half - 0.1f, -0.01f, -Thick - 0.1f), new(Half + 0.1f, 0.035f, Thick + 0.1f), 0.02f);
    }

    /// <summary>The height of the opening at a place across it.</summary>
    public static float TopAt(float x) => Spring + MathF.Sqrt(MathF.Max(0, Half * Half - x * x)) - 0.005f;

    /// <summary>
    /// Angle 0 is the left springing, half a pi the crown and pi the right springing.
    /// </summary>
    private static Vector3 At(float angle, float radius, float z)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector3(-cos * radius, Spring + sin * radius, z);
    }
}
