/*
 * Carves a four-legged wolf directly with the builder, without Body, so Look and Crouch are the
 * parts of the pose that count here. Sculpt melts trunk, legs and tail into one skin, plants a
 * mane along the back, then builds the head about its own origin. Head calls Notice inside that
 * placement, so the paper turns with the jaws.
 */
namespace Rendmark.Workshop;

/// <summary>A punctual wolf with a sealed notice in its jaws. It stands over two cells along z.</summary>
internal sealed class BailiffWolf : Character
{
    private static readonly Paint Fur = new("5F6E7C", Grain.Cloth, 0.5f, 0.7f);
    private static readonly Paint Mane = new("36414C", Grain.Cloth, 0.5f, 0.7f);

    public override Pose[] Poses { get; } = [new(), new() { Look = 24, Crouch = 0.03f }];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using IDisposable place = b.At(new Vector3(0, -pose.Crouch, 0.02f), 0, 1.22f);
        // Forward is -z, and Leg adds its knee and foot offsets to z: the first leg has its hip at
        // -0.22, its knee at -0.25 and its foot at -0.23. The two tail limbs share a point and a
        // radius of 0.066 there, so the tail runs on without a step.
        b.Carve(Solid.Melt(0.05f,
            Solid.Ellipsoid(new(0, 0.48f, -0.2f), new(0.125f, 0.16f, 0.165f)),
            Solid.Ellipsoid(new(0, 0.47f, 0.04f), new(0.092f, 0.108f, 0.19f)),
            Solid.Ellipsoid(new(0, 0.455f, 0.24f), new(0.103f, 0.115f, 0.125f)),
            Solid.Limb(new(0, 0.56f, -0.27f), new(0, 0.66f, -0.39f), 0.105f, 0.08f),
            Leg(0.11f, -0.22f, -0.03f, -0.01f, 0.068f), Leg(-0.11f, -0.2f, -0.1f, -0.14f, 0.068f),
            Leg(0.11f, 0.25f, 0.08f, -0.02f, 0.084f), Leg(-0.11f, 0.25f, 0.12f, 0.06f, 0.084f),
            Solid.Limb(new(0, 0.5f, 0.34f), new(0.02f, 0.4f, 0.47f), 0.045f, 0.066f),
            Solid.Limb(new(0.02f, 0.4f, 0.47f), new(0.05f, 0.33f, 0.6f), 0.066f, 0.008f)), Fur, 0.021f);
        for (int i = 0; i < 34; i++) Tuft(b, i);
        using (b.At(new Vector3(0, 0.69f, -0.42f), pose.Look)) Head(b);
    }

    /// <param name="knee">How far the knee is ahead of the hip, and the foot.</param>
    private static Solid Leg(float x, float z, float knee, float foot, float thigh) => Solid.Melt(0.03f,
        Solid.Limb(new(x * 0.75f, 0.4f, z), new(x, 0.23f, z + knee), thigh, 0.038f),
        Solid.Limb(new(x, 0.23f, z + knee), new(x, 0.07f, z + foot), 0.034f, 0.026f),
        Solid.Ellipsoid(new(x, 0.03f, z + foot - 0.03f), new(0.042f, 0.032f, 0.064f)));

    private static void Tuft(MeshBuilder b, int number)
    {
        // Numbers run from 0 to 33, so part goes from 0 at the neck to exactly 1; another count in
        // Sculpt needs another divisor here. Side repeats as -1, 0, 1, -0.5, 0.5, which keeps
        // neighbours apart: number 3 gives 21 % 5 = 1, then (1 - 2) / 2 = -0.5.
        float part = number / 33f, side = (number * 7 % 5 - 2) / 2f;
        Vector3 at = new(side * (0.06f + 0.03f * part), 0.69f - 0.13f * part - MathF.Abs(side) * 0.04f, -0.33f + 0.5f * part);
        b.Paint = (Mane with { Edge = Mane.Color * 1.25f }).Vary(b.Random, 0.15f);
        // The tuft points back and outward, and its profile starts at -0.04, so that the root
        // sinks into the fur.
        using (b.Along(at, new(side * 0.5f, 0.5f, 1)))
            b.Loft(Outline.Round(5), [new(0.042f, -0.04f), new(0.034f, 0.02f), new(0.002f, 0.1f)], isSmooth: true);
    }

    private static void Head(MeshBuilder b)
    {
        b.Carve(Solid.Melt(0.02f, Solid.Ellipsoid(Vector3.Zero, new(0.088f, 0.08f, 0.09f)),
            Solid.Limb(new(0, -0.015f, -0.06f), new(0, -0.045f, -0.175f), 0.052f, 0.032f),
            Solid.Limb(new(0, -0.05f, -0.03f), new(0, -0.1f, -0.13f), 0.04f, 0.02f),
            Solid.Limb(new(0.06f, -0.02f, 0), new(0.125f, -0.06f, 0.03f), 0.045f, 0.01f),
            Solid.Limb(new(-0.06f, -0.02f, 0), new(-0.125f, -0.06f, 0.03f), 0.045f, 0.01f)), Fur, 0.013f);
        // The muzzle ends at z = -0.175 - 0.032 = -0.207 and this ball at -0.222, so the nose
        // stands out.
        b.Carve(Solid.Ball(new(0, -0.032f, -0.205f), 0.017f), Palette.Shadow with { Gloss = 0.8f }, 0.008f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Carve(Solid.Limb(new(side * 0.055f, 0.055f, 0.01f), new(side * 0.085f, 0.165f, 0.02f), 0.034f, 0.004f), Mane, 0.012f);
            b.Carve(Solid.Ellipsoid(new(side * 0.042f, 0.02f, -0.078f), new(0.012f, 0.009f, 0.01f), new(0, 0, side * 20)),
                new Paint("F0B84A", Grain.Cloth, 0) { Glow = 0.7f }, 0.005f);
        }
        Notice(b);
    }

    /// <summary>As large as the head, so that everybody sees who is meant.</summary>
    private static void Notice(MeshBuilder b)
    {
        using IDisposable place = b.At(Matrix4x4.CreateRotationX(0.25f) * Matrix4x4.CreateTranslation(0, -0.165f, -0.15f));
        b.Paint = Palette.Chalk with { Thin = 0.35f };
        // With the tilt of 0.25 radians the upper edge comes to about y = -0.083, z = -0.129,
        // where the lower jaw ends.
        b.BlockAt(Vector3.Zero, new(0.2f, 0.17f, 0.012f), 0.004f, 0.004f);
        b.Paint = Palette.Shadow;
        for (int i = 0; i < 3; i++) b.BlockAt(new(-0.015f, 0.03f - i * 0.032f, -0.008f), new(0.12f, 0.009f, 0.003f), 0.001f);
        b.Paint = new Paint("B02A22", Grain.Cloth, 0.1f) { Gloss = 0.9f };
        // The axis runs along -z, the side with the writing, so the seal rises from the paper
        // towards the reader.
        using (b.Along(new(0.06f, -0.05f, -0.006f), -Vector3.UnitZ))
            b.Loft(Outline.Round(12), [new(0.034f, 0), new(0.03f, 0.012f), new(0.018f, 0.016f)], 0.02f);
    }
}
