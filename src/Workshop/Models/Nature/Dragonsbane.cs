/*
 * Plants six to a cell, in two rows of three, so the default 5 by 3 cells hold 90. Each plant is a
 * tuft of four leaves with spikes that rise from the same foot, three of them or two in a coarse
 * build.
 */
namespace Rendmark.Workshop;

/// <summary>Rows of violet spikes over dark leaves, two rows to a cell. Its first cell is the origin.</summary>
public sealed class Dragonsbane : Model
{
    private static readonly Paint Bloom = Palette.Cloth("8448C8") with { Glow = 0.12f };
    private static readonly Paint Leaves = Palette.Cloth("30503C");

    public Cell Size = new(5, 3);

    public override void Build(MeshBuilder b)
    {
        // Cells are counted along x first: with five to a row, cell 7 lies at x = 2, z = 1.
        for (int cell = 0; cell < Size.X * Size.Y; cell++)
            foreach (float row in (ReadOnlySpan<float>)[-0.22f, 0.2f])
                foreach (float along in (ReadOnlySpan<float>)[-0.26f, 0, 0.26f])
                    Plant(b, new Vector3(cell % Size.X + along + b.Jitter(0.03f), 0, cell / Size.X + row + b.Jitter(0.03f)));
    }

    private static void Plant(MeshBuilder b, Vector3 foot)
    {
        b.Paint = Leaves.Vary(b.Random, 0.2f);
        for (int leaf = 0; leaf < 4; leaf++)
            b.Leaf(foot + new Vector3(b.Jitter(0.06f), 0.05f, b.Jitter(0.06f)),
                Vector3.Normalize(Vector3.UnitY + b.JitterVector(0.5f)), 0.09f);
        for (int spike = 0; spike < (b.IsCoarse ? 2 : 3); spike++)
        {
            var reach = new Vector3(b.Jitter(0.08f), 0.26f + b.Jitter(0.06f), b.Jitter(0.08f));
            b.Paint = Bloom.Vary(b.Random, 0.22f);
            // The lower third stays a bare stem, then the spike swells to its widest halfway up
            // and tapers to the tip. A reach of 0.26 swells between 0.09 and 0.13.
            b.Tube([foot, foot + reach * 0.35f, foot + reach * 0.5f, foot + reach], [0.006f, 0.008f, 0.034f, 0.006f], 4);
        }
    }
}
