/*
 * Sculpts a tall figure with a tool in each hand. Sculpt has a Body build the clothed figure, adds
 * the topknot and the leaf in the head's own frame, then calls Billhook once for each hand, with
 * side -1 for the right and 1 for the left. Billhook opens a frame at the hand, so the tools
 * follow whichever pose was given.
 */
namespace Rendmark.Workshop;

/// <summary>The hedge-layer: tall, bare arms, green wool, a leaf in her topknot and a billhook in each hand.</summary>
internal sealed class Meruvel : Character
{
    private static readonly Paint Skin = new("7F5236", Grain.Cloth, 0.15f, 0.4f);
    private static readonly Paint Wool = new("3B5C2C", Grain.Cloth, 0.45f, 0.55f);
    private static readonly Paint Hair = new("4A2616", Grain.Cloth, 0.5f, 0.6f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.24f, 0.47f, -0.11f), LeftHand = new(0.24f, 0.47f, -0.11f), RightFoot = new(-0.09f, 0, -0.05f),
            LeftFoot = new(0.09f, 0, 0.04f) },
        new() { RightHand = new(-0.22f, 0.72f, -0.24f), LeftHand = new(0.24f, 0.42f, -0.06f), RightFoot = new(-0.09f, 0, 0.05f),
            LeftFoot = new(0.1f, 0, -0.07f), Look = -12 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature
        {
            Height = 1.06f,
            Shoulders = 0.165f,
            Belly = 0.112f,
            Limbs = 0.046f,
            Head = new(0.092f, 0.118f, 0.1f)
        }, pose);
        body.Legs(Palette.Cloth("6A5A3C"), Skin);
        body.Torso(Wool);
        body.Coat(Wool, 0.27f, 0.2f, 9, 0.08f, 0.015f);
        body.Belt(Palette.Leather, Palette.Bone);
        // The first paint is for the sleeves and the second for the hands; Skin for both leaves
        // the arms bare.
        body.Arms(Skin, Skin);
        body.Face(Skin, EyeKind.Living, new(0.019f, 0.034f, 0.026f));
        body.Hair(Hair);
        using (body.OnHead())
        {
            b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(new(0, 0.15f, 0.01f), new(0.05f, 0.045f, 0.05f)),
                Solid.Ellipsoid(new(0, 0.115f, 0.01f), new(0.045f, 0.03f, 0.045f))), Hair, 0.013f);
            b.Carve(Solid.Ellipsoid(new(0.075f, 0.2f, 0), new(0.03f, 0.062f, 0.009f), new(-20, 0, -50)),
                new Paint("5F9C3E", Grain.Cloth, 0.2f) { Thin = 0.4f }, 0.011f);
        }
        Billhook(b, body.RightHand, -1);
        Billhook(b, body.LeftHand, 1);
        b.Carve(Solid.Ring(body.Chest + new Vector3(0, 0.01f, 0), 0.16f, 0.014f, new(0, 0, 38), 0.8f), Palette.Leather, 0.014f);
    }

    /// <summary>A short shaft with a broad blade whose tip bends outwards.</summary>
    private static void Billhook(MeshBuilder b, Vector3 hand, int side)
    {
        // The shaft's axis y runs up, outwards and a little forwards. The cross product alone
        // points to +x, and side makes it point outwards: x is about (0.99, -0.12, 0) for 1 and
        // (-0.99, -0.12, 0) for -1.
        Vector3 y = Vector3.Normalize(new(side * 0.12f, 1, -0.12f)), x = Vector3.Normalize(Vector3.Cross(y, Vector3.UnitZ)) * side;
        // Taking z from x and y keeps the frame right-handed on both sides. The right tool is thus
        // turned and not mirrored, and its faces keep their winding.
        Vector3 z = Vector3.Cross(x, y);
        using IDisposable place = b.At(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, hand.X, hand.Y, hand.Z, 1));
        b.Paint = Palette.Oak;
        b.Rod(new(0, -0.09f, 0), new(0, 0.14f, 0), 0.02f);
        // The blade starts at 0.12, inside the shaft that ends at 0.14, so the joint shows no gap.
        using (b.At(new Vector3(0, 0.12f, 0))) Gear.HookedBlade(b, 0.3f, 80, 0.07f, 0.014f);
    }
}
