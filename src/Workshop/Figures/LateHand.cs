/*
 * Builds the labourer: a Body in one of three poses is dressed from the legs up, a cap is carved
 * in the head's place, and the beam is laid last. The beam has no position of its own in a pose.
 * It is worked out from both hands and the neck, so moving a hand also moves or tilts it.
 */
namespace Rendmark.Workshop;

/// <summary>A dead labourer on a shift that nobody ended, with a flat cap and a beam across his shoulders.</summary>
internal sealed class LateHand : Character
{
    private static readonly Paint Skin = new("7A7E74", Grain.Cloth, 0.3f, 0.45f);
    private static readonly Paint Smock = new("B5AE98", Grain.Cloth, 0.45f, 0.55f);
    private static readonly Paint Cap = new("8A4F26", Grain.Cloth, 0.5f, 0.5f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.34f, 0.8f, 0.03f), LeftHand = new(0.34f, 0.8f, 0.03f), RightFoot = new(-0.1f, 0, -0.1f),
            LeftFoot = new(0.1f, 0, 0.07f), Lean = new(0, -0.045f), Look = 6 },
        new() { RightHand = new(-0.35f, 0.76f, 0.02f), LeftHand = new(0.33f, 0.84f, 0.02f), RightFoot = new(-0.1f, 0, 0.08f),
            LeftFoot = new(0.1f, 0, -0.1f), Lean = new(-0.03f, -0.05f), Look = -12 },
        // He has sat down, with his beam behind him.
        new() { RightHand = new(-0.24f, 0.1f, -0.02f), LeftHand = new(0.24f, 0.1f, -0.02f), RightFoot = new(-0.12f, 0, -0.32f),
            LeftFoot = new(0.12f, 0, -0.3f), Crouch = 0.3f, Look = 10 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.18f, Belly = 0.13f, Limbs = 0.052f, Head = new(0.102f, 0.12f, 0.106f) }, pose);
        body.Legs(Palette.Cloth("4E4A3C"), Palette.Leather.Towards(Palette.Soil, 0.4f));
        body.Torso(Smock);
        // Smock is used for torso, coat and arms alike, so that they pass for one garment.
        body.Coat(Smock, 0.31f, 0.19f, 7, 0.08f, 0.03f, 0.8f);
        body.Girdle(Palette.Rope);
        body.Arms(Smock, Skin);
        body.Face(Skin, EyeKind.Owing, new(0.024f, 0.036f, 0.026f));
        using (body.OnHead()) FlatCap(b);
        Beam(b, body);
    }

    /// <summary>
    /// Crown, peak, band and button are melted into one solid. The peak points to -z, over the
    /// face, and tips by 12 degrees where the crown tips by 7.
    /// </summary>
    private static void FlatCap(MeshBuilder b) => b.Carve(Solid.Melt(0.025f,
        Solid.Ellipsoid(new(0, 0.088f, -0.012f), new(0.15f, 0.042f, 0.15f), new(7, 0, 0)),
        Solid.Ellipsoid(new(0, 0.062f, -0.13f), new(0.088f, 0.013f, 0.055f), new(12, 0, 0)),
        Solid.Ellipsoid(new(0, 0.05f, 0.01f), new(0.116f, 0.05f, 0.116f)),
        Solid.Ball(new(0, 0.132f, -0.01f), 0.016f)), Cap, 0.013f);

    /// <summary>It lies behind his neck, longer than he is tall.</summary>
    private static void Beam(MeshBuilder b, Body body)
    {
        // Runs from the right hand to the left, so the beam slopes with them: hands at heights
        // 0.76 and 0.84, 0.68 apart, tilt it by nearly 7 degrees. The hands must not coincide, or
        // there is no direction to normalize.
        Vector3 along = Vector3.Normalize(body.LeftHand - body.RightHand);
        Vector3 middle = (body.LeftHand + body.RightHand) / 2 + new Vector3(0, 0.02f, 0);
        // Only the depth is replaced. Height and side still come from the hands, while the neck
        // keeps the beam behind him; in the sitting pose, with hands at 0.1, it therefore lies low
        // at his back.
        middle.Z = body.Neck.Z + 0.115f;
        b.Paint = Palette.Pine.Towards(Palette.Oak, 0.5f);
        b.Beam(middle - along * 0.47f, middle + along * 0.47f, 0.1f, 0.014f);
        b.Paint = Palette.Iron;
        // Iron bands near both ends. At 0.112 against the beam's 0.1 they stand out by 0.006 on
        // each face, and 0.035 of wood shows beyond them.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Beam(middle + along * side * 0.4f, middle + along * side * 0.435f, 0.112f, 0.006f);
    }
}
