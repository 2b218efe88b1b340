/*
 * Supplies the plant parts of a Hedge figure: a wood paint, leafy bushes, a ruff of leaves for a
 * head and dots to strew over a bush. Bush and Dots take a centre and radii, and the same pair
 * given to both puts the dots on that bush's surface. Ruff works around the origin, so its caller
 * opens a place at the head first.
 */
namespace Rendmark.Workshop;

/// <summary>What the Hedge's gardeners are grown from.</summary>
internal static class Hedge
{
    public static readonly Paint Wood = new("94724A", Grain.Wood, 0.7f, 0.4f);

    private static readonly Paint Shade = new("27401F", Grain.Cloth, 0.3f) { Thin = 0.3f };
    private static readonly Paint Green = new("62903A", Grain.Cloth, 0.3f) { Thin = 0.4f };

    public static void Bush(MeshBuilder b, Vector3 center, Vector3 radii, int leaves) =>
        b.LeafBall(center, radii, leaves, 0.055f, Shade, Green);

    /// <summary>Long leaves that stand around a face; its middle is the origin.</summary>
    public static void Ruff(MeshBuilder b, float reach)
    {
        const int leaves = 13;
        for (int i = 0; i < leaves; i++)
        {
            // Steps of 22 degrees from -132 to 132, with leaf 6 upright at 0; the 96 degrees below
            // the chin stay open. Odd leaves lean further back and are darker, which sets two rows
            // apart.
            float turn = -132 + 264f * i / (leaves - 1);
            (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
            using (b.Along(new(sin * 0.07f, cos * 0.08f, 0.01f), new(sin, cos, 0.25f + i % 2 * 0.3f)))
                b.Carve(Solid.Ellipsoid(new(0, reach / 2, 0), new(0.04f, reach * 0.6f, 0.018f)),
                    Green.Towards(Shade, i % 2 * 0.45f), 0.014f);
        }
        Bush(b, new(0, 0.02f, 0.07f), new(0.11f, 0.12f, 0.08f), 40);
    }

    /// <summary>Berries or blossom, spread over the upper half of a bush.</summary>
    public static void Dots(MeshBuilder b, Vector3 center, Vector3 radii, int count, float size, Paint paint)
    {
        b.Paint = paint;
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            // The height on a unit sphere goes from -0.2 to just under 0.7, so the root is always
            // real; with 16 dots the last is at 0.64. Each dot turns about 137.5 degrees on from
            // the one before, so they do not line up, and 1.06 lifts them just clear of the
            // leaves.
            float up = -0.2f + 0.9f * i / count, away = MathF.Sqrt(1 - up * up);
            b.Rock(center + new Vector3(sin * away, up, cos * away) * radii * 1.06f, new Vector3(size), 12, 4, 1, 0);
        }
    }
}
