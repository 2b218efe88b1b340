/*
 * Builds Dorrin's mesh: a Body made from his stature and the chosen pose puts legs, shirt, coat,
 * arms, face and hair into the builder, and the private methods add what is his alone. The Body
 * has to come first, because Lapels, Cuffs, Fork and Knife take their places from its chest, neck
 * and hands and so follow the pose. His front is towards -z and his right hand is on the side of
 * -x. Fork and Knife each open a place along their own direction, in which y runs from the handle
 * to the tip.
 */
namespace Rendmark.Workshop;

/// <summary>The doorman: thin, a broken nose, a plum coat two sizes too large, and other people's cutlery.</summary>
internal sealed class Dorrin : Character
{
    private static readonly Paint Skin = new("A2744F", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Coat = new("5F2B50", Grain.Cloth, 0.3f, 0.6f);
    private static readonly Paint Lining = new("9E6F8E", Grain.Cloth, 0.25f, 0.4f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.3f, 0.66f, -0.2f), LeftHand = new(0.26f, 0.56f, -0.22f), RightFoot = new(-0.08f, 0, -0.08f),
            LeftFoot = new(0.1f, 0, 0.05f), Look = 12 },
        new() { RightHand = new(-0.2f, 0.86f, -0.22f), LeftHand = new(0.21f, 0.4f, -0.14f), RightFoot = new(-0.09f, 0, 0.04f),
            LeftFoot = new(0.09f, 0, -0.08f), Look = -16 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.16f, Belly = 0.1f, Limbs = 0.043f, Head = new(0.085f, 0.128f, 0.1f) }, pose);
        body.Legs(Palette.Cloth("3A3440"), Palette.Shadow with { Gloss = 0.6f });
        body.Torso(Palette.Cloth("9C8A66"));
        body.Coat(Coat, 0.14f, 0.25f, 7, 0.12f, 0.02f, 0.6f);
        body.Arms(Coat, Skin);
        Lapels(b, body);
        Cuffs(b, body);
        body.Face(Skin, EyeKind.Living, new(0.019f, 0.042f, 0.038f));
        body.Hair(new Paint("4A3328", Grain.Cloth, 0.5f, 0.5f) { Gloss = 0.4f }, 0.011f);
        Fork(b, body.RightHand, new(-0.12f, 1, -0.12f));
        Knife(b, body.LeftHand, new(0.16f, 1, -0.2f));
    }

    /// <summary>They were cut for somebody much wider.</summary>
    private static void Lapels(MeshBuilder b, Body body)
    {
        // The same cloth as the torso, laid on the chest after the coat, so that the coat seems to
        // stand open over the shirt.
        body.Patch(Palette.Cloth("9C8A66"), body.Chest + new Vector3(0, 0.02f, -0.2f), new(0.03f, 0.1f, 0.2f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The sign mirrors both offset and turn: one lapel lies at x 0.058 turned by -16, the
            // other at -0.058 turned by 16.
            body.Patch(Lining, body.Chest + new Vector3(side * 0.058f, 0.015f, -0.2f), new(0.034f, 0.13f, 0.2f), side * -16, 0.016f);
            b.Carve(Solid.Melt(0.02f,
                Solid.Ellipsoid(body.Neck + new Vector3(side * 0.075f, -0.012f, -0.05f), new(0.055f, 0.042f, 0.05f), new(0, 0, side * -25)),
                Solid.Limb(body.Neck + new Vector3(side * 0.05f, 0.01f, 0.05f), body.Neck + new Vector3(side * 0.07f, 0.005f, -0.05f),
                    0.035f, 0.03f)), Lining, 0.014f);
        }
        body.Buttons(Palette.Brass, 3, 0.012f);
    }

    /// <summary>Sleeves too long for anybody.</summary>
    private static void Cuffs(MeshBuilder b, Body body)
    {
        foreach (Vector3 hand in (ReadOnlySpan<Vector3>)[body.RightHand, body.LeftHand])
            b.Carve(Solid.Ellipsoid(hand + new Vector3(0, -0.035f, 0.03f), new(0.056f, 0.045f, 0.052f)), Lining, 0.015f);
    }

    private static void Fork(MeshBuilder b, Vector3 hand, Vector3 direction)
    {
        Paint silver = Palette.Steel with { Color = Paint.Rgb("7C8080") };
        Gear.Shaft(b, hand, direction, 0.17f, 0.13f, 0.014f, silver);
        // The shaft reaches 0.17 beyond the hand and the head starts at 0.16, so the two overlap
        // by 0.01 and show no gap. The direction is not of unit length and must be normalized
        // before it is scaled.
        using (b.Along(hand + Vector3.Normalize(direction) * 0.16f, direction))
        {
            b.Paint = silver;
            b.Block(new(-0.056f, 0, -0.01f), new(0.056f, 0.05f, 0.01f), 0.009f);
            for (int i = 0; i < 4; i++)
            {
                // The middles fall at about -0.044, -0.015, 0.015 and 0.044. With tines 0.018 wide
                // that leaves gaps of 0.011 and keeps the outer ones within the bar, which ends at
                // 0.056. They start at 0.04, inside the bar's top at 0.05.
                float x = -0.044f + i * 0.0293f;
                b.Block(new(x - 0.009f, 0.04f, -0.008f), new(x + 0.009f, 0.19f, 0.008f), 0.005f);
            }
        }
    }

    private static void Knife(MeshBuilder b, Vector3 hand, Vector3 direction)
    {
        Paint silver = Palette.Steel with { Color = Paint.Rgb("7C8080") };
        Gear.Shaft(b, hand, direction, 0.07f, 0.13f, 0.016f, silver);
        using (b.Along(hand + Vector3.Normalize(direction) * 0.06f, direction))
        {
            b.Paint = silver;
            // Four corners at -z, then the same four at +z, foot before tip and -x before +x. The
            // end is slanted, 0.22 on one edge and 0.25 on the other, and the blade thins from
            // 0.014 to 0.008.
            b.Hexahedron(
            [
                new(-0.018f, 0, -0.007f), new(0.024f, 0, -0.007f), new(-0.024f, 0.22f, -0.004f), new(0.012f, 0.25f, -0.004f),
                new(-0.018f, 0, 0.007f), new(0.024f, 0, 0.007f), new(-0.024f, 0.22f, 0.004f), new(0.012f, 0.25f, 0.004f),
            ], 0.006f);
        }
    }
}
