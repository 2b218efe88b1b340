/*
 * Builds the mourner: a Body gets dress, arms and face, then a veil in two pieces and a
 * handkerchief. The hood of the veil, its rim and the tears are carved in the head's place and
 * turn with the face. The long part behind is carved in the figure's place and takes its heights
 * from the neck and head, so it joins the hood in either pose.
 */
namespace Rendmark.Workshop;

/// <summary>Paid to weep for a year: a long veil, blue tears and a handkerchief.</summary>
internal sealed class HiredMourner : Character
{
    private static readonly Paint Skin = new("8C8F8C", Grain.Cloth, 0.25f, 0.35f);
    private static readonly Paint Dress = new("3A314C", Grain.Cloth, 0.35f, 0.6f);
    private static readonly Paint Veil = new("65548C", Grain.Cloth, 0.3f, 0.5f) { Thin = 0.4f };
    private static readonly Paint Tear = new("4FA6E8", Grain.Cloth, 0) { Gloss = 0.95f, Glow = 0.25f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.1f, 0.72f, -0.23f), LeftHand = new(0.2f, 0.5f, -0.2f), Lean = new(0, -0.04f), Look = 10 },
        new() { RightHand = new(-0.33f, 0.88f, -0.12f), LeftHand = new(0.33f, 0.84f, -0.12f), Lean = new(0, 0.02f) },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.145f, Belly = 0.11f, Limbs = 0.042f, Head = new(0.094f, 0.122f, 0.1f) }, pose);
        body.Torso(Dress);
        // Legs is not called for her and her poses set no feet, so this skirt has to cover all
        // that would show there.
        body.Coat(Dress, 0, 0.29f, 10, 0.1f, 0.012f);
        body.Arms(Dress, Skin);
        body.Face(Skin, EyeKind.Owing, new(0.018f, 0.034f, 0.024f));
        using (body.OnHead())
        {
            // The veil stands off her face in two folds.
            Solid face = Solid.Ellipsoid(new(0, -0.02f, -0.12f), new(0.076f, 0.13f, 0.085f));
            // The hood is an ellipsoid around the head with a second one, set forward to -z, cut
            // out of it; without the cut it would close over the face. The ring on the next line
            // borders the opening.
            b.Carve(Solid.Ellipsoid(new(0, 0.01f, 0.012f), new(0.125f, 0.148f, 0.13f)).Without(face, 0.02f), Veil, 0.014f);
            b.Carve(Solid.Ring(new(0, 0.004f, -0.035f), 0.126f, 0.02f, new(90, 0, 0), 1.15f), Veil.Towards(Dress, 0.35f), 0.014f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                b.Carve(Solid.Melt(0.01f, Solid.Ball(new(side * 0.045f, -0.055f, -0.105f), 0.0175f),
                    Solid.Limb(new(side * 0.044f, -0.05f, -0.105f), new(side * 0.042f, -0.016f, -0.1f), 0.012f, 0.003f)), Tear, 0.008f);
        }
        // The profile goes upwards in pairs of height and radius, from 0.245 wide near the floor
        // to 0.115 at the head. Its heights must keep rising, so the neck has to stay above 0.55.
        // The block then cuts away the front, where dress, face and hands would be hidden.
        b.Carve(Solid.Drape(new(body.Head.X * 0.5f, 0, 0.03f), new(0, 0, pose.Lean.Y),
            [new(0.24f, 0.245f), new(0.55f, 0.19f), new(body.Neck.Y, 0.13f), new(body.Head.Y + 0.03f, 0.115f)], 0.78f, 9, 0.1f, 0.05f, 1.2f)
            .Without(Solid.Block(new(0, 0.5f, -0.2f), new(0.4f, 0.55f, 0.2f), 0.02f), 0.02f), Veil, 0.02f);
        // It hangs straight down in the figure's axes however the arm is held, in two corners of
        // unequal length, 0.12 and 0.09 below the hand.
        Handkerchief(b, body.RightHand);
    }

    private static void Handkerchief(MeshBuilder b, Vector3 hand) =>
        b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(hand + new Vector3(0, 0.015f, -0.035f), new(0.052f, 0.045f, 0.026f)),
            Solid.Limb(hand + new Vector3(-0.01f, -0.01f, -0.04f), hand + new Vector3(-0.045f, -0.12f, -0.035f), 0.03f, 0.008f),
            Solid.Limb(hand + new Vector3(0.01f, -0.01f, -0.04f), hand + new Vector3(0.03f, -0.09f, -0.045f), 0.026f, 0.006f)),
                Palette.Chalk with { Thin = 0.4f }, 0.012f);
}
