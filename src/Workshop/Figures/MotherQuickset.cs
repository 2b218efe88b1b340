/*
 * Builds a woman whose lower half is a flowering bush. Sculpt draws no legs and no coat: Hedge
 * fills the skirt, a Body supplies torso, arms and face for the pose, and Blossom is called for
 * the crown and again for the posy in the left hand. The billhook goes to the right hand.
 */
namespace Rendmark.Workshop;

/// <summary>The oldest of the Hedge: white with may from crown to hem, and still holding the posy that she was paid with.</summary>
internal sealed class MotherQuickset : Character
{
    private static readonly Paint May = new("D8C8C0", Grain.Cloth, 0.15f, 0.2f) { Thin = 0.4f };
    private static readonly Paint Pink = new("C85A70", Grain.Cloth, 0.15f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.31f, 0.58f, -0.14f), LeftHand = new(0.1f, 0.56f, -0.23f), Lean = new(0, -0.03f), Look = -8 },
        new() { RightHand = new(-0.34f, 0.74f, -0.1f), LeftHand = new(0.26f, 0.64f, -0.22f), Look = 12 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var stature = new Stature { Height = 1.06f, Shoulders = 0.175f, Belly = 0.14f, Limbs = 0.046f, Head = new(0.106f, 0.12f, 0.106f) };
        var body = new Body(b, stature, pose);
        // Bush and Dots get the same centre and radii, so the flowers lie on the bush. The lowest
        // point is 0.29 - 0.32 = -0.03, just under the floor, which leaves no gap where legs would
        // show.
        Vector3 skirt = new(0, 0.29f, 0.02f), radii = new(0.32f, 0.32f, 0.27f);
        Hedge.Bush(b, skirt, radii, 260);
        Hedge.Dots(b, skirt, radii, 34, 0.028f, May);
        body.Torso(Palette.Moss);
        body.Arms(Palette.Bark, Hedge.Wood);
        body.Face(Hedge.Wood.Towards(Palette.Bone, 0.3f), EyeKind.Made, new(0.024f, 0.034f, 0.032f));
        using (body.OnHead())
        {
            Hedge.Ruff(b, 0.17f);
            for (int i = 0; i < 9; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
                // Nine flowers stand 40 degrees apart. At i = 0 the flower is at the back, 0.16
                // high; towards the face cos nears -1 and the height falls to about 0.11, so the
                // crown dips over the brow.
                Blossom(b, new(sin * 0.135f, 0.135f + cos * 0.025f, cos * 0.125f - 0.01f), new(sin, 1.1f, cos), May, Pink);
            }
        }
        // The square lowers both outer flowers alike: heights 0.07, 0.11 and 0.07 for i = -1, 0
        // and 1.
        for (int i = -1; i <= 1; i++)
            Blossom(b, body.LeftHand + new Vector3(i * 0.06f, 0.11f - i * i * 0.04f, -0.04f), new(i, 1, -1), Pink, Palette.Brass);
        Billhook(b, body.RightHand);
    }

    private static void Blossom(MeshBuilder b, Vector3 at, Vector3 facing, Paint petals, Paint heart)
    {
        using IDisposable place = b.Along(at, facing);
        b.Paint = petals;
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 5);
            b.Rock(new(sin * 0.034f, 0, cos * 0.034f), new(0.028f, 0.016f, 0.028f), 12, 4, 1, 0);
        }
        b.Paint = heart;
        // The heart is as thick as a petal but centred 0.014 higher, so it shows above them.
        b.Rock(new(0, 0.014f, 0), new Vector3(0.016f), 12, 4, 1, 0);
    }

    private static void Billhook(MeshBuilder b, Vector3 hand)
    {
        Gear.Shaft(b, hand, Vector3.UnitY, 0.36f, 0.58f, 0.018f, Palette.Bark);
        // The blade begins 0.01 below the shaft's upper end, so the two overlap.
        using (b.At(hand + new Vector3(0, 0.35f, 0), 180)) Gear.HookedBlade(b, 0.28f, 120, 0.04f, 0.01f);
    }
}
