/*
 * Lays the barn out around the origin: boards at positive z, posts and hanging bunches at negative
 * z, then the two roof slopes, and last the kiln that rises through them. Shapes take the paint
 * set before them, so the order of paint and shape matters.
 */
namespace Rendmark.Workshop;

/// <summary>An open barn two cells wide, hung with bunches of dragonsbane, under the tall cone and white cowl of its kiln.</summary>
public sealed class DryingBarn : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.WetWood;
        // Ten boards, each 0.18 wide and 0.19 apart, leave slits of 0.01 between them.
        for (float x = -0.95f; x < 0.9f; x += 0.19f) b.Block(new(x, 0, 0.3f), new(x + 0.18f, 0.95f, 0.38f), 0.01f);
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[-0.92f, 0, 0.92f]) b.Beam(new(x, 0, -0.38f), new(x, 0.95f, -0.38f), 0.08f);
        foreach (float y in (ReadOnlySpan<float>)[0.48f, 0.84f])
        {
            b.Paint = Palette.Oak;
            b.Beam(new(-0.95f, y, -0.4f), new(0.95f, y, -0.4f), 0.04f);
            for (float x = -0.8f; x < 0.85f; x += 0.145f)
            {
                b.Paint = Palette.Cloth("7C48B0").Vary(b.Random, 0.2f);
                b.Tube([new(x, y, -0.44f), new(x, y - 0.18f, -0.44f), new(x, y - 0.28f, -0.44f)], [0.012f, 0.062f, 0.02f], 6);
            }
        }
        for (float x = -1; x < 1.05f; x += 0.125f)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                b.Paint = Palette.Brick.Vary(b.Random, 0.14f);
                // Both slopes end at z = 0 for the same x, so the two beams of a pair meet at the
                // ridge.
                b.Beam(new(x, 0.98f, side * 0.42f), new(x, 1.24f, 0), 0.12f);
            }
        b.Paint = Palette.Slate;
        b.Loft(Outline.Round(10), [new(0.42f, 1.05f), new(0.11f, 1.75f)]);
        b.Paint = Palette.Chalk;
        b.Tube([new(0, 1.7f, 0), new(0.02f, 1.88f, 0), new(0.12f, 2.02f, 0)], [0.13f, 0.12f, 0.04f]);
        b.Beam(new(0, 1.85f, 0), new(0.45f, 1.85f, 0), 0.035f);
    }
}
