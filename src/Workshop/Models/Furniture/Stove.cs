/*
 * Builds an iron box with a pipe, puts a glowing panel and bars on its front, and stands a brass
 * kettle on the top plate. Paint stays set until it is changed, so iron is chosen again after the
 * embers.
 */
namespace Rendmark.Workshop;

/// <summary>An iron stove with a kettle on it and a pipe that ends where the house is cut off.</summary>
public sealed class Stove : Model
{
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0, 0.15f, -0.17f), 0.07f, 0.6f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Iron;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) b.BlockAt(new(x * 0.14f, 0.03f, z * 0.12f), new(0.04f, 0.07f, 0.04f), 0.008f);
        b.Block(new(-0.19f, 0.06f, -0.15f), new(0.19f, 0.36f, 0.17f), 0.02f);
        b.Block(new(-0.215f, 0.36f, -0.175f), new(0.215f, 0.39f, 0.195f), 0.01f);
        b.Loft(Outline.Round(12), [new(0.055f, 0.39f), new(0.055f, 1.05f)]);
        b.Paint = Palette.Ember with { Glow = 0.9f };
        // The embers stand 0.008 proud of the front at z -0.15, or the iron would hide them; the
        // bars below reach further still, to -0.169.
        b.Block(new(-0.11f, 0.12f, -0.158f), new(0.11f, 0.25f, -0.148f), 0.004f);
        b.Paint = Palette.Iron;
        for (int i = 0; i < 5; i++) b.BlockAt(new(-0.1f + i * 0.05f, 0.185f, -0.162f), new(0.014f, 0.16f, 0.014f), 0.004f);
        b.Paint = Palette.Brass;
        // The kettle's origin is the plate's upper face at y 0.39, beside the pipe.
        using (b.At(new Vector3(0.11f, 0.39f, -0.05f)))
        {
            b.Loft(Outline.Round(12), [new(0.06f, 0), new(0.07f, 0.03f), new(0.05f, 0.08f), new(0.015f, 0.095f), new(0.015f, 0.11f)],
                0.02f, isSmooth: true);
            b.Tube([new(-0.055f, 0.03f, 0), new(-0.09f, 0.06f, 0), new(-0.105f, 0.1f, 0)], [0.014f, 0.011f, 0.009f], 6);
        }
    }
}
