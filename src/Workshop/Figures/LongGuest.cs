/*
 * Builds one guest as a mesh, in either of two stances. Sculpt makes a Body from a stature and the
 * given pose, has it lay down the figure from legs to hair, then adds the collar and tells Goblet
 * where the right hand is. Body and Goblet work on the same MeshBuilder, whose Paint holds for
 * what is lofted until it is set again.
 */
namespace Rendmark.Workshop;

/// <summary>Invited for one night, once: a high collar, a napkin under the chin, and a glass that somebody should fill.</summary>
internal sealed class LongGuest : Character
{
    private static readonly Paint Skin = new("A8A49C", Grain.Cloth, 0.15f, 0.3f);
    private static readonly Paint Coat = new("722848", Grain.Cloth, 0.3f, 0.55f);
    private static readonly Paint Glass = new("B4BCC0", Grain.Cloth, 0) { Gloss = 0.95f, Thin = 0.5f };
    private static readonly Paint Wine = new("A01030", Grain.Cloth, 0) { Gloss = 0.95f, Glow = 0.15f };

    /// <summary>
    /// The second pose names no feet, so Pose's defaults put them at x -0.1 and 0.1, wider than the
    /// -0.05 and 0.07 of the first.
    /// </summary>
    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.29f, 0.66f, -0.18f), LeftHand = new(0.16f, 0.5f, 0.12f), RightFoot = new(-0.05f, 0, -0.08f),
            LeftFoot = new(0.07f, 0, 0.04f), Look = 12 },
        new() { RightHand = new(-0.28f, 0.82f, -0.16f), LeftHand = new(0.28f, 0.56f, -0.22f), Lean = new(0, -0.04f), Look = -10 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var stature = new Stature { Height = 1.08f, Shoulders = 0.15f, Belly = 0.095f, Limbs = 0.04f, Head = new(0.088f, 0.126f, 0.098f) };
        var body = new Body(b, stature, pose);
        body.Legs(Palette.Cloth("26202C"), Palette.Coal);
        body.Torso(Coat);
        body.Coat(Coat, 0.26f, 0.19f, 6, 0.1f);
        body.Patch(Palette.Chalk, body.Chest + new Vector3(0, 0.01f, -0.2f), new(0.08f, 0.08f, 0.2f), 45, 0.014f);
        body.Arms(Coat, Skin);
        body.Face(Skin, EyeKind.Owing, new(0.015f, 0.04f, 0.034f));
        body.Hair(Palette.Coal, 0.008f);
        using (body.OnHead())
            b.Carve(Solid.Limb(new(0, 0.105f, -0.05f), new(0, 0.062f, -0.092f), 0.03f, 0.006f), Palette.Coal, 0.009f);
        // One expression makes both wings of the collar: side flips x and the last two angles, so
        // -1 gives x -0.1 with 15, -20, 48 and 1 gives x 0.1 with 15, 20, -48.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Carve(Solid.Ellipsoid(body.Neck + new Vector3(side * 0.1f, 0.01f, 0.05f), new(0.06f, 0.15f, 0.024f),
                new(15, side * 20, side * -48)), Coat, 0.013f);
        Goblet(b, body.RightHand + new Vector3(0, 0, -0.03f));
    }

    private static void Goblet(MeshBuilder b, Vector3 hand)
    {
        using IDisposable place = b.At(hand);
        b.Paint = Glass;
        b.Loft(Outline.Round(14), [new(0.07f, -0.075f), new(0.014f, -0.055f), new(0.014f, 0.06f), new(0.04f, 0.08f)], isSmooth: true);
        b.Ring(new(0, 0.225f, 0), 0.105f, 0.011f, Vector3.UnitY, 16);
        b.Paint = Wine;
        // The wine starts at 0.075, below the glass's end at 0.08, so no gap opens between them,
        // and it stops at 0.22, just under the rim at 0.225.
        b.Loft(Outline.Round(16), [new(0.035f, 0.075f), new(0.09f, 0.115f), new(0.11f, 0.17f), new(0.103f, 0.22f)], isSmooth: true);
    }
}
