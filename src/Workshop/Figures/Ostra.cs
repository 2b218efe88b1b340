/*
 * Builds a short, broad woman with an apron, a kerchief, a plait, a hammer and a plumb bob. Sculpt
 * has a Body make the clothed figure for the given pose, then adds the rest through helpers that
 * ask the Body for points on head, chest, coat and hands. Each helper draws at once into the
 * shared MeshBuilder.
 */
namespace Rendmark.Workshop;

/// <summary>The bridge-builder: small, square, an orange kerchief, a grey plait, chalk on her apron and a plumb bob.</summary>
internal sealed class Ostra : Character
{
    private static readonly Paint Skin = new("966A49", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Kerchief = new("A04E1C", Grain.Cloth, 0.3f, 0.5f);
    private static readonly Paint Grey = new("7F807D", Grain.Cloth, 0.5f, 0.5f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.32f, 0.5f, -0.16f), LeftHand = new(0.22f, 0.56f, -0.25f), RightFoot = new(-0.12f, 0, -0.05f),
            LeftFoot = new(0.13f, 0, 0.03f) },
        new() { RightHand = new(-0.27f, 0.88f, -0.12f), LeftHand = new(0.24f, 0.47f, -0.13f), RightFoot = new(-0.13f, 0, 0.05f),
            LeftFoot = new(0.13f, 0, -0.07f), Look = 10 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature
        {
            Height = 0.86f,
            Shoulders = 0.175f,
            Belly = 0.155f,
            Limbs = 0.055f,
            Head = new(0.11f, 0.112f, 0.108f)
        }, pose);
        body.Legs(Palette.Cloth("4C4540"), Palette.Leather);
        body.Torso(Palette.Cloth("5E4B38"));
        body.Coat(Palette.Cloth("5E4B38"), 0.13f, 0.215f, 6, 0.06f);
        body.Arms(Palette.Cloth("5E4B38"), Skin);
        Apron(b, body);
        body.Face(Skin, EyeKind.Living, new(0.025f, 0.028f, 0.028f));
        body.Hair(Grey);
        using (body.OnHead())
        {
            // Cap and two knot ends are melted into one solid first, and the block is cut from the
            // result, so the opening for the face goes through whatever reaches it.
            b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(new(0, 0.055f, 0.012f), new(0.122f, 0.078f, 0.118f)),
                Solid.Limb(new(-0.01f, 0.12f, -0.07f), new(-0.07f, 0.155f, -0.09f), 0.02f, 0.026f),
                Solid.Limb(new(0.01f, 0.12f, -0.07f), new(0.07f, 0.15f, -0.09f), 0.02f, 0.026f))
                .Without(Solid.Block(new(0, -0.01f, -0.1f), new(0.2f, 0.05f, 0.1f), 0.02f), 0.015f), Kerchief, 0.014f);
        }
        Plait(b, body);
        Gear.Hammer(b, body.RightHand, new(-0.1f, 1, -0.12f), 0.27f, 0.075f, Palette.Iron);
        PlumbBob(b, body.LeftHand);
    }

    private static void Apron(MeshBuilder b, Body body)
    {
        Paint leather = Palette.Leather.Towards(Palette.Oak, 0.2f);
        // This lower piece has a fixed place, while the bib on the next line moves with the chest.
        body.Patch(leather, new(0, 0.32f, -0.25f), new(0.14f, 0.16f, 0.24f), thickness: 0.012f);
        body.Patch(leather, body.Chest + new Vector3(0, -0.02f, -0.2f), new(0.088f, 0.09f, 0.2f), thickness: 0.012f);
        // Sums in chalk.
        b.Paint = Palette.Chalk;
        for (int i = 0; i < 5; i++)
        {
            // Five rows climb from 0.22 to 0.4, with half widths 0.055, 0.041, 0.027, 0.055 and
            // 0.041. On her left they reach only 0.7 of that, so the rows end unevenly.
            float y = 0.22f + i * 0.045f, wide = 0.055f - i % 3 * 0.014f;
            // The leather is 0.012 thick, so chalk lifted by 0.014 shows on top of it instead of
            // drowning in it.
            Vector3 lift = new(0, 0, -0.014f);
            b.Tube([body.OnCoat(-wide, y) + lift, body.OnCoat(0, y) + lift, body.OnCoat(wide * 0.7f, y) + lift], [0.0065f], 4);
        }
    }

    /// <summary>It hangs over her left shoulder.</summary>
    private static void Plait(MeshBuilder b, Body body)
    {
        for (int i = 0; i < 6; i++)
        {
            // Dividing by 5f runs the six lobes from exactly the head's point to exactly the
            // chest's; the count and the divisor must change together, and integer division would
            // bunch them at the head.
            Vector3 at = Vector3.Lerp(body.Head + new Vector3(0.105f, -0.04f, 0), body.Chest + new Vector3(0.1f, -0.1f, -0.13f), i / 5f);
            // Lobes lean 25 degrees to alternate sides, which reads as braiding, and narrow from
            // 0.034 to 0.024.
            b.Carve(Solid.Ellipsoid(at, new(0.034f - i * 0.002f, 0.036f, 0.032f), new(0, 0, i % 2 == 0 ? 25 : -25)), Grey, 0.013f);
        }
    }

    private static void PlumbBob(MeshBuilder b, Vector3 hand)
    {
        b.Paint = Palette.Rope;
        b.Rod(hand, hand - new Vector3(0, 0.19f, 0), 0.006f, 5);
        b.Paint = Palette.Brass;
        // The bob's top is at 0.125 - 0.31 = -0.185 from the hand and the cord ends at -0.19, so
        // they overlap by 0.005. A change in either length has to keep that.
        using (b.At(hand - new Vector3(0, 0.31f, 0)))
            b.Loft(Outline.Round(12), [new(0.001f, 0), new(0.042f, 0.07f), new(0.044f, 0.095f), new(0.014f, 0.125f)], 0.01f,
            isSmooth: true);
    }
}
