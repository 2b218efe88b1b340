/*
 * Stands a split stick in a block, bark behind and pale wood in front. A snapped one is shorter,
 * has its broken piece on the ground and ignores Number.
 */
namespace Rendmark.Workshop;

/// <summary>Half a notched stick, upright in a block, with as many red notches as its number.</summary>
public sealed class HalfStick : Model
{
    public int Number = 1;
    public bool IsSnapped;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Walnut;
        b.BlockAt(new(0, 0.14f, 0), new(0.5f, 0.28f, 0.36f));
        float top = IsSnapped ? 0.42f : 0.95f;
        b.Paint = Palette.Bark;
        b.Rod(new(0, 0.28f, 0.05f), new(0, top, 0.05f), 0.065f);
        b.Paint = Palette.Bone;
        b.Block(new(-0.065f, 0.28f, -0.03f), new(0.065f, top, 0.04f), 0.008f);
        if (IsSnapped)
        {
            b.Beam(new(-0.36f, 0.05f, -0.36f), new(0.2f, 0.05f, -0.28f), 0.09f);
            return;
        }
        b.Paint = Palette.Oxblood;
        // Notches run down from the top: three sit at 0.88, 0.81 and 0.74. A tenth, at 0.25, would
        // sink into the block.
        for (int i = 0; i < Number; i++) b.BlockAt(new(0, 0.88f - i * 0.07f, -0.03f), new(0.14f, 0.026f, 0.02f), 0.004f);
        b.Paint = Palette.Parchment;
        b.BlockAt(new(0.14f, 0.29f, -0.08f), new(0.16f, 0.015f, 0.16f), 0.004f);
    }
}
