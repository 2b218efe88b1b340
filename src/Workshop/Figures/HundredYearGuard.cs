/*
 * Builds a guard in two stages: Armour makes and dresses the Body below the neck and returns it,
 * and Sculpt adds face, helm, shield and spear at the places that Body reports. Sculpt opens a
 * place scaled by Size before anything else, so all its measures and those of the poses are in the
 * units of ordinary people. Helm and Shield each work in a place of their own, the head's and one
 * tilted at the left hand.
 */
namespace Rendmark.Workshop;

/// <summary>Bronze armour with a closed helm, and a shield on which the years are ticked off. It fills four cells.</summary>
internal sealed class HundredYearGuard : Character
{
    /// <summary>How much larger than other people those of the Guard are.</summary>
    public const float Size = 1.45f;

    public static readonly Paint Plume = new("A03422", Grain.Cloth, 0.6f, 0.5f);

    private static readonly Paint Bronze = new("8E5E30", Grain.Cloth, 0.3f, 0.55f) { Gloss = 0.6f, Metal = 0.5f };

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.33f, 0.54f, -0.12f), LeftHand = new(0.22f, 0.5f, -0.22f), RightFoot = new(-0.14f, 0, 0.04f),
            LeftFoot = new(0.14f, 0, -0.05f) },
        new() { RightHand = new(-0.33f, 0.7f, -0.14f), LeftHand = new(0.16f, 0.54f, -0.26f), RightFoot = new(-0.14f, 0, 0.1f),
            LeftFoot = new(0.14f, 0, -0.1f), Lean = new(0, -0.04f), Look = -10 },
    ];

    /// <summary>Everything below the neck, which the sergeant wears too.</summary>
    public static Body Armour(MeshBuilder b, Pose pose, Paint metal, Paint cloth)
    {
        // Armour does not scale anything itself. A caller that wants the larger size must open the
        // scaled place beforehand, as Sculpt does, and must add the head to the Body it gets back.
        var body = new Body(b, new Stature { Shoulders = 0.21f, Belly = 0.16f, Limbs = 0.06f }, pose);
        body.Legs(Palette.Iron, metal);
        body.Coat(cloth, 0.24f, 0.25f, 12, 0.07f);
        body.Patch(metal, body.Chest - new Vector3(0, 0.03f, 0), new(0.4f, 0.14f, 0.4f), thickness: 0.016f);
        body.Arms(Palette.Iron, metal);
        // Three plates overlap down each shoulder. From the first to the last they move out from
        // 0.19 to 0.25, drop from 0.1 to 0.02 above the chest, and shrink from 0.095 to 0.079.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int plate = 0; plate < 3; plate++)
                b.Carve(Solid.Ellipsoid(body.Chest + new Vector3(side * (0.19f + plate * 0.03f), 0.1f - plate * 0.04f, 0),
                    new(0.095f - plate * 0.008f, 0.035f, 0.1f), new(0, 0, side * -28)), metal, 0.015f);
        return body;
    }

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using IDisposable place = b.At(Vector3.Zero, 0, Size);
        Body body = Armour(b, pose, Bronze, Palette.Oxblood);
        // A dark face behind the helm, so that only the eyes stand out through its slits.
        body.Face(Palette.Shadow, EyeKind.Owing, new(0.01f));
        using (body.OnHead()) Helm(b);
        Shield(b, body.LeftHand + new Vector3(0, -0.08f, -0.07f));
        // The shaft ends 0.55 above the hand and the blade starts at 0.54, so they meet without a
        // gap. In the figure's units the shaft is 1.07 long, which Size makes about 1.55.
        Gear.Shaft(b, body.RightHand, Vector3.UnitY, 0.55f, 0.52f, 0.017f, Palette.Walnut);
        using (b.At(body.RightHand + new Vector3(0, 0.54f, 0))) Gear.Blade(b, 0.2f, 0.042f, 0.012f);
    }

    private static void Helm(MeshBuilder b)
    {
        // Two cuts open the shell: a wide slot at the eyes and a narrow slit below it, which
        // together look like a T.
        b.Carve(Solid.Limb(new(0, -0.045f, 0), new(0, 0.025f, 0), 0.128f, 0.126f)
            .Without(Solid.Block(new(0, 0.012f, -0.12f), new(0.082f, 0.02f, 0.06f), 0.004f), 0.006f)
            .Without(Solid.Block(new(0, -0.08f, -0.14f), new(0.011f, 0.09f, 0.05f), 0.004f), 0.006f), Bronze, 0.011f);
        b.Carve(Solid.Ellipsoid(new(0, 0.15f, 0.04f), new(0.036f, 0.11f, 0.17f)), Plume, 0.015f);
    }

    private static void Shield(MeshBuilder b, Vector3 middle)
    {
        using IDisposable place = b.Along(middle, new(0, 1, 0.25f));
        b.Paint = Bronze;
        b.BlockAt(Vector3.Zero, new(0.38f, 0.6f, 0.035f), 0.014f);
        b.Paint = Palette.Walnut;
        // Smaller than the bronze but thicker, so the wood covers the middle on both faces and
        // leaves a bronze rim 0.03 wide.
        b.BlockAt(Vector3.Zero, new(0.32f, 0.54f, 0.044f), 0.004f);
        b.Paint = Palette.Chalk;
        for (int five = 0; five < 7; five++)
        {
            // Two columns, at x -0.075 and 0.075, and rows 0.13 apart; five / 2 is a whole-number
            // division, so tallies 0 and 1 share the top row and the seventh stands alone in the
            // fourth. At z -0.023 the marks lie on the wood's face, which is at -0.022. Four
            // strokes and a slanting one each make 35 in all.
            Vector3 at = new(five % 2 * 0.15f - 0.075f, 0.195f - five / 2 * 0.13f, -0.023f);
            for (int i = 0; i < 4; i++) b.BlockAt(at + new Vector3(i * 0.027f - 0.04f, 0, 0), new(0.011f, 0.09f, 0.006f), 0.001f);
            b.Beam(at - new Vector3(0.058f, 0.03f, 0), at + new Vector3(0.058f, 0.03f, 0), 0.011f, 0.001f);
        }
    }
}
