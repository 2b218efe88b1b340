/*
 * Builds a large and a small cog wheel with the same method, then, if jammed, sets seven glowing
 * spikes around the top of the large one. Hub and Radius are shared by that wheel and its spikes,
 * so they move together.
 */
namespace Rendmark.Workshop;

/// <summary>Two wooden cog wheels of a mill, which mesh behind a cell and show their faces.</summary>
public sealed class GreatGear : Model
{
    private const float Radius = 0.62f;

    private static readonly Vector3 Hub = new(0.1f, 0.78f, 0.3f);

    /// <summary>Slivers of green light stick between the teeth.</summary>
    public bool IsJammed;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        Cog(b, Hub, Radius, 20);
        // The hubs lie about 1.01 apart, more than the two radii (0.92) but less than the two tip
        // radii (1.16), so the teeth overlap.
        Cog(b, new(-0.86f, 1.1f, 0.3f), 0.3f, 10);
        if (!IsJammed) return;
        b.Paint = new("A8E870", Grain.Cloth, 0) { Glow = 0.8f };
        // Only above the hub, where they hide nobody who stands before the wheels.
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * (0.25f + 0.09f * i) + b.Jitter(0.14f));
            var outward = new Vector3(cos, sin, 0);
            Vector3 root = Hub + outward * (Radius - 0.12f) - Vector3.UnitZ * 0.06f;
            // The with clause binds to the jitter alone, so the tip scatters sideways but keeps
            // the depth of its root.
            b.Tube([root, root + outward * (0.4f + b.Jitter(0.14f)) + b.JitterVector(0.14f) with { Z = 0 }], [0.075f, 0.004f], 4);
        }
    }

    private static void Cog(MeshBuilder b, Vector3 hub, float radius, int teeth)
    {
        b.Paint = Palette.Walnut;
        b.Beam(hub with { Y = 0, Z = hub.Z + 0.16f }, hub + new Vector3(0, 0.1f, 0.16f), 0.14f);
        b.Paint = Palette.Oak;
        b.Ring(hub, radius - 0.05f, 0.065f, Vector3.UnitZ, teeth);
        for (int i = 0; i < teeth; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / teeth);
            var outward = new Vector3(cos, sin, 0);
            b.Paint = Palette.Pine.Towards(Palette.Bone, 0.4f).Vary(b.Random, 0.1f);
            b.Beam(hub + outward * radius, hub + outward * (radius + 0.12f), 0.075f);
            b.Paint = Palette.Oak;
            // Gives five spokes, at every fourth of 20 teeth or every second of 10. Fewer than
            // five teeth would divide by zero.
            if (i % (teeth / 5) == 0) b.Beam(hub, hub + outward * radius, 0.07f);
        }
        b.Paint = Palette.Iron;
        b.Rod(hub - new Vector3(0, 0, 0.1f), hub + new Vector3(0, 0, 0.2f), 0.09f, 8);
    }
}
