/*
 * Builds a seated figure in one pass: first the chair in its own scaled frame, then a Body in a
 * frame lowered by 0.07, with legs carved here instead of by Body.Legs. The pose reaches the
 * figure through Body alone, so the lap and the slippers stay put when the pose changes. The cap
 * is carved inside OnHead, which ties it to the head.
 */
namespace Rendmark.Workshop;

/// <summary>Died in his house and sees no reason to leave: a nightcap, and the armchair that he walks about in.</summary>
internal sealed class SittingTenant : Character
{
    private static readonly Paint Skin = new("808A8F", Grain.Cloth, 0.25f, 0.4f);
    private static readonly Paint Gown = new("45577A", Grain.Cloth, 0.4f, 0.55f);
    private static readonly Paint Cap = new("8296B0", Grain.Cloth, 0.35f, 0.4f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.27f, 0.48f, -0.17f), LeftHand = new(0.27f, 0.48f, -0.17f), Look = 8 },
        new() { RightHand = new(-0.25f, 0.74f, -0.24f), LeftHand = new(0.27f, 0.48f, -0.17f), Look = -12 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using (b.At(new Vector3(0, 0.03f, 0.06f), 0, 1.12f)) Chair.Upholstered(b, Palette.Cloth("6E2C28"), 0.023f);
        using IDisposable place = b.At(new Vector3(0, -0.07f, 0.02f));
        var body = new Body(b, new Stature { Shoulders = 0.155f, Belly = 0.13f, Limbs = 0.048f, Head = new(0.1f, 0.12f, 0.104f) }, pose);
        body.Torso(Gown);
        // He sits: the gown lies over his knees and hangs down to his slippers.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Heights count in the lowered frame: a slipper centred at 0.11 - 0.07 = 0.04, with a
            // half height of 0.036, ends just above the floor. If the drop changes, these must
            // change too.
            Vector3 hip = new(side * 0.075f, 0.43f, 0), knee = new(side * 0.1f, 0.42f, -0.25f), foot = new(side * 0.1f, 0.11f, -0.28f);
            b.Carve(Solid.Melt(0.04f, Solid.Limb(hip, knee, 0.085f, 0.07f),
                Solid.Limb(knee, foot + new Vector3(0, 0.08f, 0.01f), 0.07f, 0.085f)), Gown, 0.021f);
            b.Carve(Solid.Ellipsoid(foot, new(0.05f, 0.036f, 0.085f)), Palette.Oxblood, 0.015f);
        }
        body.Arms(Gown, Skin);
        body.Face(Skin, EyeKind.Owing, new(0.021f, 0.034f, 0.026f));
        using (body.OnHead())
            b.Carve(Solid.Melt(0.03f, Solid.Ellipsoid(new(0, 0.062f, 0.008f), new(0.116f, 0.068f, 0.116f)),
                Solid.Limb(new(0.02f, 0.12f, 0.01f), new(0.13f, 0.13f, 0.02f), 0.062f, 0.032f),
                Solid.Limb(new(0.13f, 0.13f, 0.02f), new(0.175f, 0.03f, 0), 0.032f, 0.018f),
                Solid.Ring(new(0, 0.035f, 0), 0.106f, 0.021f, new(6, 0, 0))), Cap, 0.013f);
        // The bobble needs a carve of its own for its paint. Its centre lies about 0.036 from the
        // tip of the cap, less than both radii together (0.018 + 0.036), so the two touch.
        using (body.OnHead()) b.Carve(Solid.Ball(new(0.18f, -0.005f, -0.005f), 0.036f), Palette.Chalk, 0.012f);
    }
}
