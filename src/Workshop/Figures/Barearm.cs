/*
 * Builds a broad figure from Body's shared parts and adds a topknot, rolled sleeves and two spread
 * hands. Coat has to run before Patch and Girdle, which are cut from its shape. The loop at the
 * end of Sculpt makes both sides with one sign: -1 is his right, at negative x, and 1 his left.
 */
namespace Rendmark.Workshop;

/// <summary>A Grevask with rolled sleeves and a topknot, who shows everybody two great empty hands.</summary>
internal sealed class Barearm : Character
{
    private static readonly Paint Skin = new("A06C44", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Vest = new("7C8636", Grain.Cloth, 0.4f, 0.5f);
    private static readonly Paint Hair = new("4A2818", Grain.Cloth, 0.5f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.33f, 0.74f, -0.17f), LeftHand = new(0.33f, 0.74f, -0.17f), RightFoot = new(-0.16f, 0, -0.07f),
            LeftFoot = new(0.16f, 0, 0.05f), Lean = new(0, -0.03f), Crouch = 0.03f },
        new() { RightHand = new(-0.36f, 0.86f, -0.02f), LeftHand = new(0.24f, 0.58f, -0.28f), RightFoot = new(-0.15f, 0, 0.1f),
            LeftFoot = new(0.14f, 0, -0.12f), Lean = new(0.02f, -0.05f), Crouch = 0.04f, Look = -14 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.2f, Belly = 0.145f, Limbs = 0.06f, Head = new(0.102f, 0.112f, 0.104f) }, pose);
        body.Legs(Palette.Cloth("4A4230"), Palette.Leather);
        body.Torso(Vest);
        body.Coat(Vest, 0.29f, 0.22f, 6, 0.06f);
        // Subtracting -0.06 raises the block above the middle of the chest, while 0.2 moves it
        // forward, so the skin shows as an open collar.
        body.Patch(Skin, body.Chest - new Vector3(0, -0.06f, 0.2f), new(0.085f, 0.085f, 0.2f), 45, 0.016f);
        body.Girdle(Palette.Leather);
        body.Arms(Skin, Skin);
        body.Face(Skin, EyeKind.Living, new(0.028f, 0.028f, 0.026f));
        body.Hair(Hair, 0.008f);
        using (body.OnHead()) Topknot(b);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The 0.2 repeats Shoulders, so change both together. The arm starts with a radius of
            // 0.06 * 1.12 = 0.067, so a ring of radius 0.066 lies half inside it and half outside.
            b.Carve(Solid.Ring(body.Chest + new Vector3(side * 0.2f, 0.04f, 0), 0.066f, 0.028f, new(0, 0, side * 60)), Vest, 0.016f);
            OpenHand(b, side < 0 ? body.RightHand : body.LeftHand, side);
        }
    }

    private static void Topknot(MeshBuilder b)
    {
        b.Carve(Solid.Limb(new(0, 0.12f, 0.02f), new(0, 0.2f, 0.035f), 0.028f, 0.05f), Hair, 0.013f);
        b.Paint = Palette.Bone;
        // At this height the knot has a radius of about 0.034, so a ring of 0.036 hugs it; move
        // one and the other must follow.
        b.Ring(new(0, 0.142f, 0.024f), 0.036f, 0.012f, Vector3.UnitY, 10);
    }

    /// <summary>It leans back, so that the palm shows from above.</summary>
    private static void OpenHand(MeshBuilder b, Vector3 wrist, int side)
    {
        using IDisposable place = b.Along(wrist, new(side * 0.2f, 1, 0.35f));
        List<Solid> parts =
        [
            Solid.Ellipsoid(new(0, 0.05f, -0.025f), new(0.08f, 0.085f, 0.036f)),
            Solid.Limb(new(side * -0.05f, 0.03f, -0.03f), new(side * -0.135f, 0.09f, -0.045f), 0.028f, 0.021f),
        ];
        // The fingers start 0.036 apart and end 0.06 apart, so they fan out. The outer tips reach
        // 0.235 - 0.036 = 0.199, the inner ones 0.223.
        foreach (float finger in (ReadOnlySpan<float>)[-1.5f, -0.5f, 0.5f, 1.5f])
            parts.Add(Solid.Limb(new(finger * 0.036f, 0.1f, -0.025f),
                new(finger * 0.06f, 0.235f - MathF.Abs(finger) * 0.024f, -0.035f), 0.022f, 0.019f));
        // The blend stays small because the fingertips have just 0.06 - 2 * 0.019 = 0.022 between
        // them, and a wide one could web them.
        b.Carve(Solid.Melt(0.012f, [.. parts]), Skin.Towards(Palette.Chalk, 0.2f), 0.013f);
    }
}
