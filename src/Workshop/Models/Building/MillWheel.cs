/*
 * Builds the wheel around its own axle and lifts it to Hub, then sets the flume just above it and
 * adds water only when it runs. Flume and Water work in the model's coordinates, not the wheel's,
 * and each derives its height from Hub and Radius. The paddles reach 1.38 from the axle, which
 * puts their tips below the origin.
 */
namespace Rendmark.Workshop;

/// <summary>A water wheel that shows its face, and the flume that feeds it from the right. The origin lies below its hub.</summary>
public sealed class MillWheel : Model
{
    private const float Radius = 1.3f, Hub = 1.12f, Half = 0.3f;
    private const int Buckets = 20;

    /// <summary>Water leaves the flume and runs down the buckets.</summary>
    public bool IsRunning;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.4f;
        // The rotation must precede the translation, or the wheel would swing around the origin
        // instead of its hub. At rest it is turned by 0.3, almost one bucket of 0.314.
        using (b.At(Matrix4x4.CreateRotationZ(IsRunning ? 0 : 0.3f) * Matrix4x4.CreateTranslation(0, Hub, 0))) Wheel(b);
        Flume(b);
        if (IsRunning) Water(b);
    }

    private static Vector3 Rim(float step, float radius, float z)
    {
        (float sin, float cos) = MathF.SinCos(step * MathF.Tau / Buckets);
        // Steps count buckets and may be fractions; z passes through unchanged.
        return new(cos * radius, sin * radius, z);
    }

    private static void Wheel(MeshBuilder b)
    {
        for (int i = 0; i < Buckets; i++)
        {
            foreach (float z in (ReadOnlySpan<float>)[-Half, Half])
            {
                b.Paint = Palette.Oak.Towards(Palette.Moss, 0.5f * b.Random.NextSingle()).Vary(b.Random, 0.12f);
                // The outer rim pieces overlap by 0.05 of a step at both ends, which closes the
                // joints between straight beams.
                b.Beam(Rim(i - 0.05f, Radius - 0.07f, z), Rim(i + 1.05f, Radius - 0.07f, z), 0.13f);
                b.Beam(Rim(i, Radius * 0.62f, z), Rim(i + 1, Radius * 0.62f, z), 0.06f);
                b.Paint = Palette.Pine.Vary(b.Random, 0.12f);
                // Spokes go to every second bucket, ten on each side.
                if (i % 2 == 0) b.Beam(Rim(i, 0.1f, z), Rim(i, Radius - 0.1f, z), 0.08f);
            }
            b.Paint = Palette.WetWood.Towards(Palette.Oak, 0.5f).Vary(b.Random, 0.15f);
            using (b.At(Matrix4x4.CreateRotationZ(i * MathF.Tau / Buckets)))
                b.Block(new(Radius - 0.26f, -0.02f, -Half), new(Radius + 0.08f, 0.02f, Half), 0.008f);
        }
        b.Paint = Palette.Iron;
        b.Rod(new(0, 0, -Half - 0.14f), new(0, 0, Half + 0.6f), 0.15f, 10);
        b.Paint = Palette.Brass;
        b.Ring(new(0, 0, -Half - 0.06f), 0.19f, 0.035f, Vector3.UnitZ);
    }

    private static void Flume(MeshBuilder b)
    {
        // This is 2.55, so the trough's underside at 2.51 clears the paddle tips at 2.50 by only
        // 0.01.
        const float floor = Hub + Radius + 0.13f;
        b.Paint = Palette.WetWood.Towards(Palette.Oak, 0.6f);
        b.Block(new(0.1f, floor - 0.04f, -0.2f), new(5.4f, floor, 0.2f), 0.01f, top: 8);
        foreach (float z in (ReadOnlySpan<float>)[-0.22f, 0.22f])
        {
            b.Block(new(0.1f, floor - 0.04f, z - 0.025f), new(5.4f, floor + 0.14f, z + 0.025f), 0.01f);
            // Posts stand at 1.65, 3.45 and 5.25. The first must stay beyond the paddles' reach of
            // 1.38, because the posts' z lies within the wheel's width.
            for (float x = 1.65f; x < 5.4f; x += 1.8f) b.Beam(new(x, 0, z * 1.2f), new(x, floor + 0.2f, z * 1.2f), 0.08f);
        }
    }

    private void Water(MeshBuilder b)
    {
        // The surface lies 0.08 above the floor and 0.06 below the rims of the flume, and should
        // stay between them.
        const float level = Hub + Radius + 0.21f;
        Canal.Water(b, new(0.1f, -0.19f), new(5.4f, 0.19f), level, Seed, isBelowGate: true);
        Spray.Pour(b, new(0.12f, level, 0), new(-1.35f, 0, 0), level + 0.1f, 0.2f);
    }
}
