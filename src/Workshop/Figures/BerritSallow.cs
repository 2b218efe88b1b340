/*
 * Builds a person in a belted coat from Body's parts, then adds a bun, two pencils, a spade and a
 * paper. Coat must run before Patch and Girdle, because both are cut from the shape it stores. The
 * bun and pencils are made inside OnHead and turn with the look, while spade and paper are placed
 * from the hands of the pose.
 */
namespace Rendmark.Workshop;

/// <summary>The Office of Works in person: wet boots, a yellow coat, a pencil behind each ear, a spade and the list of names.</summary>
internal sealed class BerritSallow : Character
{
    private static readonly Paint Skin = new("A67C56", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Coat = new("968A34", Grain.Cloth, 0.35f, 0.5f);
    private static readonly Paint Grey = new("6C6258", Grain.Cloth, 0.5f);
    private static readonly Paint Pencil = new("D89A24", Grain.Wood, 0.2f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.3f, 0.6f, -0.13f), LeftHand = new(0.23f, 0.62f, -0.2f), RightFoot = new(-0.12f, 0, -0.06f),
            LeftFoot = new(0.12f, 0, 0.03f), Look = -14 },
        new() { RightHand = new(-0.32f, 0.56f, -0.08f), LeftHand = new(0.26f, 0.8f, -0.2f), Lean = new(0, -0.03f), Look = -22 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Height = 1.04f, Shoulders = 0.16f, Belly = 0.115f, Limbs = 0.048f }, pose);
        body.Legs(Palette.WetWood, Palette.Coal);
        body.Torso(Coat);
        body.Coat(Coat, 0.27f, 0.21f, 7, 0.08f);
        // The block reaches 0.4 both ways along z, so the collar shows at the back of the neck as
        // well as in front.
        body.Patch(Palette.Chalk, body.Neck, new(0.07f, 0.07f, 0.4f), 45);
        body.Girdle(Palette.Leather);
        body.Arms(Coat, Skin);
        body.Face(Skin, EyeKind.Living, new(0.018f, 0.036f, 0.032f));
        body.Hair(Grey);
        using (body.OnHead())
        {
            b.Carve(Solid.Ball(new(0, 0.05f, 0.13f), 0.055f), Grey, 0.014f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) PencilBehindEar(b, side);
        }
        Spade(b, body.RightHand);
        Gear.Paper(b, body.LeftHand + new Vector3(0, 0.05f, -0.05f), 0.19f);
    }

    private static void PencilBehindEar(MeshBuilder b, int side)
    {
        using IDisposable place = b.Along(new(side * 0.112f, -0.04f, 0), new(side * 0.3f, 1, -0.1f));
        b.Paint = Pencil;
        // Loft uses the current paint, so the pencil takes one Loft per colour. Where two meet,
        // height and radius must agree: 0.21 with 0.021, then 0.255 with 0.009.
        b.Loft(Outline.Round(6), [new(0.021f, 0), new(0.021f, 0.21f)]);
        b.Paint = Palette.Chalk;
        b.Loft(Outline.Round(6), [new(0.021f, 0.21f), new(0.009f, 0.255f)]);
        b.Paint = Palette.Shadow;
        b.Loft(Outline.Round(6), [new(0.009f, 0.255f), new(0.001f, 0.28f)]);
    }

    private static void Spade(MeshBuilder b, Vector3 hand)
    {
        // Taking 0.22 off the hand's height ends the shaft 0.22 above the ground, inside the
        // blade, which spans 0.005 to 0.255.
        Gear.Shaft(b, hand, Vector3.UnitY, 0.14f, hand.Y - 0.22f, 0.017f, Palette.Pine);
        b.Rod(hand + new Vector3(-0.06f, 0.14f, 0), hand + new Vector3(0.06f, 0.14f, 0), 0.018f);
        b.Paint = Palette.Steel;
        // Replacing Y alone keeps the blade straight below the hand in either pose.
        b.BlockAt(hand with { Y = 0.13f }, new(0.17f, 0.25f, 0.022f), 0.01f);
    }
}
