/*
 * Build lofts the felt in nine facets, lays a coloured band over it, sets a dark doorway on the -z
 * side, and pushes five poles through the top.
 */
namespace Rendmark.Workshop;

/// <summary>A round tent of felt with a band of colour, its poles standing out at the top.</summary>
public sealed class Tent : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Cloth("9C8C70").Vary(b.Random, 0.12f);
        b.Loft(Outline.Faceted(9), [new(0.48f, 0), new(0.43f, 0.34f), new(0.29f, 0.54f), new(0.07f, 0.66f)]);
        // The colour comes from the seed's parity and takes no number from b.Random.
        b.Paint = Seed % 2 == 0 ? Palette.Teal : Palette.Oxblood;
        // The band runs about 0.015 outside the felt at the same heights. If the felt's profile
        // changes, this one must follow, or the band sinks into it.
        b.Loft(Outline.Faceted(9), [new(0.455f, 0.27f), new(0.442f, 0.345f), new(0.385f, 0.425f)], hasLid: false);
        b.Paint = Palette.Shadow;
        b.Block(new(-0.11f, 0, -0.49f), new(0.11f, 0.33f, -0.3f), 0.03f);
        b.Paint = Palette.Pine;
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 5);
            // Each pole starts 0.05 beyond the axis on the opposite side, so they cross at about
            // 0.65, just under the felt's top at 0.66, and fan out above it.
            b.Rod(new(cos * -0.05f, 0.6f, sin * -0.05f), new(cos * 0.12f, 0.78f, sin * 0.12f), 0.013f, 5);
        }
    }
}
