/*
 * Builds a clerk in one fixed stance, with a postless Lantern built into the same mesh under his
 * right hand, and reports the flame's place separately through Fires.
 */
namespace Rendmark.Workshop;

/// <summary>The clerk who goes round the Office of Works at night, in slippers and a green eyeshade, with his lamp held out.</summary>
public sealed class NightClerk : Model
{
    private static readonly Paint Skin = new("B39478", Grain.Cloth, 0.15f, 0.35f);
    /// <summary>
    /// Pose, lantern and flame all start from this point, so they move together. The lantern stands
    /// 0.26 below it and the flame 0.18, which is 0.08 above the lantern's foot; change one offset
    /// and the other must follow.
    /// </summary>
    private static readonly Vector3 Hand = new(-0.17f, 0.72f, -0.3f);

    public override bool Moves => true;

    public override IReadOnlyList<FireSpot> Fires => [new(Hand - new Vector3(0, 0.18f, 0), 0.08f, 0.9f, 0.8f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 0.9f;
        Paint gown = Palette.Cloth("6E7A78");
        var body = new Body(b, new Stature { Shoulders = 0.14f, Belly = 0.11f, Limbs = 0.042f },
            new Pose { RightHand = Hand, LeftHand = new(0.2f, 0.44f, -0.02f), Lean = new(0, -0.04f) });
        body.Legs(gown, Palette.Oxblood);
        body.Torso(gown);
        body.Coat(gown, 0.12f, 0.18f, 7, 0.06f);
        body.Arms(gown, Skin);
        body.Face(Skin, EyeKind.Living);
        body.Hair(Palette.Chalk, 0.008f);
        b.Paint = Palette.Cloth("3FA070");
        using (body.OnHead()) b.BlockAt(new(0, 0.055f, -0.12f), new(0.2f, 0.016f, 0.13f), 0.007f);
        using (b.At(Hand - new Vector3(0, 0.26f, 0))) new Lantern { HasPost = false }.Build(b);
    }
}
