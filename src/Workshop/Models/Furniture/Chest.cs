/*
 * Builds the body from three rows of planks, iron bands, handles and a lock, then the lid in its
 * own space around the hinge. Plank and Stave both hand eight corners to Hexahedron; Stave bends
 * them around an arc for the oak of the lid and for its iron bands. The constants are shared by
 * body and lid, so that the two still meet when a size changes.
 */
namespace Rendmark.Workshop;

/// <summary>A chest of planks with a barrel lid, iron bands and a brass lock.</summary>
public sealed class Chest : Model
{
    /// <summary>
    /// LidRise flattens the lid's half circle: a radius of 0.2 rises only 0.144.
    /// </summary>
    private const float Width = 0.62f, Depth = 0.4f, Height = 0.27f, LidRise = 0.72f;

    /// <summary>Degrees by which the lid stands open.</summary>
    public float Open;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        for (int row = 0; row < 3; row++) Plank(b, row);
        b.Paint = Palette.Iron;
        b.Block(new(-Width / 2 - 0.005f, 0, -Depth / 2 - 0.005f), new(Width / 2 + 0.005f, 0.045f, Depth / 2 + 0.005f), 0.012f);
        foreach (float x in (ReadOnlySpan<float>)[-0.25f, 0.25f])
            b.Block(new(x - 0.032f, 0.02f, -Depth / 2 - 0.016f), new(x + 0.032f, Height, Depth / 2 + 0.016f), 0.01f);
        foreach (float x in (ReadOnlySpan<float>)[-1, 1]) Handle(b, x);
        b.Paint = Palette.Brass;
        b.Block(new(-0.07f, Height - 0.15f, -Depth / 2 - 0.022f), new(0.07f, Height - 0.015f, -Depth / 2), 0.014f);
        b.Paint = Palette.Shadow;
        b.Block(new(-0.012f, Height - 0.12f, -Depth / 2 - 0.027f), new(0.012f, Height - 0.07f, -Depth / 2 - 0.01f), 0.004f);
        // The lid turns around the hinge at its back.
        using (b.At(Matrix4x4.CreateRotationX(Open * MathF.PI / 180) * Matrix4x4.CreateTranslation(0, Height, Depth / 2))) Lid(b);
    }

    /// <summary>The chest is slightly wider at the top.</summary>
    private static void Plank(MeshBuilder b, int row)
    {
        // The 0.004 at both edges leaves a groove of 0.008 between rows: row 0 ends at 0.106 and
        // row 1 starts at 0.114.
        float low = 0.03f + row * (Height - 0.03f) / 3 + 0.004f, high = 0.03f + (row + 1) * (Height - 0.03f) / 3 - 0.004f;
        // Each row starts where the one below ended, and the last reaches Width / 2 exactly.
        float x0 = Width / 2 - 0.018f + 0.006f * row, x1 = x0 + 0.006f, z0 = Depth / 2 - 0.018f + 0.006f * row, z1 = z0 + 0.006f;
        b.Paint = Palette.Oak.Vary(b.Random, 0.13f);
        // Corners go left to right, then low to high, then front to back; Stave keeps the same
        // pattern.
        b.Hexahedron(
        [
            new(-x0, low, -z0), new(x0, low, -z0), new(-x1, high, -z1), new(x1, high, -z1),
            new(-x0, low, z0), new(x0, low, z0), new(-x1, high, z1), new(x1, high, z1),
        ], 0.012f);
    }

    private static void Handle(MeshBuilder b, float side)
    {
        Span<Vector3> path = stackalloc Vector3[10];
        // Ten points make a half circle from z = 0.08 to -0.08; its middle hangs 0.05 lower and
        // sticks out 0.012 further.
        for (int i = 0; i < path.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 9);
            path[i] = new Vector3(side * (Width / 2 + 0.018f + 0.012f * sin), 0.18f - 0.05f * sin, 0.08f * cos);
        }
        b.Paint = Palette.Iron;
        b.Tube(path, [0.011f], 5);
    }

    /// <summary>
    /// Here the origin is the hinge: y = 0 is the top of the body and the front edge is at z =
    /// -Depth.
    /// </summary>
    private static void Lid(MeshBuilder b)
    {
        const int staves = 7;
        for (int i = 0; i < staves; i++)
        {
            b.Paint = Palette.Oak.Vary(b.Random, 0.13f);
            // Angles run from the front edge at 0 over the top to the hinge at pi, with a small
            // gap at each joint.
            Stave(b, MathF.PI * i / staves + 0.012f, MathF.PI * (i + 1) / staves - 0.012f, -Width / 2, Width / 2, Depth / 2, 0.04f, 0.01f);
        }
        // The flat ends, as one more stave upright at each side.
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[-Width / 2 + 0.012f, Width / 2 - 0.012f])
            using (b.At(Matrix4x4.CreateScale(1, LidRise, 1) * Matrix4x4.CreateTranslation(x, 0.004f, -Depth / 2)))
            using (b.Along(new(-0.008f, 0, 0), Vector3.UnitX))
                b.Loft(Outline.Round(16), [new(Depth / 2 - 0.02f, 0), new(Depth / 2 - 0.02f, 0.016f)]);
        b.Paint = Palette.Iron;
        // The outer two bands line up with those on the body. They stand 0.014 proud of the oak
        // and have no gaps between their pieces.
        foreach (float x in (ReadOnlySpan<float>)[-0.25f, 0, 0.25f])
            for (int i = 0; i < 8; i++)
                Stave(b, MathF.PI * i / 8, MathF.PI * (i + 1) / 8, x - 0.032f, x + 0.032f, Depth / 2 + 0.014f, 0.03f, 0.008f);
        b.Paint = Palette.Brass;
        // Overlaps the lock on the body when closed, and rises with the lid.
        b.Block(new(-0.052f, -0.055f, -Depth - 0.035f), new(0.052f, 0.05f, -Depth - 0.012f), 0.012f);
    }

    private static void Stave(MeshBuilder b, float from, float to, float left, float right, float radius, float thick, float bevel)
    {
        float inner = radius - thick;
        // The inner corners take the place of the low ones in Plank, so the side left out is the
        // one inside the lid.
        b.Hexahedron(
        [
            At(left, from, inner), At(right, from, inner), At(left, from, radius), At(right, from, radius),
            At(left, to, inner), At(right, to, inner), At(left, to, radius), At(right, to, radius),
        ], bevel, sides: Sides.NoBottom);

        static Vector3 At(float x, float angle, float radius)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            // At a quarter turn and a radius of 0.2 this gives y = 0.148 and z = -0.2, the top of
            // the lid.
            return new Vector3(x, sin * radius * LidRise + 0.004f, -Depth / 2 - cos * radius);
        }
    }
}
