/*
 * Builds a tall, thin man in a long coat, with a stick in one hand and a folded swan on a brass
 * dish in the other. Sculpt lets Body carve the person from stature and pose; Coat must come
 * before the two Patch calls, which cut their shapes from the coat that Body remembers. Stick and
 * dish are placed from Body's hand positions, so they follow the pose.
 */
namespace Rendmark.Workshop;

/// <summary>The guest who never left: an old violet coat, closed eyes, and a napkin folded into a swan.</summary>
internal sealed class AumeryLisle : Character
{
    private static readonly Paint Skin = new("B0AAA4", Grain.Cloth, 0.15f, 0.3f);
    private static readonly Paint Coat = new("663C84", Grain.Cloth, 0.4f, 0.55f);
    private static readonly Paint Linen = new("D4CEC4", Grain.Cloth, 0.2f, 0.2f) { Thin = 0.3f };

    /// <summary>
    /// Hands are written for a height of 1 and Body multiplies them by 1.14, so a right hand at
    /// 0.46 ends at 0.524; feet are used unscaled.
    /// </summary>
    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.28f, 0.46f, -0.12f), LeftHand = new(0.25f, 0.55f, -0.2f), RightFoot = new(-0.06f, 0, -0.06f),
            LeftFoot = new(0.07f, 0, 0.03f), Look = -10 },
        new() { RightHand = new(-0.32f, 0.52f, -0.1f), LeftHand = new(0.2f, 0.62f, -0.25f), Lean = new(0, -0.06f), Look = -16 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var stature = new Stature { Height = 1.14f, Shoulders = 0.16f, Belly = 0.105f, Limbs = 0.042f, Head = new(0.09f, 0.126f, 0.1f) };
        var body = new Body(b, stature, pose);
        body.Legs(Linen, Palette.Coal);
        body.Torso(Coat);
        body.Coat(Coat, 0.14f, 0.27f, 9, 0.1f);
        body.Patch(Palette.Brass, new(0, 0.45f, -0.3f), new(0.05f, 0.4f, 0.3f));
        // A thickness of 0.022 against the default 0.007 lifts this diamond above the brass strip
        // that it crosses.
        body.Patch(Linen, body.Neck - new Vector3(0, 0.04f, 0.2f), new(0.055f, 0.055f, 0.2f), 45, 0.022f);
        body.Arms(Coat, Skin);
        body.Face(Skin, EyeKind.Living, new(0.016f, 0.042f, 0.036f));
        // The lids reach 0.017 forward, past the 0.01 of the eyes that Face has already carved.
        body.Eyelids(Skin.Towards(Coat, 0.2f));
        body.Hair(Linen, 0.02f);
        using (body.OnHead()) b.Carve(Solid.Limb(new(0, -0.02f, 0.11f), new(0, -0.2f, 0.15f), 0.04f, 0.018f), Linen, 0.014f);
        Gear.Shaft(b, body.RightHand, Vector3.UnitY, 0.05f, body.RightHand.Y, 0.013f, Palette.Coal);
        b.Carve(Solid.Ball(body.RightHand + new Vector3(0, 0.06f, 0), 0.03f), Palette.Brass, 0.011f);
        // The hand is a ball of radius 0.042 * 0.86 = 0.036, so a lift of 0.04 sets the dish just
        // on top of it.
        using (b.At(body.LeftHand + new Vector3(0, 0.04f, -0.03f))) Swan(b);
    }

    private static void Swan(MeshBuilder b)
    {
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(18), [new(0.08f, 0), new(0.16f, 0.014f), new(0.155f, 0.022f), new(0.11f, 0.014f)], 0.02f);
        b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(new(0, 0.06f, 0), new(0.1f, 0.05f, 0.06f)),
            Solid.Ellipsoid(new(0.04f, 0.11f, 0.055f), new(0.1f, 0.05f, 0.016f), new(20, 0, 35)),
            Solid.Ellipsoid(new(0.04f, 0.11f, -0.055f), new(0.1f, 0.05f, 0.016f), new(-20, 0, 35))), Linen, 0.012f);
        b.Paint = Linen;
        b.Tube([new(-0.06f, 0.07f, 0), new(-0.1f, 0.12f, 0), new(-0.07f, 0.19f, 0), new(-0.075f, 0.245f, 0), new(-0.115f, 0.25f, 0),
            new(-0.16f, 0.21f, 0)], [0.032f, 0.024f, 0.018f, 0.02f, 0.022f, 0.003f]);
    }
}
