/*
 * Builds the Hedgeward from a Body and the parts in Hedge: a bush for a skirt, bark for torso and
 * arms, and a wooden face ringed by a ruff. Ruff, haws and wren are made inside the head's place
 * and turn with it. The shears come last, outside that place, and are worked out from where both
 * hands are, so a new pose needs no change to them.
 */
namespace Rendmark.Workshop;

/// <summary>The gardener that the Hedge grew: a bark face in leaves, red haws, great shears, and a wren on top.</summary>
internal sealed class Hedgeward : Character
{
    private static readonly Paint Haw = new("B82A1C", Grain.Cloth, 0.1f) { Gloss = 0.8f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.09f, 0.46f, -0.24f), LeftHand = new(0.09f, 0.46f, -0.24f), Look = 8 },
        new() { RightHand = new(-0.12f, 0.6f, -0.24f), LeftHand = new(0.12f, 0.6f, -0.24f), Lean = new(0, -0.04f), Look = -14 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.15f, Belly = 0.1f, Limbs = 0.04f, Head = new(0.09f, 0.122f, 0.1f) }, pose);
        // Shared by Bush and Dots, so that the haws sit on this bush. It spans heights from -0.02
        // to 0.54 and stands in for legs, which are not built.
        Vector3 skirt = new(0, 0.26f, 0.02f), radii = new(0.25f, 0.28f, 0.22f);
        Hedge.Bush(b, skirt, radii, 190);
        Hedge.Dots(b, skirt, radii, 16, 0.026f, Haw);
        body.Torso(Palette.Bark);
        body.Arms(Palette.Bark, Hedge.Wood);
        body.Face(Hedge.Wood, EyeKind.Made, new(0.018f, 0.04f, 0.034f));
        using (body.OnHead())
        {
            Hedge.Ruff(b, 0.14f);
            Hedge.Dots(b, new(0, 0, 0.03f), new(0.17f, 0.17f, 0.1f), 7, 0.022f, Haw);
            Wren(b, new(0.03f, 0.2f, -0.02f));
        }
        Shears(b, body.RightHand, body.LeftHand);
    }

    private static void Wren(MeshBuilder b, Vector3 at)
    {
        // The bird looks towards -x, with its beak on that side and its tail cocked up at +x. One
        // Melt joins the four solids, so no seams show between them.
        b.Carve(Solid.Melt(0.015f, Solid.Ellipsoid(at, new(0.05f, 0.038f, 0.036f)), Solid.Ball(at + new Vector3(-0.04f, 0.03f, 0), 0.026f),
            Solid.Limb(at, at + new Vector3(0.07f, 0.07f, 0), 0.02f, 0.01f),
            Solid.Limb(at + new Vector3(-0.05f, 0.03f, 0), at + new Vector3(-0.092f, 0.032f, 0), 0.01f, 0.003f)), Palette.Ochre, 0.009f);
    }

    private static void Shears(MeshBuilder b, Vector3 right, Vector3 left)
    {
        // The rivet lies above and in front of the point midway between the hands. Hands at
        // (-0.09, 0.46, -0.24) and (0.09, 0.46, -0.24) put it at (0, 0.55, -0.32).
        Vector3 pivot = (right + left) / 2 + new Vector3(0, 0.09f, -0.08f);
        foreach (Vector3 hand in (ReadOnlySpan<Vector3>)[right, left])
        {
            Gear.Shaft(b, hand, pivot - hand, Vector3.Distance(pivot, hand), 0.06f, 0.018f, Palette.Oxblood);
            // The blade goes on from the pivot in the line of its own handle, so the right hand's
            // blade ends up on the left and the two cross.
            using (b.Along(pivot, pivot - hand)) Gear.Blade(b, 0.3f, 0.05f, 0.012f);
        }
        b.Carve(Solid.Ball(pivot, 0.03f), Palette.Brass, 0.012f);
    }
}
