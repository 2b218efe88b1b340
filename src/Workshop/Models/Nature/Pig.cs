/*
 * Carves a sow's body as one melted solid, then lays spots, legs, ears, eyes, a curled tail and a
 * sealed ring of tape on it. The parts are placed by fixed coordinates, so a change to the body
 * means moving them too.
 */
namespace Rendmark.Workshop;

/// <summary>A large spotted sow that looks along x, with the red tape and seal of a witness round her neck.</summary>
public sealed class Pig : Model
{
    private static readonly Paint Pink = new("D09080", Grain.Cloth, 0.15f, 0.3f) { Gloss = 0.3f };

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        Solid body = Solid.Melt(0.06f, Solid.Ellipsoid(new(-0.06f, 0.33f, 0), new(0.34f, 0.22f, 0.22f)),
            Solid.Ball(new(0.27f, 0.36f, 0), 0.16f), Solid.Limb(new(0.34f, 0.33f, 0), new(0.47f, 0.31f, 0), 0.09f, 0.06f));
        b.Carve(body, Pink);
        // An ellipsoid about 0.01 larger than the body is kept only inside two balls, which leaves
        // thin dark patches just above the skin.
        b.Carve(Solid.Ellipsoid(new(-0.06f, 0.33f, 0), new(0.35f, 0.232f, 0.232f)).Within(Solid.Melt(0.02f,
            Solid.Ball(new(-0.2f, 0.5f, -0.12f), 0.11f), Solid.Ball(new(0, 0.55f, 0.08f), 0.08f))), Palette.Cloth("3C3034"), 0.012f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Pink;
            // The legs start at 0.24, inside the belly, so their upper ends are hidden.
            foreach (float x in (ReadOnlySpan<float>)[-0.24f, 0.13f])
                b.Tube([new(x, 0.24f, side * 0.12f), new(x, 0, side * 0.12f)], [0.07f, 0.038f]);
            b.Carve(Solid.Ellipsoid(new(0.33f, 0.49f, side * 0.12f), new(0.09f, 0.022f, 0.06f), new(side * 25, 0, 0)),
                Pink.Towards(Palette.Oxblood, 0.25f), 0.012f);
            b.Carve(Solid.Ball(new(0.395f, 0.41f, side * 0.08f), 0.018f), Palette.Shadow, 0.008f);
        }
        b.Paint = Pink;
        b.Ring(new(-0.43f, 0.42f, 0), 0.04f, 0.012f, Vector3.UnitZ, 9);
        b.Paint = Palette.Cloth("B02C24");
        b.Ring(new(0.18f, 0.35f, 0), 0.19f, 0.024f, Vector3.UnitX);
        // The seal sits at z -0.2, against the outside of the ring, and so is on one side only.
        b.Carve(Solid.Ellipsoid(new(0.19f, 0.26f, -0.2f), new(0.055f, 0.055f, 0.02f)), Palette.Brass, 0.012f);
    }
}
