/*
 * Stacks three sandstone blocks, drapes a cloth over the top and front, and adds two candles and
 * two short pieces of wood. The candles stand at the same x and z as the entries in Fires, so move
 * both together.
 */
namespace Rendmark.Workshop;

/// <summary>A draped block with two candles and a split stick.</summary>
public sealed class Altar : Model
{
    public override IReadOnlyList<FireSpot> Fires =>
        [new(new Vector3(-0.27f, 0.68f, 0.06f), 0.07f, 0.6f, 0.35f), new(new Vector3(0.27f, 0.68f, 0.06f), 0.07f, 0.6f, 0.35f)];

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Sandstone;
        b.BlockAt(new(0, 0.05f, 0), new(0.84f, 0.1f, 0.56f), 0.025f, 0.005f);
        b.BlockAt(new(0, 0.26f, 0), new(0.7f, 0.34f, 0.42f), 0.025f, 0.005f);
        b.BlockAt(new(0, 0.45f, 0), new(0.84f, 0.07f, 0.54f), 0.02f, 0.005f, 4);
        b.Paint = Palette.Cloth("B8A77E");
        // The front of the top slab is at -0.27, so the cloth hangs just proud of it.
        b.BlockAt(new(0, 0.34f, -0.272f), new(0.3f, 0.3f, 0.012f), 0.005f);
        b.BlockAt(new(0, 0.49f, 0), new(0.3f, 0.012f, 0.545f), 0.005f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Chalk with { Thin = 0.8f };
            // Candles end at 0.485 + 0.18 = 0.665, just under their flames at 0.68.
            using (b.At(new Vector3(side * 0.27f, 0.485f, 0.06f)))
                b.Loft(Outline.Round(9), [new(0.034f, 0), new(0.03f, 0.17f), new(0.016f, 0.18f)], 0.02f);
            b.Paint = Palette.Pine;
            // The halves lie parallel, 0.08 apart in z and shifted 0.04 in x.
            b.Beam(new(side * 0.02f - 0.11f, 0.51f, -0.06f - side * 0.04f),
                new(side * 0.02f + 0.11f, 0.51f, -0.02f - side * 0.04f), 0.026f);
        }
    }
}
