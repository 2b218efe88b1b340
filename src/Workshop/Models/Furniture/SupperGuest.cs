/*
 * Builds a seated guest whose stature, coat, skin, eyes, gaze and headgear follow from Who. Build
 * draws the chair in the model's own frame, then opens a lowered and enlarged frame for the body,
 * which lasts until the method returns. The headgear is drawn inside the frame that body.OnHead()
 * opens, so its coordinates are measured from the head and not from the floor. The builder's Paint
 * is shared state that stays set from one shape to the next, so a helper sets it before its lofts,
 * rods and beams, while Carve takes its paint as an argument. Front is -z throughout.
 */
namespace Rendmark.Workshop;

/// <summary>Somebody on a chair at a table. From above they are told apart by colour, and by what is on their head.</summary>
public sealed class SupperGuest : Model
{
    /// <summary>
    /// Both hands have a negative z, away from the chair back at +z, so they reach forward to where
    /// a table would be.
    /// </summary>
    private static readonly Pose Eating = new() { RightHand = new(-0.13f, 0.55f, -0.26f), LeftHand = new(0.15f, 0.54f, -0.24f) };

    public Invited Who;

    public override bool Moves => true;

    /// <summary>
    /// The last arm takes every value not named above it, as the default in Hat does. A new kind of
    /// guest needs an arm in both, or it gets the plain coat and the pencils.
    /// </summary>
    private (string Coat, float Height, float Belly) Dress => Who switch
    {
        Invited.Picker => ("5A6E4A", 0.98f, 0.11f),
        Invited.Woodman => ("7A5230", 1.06f, 0.15f),
        Invited.Reeve => ("A04A2C", 0.98f, 0.16f),
        Invited.Captain => ("2E4C7C", 1.06f, 0.13f),
        _ => ("C0B49A", 1, 0.115f),
    };

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 0.9f;
        (string coat, float height, float belly) = Dress;
        Paint cloth = Palette.Cloth(coat), skin = new(Who == Invited.Woodman ? "9AA09C" : "A87C58", Grain.Cloth, 0.15f);
        // The chair has to come before the frame below is opened, or it would sink and grow along
        // with the body.
        Seat(b);
        // Sunk into the chair as far as legs would fold.
        using IDisposable place = b.At(new Vector3(0, -0.16f, 0), 0, 1.18f);
        // The remainder is taken first, so the gaze is -12, 0 or 12: a Who of 4 gives 4 % 3 = 1,
        // then 1 * 12 - 12 = 0. Guests with consecutive values thus look different ways.
        var body = new Body(b, new Stature { Height = height, Belly = belly }, Eating with { Look = (int)Who % 3 * 12 - 12 });
        // The coat widens with the belly so that it still covers it: the Reeve's 0.16 gives 0.27.
        body.Coat(cloth, 0.3f, belly + 0.11f);
        body.Arms(cloth, skin);
        body.Face(skin, Who == Invited.Woodman ? EyeKind.Owing : EyeKind.Living);
        using (body.OnHead()) Hat(b);
    }

    private static void Seat(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(0, 0, 0.04f), 0, 1.3f);
        b.Paint = Palette.Walnut;
        b.BlockAt(new(0, 0.22f, 0), new(0.38f, 0.05f, 0.36f), 0.015f);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Beam(new(x * 0.16f, 0, -0.15f), new(x * 0.16f, 0.2f, -0.14f), 0.04f);
            // The rear posts run past the seat to 0.62 and lean back, to carry the cushion at
            // 0.44. The front legs stop at 0.2, just inside the slab, whose underside is at 0.195.
            b.Beam(new(x * 0.17f, 0, 0.16f), new(x * 0.17f, 0.62f, 0.21f), 0.045f);
        }
        b.Paint = Palette.Oxblood;
        b.BlockAt(new(0, 0.44f, 0.19f), new(0.3f, 0.26f, 0.03f), 0.012f);
    }

    private void Hat(MeshBuilder b)
    {
        switch (Who)
        {
            case Invited.Picker: StrawHat(b); break;
            case Invited.Woodman: Twigs(b); break;
            case Invited.Reeve: Kerchief(b); break;
            case Invited.Captain: Helmet(b); break;
            default: Pencils(b); break;
        }
    }

    private static void StrawHat(MeshBuilder b)
    {
        b.Paint = new Paint("C49A48", Grain.Wood, 0.5f, 0.3f);
        b.Loft(Outline.Round(20), [new(0.25f, 0.05f), new(0.25f, 0.065f), new(0.13f, 0.08f), new(0.11f, 0.17f), new(0.06f, 0.185f)],
            0.008f);
        b.Paint = Palette.Cloth("7A3CA0");
        // The band stands about 0.006 outside the crown, which is some 0.122 wide at height 0.115.
        // It needs no lid, as the crown passes through it.
        b.Loft(Outline.Round(20), [new(0.136f, 0.08f), new(0.128f, 0.115f)], 0.004f, hasLid: false);
        b.Beam(new(0.1f, 0.09f, 0.1f), new(0.2f, -0.12f, 0.17f), 0.05f);
    }

    private static void Twigs(MeshBuilder b)
    {
        b.Paint = Palette.Moss;
        b.Loft(Outline.Round(12), [new(0.14f, 0.05f), new(0.15f, 0.08f), new(0.09f, 0.15f), new(0.03f, 0.17f)], 0.01f);
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 0.9f);
            // Tip heights cycle through 0.26, 0.30 and 0.34. Seven steps of 0.9 radians end at
            // 5.4, so the last twig stays clear of the first.
            Vector3 tip = new(cos * 0.2f, 0.26f + i % 3 * 0.04f, sin * 0.2f);
            b.Paint = Palette.Bark;
            b.Tube([new(cos * 0.07f, 0.1f, sin * 0.07f), tip], [0.014f, 0.006f], 5);
            b.Carve(Solid.Ellipsoid(tip, new(0.04f, 0.025f, 0.04f)), Palette.Cloth(i % 2 == 0 ? "6E9A3C" : "C8882C"), 0.012f);
        }
    }

    private static void Kerchief(MeshBuilder b)
    {
        Paint red = Palette.Cloth("C03A2C");
        b.Carve(Solid.Melt(0.03f, Solid.Ellipsoid(new(0, 0.045f, 0.012f), new(0.124f, 0.1f, 0.124f)),
            Solid.Limb(new(0, 0.02f, 0.11f), new(0, -0.09f, 0.2f), 0.05f, 0.016f)), red, 0.014f);
        b.Carve(Solid.Ball(new(0, 0.02f, 0.13f), 0.035f), red.Towards(Palette.Chalk, 0.25f), 0.012f);
    }

    private static void Helmet(MeshBuilder b)
    {
        b.Paint = Palette.Steel;
        b.Loft(Outline.Round(16), [new(0.17f, 0.03f), new(0.175f, 0.045f), new(0.128f, 0.055f), new(0.1f, 0.14f), new(0.03f, 0.17f)],
            0.01f);
        // The two limbs share the point at height 0.25 and the radius 0.045 there, so the crest
        // bends without a step. Move both ends together.
        b.Carve(Solid.Melt(0.03f, Solid.Limb(new(0, 0.16f, -0.08f), new(0, 0.25f, 0.03f), 0.035f, 0.045f),
            Solid.Limb(new(0, 0.25f, 0.03f), new(0, 0.14f, 0.2f), 0.045f, 0.02f)), Palette.Cloth("E0B040"), 0.013f);
    }

    private static void Pencils(MeshBuilder b)
    {
        b.Carve(Solid.Ellipsoid(new(0, 0.03f, 0.015f), new(0.115f, 0.105f, 0.118f)), Palette.Cloth("3A3430"), 0.014f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Cloth("E8B828");
            b.Rod(new(side * 0.125f, -0.01f, -0.13f), new(side * 0.135f, 0.07f, 0.16f), 0.02f, 6);
            b.Paint = Palette.Shadow;
            // The dark point ends exactly where the pencil begins, at z -0.13, so a change to one
            // rod's front end must be made to the other.
            b.Rod(new(side * 0.125f, -0.012f, -0.16f), new(side * 0.125f, -0.01f, -0.13f), 0.012f, 6);
        }
    }
}
