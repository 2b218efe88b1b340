/*
 * Layers a robe, a face, a collar and two held things on one Body. The robe's hem is at 0, so no
 * legs are built. The stature is kept in a variable because Cuts needs the same head measures as
 * the Body. What the hands hold is placed from the Body's hand positions and so moves with the
 * pose.
 */
namespace Rendmark.Workshop;

/// <summary>A crimson robe, a white collar as wide as a wheel, and on it a bald head with every promise cut in.</summary>
internal sealed class StrictKeeper : Character
{
    private static readonly Paint Skin = new("B09478", Grain.Cloth, 0.15f, 0.3f);
    private static readonly Paint Robe = new("842232", Grain.Cloth, 0.3f, 0.55f);
    private static readonly Paint Cut = new("B01828", Grain.Cloth, 0.1f, 0.1f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.29f, 0.54f, -0.16f), LeftHand = new(0.13f, 0.56f, -0.25f), Look = -6 },
        new() { RightHand = new(-0.31f, 0.72f, -0.14f), LeftHand = new(0.24f, 0.62f, -0.28f), Lean = new(0, -0.03f), Look = 12 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var stature = new Stature { Height = 1.04f, Shoulders = 0.15f, Belly = 0.105f, Limbs = 0.045f, Head = new(0.096f, 0.124f, 0.102f) };
        var body = new Body(b, stature, pose);
        body.Torso(Robe);
        body.Coat(Robe, 0, 0.25f, 9, 0.07f);
        body.Patch(Palette.Chalk, new(0, 0.35f, -0.3f), new(0.03f, 0.35f, 0.3f));
        body.Arms(Robe, Skin);
        body.Face(Skin, EyeKind.Living, new(0.016f, 0.038f, 0.03f));
        using (body.OnHead()) Cuts(b, stature.Head);
        b.Paint = Palette.Chalk;
        using (b.At(body.Neck))
            b.Loft(Outline.Round(14), [new(0.08f, -0.06f), new(0.225f, -0.05f), new(0.23f, -0.035f), new(0.06f, 0.022f)], 0.02f);
        // The stick reaches 0.5 below the hand and 0.52 above it, whatever the hand's height: a
        // raised hand lifts it too.
        Gear.HalfStick(b, body.RightHand - new Vector3(0, 0.5f, 0.03f), body.RightHand + new Vector3(-0.03f, 0.52f, -0.03f), 0.03f);
        b.Paint = Cut;
        // The centre is 0.1 below the hand and the radius 0.09, so the top of the ring runs
        // through the fist and the rest hangs.
        b.Ring(body.LeftHand - new Vector3(0, 0.1f, 0.01f), 0.09f, 0.014f, new(0.3f, 0, 1), 12);
    }

    private static void Cuts(MeshBuilder b, Vector3 head)
    {
        // The shell is 0.004 larger than the head on each axis, so the strokes stand just proud of
        // the skin. Within keeps the part of a block that lies inside this shell, which curves the
        // strokes with the skull.
        Solid scalp = Solid.Ellipsoid(Vector3.Zero, head + new Vector3(0.004f));
        for (int i = 0; i < 4; i++)
            b.Carve(scalp.Within(Solid.Block(new(-0.048f + i * 0.032f, 0.1f, -0.045f), new(0.007f, 0.042f, 0.06f), 0.002f)), Cut, 0.006f);
        // The fifth stroke lies across the other four, turned by 22 degrees, as on a tally.
        b.Carve(scalp.Within(Solid.Block(new(0, 0.1f, -0.05f), new(0.075f, 0.042f, 0.007f), 0.002f, new(0, 22, 0))), Cut, 0.006f);
    }
}
