/*
 * Builds a very broad man with a beard, a scarf, a hand bell and a boathook. Sculpt has a Body
 * make the figure for the given pose, then carves the beard and calls Hat while the head's frame
 * is open. The scarf is placed from neck and chest after that frame is closed, and Bell and
 * Boathook get the hands' points.
 */
namespace Rendmark.Workshop;

/// <summary>The bell-ringer: huge shoulders, a tiny hat, his beard in his scarf, a hand bell and a boathook.</summary>
internal sealed class Quillon : Character
{
    private static readonly Paint Skin = new("996A4B", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Coat = new("24495A", Grain.Cloth, 0.35f, 0.6f);
    private static readonly Paint Scarf = new("3F8496", Grain.Cloth, 0.45f, 0.5f);
    private static readonly Paint Beard = new("6E5C49", Grain.Cloth, 0.6f, 0.6f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.4f, 0.6f, -0.16f), LeftHand = new(0.36f, 0.74f, -0.22f), RightFoot = new(-0.14f, 0, -0.05f),
            LeftFoot = new(0.15f, 0, 0.04f), Look = 8 },
        new() { RightHand = new(-0.38f, 0.52f, -0.18f), LeftHand = new(0.34f, 0.96f, -0.1f), RightFoot = new(-0.15f, 0, 0.05f),
            LeftFoot = new(0.15f, 0, -0.07f), Look = -14 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.25f, Belly = 0.19f, Limbs = 0.072f, Head = new(0.108f, 0.108f, 0.106f) }, pose);
        body.Legs(Palette.Cloth("40393A"), Palette.Leather);
        body.Torso(Coat);
        body.Coat(Coat, 0.24f, 0.255f, 7, 0.07f);
        body.Belt(Palette.Leather, Palette.Brass);
        body.Buttons(Palette.Brass, 4, 0.015f);
        body.Arms(Coat, Skin);
        body.Face(Skin, EyeKind.Living, new(0.027f, 0.03f, 0.033f));
        body.Hair(Beard, 0.009f);
        using (body.OnHead())
        {
            // Chin, beard and the bar over the lip overlap and are melted before carving, so they
            // form one mass without seams.
            b.Carve(Solid.Melt(0.03f, Solid.Ellipsoid(new(0, -0.085f, -0.05f), new(0.1f, 0.07f, 0.075f)),
                Solid.Ellipsoid(new(0, -0.15f, -0.075f), new(0.075f, 0.06f, 0.055f)),
                Solid.Limb(new(-0.05f, -0.035f, -0.115f), new(0.05f, -0.035f, -0.115f), 0.02f, 0.02f)), Beard, 0.014f);
            Hat(b);
        }
        // The ring goes round the neck and the limb is its loose end, which falls forwards on his
        // left side.
        b.Carve(Solid.Melt(0.02f, Solid.Ring(body.Neck + new Vector3(0, -0.012f, 0), 0.105f, 0.045f, new(-8, 0, 0), 0.92f),
            Solid.Limb(body.Neck + new Vector3(0.08f, -0.02f, -0.1f), body.Chest + new Vector3(0.12f, -0.15f, -0.18f), 0.036f,
                0.042f)), Scarf, 0.016f);
        Bell(b, body.LeftHand);
        Boathook(b, body.RightHand);
    }

    private static void Hat(MeshBuilder b)
    {
        b.Paint = Palette.Leather.Towards(Palette.Shadow, 0.45f);
        // The rotation comes first, so the hat tips about the middle of its brim and is then moved
        // into place; the other order would swing the offset too. The angle is in radians, about 7
        // degrees towards his left.
        using (b.At(Matrix4x4.CreateRotationZ(-0.12f) * Matrix4x4.CreateTranslation(0.01f, 0.1f, 0)))
            b.Loft(Outline.Round(18),
                [new(0.09f, 0), new(0.094f, 0.009f), new(0.06f, 0.015f), new(0.058f, 0.05f), new(0.046f, 0.078f), new(0.02f, 0.09f)],
                0.012f, isSmooth: true);
    }

    private static void Bell(MeshBuilder b, Vector3 hand)
    {
        b.Paint = Palette.Oak;
        b.Rod(hand + new Vector3(0, 0.07f, 0), hand - new Vector3(0, 0.06f, 0), 0.017f);
        b.Paint = Palette.Brass with { Color = Paint.Rgb("93692C") };
        // The profile starts inside the mouth at 0.02, goes down to the lip at 0 and then climbs
        // the outside. Its top is at 0.195 - 0.25 = -0.055 from the hand, and the handle reaches
        // -0.06, so they join.
        using (b.At(hand - new Vector3(0, 0.25f, 0)))
            b.Loft(Outline.Round(16),
                [new(0.085f, 0.02f), new(0.1f, 0), new(0.094f, 0.02f), new(0.066f, 0.1f), new(0.05f, 0.16f), new(0.02f, 0.195f)],
                0.012f, isSmooth: true);
        b.Paint = Palette.Iron;
        // The clapper is centred level with the lip, so its lower half shows below the bell.
        b.Rock(hand - new Vector3(0, 0.25f, 0), new Vector3(0.022f), 8, 8, 1, 0);
    }

    private static void Boathook(MeshBuilder b, Vector3 hand)
    {
        // Direction must have length 1 here: top is then exactly the shaft's upper end, and the
        // iron below is placed from it.
        Vector3 direction = Vector3.Normalize(new Vector3(-0.05f, 1, -0.04f)), top = hand + direction * 0.66f;
        Gear.Shaft(b, hand, direction, 0.66f, hand.Y - 0.01f, 0.017f, Palette.Oak);
        b.Paint = Palette.Iron;
        // The iron starts 0.06 below the top at radius 0.021, wider than the shaft's 0.017, so it
        // covers the wood like a socket before it narrows to a point. The radii pair with the
        // points one to one.
        b.Tube([top - direction * 0.06f, top + direction * 0.06f, top + direction * 0.14f], [0.021f, 0.019f, 0.003f], 7);
        // These offsets follow the figure's axes and not the shaft: the hook goes out to his right
        // and then bends down.
        b.Tube([top + direction * 0.01f, top + new Vector3(-0.07f, 0.05f, 0), top + new Vector3(-0.105f, 0.01f, 0),
            top + new Vector3(-0.09f, -0.045f, 0)], [0.017f, 0.015f, 0.012f, 0.004f], 7);
    }
}
