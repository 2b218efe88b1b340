/*
 * Builds a horned skull lying on a sledge, with ropes, teeth and hanging seals. Build puts the
 * skull together as one solid, and the loop over the two sides both cuts holes into it and calls
 * Side for the separate parts. The solid is carved after that loop, once both sides have been cut.
 * Side mirrors its parts by multiplying x with -1 or 1.
 */
namespace Rendmark.Workshop;

/// <summary>The skull of the witness Orrast, roped to a sledge and hung with seals.</summary>
public sealed class DragonSkull : Model
{
    private static readonly Paint Ivory = Palette.Bone.Towards(Palette.Chalk, 0.9f);

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        Sledge(b);
        // The braincase, the tilted snout, the lower jaw and two brow ridges flow into one another
        // over 0.06, so no seams show where they meet.
        Solid skull = Solid.Melt(0.06f,
            Solid.Ellipsoid(new(0, 0.44f, 0.2f), new(0.29f, 0.25f, 0.28f)),
            Solid.Block(new(0, 0.36f, -0.25f), new(0.15f, 0.075f, 0.33f), 0.06f, new(-6, 0, 0)),
            Solid.Block(new(0, 0.16f, -0.14f), new(0.14f, 0.03f, 0.38f), 0.025f),
            Solid.Limb(new(-0.26f, 0.6f, 0.08f), new(-0.07f, 0.55f, -0.08f), 0.06f, 0.04f),
            Solid.Limb(new(0.26f, 0.6f, 0.08f), new(0.07f, 0.55f, -0.08f), 0.06f, 0.04f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Without gives back a solid that must be assigned again, so the cuts for the second
            // side build on those of the first.
            skull = skull.Without(Solid.Ball(new(side * 0.19f, 0.49f, -0.03f), 0.1f))
                .Without(Solid.Ellipsoid(new(side * 0.07f, 0.41f, -0.48f), new(0.04f, 0.06f, 0.07f)));
            Side(b, side);
        }
        b.Carve(skull, Ivory, 0.02f);
    }

    private static void Side(MeshBuilder b, int side)
    {
        // A dark ball sits deeper in the skull than the socket cut around it, so the eye hole
        // shows black instead of bone.
        b.Carve(Solid.Ball(new(side * 0.16f, 0.47f, 0.01f), 0.085f), Palette.Shadow, 0.03f);
        b.Paint = Ivory.Towards(Palette.Ochre, 0.3f);
        b.Tube([new(side * 0.18f, 0.58f, 0.26f), new(side * 0.36f, 0.7f, 0.42f), new(side * 0.42f, 0.88f, 0.54f),
            new(side * 0.33f, 1.04f, 0.58f)], [0.085f, 0.065f, 0.04f, 0.005f], 8);
        b.Paint = Ivory;
        // The teeth hang from 0.31, a little inside the snout. The foremost is a fang of 0.17,
        // which ends at 0.14 and so passes the top of the jaw at 0.19; the others stop at 0.20.
        for (int tooth = 0; tooth < 6; tooth++)
            using (b.Along(new(side * 0.14f, 0.31f, -0.1f - tooth * 0.085f), -Vector3.UnitY))
                b.Loft(Outline.Round(5), [new(0.028f, 0), new(0.002f, tooth == 5 ? 0.17f : 0.11f)], isSmooth: true);
        b.Paint = Palette.Oxblood;
        // The ring is centred on the second point of the horn, where the horn's radius is also
        // 0.065. Its axis roughly follows the horn, so it must move with it.
        b.Ring(new(side * 0.36f, 0.7f, 0.42f), 0.065f, 0.02f, new(side * 0.6f, 0.6f, 0.5f), 10);
        b.Rod(new(side * 0.41f, 0.68f, 0.38f), new(side * 0.43f, 0.42f, 0.36f), 0.022f);
        b.Paint = Palette.Rope;
        // Both ropes end at x 0, above the snout, where the halves meet and look like one lashing.
        b.Tube([new(side * 0.3f, 0.1f, -0.24f), new(side * 0.17f, 0.42f, -0.24f), new(0, 0.46f, -0.24f)], [0.016f], 5);
    }

    private static void Sledge(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[-0.3f, 0.3f])
            b.Tube([new(x, 0.04f, 0.5f), new(x, 0.04f, -0.45f), new(x, 0.1f, -0.58f), new(x, 0.2f, -0.62f)], [0.04f], 6);
        // Five crossbars result, from z -0.4 to 0.4. The limit lies midway between steps, so
        // rounding in the sum cannot add or drop one.
        for (float z = -0.4f; z < 0.5f; z += 0.2f) b.Beam(new(-0.36f, 0.09f, z), new(0.36f, 0.09f, z), 0.07f);
    }
}
