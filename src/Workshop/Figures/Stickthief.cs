/*
 * Dresses a Body in layers and then adds the gear that hangs on it. Sculpt creates the Body from
 * the stature and the pose, and the later steps ask it for the head's frame, the chest and the
 * right hand, so hat, bundle and sickle follow the pose. Carve is handed its paint, while Loft and
 * Ring use b.Paint, which the helpers set just before those calls and do not restore.
 */
namespace Rendmark.Workshop;

/// <summary>A farmer without a farm: a wide straw hat, a kerchief over the face and a bundle of other people's promises.</summary>
internal sealed class Stickthief : Character
{
    private static readonly Paint Skin = new("8E5E3C", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Jerkin = new("6E3823", Grain.Cloth, 0.4f, 0.55f);
    private static readonly Paint Straw = new("9C7A34", Grain.Wood, 0.8f, 0.4f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.3f, 0.5f, -0.24f), LeftHand = new(0.2f, 0.74f, -0.02f), RightFoot = new(-0.1f, 0, -0.13f),
            LeftFoot = new(0.12f, 0, 0.1f), Lean = new(0, -0.06f), Crouch = 0.04f, Look = 12 },
        new() { RightHand = new(-0.26f, 0.64f, -0.24f), LeftHand = new(0.26f, 0.44f, 0.06f), RightFoot = new(-0.1f, 0, 0.1f),
            LeftFoot = new(0.1f, 0, -0.13f), Lean = new(0.02f, -0.07f), Crouch = 0.05f, Look = -20 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.155f, Belly = 0.112f, Limbs = 0.046f, Head = new(0.096f, 0.112f, 0.1f) }, pose);
        body.Legs(Palette.Cloth("5A5240"), Palette.Leather);
        body.Torso(Jerkin);
        body.Coat(Jerkin, 0.3f, 0.17f, 6, 0.08f, 0.02f);
        body.Belt(Palette.Rope, Palette.Rope);
        body.Arms(Palette.Cloth("6F674F"), Skin);
        body.Face(Skin, EyeKind.Living);
        body.Hair(new Paint("3E2A1C", Grain.Cloth, 0.5f), 0.01f);
        using (body.OnHead())
        {
            // The kerchief covers the lower half of the face and ends in a point that hangs down
            // to 0.16 below the middle of the head.
            b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(new(0, -0.052f, -0.022f), new(0.106f, 0.06f, 0.106f)),
                Solid.Limb(new(0, -0.08f, -0.09f), new(0, -0.16f, -0.085f), 0.05f, 0.012f)), Palette.Oxblood, 0.013f);
            StrawHat(b);
        }
        Bundle(b, body);
        Sickle(b, body.RightHand);
    }

    private static void StrawHat(MeshBuilder b)
    {
        b.Paint = Straw;
        // The rotation comes first, so the hat tilts about its own middle and is then set on the
        // head. The front is at -z, so a positive angle lifts the front brim, by about 0.235 * sin
        // 0.16 = 0.037, and leaves the eyes in view.
        using (b.At(Matrix4x4.CreateRotationX(0.16f) * Matrix4x4.CreateTranslation(0, 0.072f, 0.012f)))
        {
            b.Loft(Outline.Round(24),
                [new(0.1f, -0.004f), new(0.235f, -0.03f), new(0.24f, -0.022f), new(0.112f, 0.012f), new(0.1f, 0.05f),
                new(0.07f, 0.095f), new(0.02f, 0.105f)], 0.012f, isSmooth: true);
            b.Paint = Palette.Oxblood;
            // The band lies just outside the crown: at height 0.042 its radius is 0.109, where the
            // straw has narrowed to about 0.103. It has no lid, as the crown goes on through it.
            b.Loft(Outline.Round(20), [new(0.11f, 0.014f), new(0.116f, 0.018f), new(0.109f, 0.042f), new(0.1f, 0.044f)], 0.02f,
                hasLid: false);
        }
    }

    /// <summary>Tied across the back, so that it shows from every side.</summary>
    private static void Bundle(MeshBuilder b, Body body)
    {
        Vector3 middle = body.Chest + new Vector3(0, 0.03f, 0.155f), along = Vector3.Normalize(new Vector3(1, 0.72f, 0));
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            // Six sticks stand 60 degrees apart around the axis and the seventh fills the middle;
            // without the special case it would fall on the first, since 6 * Tau / 6 is a full
            // turn. Both vectors in the sum are at right angles to the axis, so the circle is not
            // skewed.
            Vector3 aside = i == 6 ? Vector3.Zero : (new Vector3(-along.Y, along.X, 0) * cos + Vector3.UnitZ * sin) * 0.044f;
            // The ends fan out.
            Gear.HalfStick(b, middle + aside * 1.5f - along * (0.31f + b.Jitter(0.03f)),
                middle + aside * 1.9f + along * (0.33f + b.Jitter(0.04f)), 0.021f);
        }
        b.Paint = Palette.Oxblood;
        foreach (float at in (ReadOnlySpan<float>)[-0.1f, 0.1f]) b.Ring(middle + along * at, 0.085f, 0.014f, along, 14);
    }

    private static void Sickle(MeshBuilder b, Vector3 hand)
    {
        Gear.Shaft(b, hand, new(0, 1, -0.15f), 0.08f, 0.08f, 0.016f, Palette.Oak);
        // The tilt of -0.15 matches the slope of the shaft's direction (0, 1, -0.15), and the
        // offset lies close to that line. Change one and the blade no longer sits on its handle.
        using (b.At(Matrix4x4.CreateRotationX(-0.15f) * Matrix4x4.CreateTranslation(hand + new Vector3(0, 0.075f, -0.01f))))
            Gear.HookedBlade(b, 0.31f, 190, 0.026f, 0.008f);
    }
}
