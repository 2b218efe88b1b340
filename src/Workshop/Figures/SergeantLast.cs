/*
 * Builds an armoured foreman with a crest, a whistle and a hammer. The Body comes from
 * HundredYearGuard.Armour, which receives the pose and two paints, and Sculpt adds sash, face,
 * hair, crest and gear to it. Size, Plume and the armour are shared with HundredYearGuard, so a
 * change there changes this figure too.
 */
namespace Rendmark.Workshop;

/// <summary>The foreman of the dead: an open helm with its crest across, a white moustache, and the whistle that calls the shift.</summary>
internal sealed class SergeantLast : Character
{
    private static readonly Paint Skin = new("8A8C7C", Grain.Cloth, 0.25f, 0.35f);
    private static readonly Paint Tarnish = new("7E784E", Grain.Cloth, 0.3f, 0.55f) { Gloss = 0.55f, Metal = 0.5f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.27f, 0.68f, -0.24f), LeftHand = new(0.31f, 0.48f, -0.12f), RightFoot = new(-0.15f, 0, -0.02f),
            LeftFoot = new(0.15f, 0, 0.02f), Lean = new(0, 0.02f), Look = 8 },
        new() { RightHand = new(-0.16f, 0.74f, -0.25f), LeftHand = new(0.36f, 0.72f, -0.14f), RightFoot = new(-0.14f, 0, 0.08f),
            LeftFoot = new(0.14f, 0, -0.1f), Look = -12 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using IDisposable place = b.At(Vector3.Zero, 0, HundredYearGuard.Size);
        // The scaled frame opened above stays open until Sculpt returns, so armour, whistle and
        // hammer all grow by the same factor.
        Body body = HundredYearGuard.Armour(b, pose, Tarnish, Palette.Cloth("41482F"));
        body.Patch(HundredYearGuard.Plume, body.Chest - new Vector3(0, 0.05f, 0), new(0.035f, 0.24f, 0.4f), 38, 0.026f);
        body.Face(Skin, EyeKind.Owing, new(0.027f, 0.03f, 0.032f));
        body.Hair(Tarnish, 0.022f);
        body.Moustache(Palette.Chalk, 0.15f);
        // The crest is an ellipsoid wide in x and thin in z, so it stands across the helm; the
        // block keeps only its upper part.
        using (body.OnHead())
            b.Carve(Solid.Ellipsoid(new(0, 0.1f, 0.02f), new(0.23f, 0.17f, 0.036f))
                .Within(Solid.Block(new(0, 0.23f, 0), new(0.3f, 0.15f, 0.1f))), HundredYearGuard.Plume, 0.015f);
        Whistle(b, body.RightHand + new Vector3(0, 0.07f, -0.04f));
        Gear.Hammer(b, body.LeftHand, new(0.25f, 1, -0.3f), 0.36f, 0.09f, Palette.Iron);
    }

    /// <summary>
    /// The ball is cut flat by a shallower block before the mouthpiece is melted on. The slot is
    /// taken out last, from the joined solid, because melting afterwards could blur its edges.
    /// </summary>
    private static void Whistle(MeshBuilder b, Vector3 at) => b.Carve(Solid.Melt(0.01f,
            Solid.Ball(at, 0.075f).Within(Solid.Block(at, new(0.1f, 0.1f, 0.04f))),
            Solid.Block(at + new Vector3(0.07f, 0.05f, 0), new(0.08f, 0.022f, 0.036f), 0.006f))
        .Without(Solid.Block(at + new Vector3(0.015f, 0.075f, 0), new(0.018f, 0.03f, 0.024f), 0.002f), 0.004f), Palette.Brass, 0.01f);
}
