/*
 * Mirrors posts, gutter and slates across x = 0, and lets both slopes meet at a ridge 0.55 above
 * the eaves.
 */
namespace Rendmark.Workshop;

/// <summary>A slate roof with its gutters, which has left its house and stands on four posts. Its middle is the origin.</summary>
public sealed class LooseRoof : Model
{
    private const float Half = 0.9f, Eaves = 1, Deep = 0.6f;

    public override void Build(MeshBuilder b)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Pine;
            foreach (float z in (ReadOnlySpan<float>)[-Deep, Deep]) b.Beam(new(side * Half, 0, z), new(side * Half, Eaves, z), 0.08f);
            b.Paint = Palette.Brass;
            b.Rod(new(side * (Half + 0.1f), Eaves - 0.04f, -Deep - 0.1f), new(side * (Half + 0.1f), Eaves - 0.04f, Deep + 0.1f), 0.04f);
            for (int row = 0; row <= 10; row++)
            {
                // Eleven rows run from -0.6 to 0.6. Their spacing of 0.12 equals the thickness of
                // the beams, so they close the roof; a change to Deep or the number of rows must
                // keep that.
                float z = (row / 5f - 1) * Deep;
                b.Paint = Palette.Slate.Towards(Palette.Oxblood, 0.4f).Vary(b.Random, 0.15f);
                b.Beam(new(side * (Half + 0.05f), Eaves, z), new(0, Eaves + 0.55f, z), 0.12f);
            }
        }
        b.Paint = Palette.Brick;
        // Centred at ridge height, the chimney starts below the slates and comes out through them.
        b.BlockAt(new(0.35f, Eaves + 0.55f, 0.2f), new(0.2f, 0.45f, 0.2f), 0.015f);
    }
}
