/*
 * Builds either a field of separate stalks or a single rick, as IsRick chooses; a rick ignores
 * Size. Stalks scatter around the middle of each cell, and a coarse build gets 26 to a cell
 * instead of 44.
 */
namespace Rendmark.Workshop;

/// <summary>Ripe barley in a clump on each cell, or one rick of it. Its first cell is the origin.</summary>
public sealed class Barley : Model
{
    private static readonly Paint Straw = Palette.Cloth("C8A044");

    public Cell Size = new(1, 1);
    public bool IsRick;

    public override void Build(MeshBuilder b)
    {
        // Cells are counted along x first: with Size (3, 2), cell 4 stands at x = 1, z = 1.
        if (IsRick) Rick(b);
        else
            for (int cell = 0; cell < Size.X * Size.Y; cell++)
                for (int stalk = 0; stalk < (b.IsCoarse ? 26 : 44); stalk++)
                    Stalk(b, new Vector3(cell % Size.X + b.Jitter(0.36f), 0, cell / Size.X + b.Jitter(0.33f)));
    }

    private static void Rick(MeshBuilder b)
    {
        b.Paint = Straw with { Grain = Grain.Wood, Contrast = 0.8f };
        b.Loft(Outline.Round(12), [new(0.32f, 0), new(0.4f, 0.42f)]);
        b.Paint = b.Paint.Towards(Palette.Rope, 0.5f);
        // The cap begins at 0.4, a little below the body's top at 0.42, so that no gap opens
        // between them.
        b.Loft(Outline.Round(12), [new(0.46f, 0.4f), new(0.24f, 0.68f), new(0.03f, 0.9f)]);
    }

    private static void Stalk(MeshBuilder b, Vector3 foot)
    {
        Vector3 neck = foot + new Vector3(0.05f + b.Jitter(0.03f), 0.2f + b.Jitter(0.04f), b.Jitter(0.03f));
        b.Paint = Straw.Vary(b.Random, 0.18f);
        b.Tube([foot, neck, neck + new Vector3(0.03f, 0.04f, 0), neck + new Vector3(0.11f, 0.08f, 0)], [0.009f, 0.008f, 0.026f, 0.006f], 3);
    }
}
