/*
 * Melts trunk, tail and legs into one solid, then lays drips of another paint along the back and
 * sets the head in its own frame. The pose gives nothing but Look, which turns the head together
 * with its eyes, frills, wick and flame, while the body stays still. Leg returns a solid for the
 * melt, whereas Drip and Head carve straight into the builder.
 */
namespace Rendmark.Workshop;

/// <summary>A fat orange newt that drips sealing wax, with a burning wick on its head. It lies over two cells along z.</summary>
internal sealed class WaxNewt : Character
{
    private static readonly Paint Wax = new("C2501E", Grain.Cloth, 0.15f, 0.4f) { Gloss = 0.7f, Thin = 0.3f };
    private static readonly Paint Seal = new("8E1C18", Grain.Cloth, 0.1f, 0.4f) { Gloss = 0.85f };

    public override Pose[] Poses { get; } = [new(), new() { Look = 22 }];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        b.Carve(Solid.Melt(0.06f,
            Solid.Limb(new(0, 0.3f, -0.3f), new(-0.03f, 0.2f, -0.02f), 0.14f, 0.16f),
            Solid.Limb(new(-0.03f, 0.2f, -0.02f), new(0.03f, 0.16f, 0.24f), 0.16f, 0.115f),
            Solid.Limb(new(0.03f, 0.16f, 0.24f), new(0.14f, 0.2f, 0.48f), 0.11f, 0.065f),
            Solid.Limb(new(0.14f, 0.2f, 0.48f), new(0.05f, 0.38f, 0.66f), 0.065f, 0.016f),
            Leg(-1, -0.24f), Leg(1, -0.19f), Leg(-1, 0.2f), Leg(1, 0.16f)), Wax, 0.021f);
        // The blobs follow the back: from i = 0 to 3 they go from z = -0.2 to 0.25, sink from 0.4
        // to 0.259 and shrink from 0.085 to 0.061. The middle two shift to -x, where the trunk
        // bends.
        for (int i = 0; i < 4; i++) Drip(b, new(i is 1 or 2 ? -0.02f : 0.01f, 0.4f - i * 0.047f, -0.2f + i * 0.15f), 0.085f - i * 0.008f);
        using (b.At(new Vector3(0, 0.4f, -0.42f), pose.Look)) Head(b);
    }

    private static Solid Leg(int side, float z)
    {
        Vector3 knee = new(side * 0.24f, 0.17f, z + 0.03f), foot = new(side * 0.27f, 0.03f, z - 0.04f);
        // Range takes a start and a count, so toe is -1, 0 and 1. The term with side turns the
        // toes outwards.
        return Solid.Melt(0.02f, [Solid.Limb(new(side * 0.1f, 0.2f, z), knee, 0.06f, 0.045f), Solid.Limb(knee, foot, 0.045f, 0.035f),
            .. Enumerable.Range(-1, 3).Select(toe =>
                Solid.Limb(foot, foot + new Vector3(toe * 0.06f + side * 0.02f, -0.01f, -0.08f), 0.022f, 0.022f))]);
    }

    /// <summary>A blob of wax on the spine that has run down both flanks.</summary>
    private static void Drip(MeshBuilder b, Vector3 at, float size) => b.Carve(Solid.Melt(0.03f,
        Solid.Ellipsoid(at, new(size, 0.03f, size * 0.75f)),
        Solid.Limb(at, at + new Vector3(-size * 1.6f, -0.08f, 0.01f), 0.018f, 0.028f),
        Solid.Limb(at, at + new Vector3(size * 1.5f, -0.07f, -0.02f), 0.018f, 0.026f)), Seal, 0.014f);

    private static void Head(MeshBuilder b)
    {
        b.Carve(Solid.Ellipsoid(Vector3.Zero, new(0.2f, 0.125f, 0.17f))
            .Without(Solid.Block(new(0, -0.035f, -0.17f), new(0.2f, 0.008f, 0.07f), 0.004f), 0.012f), Wax, 0.014f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Carve(Solid.Ball(new(side * 0.1f, 0.055f, -0.11f), 0.036f), Palette.Chalk, 0.01f);
            // The pupil's centre lies further forward than that of the white, so it bulges out by
            // about 0.008 instead of vanishing inside.
            b.Carve(Solid.Ball(new(side * 0.105f, 0.063f, -0.133f), 0.019f), Palette.Shadow with { Gloss = 0.8f }, 0.007f);
            // Three frills a side; the square makes the outer two shorter, with ends at 0.29
            // against 0.32 for the middle one.
            for (int i = -1; i <= 1; i++)
                b.Carve(Solid.Limb(new(side * 0.16f, 0.02f + i * 0.03f, 0.04f), new(side * (0.32f - i * i * 0.03f), 0.06f + i * 0.1f, 0.1f),
                    0.02f, 0.032f), Seal, 0.014f);
        }
        b.Paint = Palette.Char;
        // The wick starts at 0.11, below the top of the head at 0.125, so no gap shows. Its upper
        // end at 0.24 is inside the flame, which begins at 0.2.
        b.Rod(new(0, 0.11f, 0), new(0, 0.24f, 0), 0.012f);
        b.Paint = Palette.Lamplight;
        b.Loft(Outline.Round(10), [new(0.01f, 0.2f), new(0.05f, 0.24f), new(0.055f, 0.29f), new(0.025f, 0.37f), new(0.002f, 0.44f)],
            isSmooth: true);
    }
}
