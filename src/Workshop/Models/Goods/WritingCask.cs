/*
 * Builds a vat from a widened Barrel, fills it with glowing spirit, and adds a candle, a hand with
 * a quill, and a strip of paper. Hand works in a frame that Build moves to the vat, while Paper
 * works in the model's own frame, so the spot where nib and paper meet is kept by matching numbers
 * in both.
 */
namespace Rendmark.Workshop;

/// <summary>An open vat of plum spirit, out of which a hand writes on a roll of paper that never ends.</summary>
public sealed class WritingCask : Model
{
    private const float Brim = 0.9f;

    private static readonly Paint Spirit = new("A0309C", Grain.Cloth, 0.1f) { Glow = 0.55f, Gloss = 0.9f };

    /// <summary>
    /// The flame shares x and z with the candle rod in Build and sits 0.04 above its top; move them
    /// together.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires => [new(new(0.42f, Brim + 0.24f, 0.3f), 0.06f, 1.2f, 0.5f)];

    public override void Build(MeshBuilder b)
    {
        // Brim / 0.5 = 1.8 brings the top of the barrel up to Brim.
        using (b.At(Matrix4x4.CreateScale(3.5f, Brim / 0.5f, 3.5f))) new Barrel().Build(b);
        b.Paint = Spirit;
        b.Loft(Outline.Round(18), [new(0.48f, Brim - 0.05f), new(0.48f, Brim - 0.02f)]);
        b.Paint = Palette.Chalk;
        b.Rod(new(0.42f, Brim, 0.3f), new(0.42f, Brim + 0.2f, 0.3f), 0.035f);
        // The frame starts at the underside of the spirit, so the forearm, which begins at height
        // 0, rises out of it.
        using (b.At(new Vector3(0, Brim - 0.05f, 0.08f))) Hand(b);
        Paper(b);
    }

    private static void Hand(MeshBuilder b)
    {
        // In the model's frame the nib comes to (-0.08, 0.97, -0.28). The paper's first stretch
        // has its middle at about 0.955 there, so the nib all but touches it.
        Vector3 wrist = new(0.1f, 0.3f, 0.1f), palm = new(0.07f, 0.44f, -0.02f), nib = new(-0.08f, 0.12f, -0.36f);
        List<Solid> parts =
        [
            Solid.Limb(new(0.12f, 0, 0.16f), wrist, 0.1f, 0.08f),
            Solid.Ellipsoid(palm, new(0.14f, 0.09f, 0.15f)),
            Solid.Limb(palm + new Vector3(-0.11f, -0.02f, 0), new(-0.12f, 0.32f, -0.2f), 0.05f, 0.035f),
        ];
        // Each finger has one limb from inside the palm to the knuckle and another that bends down
        // from it, and the shared knuckle keeps them joined.
        for (int finger = 0; finger < 4; finger++)
        {
            Vector3 knuckle = palm + new Vector3(-0.08f + finger * 0.075f, 0.04f, -0.22f + finger * 0.015f);
            parts.Add(Solid.Limb(Vector3.Lerp(palm, knuckle, 0.4f), knuckle, 0.04f, 0.034f));
            parts.Add(Solid.Limb(knuckle, knuckle + new Vector3(-0.02f, -0.17f, -0.07f), 0.034f, 0.026f));
        }
        // Melt takes all parts in one call to make one body of them, so a new part has to be in
        // the list before this.
        b.Carve(Solid.Melt(0.02f, [.. parts]), Palette.Chalk with { Glow = 0.12f }, 0.018f);
        b.Paint = Palette.Chalk with { Glow = 0.3f };
        Vector3 tip = new(-0.26f, 0.95f, 0.12f);
        // Points and radii pair up one to one: the quill is thin at the nib, widest at three
        // quarters, and thin again at the tip.
        b.Tube([nib, Vector3.Lerp(nib, tip, 0.45f), Vector3.Lerp(nib, tip, 0.75f), tip], [0.008f, 0.018f, 0.07f, 0.008f], 4);
    }

    /// <summary>It runs over the brim, down the staves and away across the floor.</summary>
    private static void Paper(MeshBuilder b)
    {
        // Each pair holds z first and height second; x stays at -0.08 throughout.
        Vector2[] run = [new(-0.18f, Brim + 0.06f), new(-0.58f, Brim + 0.04f), new(-0.74f, 0.5f), new(-0.72f, 0.12f), new(-0.95f, 0.05f)];
        for (int i = 1; i < run.Length; i++)
        {
            Vector3 from = new(-0.08f, run[i - 1].Y, run[i - 1].X), to = new(-0.08f, run[i].Y, run[i].X);
            b.Paint = Palette.Chalk with { Glow = 0.15f };
            Strip(b, from, to, 0.2f, 0.008f);
            b.Paint = Palette.Shadow;
            // Lines of writing start at 0.15, 0.39, 0.63 and 0.87 of each stretch. They are
            // thicker than the paper, 0.014 against 0.008, or it would cover them.
            for (float part = 0.15f; part < 0.9f; part += 0.24f)
                Strip(b, Vector3.Lerp(from, to, part), Vector3.Lerp(from, to, part + 0.06f), 0.13f + b.Jitter(0.03f), 0.014f);
        }
    }

    private static void Strip(MeshBuilder b, Vector3 from, Vector3 to, float halfWidth, float halfThickness)
    {
        // The cross product needs from and to to differ in y or z; otherwise its length is 0 and
        // Normalize yields no usable direction.
        Vector3 side = Vector3.UnitX * halfWidth, up = Vector3.Normalize(Vector3.Cross(Vector3.UnitX, to - from)) * halfThickness;
        b.Hexahedron([to - side - up, to + side - up, to - side + up, to + side + up,
            from - side - up, from + side - up, from - side + up, from + side + up], 0.002f);
    }
}
