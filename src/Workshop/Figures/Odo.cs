/*
 * Builds a stout man in uniform with a cup in his right hand. Sculpt has a Body make the figure
 * for the given pose, then sets the brass buttons by offsets from the chest and the cup by an
 * offset from the hand, so both follow the body.
 */
namespace Rendmark.Workshop;

/// <summary>The keeper of the lock, who hasn't been relieved: his moustache and his cup of tea. His cap is on the shelf.</summary>
internal sealed class Odo : Character
{
    private static readonly Paint Skin = new("82877E", Grain.Cloth, 0.2f, 0.35f);
    private static readonly Paint Uniform = new("31525E", Grain.Cloth, 0.3f, 0.6f);
    private static readonly Paint White = new("ABA698", Grain.Cloth, 0.4f, 0.3f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.13f, 0.58f, -0.25f), LeftHand = new(0.23f, 0.42f, -0.08f), RightFoot = new(-0.1f, 0, -0.03f),
            LeftFoot = new(0.1f, 0, 0.02f), Look = 14 },
        new() { RightHand = new(-0.17f, 0.7f, -0.24f), LeftHand = new(0.24f, 0.44f, 0.02f), Look = -10 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.17f, Belly = 0.14f, Limbs = 0.05f, Head = new(0.1f, 0.112f, 0.104f) }, pose);
        body.Legs(Palette.Cloth("2F3B44"), Palette.Shadow with { Gloss = 0.6f });
        body.Torso(Uniform);
        body.Coat(Uniform, 0.3f, 0.19f, 5, 0.04f);
        body.Arms(Uniform, Skin);
        body.Face(Skin, EyeKind.Owing, new(0.026f, 0.03f, 0.032f));
        body.Hair(White, 0.008f);
        body.Moustache(White, 0.085f);
        b.Paint = Palette.Brass;
        // The buttons sit 0.03, -0.055 and -0.14 from the chest, each 0.007 further forward than
        // the last to keep to the swell of the belly. Their axis is -z, so their faces look ahead.
        for (int i = 0; i < 3; i++)
            using (b.Along(body.Chest + new Vector3(0, 0.03f - i * 0.085f, -0.128f - i * 0.007f), -Vector3.UnitZ))
                b.Loft(Outline.Round(8), [new(0.014f, 0), new(0.009f, 0.01f)], 0.02f);
        // A changed copy: Palette.Chalk itself keeps its gloss for other figures.
        b.Paint = Palette.Chalk with { Gloss = 0.6f };
        using (b.At(body.RightHand + new Vector3(0, 0.02f, -0.045f)))
            b.Loft(Outline.Round(12), [new(0.026f, 0), new(0.045f, 0.06f), new(0.04f, 0.064f), new(0.034f, 0.05f)], 0.01f);
    }
}
