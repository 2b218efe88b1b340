/*
 * Builds a plate, a dark pudding with a pale cap, plums around its side and a sprig on top, and
 * reports one fire just above the sprig. The carved solids take their paint as an argument, so
 * only the plate uses the builder's current paint.
 */
namespace Rendmark.Workshop;

/// <summary>A plum pudding the size of a head, alight, with a sprig on top. It has kept for two hundred years.</summary>
public sealed class PlumPudding : Model
{
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0, 0.42f, 0), 0.13f, 0.8f, 0.55f)];

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Steel;
        b.Loft(Outline.Round(20), [new(0.2f, 0), new(0.32f, 0.03f), new(0.29f, 0.03f), new(0.2f, 0.015f)], 0.01f);
        Paint crust = Palette.Leather.Towards(Palette.Char, 0.4f) with { Gloss = 0.8f };
        b.Carve(Solid.Ellipsoid(new(0, 0.2f, 0), new(0.22f, 0.19f, 0.22f)), crust, 0.02f);
        b.Carve(Solid.Ellipsoid(new(0, 0.33f, 0), new(0.15f, 0.06f, 0.15f)), Palette.Chalk with { Gloss = 0.6f }, 0.015f);
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // Solves the pudding's ellipse for its radius at height up, with 0.21 for 0.22 so that
            // plums sit slightly sunk. The first, at 0.1, gets about 0.179. Max keeps the root
            // real if up leaves the ellipse.
            float up = 0.1f + i * 0.014f, reach = 0.21f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((up - 0.2f) / 0.19f, 2)));
            b.Carve(Solid.Ball(new(cos * reach, up, sin * reach), 0.022f), Palette.Oxblood with { Gloss = 0.9f }, 0.01f);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Carve(Solid.Ellipsoid(new(side * 0.07f, 0.4f, 0), new(0.075f, 0.014f, 0.035f), new(0, side * 20, side * 18)),
                Palette.Cloth("3C7A34"), 0.01f);
        b.Carve(Solid.Ball(new(0, 0.405f, -0.02f), 0.026f), Palette.Cloth("D03424") with { Gloss = 0.9f }, 0.009f);
    }
}
