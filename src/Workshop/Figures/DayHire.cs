/*
 * Builds a fighter from Body's parts, then gives him a knotted scarf, a coin at the mouth, a sword
 * and a round shield. Coat must come before Girdle, which is cut from its shape. Knot and coin are
 * made inside OnHead and turn with the look; sword and shield start from the hands. Shield works
 * about its own middle, with its front towards -z.
 */
namespace Rendmark.Workshop;

/// <summary>A sword for the day, in a headscarf: he bites his coin, and his shield shows the sunset at which he stops.</summary>
internal sealed class DayHire : Character
{
    private static readonly Paint Skin = new("94643F", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Jack = new("7C5A32", Grain.Cloth, 0.45f, 0.55f);
    private static readonly Paint Scarf = new("B06A24", Grain.Cloth, 0.3f, 0.4f);
    private static readonly Paint Sun = new("E0A430", Grain.Cloth, 0.15f, 0.3f) { Gloss = 0.6f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.27f, 0.56f, -0.17f), LeftHand = new(0.24f, 0.5f, -0.17f), RightFoot = new(-0.12f, 0, 0.03f),
            LeftFoot = new(0.12f, 0, -0.06f), Look = 12 },
        new() { RightHand = new(-0.3f, 0.8f, -0.06f), LeftHand = new(0.17f, 0.54f, -0.24f), RightFoot = new(-0.12f, 0, 0.1f),
            LeftFoot = new(0.11f, 0, -0.12f), Lean = new(0, -0.04f), Crouch = 0.02f, Look = -10 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.175f, Belly = 0.13f, Limbs = 0.052f }, pose);
        body.Legs(Palette.Cloth("45403A"), Palette.Leather);
        body.Torso(Jack);
        body.Coat(Jack, 0.31f, 0.19f, 10, 0.05f);
        body.Girdle(Palette.Leather);
        body.Arms(Palette.Cloth("857A60"), Skin);
        body.Face(Skin, EyeKind.Living, new(0.026f, 0.028f, 0.028f));
        // The headscarf is Body's hair in another colour, standing out by 0.018 instead of the
        // default 0.014.
        body.Hair(Scarf, 0.018f);
        using (body.OnHead())
        {
            b.Carve(Solid.Melt(0.015f, Solid.Ball(new(0.115f, 0.04f, 0.04f), 0.03f),
                Solid.Limb(new(0.12f, 0.04f, 0.04f), new(0.2f, 0.07f, 0.07f), 0.026f, 0.008f),
                Solid.Limb(new(0.12f, 0.04f, 0.04f), new(0.18f, -0.04f, 0.06f), 0.026f, 0.008f)), Scarf, 0.012f);
            b.Paint = Sun;
            // The coin's axis points forward and up, so that its face shows from above as well as
            // from the front.
            using (b.Along(new(0, -0.085f, -0.115f), new(0, 0.6f, -1)))
                b.Loft(Outline.Round(12), [new(0.04f, -0.006f), new(0.04f, 0.006f), new(0.032f, 0.009f)], 0.01f);
        }
        Gear.Sword(b, body.RightHand, new(-0.2f, 1, 0.3f), 0.42f);
        Shield(b, body.LeftHand + new Vector3(0.02f, 0, -0.06f));
    }

    private static void Shield(MeshBuilder b, Vector3 middle)
    {
        using IDisposable place = b.Along(middle, new(0, 1, 0.55f));
        // A ball cut down to a flat slab gives a round plate; thick is half of its thickness.
        Solid Disc(float radius, float thick) =>
            Solid.Ball(Vector3.Zero, radius).Within(Solid.Block(Vector3.Zero, new(0.3f, 0.3f, thick), 0.004f));
        // The thicker plate covers the thinner: 0.014 for the field, 0.022 for the sun, 0.028 for
        // the walnut. The walnut is kept below y = -0.13 + 0.1 = -0.03, so it hides the lower part
        // of the sun, which then seems to set.
        b.Carve(Disc(0.19f, 0.014f), Scarf.Towards(Palette.Oxblood, 0.5f), 0.012f);
        b.Carve(Disc(0.095f, 0.022f), Sun, 0.01f);
        b.Carve(Disc(0.19f, 0.028f).Within(Solid.Block(new(0, -0.13f, 0), new(0.3f, 0.1f, 0.1f), 0.002f)), Palette.Walnut, 0.012f);
        b.Paint = Palette.Brass;
        b.Ring(Vector3.Zero, 0.19f, 0.018f, Vector3.UnitZ, 20);
        b.Paint = Sun;
        // Five rays spread 2 * 0.65 = 1.3 radians to either side of upright, so the lowest start
        // at y = 0.11 * cos 1.3 = 0.029, still above the walnut. They begin at 0.11, clear of the
        // sun's 0.095, and end at 0.165, short of the rim at 0.19.
        for (int ray = -2; ray <= 2; ray++)
        {
            (float sin, float cos) = MathF.SinCos(ray * 0.65f);
            b.Beam(new(sin * 0.11f, cos * 0.11f, -0.012f), new(sin * 0.165f, cos * 0.165f, -0.012f), 0.018f, 0.002f);
        }
    }
}
