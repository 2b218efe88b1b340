/*
 * Builds a man in a coat and a brimmed hat who holds up a paper. Sculpt has a Body make the figure
 * for the given pose, calls Hat while the head's frame is open, and puts the paper at
 * body.RightHand so that it follows the pose.
 */
namespace Rendmark.Workshop;

/// <summary>A sad, polite man with a ticket in his hat and a receipt that reaches the floor.</summary>
internal sealed class ManWithTheReceipt : Character
{
    private static readonly Paint Skin = new("9C7656", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Coat = new("655A4C", Grain.Cloth, 0.4f, 0.55f);
    /// <summary>
    /// Trousers, moustache and hat share this paint, so a change of colour here shows on all three.
    /// </summary>
    private static readonly Paint Felt = new("3E352C", Grain.Cloth, 0.35f, 0.6f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.25f, 0.76f, -0.2f), LeftHand = new(0.23f, 0.44f, -0.1f), RightFoot = new(-0.07f, 0, -0.03f),
            LeftFoot = new(0.07f, 0, 0.02f), Lean = new(0, -0.04f), Look = 10 },
        new() { RightHand = new(-0.22f, 0.68f, -0.27f), LeftHand = new(0.2f, 0.86f, -0.12f), Lean = new(0, -0.06f), Look = -8 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.15f, Belly = 0.125f, Limbs = 0.046f }, pose);
        body.Legs(Felt, Palette.Leather);
        body.Torso(Coat);
        body.Coat(Coat, 0.16f, 0.21f, 6, 0.07f);
        body.Buttons(Palette.Bone, 4);
        body.Arms(Coat, Skin);
        body.Face(Skin, EyeKind.Living, new(0.024f, 0.038f, 0.03f));
        body.Moustache(Felt, 0.05f);
        using (body.OnHead()) Hat(b);
        Gear.Paper(b, body.RightHand + new Vector3(0, 0.05f, -0.05f), 0.16f);
    }

    /// <summary>
    /// Must be called inside body.OnHead(): it places the hat at 0.065 above the current origin and
    /// does not look for the head itself.
    /// </summary>
    private static void Hat(MeshBuilder b)
    {
        using IDisposable place = b.Along(new(0, 0.065f, 0.005f), new(0, 1, 0.15f));
        b.Paint = Felt;
        // The profile first runs outwards at height 0, from 0.1 to 0.17, which closes the brim
        // from below; it comes back in at 0.018 and then climbs as the crown.
        b.Loft(Outline.Round(18), [new(0.1f, 0), new(0.17f, 0), new(0.172f, 0.014f), new(0.108f, 0.018f), new(0.104f, 0.08f),
            new(0.07f, 0.125f), new(0.01f, 0.135f)], isSmooth: true);
        using IDisposable ticket = b.Along(new(0.05f, 0.11f, -0.1f), new(0.25f, 1, 0.15f));
        b.Paint = Palette.Chalk;
        b.BlockAt(Vector3.Zero, new(0.085f, 0.16f, 0.012f), 0.002f);
        b.Paint = Palette.Oxblood;
        // The bars sit at 0.05, 0.015 and -0.02. They are 0.016 deep against the card's 0.012, so
        // they stand out on both of its faces.
        for (int i = 0; i < 3; i++) b.BlockAt(new(0, 0.05f - i * 0.035f, 0), new(0.055f, 0.012f, 0.016f), 0.001f);
    }
}
