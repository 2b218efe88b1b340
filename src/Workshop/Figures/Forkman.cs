/*
 * Builds the Forkman: a Body in the given pose is dressed in tabard, stripe, girdle and face, then
 * gets a lofted hat in the head's own place and a two-pronged fork at the right hand. Loft and
 * Tube are given no paint, so b.Paint is set to Tin ahead of each.
 */
namespace Rendmark.Workshop;

/// <summary>One of the Bench's men, in blue under a kettle hat, with a fork that is made for necks.</summary>
internal sealed class Forkman : Character
{
    private static readonly Paint Skin = new("9C7050", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Tabard = new("345C9C", Grain.Cloth, 0.3f, 0.5f);
    private static readonly Paint Tin = new("8A929C", Grain.Cloth, 0.2f, 0.5f) { Gloss = 0.65f, Metal = 0.4f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.29f, 0.56f, -0.14f), LeftHand = new(0.22f, 0.44f, -0.04f), RightFoot = new(-0.11f, 0, -0.08f),
            LeftFoot = new(0.11f, 0, 0.06f), Look = 6 },
        new() { RightHand = new(-0.28f, 0.66f, -0.2f), LeftHand = new(0.2f, 0.68f, -0.28f), RightFoot = new(-0.11f, 0, 0.1f),
            LeftFoot = new(0.11f, 0, -0.12f), Lean = new(0, -0.04f), Look = -12 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.175f, Belly = 0.125f }, pose);
        body.Legs(Palette.Cloth("30384A"), Palette.Coal);
        body.Torso(Tabard);
        body.Coat(Tabard, 0.24f, 0.21f, 5, 0.05f);
        // The stripe is placed from the figure's origin and not from body.Chest, so its middle
        // stays at x 0 whichever pose is used.
        body.Patch(Palette.Chalk, new(0, 0.45f, 0), new(0.028f, 0.3f, 0.4f));
        body.Girdle(Palette.Leather);
        body.Arms(Tabard, Palette.Leather);
        body.Face(Skin, EyeKind.Living);
        b.Paint = Tin;
        using (body.OnHead())
        using (b.Along(new(0, 0.06f, 0.01f), new(0, 1, 0.2f)))
            b.Loft(Outline.Round(18), [new(0.1f, 0), new(0.185f, -0.025f), new(0.188f, -0.014f), new(0.112f, 0.022f), new(0.095f, 0.07f),
                new(0.05f, 0.105f), new(0.004f, 0.125f)], 0.02f);
        // Comes after the hat's using block has closed, since the hand is given in the figure's
        // place and not in the head's.
        Fork(b, body.RightHand);
    }

    private static void Fork(MeshBuilder b, Vector3 hand)
    {
        using IDisposable place = b.Along(hand, new(-0.06f, 1, -0.12f));
        // The hand is the origin here, so the shaft runs from y -0.54 to 0.42. For a hand at
        // height 0.56 its foot ends just above the floor.
        Gear.Shaft(b, Vector3.Zero, Vector3.UnitY, 0.42f, 0.54f, 0.018f, Palette.Oak);
        b.Paint = Tin;
        // Each prong starts at 0.4, inside the shaft's end. The pair swells to 0.115 on either
        // side, closes to 0.085 and flares to 0.125 at the tips, which makes a narrow throat.
        // Points and radii go in pairs, five of each.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Tube([new(0, 0.4f, 0), new(side * 0.08f, 0.45f, 0), new(side * 0.115f, 0.54f, 0), new(side * 0.085f, 0.64f, 0),
                new(side * 0.125f, 0.74f, 0)], [0.026f, 0.024f, 0.022f, 0.018f, 0.004f]);
    }
}
