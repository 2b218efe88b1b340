/*
 * Builds a thin clerk with a hat, a written board and a stamp. Sculpt has a Body make the figure
 * for the given pose and then calls one helper for each thing he carries. Hat takes the whole Body
 * because it opens the head's frame itself, while Board and Stamp get only a point near a hand.
 */
namespace Rendmark.Workshop;

/// <summary>A tall clerk under a taller hat, with a board full of names and a stamp.</summary>
internal sealed class NoticeServer : Character
{
    private static readonly Paint Skin = new("B39478", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Coat = new("56697E", Grain.Cloth, 0.3f, 0.6f);
    private static readonly Paint Felt = new("262C38", Grain.Cloth, 0.35f, 0.6f);
    private static readonly Paint Wax = new("B0301C", Grain.Cloth, 0.1f) { Gloss = 0.6f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.21f, 0.52f, -0.12f), LeftHand = new(0.17f, 0.52f, -0.2f), RightFoot = new(-0.06f, 0, 0),
            LeftFoot = new(0.06f, 0, 0), Look = -8 },
        new() { RightHand = new(-0.26f, 0.86f, -0.1f), LeftHand = new(0.19f, 0.6f, -0.22f), RightFoot = new(-0.07f, 0, 0.04f),
            LeftFoot = new(0.07f, 0, -0.06f), Lean = new(0, 0.02f) },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var stature = new Stature { Height = 1.08f, Shoulders = 0.135f, Belly = 0.095f, Limbs = 0.038f, Head = new(0.086f, 0.12f, 0.096f) };
        var body = new Body(b, stature, pose);
        body.Legs(Felt, Palette.Leather);
        body.Torso(Coat);
        body.Coat(Coat, 0.2f, 0.175f, 7, 0.06f);
        body.Buttons(Palette.Brass, 5);
        body.Arms(Coat, Skin);
        body.Face(Skin, EyeKind.Living, new(0.016f, 0.04f, 0.038f));
        Hat(b, body);
        Board(b, body.LeftHand + new Vector3(-0.02f, 0.06f, -0.04f));
        Stamp(b, body.RightHand);
    }

    /// <summary>
    /// The hat's frame lies inside the head's. Both last until the method returns and are then
    /// closed in reverse order, the inner one first.
    /// </summary>
    private static void Hat(MeshBuilder b, Body body)
    {
        using IDisposable head = body.OnHead();
        using IDisposable place = b.Along(new(0, 0.062f, 0), new(0, 1, 0.1f));
        b.Paint = Felt;
        b.Loft(Outline.Round(14), [new(0.135f, 0), new(0.135f, 0.016f), new(0.084f, 0.022f), new(0.1f, 0.22f)], 0.02f);
        b.Paint = Wax;
        // At this height the crown is about 0.086 wide in radius, so a band of radius 0.085 sits
        // half sunk in the felt and cannot float off it.
        b.Ring(new(0, 0.045f, 0), 0.085f, 0.014f, Vector3.UnitY, 14);
    }

    /// <summary>The writing faces those whom it concerns.</summary>
    private static void Board(MeshBuilder b, Vector3 middle)
    {
        using IDisposable place = b.Along(middle, new(0, 1, 0.3f));
        b.Paint = Palette.Oak;
        b.BlockAt(Vector3.Zero, new(0.24f, 0.32f, 0.022f), 0.005f);
        b.Paint = Palette.Chalk;
        // Board, sheet, writing and seal share the middle plane and differ in depth: 0.022, 0.028,
        // 0.032 and 0.042. Each must be deeper than the one it lies on, or it would vanish inside
        // it.
        b.BlockAt(Vector3.Zero, new(0.195f, 0.27f, 0.028f), 0.002f);
        b.Paint = Palette.Shadow;
        for (int line = 0; line < 4; line++)
            b.BlockAt(new(0, 0.09f - line * 0.042f, 0), new(0.15f - line % 2 * 0.04f, 0.012f, 0.032f), 0.001f);
        b.Paint = Wax;
        // The seal sits below the last line of writing, which ends up at 0.09 - 3 * 0.042 =
        // -0.036.
        b.BlockAt(new(0.045f, -0.09f, 0), new(0.05f, 0.05f, 0.042f), 0.014f);
    }

    private static void Stamp(MeshBuilder b, Vector3 hand)
    {
        Gear.Shaft(b, hand, Vector3.UnitY, 0.06f, 0.07f, 0.018f, Palette.Oak);
        b.Paint = Palette.Brass;
        // Offsets are taken straight down from the hand, so the stamp stays upright in both poses.
        b.BlockAt(hand - new Vector3(0, 0.08f, 0), new(0.1f, 0.04f, 0.08f), 0.006f);
        b.Paint = Wax;
        b.BlockAt(hand - new Vector3(0, 0.105f, 0), new(0.09f, 0.016f, 0.07f), 0.003f);
    }
}
