/*
 * Stacks Count bags, each with a tied end, in layers of three.
 */
namespace Rendmark.Workshop;

/// <summary>Sandbags that lie along z, three to a layer.</summary>
public sealed class Sandbags : Model
{
    public int Count = 1;

    public override void Build(MeshBuilder b)
    {
        for (int bag = 0; bag < Count; bag++)
        {
            // Odd layers shift by 0.4 of a bag to bridge the joints: bag 4 lies in layer 1 at z
            // 0.42.
            int layer = bag / 3;
            using IDisposable place = b.At(new Vector3(0, 0.07f + layer * 0.12f, (bag % 3 + layer % 2 * 0.4f) * 0.3f), b.Jitter(12));
            b.Carve(Solid.Melt(0.03f, Solid.Block(Vector3.Zero, new(0.19f, 0.065f, 0.13f), 0.06f),
                Solid.Limb(new(0.19f, 0, 0), new(0.27f, 0.01f, 0), 0.02f, 0.04f)), Palette.Cloth("B8A478").Vary(b.Random, 0.12f), 0.028f);
        }
    }
}
