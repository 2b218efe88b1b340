/*
 * Piles up a figure from separately carved stones, without a Body, inside one frame scaled by
 * Size. Sculpt sets feet, legs, arms, hips and chest, then the head in a frame of its own that
 * turns with Look, and last the stick with its leaf. The pose gives the hands, the look and
 * IsWashed, which leaves out the moss but keeps the stick. Block, Arm and MossOn draw on the
 * builder's chance, so stones and pads differ in shade.
 */
namespace Rendmark.Workshop;

/// <summary>Stone that was hired for a small wage: moss on its head, half a stick in its chest. It fills four cells.</summary>
internal sealed class UnpaidGolem : Character
{
    /// <summary>
    /// Positions in the poses and in the helpers are written before scaling: a hand at x = 0.56
    /// ends up at about 0.91.
    /// </summary>
    private const float Size = 1.62f, Step = 0.026f;

    private static readonly Paint Stone = new("7C7D76", Grain.Stone, 0.75f, 0.45f);
    private static readonly Paint Moss = new("5E7A34", Grain.Earth, 0.7f, 0.5f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.4f, 0.2f, -0.14f), LeftHand = new(0.38f, 0.34f, -0.24f), Look = -8 },
        new() { RightHand = new(-0.36f, 0.92f, -0.02f), LeftHand = new(0.38f, 0.26f, -0.16f), Look = 10 },
        // In the quarry: one hand against the cliff and one about to throw, then both against the cliff, at last after a wash.
        new() { RightHand = new(-0.5f, 0.9f, -0.2f), LeftHand = new(0.54f, 0.6f, 0.24f), Look = -14 },
        new() { RightHand = new(-0.56f, 0.6f, 0.24f), LeftHand = new(0.56f, 0.6f, 0.24f), Look = 6 },
        new() { RightHand = new(-0.56f, 0.6f, 0.24f), LeftHand = new(0.56f, 0.6f, 0.24f), Look = -6, IsWashed = true },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using IDisposable place = b.At(Vector3.Zero, 0, Size);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The centre is as high as the half height, so the foot stands on the floor before the
            // small random tilt.
            Block(b, new(side * 0.14f, 0.08f, -0.03f), new(0.115f, 0.08f, 0.135f), side * 6);
            Block(b, new(side * 0.135f, 0.24f, 0), new(0.095f, 0.105f, 0.1f), side * -5);
            Arm(b, side, side < 0 ? pose.RightHand : pose.LeftHand);
        }
        Block(b, new(0, 0.42f, 0), new(0.19f, 0.105f, 0.14f), 4);
        Block(b, new(0, 0.62f, 0), new(0.255f, 0.145f, 0.175f), -3);
        using (b.At(new Vector3(0, 0.84f, -0.05f), pose.Look))
        {
            Head(b);
            // Called inside the head's frame, so this moss turns with the head, while the pads
            // below stay on the shoulders.
            if (!pose.IsWashed) MossOnHead(b);
        }
        if (!pose.IsWashed)
        {
            // The chest stone ends at 0.62 + 0.145 = 0.765, so both pads are half sunk into its
            // upper edge.
            MossOn(b, new(-0.16f, 0.75f, 0.04f), new(0.13f, 0.04f, 0.12f));
            MossOn(b, new(0.17f, 0.74f, 0.07f), new(0.1f, 0.035f, 0.1f));
        }
        // The lower end starts at z = -0.165, inside the chest, whose front is at -0.175, and the
        // upper end leans out to -0.205. The leaf sits just beyond that end; move them together.
        Gear.HalfStick(b, new(0.03f, 0.53f, -0.165f), new(0.13f, 0.76f, -0.205f), 0.034f);
        b.Paint = new Paint("7FBF4A", Grain.Cloth, 0.2f) { Thin = 0.4f };
        b.Leaf(new(0.15f, 0.785f, -0.215f), new(0.2f, 0.4f, -1), 0.042f);
    }

    /// <summary>A boulder with corners, cracked where it was cut.</summary>
    private static void Block(MeshBuilder b, Vector3 center, Vector3 half, float turn)
    {
        // One random number both shifts the crack and tilts it. For the chest, whose half.X is
        // 0.255, a value of 0.1 puts it 0.026 off the middle and leans it by 25 + 6 = 31 degrees.
        // The groove is centred on the front face, so half of its depth bites into the stone.
        float crack = b.Jitter(0.3f);
        b.Carve(Solid.Block(center, half, 0.035f, new(b.Jitter(4), turn, b.Jitter(4)))
            .Without(Solid.Block(center + new Vector3(half.X * crack, 0, -half.Z), new(0.006f, half.Y * 1.2f, 0.02f), 0.004f,
                new(0, 0, 25 + crack * 60)), 0.012f), Stone.Vary(b.Random, 0.07f), Step);
    }

    private static void Arm(MeshBuilder b, int side, Vector3 hand)
    {
        // The elbow is the middle between shoulder and hand, pushed outwards by 0.06 and back by
        // 0.05. For a hand at (-0.4, 0.2, -0.14) that is (-0.415, 0.44, -0.02). The arm has no
        // fixed length: a hand further off stretches it.
        Vector3 shoulder = new(side * 0.31f, 0.68f, 0), elbow = (shoulder + hand) / 2 + new Vector3(side * 0.06f, 0, 0.05f);
        b.Carve(Solid.Melt(0.02f, Solid.Block(shoulder, new(0.1f, 0.1f, 0.105f), 0.04f, new(0, 0, side * 14)),
            Solid.Limb(shoulder, elbow, 0.085f, 0.075f)), Stone.Vary(b.Random, 0.07f), Step);
        b.Carve(Solid.Melt(0.02f, Solid.Limb(elbow, hand, 0.08f, 0.095f),
            Solid.Block(hand, new(0.1f, 0.085f, 0.105f), 0.035f, new(0, side * 12, 0))), Stone.Vary(b.Random, 0.07f), Step);
    }

    private static void Head(MeshBuilder b)
    {
        Solid head = Solid.Melt(0.015f, Solid.Block(Vector3.Zero, new(0.125f, 0.115f, 0.12f), 0.035f),
            Solid.Block(new(0, 0.028f, -0.115f), new(0.11f, 0.022f, 0.022f), 0.01f),
            Solid.Block(new(0, -0.016f, -0.125f), new(0.024f, 0.04f, 0.022f), 0.01f));
        // Without gives back a new solid, so the result has to be assigned for the second socket
        // to be cut from the head that has the first.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            head = head.Without(Solid.Block(new(side * 0.056f, -0.008f, -0.125f), new(0.025f, 0.018f, 0.025f), 0.004f), 0.006f);
        b.Carve(head.Without(Solid.Block(new(0, -0.076f, -0.12f), new(0.055f, 0.006f, 0.02f), 0.003f), 0.008f), Stone, 0.017f);
        // The dark eyes end at z = -0.114, a little behind the face at -0.12, so they look out
        // from within their sockets.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Carve(Solid.Block(new(side * 0.056f, -0.008f, -0.108f), new(0.02f, 0.014f, 0.006f), 0.002f), Palette.Shadow, 0.007f);
    }

    private static void MossOnHead(MeshBuilder b) =>
        b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(new(0, 0.105f, 0.01f), new(0.14f, 0.042f, 0.135f)),
            Solid.Ellipsoid(new(0.08f, 0.08f, -0.1f), new(0.045f, 0.045f, 0.03f)),
            Solid.Ellipsoid(new(-0.05f, 0.085f, -0.11f), new(0.05f, 0.036f, 0.026f)),
            Solid.Ellipsoid(new(0.11f, 0.05f, 0.03f), new(0.03f, 0.065f, 0.06f))), Moss, 0.016f);

    private static void MossOn(MeshBuilder b, Vector3 at, Vector3 size)
    {
        b.Carve(Solid.Ellipsoid(at, size), Moss.Vary(b.Random, 0.1f), 0.02f);
        // Tufts are strewn in proportion to the pad and rooted at 0.8 of its half height, so near
        // the middle their feet are hidden in the moss.
        for (int i = 0; i < 3; i++) Plants.Tuft(b, at + new Vector3(b.Jitter(size.X * 0.6f), size.Y * 0.8f, b.Jitter(size.Z * 0.6f)), 0.5f);
    }
}
