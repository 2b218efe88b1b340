/*
 * Builds a rounded cube standing on the floor and lays flat round pips on its five visible faces.
 * The patterns in Pips are turned into each face's own plane by two axes worked out from its
 * normal.
 */
namespace Rendmark.Workshop;

/// <summary>One of the players' dice, left beside the board.</summary>
public sealed class Die : Model
{
    private const float Size = 0.46f;

    /// <summary>
    /// The pattern for n pips is at index n - 1. Coordinates are -1, 0 or 1, scaled by a quarter of
    /// Size when placed.
    /// </summary>
    private static readonly Vector2[][] Pips =
    [
        [new(0, 0)],
        [new(-1, -1), new(1, 1)],
        [new(-1, -1), new(0, 0), new(1, 1)],
        [new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)],
        [new(-1, -1), new(-1, 1), new(0, 0), new(1, -1), new(1, 1)],
        [new(-1, -1), new(-1, 0), new(-1, 1), new(1, -1), new(1, 0), new(1, 1)],
    ];

    public Color Color = new(0.42f, 0.14f, 0.12f);

    public override void Build(MeshBuilder b)
    {
        // The grey is a placeholder that Color replaces below; the edges are made 1.4 times as
        // bright.
        b.Paint = new Paint("808080", Grain.Cloth, 0.2f, 0.5f)
        {
            Gloss = 0.7f,
            Color = new(Color.R, Color.G, Color.B),
            Edge = new Vector3(Color.R, Color.G, Color.B) * 1.4f
        };
        b.Block(new(-Size / 2, 0, -Size / 2), new(Size / 2, Size, Size / 2), Size * 0.12f);
        b.Paint = new Paint("E0CFA4", Grain.Cloth, 0.1f);
        (Vector3 Normal, int Pips)[] faces = [(Vector3.UnitY, 5), (-Vector3.UnitZ, 3), (Vector3.UnitX, 6), (Vector3.UnitZ, 4),
            (-Vector3.UnitX, 1)];
        // The bottom is left out as it lies on the floor. Opposite sides add up to seven, 3 with 4
        // and 6 with 1, so the hidden face would be 2.
        foreach ((Vector3 normal, int pips) in faces)
        {
            // The side axis must not be parallel to the normal, or the cross product would be
            // zero. So the top uses x and the upright faces use y.
            Vector3 side = MathF.Abs(normal.Y) > 0.5f ? Vector3.UnitX : Vector3.UnitY, other = Vector3.Cross(normal, side);
            foreach (Vector2 pip in Pips[pips - 1])
                using (b.Along(new Vector3(0, Size / 2, 0) + normal * Size / 2 + (side * pip.X + other * pip.Y) * Size * 0.25f, normal))
                    b.Loft(Outline.Round(10), [new(Size * 0.085f, -0.002f), new(Size * 0.075f, 0.004f)], 0.001f);
        }
    }
}
