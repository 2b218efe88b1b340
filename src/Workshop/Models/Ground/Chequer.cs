namespace Rendmark.Workshop;

/// <summary>Black and white marble, one slab for each cell, that is laid on a tile.</summary>
public sealed class Chequer : Model
{
    private const float Groove = 0.045f;

    private static readonly Paint White = new("B8AC94", Grain.Stone, 0.35f, 0.2f) { Gloss = 0.7f };
    private static readonly Paint Black = new("35313C", Grain.Stone, 0.4f, 0.3f) { Gloss = 0.7f };

    /// <summary>Cells along x and z.</summary>
    public Cell Size = new(4, 4);

    public override void Build(MeshBuilder b)
    {
        for (int z = 0; z < Size.Y; z++)
            for (int x = 0; x < Size.X; x++)
            {
                b.Paint = ((x + z) % 2 == 0 ? Black : White).Vary(b.Random, 0.05f);
                b.Block(new(x - 0.5f + Groove, -0.03f, z - 0.5f + Groove), new(x + 0.5f - Groove, 0.006f, z + 0.5f - Groove), 0.012f,
                    top: 4, sides: Sides.NoBottom);
            }
    }
}
