/*
 * Builds a round-headed clerk with spectacles, a satchel and a staff. Sculpt has a Body make the
 * figure for the given pose, drawing the arms one by one because their hands differ in colour.
 * Fringe and Spectacles then work in the head's frame, Satchel hangs from hips and chest, and
 * Staff starts at the right hand.
 */
namespace Rendmark.Workshop;

/// <summary>The clerk: a round face, spectacles, ink to the elbow, half sticks in his satchel, a staff taller than he is.</summary>
internal sealed class Pellam : Character
{
    private static readonly Paint Skin = new("A87855", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Robe = new("2C4272", Grain.Cloth, 0.3f, 0.6f);

    private static readonly Paint Hair = new("63391C", Grain.Cloth, 0.55f, 0.6f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.28f, 0.6f, -0.17f), LeftHand = new(0.2f, 0.46f, -0.16f), RightFoot = new(-0.08f, 0, -0.05f),
            LeftFoot = new(0.09f, 0, 0.03f), Look = 8 },
        new() { RightHand = new(-0.26f, 0.7f, -0.2f), LeftHand = new(0.24f, 0.76f, -0.22f), RightFoot = new(-0.09f, 0, 0.04f),
            LeftFoot = new(0.09f, 0, -0.06f), Look = 16 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature
        {
            Height = 0.94f,
            Shoulders = 0.145f,
            Belly = 0.115f,
            Limbs = 0.043f,
            Head = new(0.115f, 0.115f, 0.112f)
        }, pose);
        body.Legs(Palette.Cloth("3C3A44"), Palette.Leather);
        body.Torso(Robe);
        body.Coat(Robe, 0.07f, 0.225f, 9, 0.09f);
        body.Belt(Palette.Leather, Palette.Brass);
        // The darker second paint inks the right hand only; the left keeps Skin.
        body.RightArm(Robe, new Paint("2A3358", Grain.Cloth, 0.3f));
        body.LeftArm(Robe, Skin);
        body.Face(Skin, EyeKind.Living, new(0.021f, 0.023f, 0.026f));
        body.Hair(Hair, 0.016f);
        Fringe(b, body);
        Spectacles(b, body);
        Satchel(b, body);
        Staff(b, body.RightHand);
    }

    /// <summary>He cuts it himself.</summary>
    private static void Fringe(MeshBuilder b, Body body)
    {
        using IDisposable place = body.OnHead();
        Solid[] strands = new Solid[7];
        for (int i = 0; i < strands.Length; i++)
        {
            // Runs from -1 to 1 with 0 at the middle strand. The float divisor matters, as integer
            // division would leave only -1, 0 and 1.
            float aside = (i - 3) / 3f;
            // Tips end at 0.052 for even strands and 0.038 for odd ones, and move back from z
            // -0.118 in the middle to -0.083 at the sides, so the fringe is jagged and follows the
            // brow's curve.
            strands[i] = Solid.Limb(new(aside * 0.06f, 0.11f, -0.06f),
                new(aside * 0.1f, 0.052f - i % 2 * 0.014f, -0.118f + MathF.Abs(aside) * 0.035f), 0.026f, 0.006f);
        }
        b.Carve(Solid.Melt(0.012f, strands), Hair, 0.012f);
    }

    /// <summary>As wide as his face.</summary>
    private static void Spectacles(MeshBuilder b, Body body)
    {
        using IDisposable place = body.OnHead();
        b.Paint = Palette.Brass;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Ring(new(side * 0.054f, 0.004f, -0.121f), 0.045f, 0.0095f, Vector3.UnitZ, 16);
            b.Rod(new(side * 0.098f, 0.01f, -0.115f), new(side * 0.12f, 0.01f, 0), 0.006f, 5);
        }
        // The rims' inner edges are at 0.054 - 0.045 = 0.009 from the middle, so a bridge that
        // reaches 0.014 on either side meets both.
        b.Rod(new(-0.014f, 0.012f, -0.124f), new(0.014f, 0.012f, -0.124f), 0.008f, 5);
    }

    private static void Satchel(MeshBuilder b, Body body)
    {
        Vector3 at = body.Hips + new Vector3(0.21f, 0.03f, 0.02f);
        b.Carve(Solid.Ring(body.Chest - new Vector3(0, 0.03f, 0), 0.165f, 0.013f, new(0, 0, -42), 0.82f), Palette.Leather, 0.013f);
        b.Paint = Palette.Leather.Towards(Palette.Oak, 0.25f);
        b.BlockAt(at, new(0.1f, 0.15f, 0.17f), 0.02f, 0.004f);
        // Sticks start inside the bag and end 0.2 to 0.26 above its middle. The remainders by 2
        // and 3 vary side and height, so that no two of the four line up.
        for (int i = 0; i < 4; i++)
            Gear.HalfStick(b, at + new Vector3(-0.025f + i % 2 * 0.045f, 0.02f, -0.05f + i * 0.033f),
                at + new Vector3(0.01f + i % 2 * 0.06f, 0.2f + i % 3 * 0.03f, -0.07f + i * 0.045f), 0.016f);
    }

    private static void Staff(MeshBuilder b, Vector3 hand)
    {
        Vector3 direction = new(-0.02f, 1, -0.03f);
        // The length below the hand comes from the hand's own height, so the foot ends about 0.01
        // above the floor in either pose.
        Gear.Shaft(b, hand, direction, 0.66f, hand.Y - 0.01f, 0.017f, Palette.Pine);
        b.Paint = Palette.Brass;
        // Direction is not of length 1, so it is normalized wherever a distance is measured along
        // the staff. The rings lie 0.24 to 0.52 above the hand.
        for (int i = 0; i < 5; i++) b.Ring(hand + Vector3.Normalize(direction) * (0.24f + i * 0.07f), 0.026f, 0.009f, direction, 10);
        // The knob starts 0.03 below the shaft's end at 0.66 and so encloses it.
        using (b.Along(hand + Vector3.Normalize(direction) * 0.63f, direction))
            b.Loft(Outline.Round(10), [new(0.02f, 0), new(0.04f, 0.03f), new(0.036f, 0.06f), new(0.006f, 0.1f)], 0.02f);
    }
}
