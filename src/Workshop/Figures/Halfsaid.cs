namespace Rendmark.Workshop;

/// <summary>A sentence whose speaker died before its end: quotation marks for eyes, and half of it goes off in strips.</summary>
internal sealed class Halfsaid : Character
{
    private static readonly Paint Mist = new("3A7A78", Grain.Cloth, 0.3f, 0.6f) { Thin = 0.55f, Glow = 0.05f };
    private static readonly Paint Pale = new("5FA89F", Grain.Cloth, 0.2f, 0.5f) { Thin = 0.6f, Glow = 0.12f };

    public override Pose[] Poses { get; } = [new() { Look = -6 }, new() { Look = 16, Lean = new(0.05f, -0.05f) }];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var lean = new Vector3(pose.Lean.X, 0, pose.Lean.Y);
        using IDisposable place = b.At(Vector3.Zero, pose.Look);
        // The right half is whole; the left one is cut into strips that grow thinner as they leave.
        Solid whole = Solid.Melt(0.05f,
            Solid.Drape(new(-0.03f, 0, 0.03f), new Vector3(0.03f, 0, -0.03f) + lean,
                [new(0.14f, 0.2f), new(0.4f, 0.205f), new(0.66f, 0.19f), new(0.8f, 0.15f)], 0.76f, 7, 0.16f, 0.13f, 0.7f),
            Solid.Ellipsoid(new Vector3(0, 0.82f, -0.01f) + lean, new(0.165f, 0.18f, 0.15f)));
        b.Carve(whole.Within(Solid.Block(new(-0.18f, 0.55f, 0), new(0.235f, 0.6f, 0.5f), 0.01f)), Mist, 0.02f);
        for (int i = 0; i < 7; i++)
        {
            float y = 0.28f + i * 0.105f, reach = 0.3f + 0.09f * MathF.Sin(i * 2.3f), thick = 0.028f;
            float wide = y > 0.6f ? 0.11f : 0.125f;
            b.Carve(Solid.Melt(0.02f,
                Solid.Limb(new Vector3(0, y, 0) + lean * y, new Vector3(0.17f, y - 0.004f, 0.005f) + lean * y, thick * 1.2f, thick),
                Solid.Limb(new Vector3(0.17f, y - 0.004f, 0.005f) + lean * y, new Vector3(reach, y + 0.012f, 0.05f) + lean * y,
                    thick, 0.004f),
                Solid.Ellipsoid(new Vector3(0.03f, y, 0) + lean * y, new(0.1f, thick, wide))),
                    Pale.Towards(Mist, 0.6f - i * 0.08f), 0.015f);
        }
        Quotation(b, new Vector3(-0.105f, 0.85f, -0.135f) + lean);
        Quotation(b, new Vector3(0.012f, 0.85f, -0.155f) + lean);
        b.Carve(Solid.Ellipsoid(new Vector3(-0.03f, 0.7f, -0.125f) + lean, new(0.034f, 0.045f, 0.03f)), Palette.Shadow, 0.011f);
        Wisp(b);
    }

    /// <summary>A round drop with a tail that bends up to the right, as in “.</summary>
    private static void Quotation(MeshBuilder b, Vector3 at)
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.021f, 0.021f])
            b.Carve(Solid.Melt(0.012f, Solid.Ball(at + new Vector3(x, -0.012f, 0), 0.0185f),
                Solid.Limb(at + new Vector3(x - 0.008f, 0, 0), at + new Vector3(x + 0.012f, 0.042f, 0.004f), 0.012f, 0.004f)),
                Palette.Shadow with { Gloss = 0.7f }, 0.008f);
    }

    /// <summary>It carries the figure, which never touches the ground.</summary>
    private static void Wisp(MeshBuilder b)
    {
        var parts = new Solid[8];
        for (int i = 0; i < parts.Length; i++)
            parts[i] = Solid.Limb(At(i / 8f), At((i + 1) / 8f), 0.018f + 0.007f * i, 0.025f + 0.007f * i);
        b.Carve(Solid.Melt(0.03f, parts), Mist, 0.017f);

        static Vector3 At(float part)
        {
            (float sin, float cos) = MathF.SinCos(part * 5.5f);
            return new Vector3(cos * 0.17f * (1 - part) - 0.02f, 0.01f + 0.24f * part, 0.05f + sin * 0.16f * (1 - part));
        }
    }
}
