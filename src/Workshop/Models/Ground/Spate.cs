namespace Rendmark.Workshop;

/// <summary>A brown river in flood that runs along z, cut like resin at its ends. Its first cell lies at the origin.</summary>
public sealed class Spate : Model
{
    private static readonly Vector3 Deep = Paint.Rgb("2A4044"), Silt = Paint.Rgb("5E6A58"), Foam = Paint.Rgb("C8D2C4");

    public Cell Size = new(3, 8);
    public float Depth = 1.1f;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        b.Paint = Palette.Water with { Color = Deep };
        b.Block(new(0, -Depth, 0), new(Size.X, -0.04f, Size.Y), 0.01f);
        b.Paint = Palette.Water with { Contrast = 0.05f, Gloss = 0.8f };
        b.Surface(Vector2.Zero, new(Size.X, Size.Y), b.IsCoarse ? 9 : 13,
            (x, z) => 0.08f * Noise.Fractal(x * 2.4f, z * 1.4f, 2, 0, Seed) - 0.04f, ColorAt);
    }

    private Vector3 ColorAt(float x, float z)
    {
        float streak = Noise.Fractal(x * 4.5f, z * 0.9f, 3, 0, Seed + 2);
        Vector3 water = Vector3.Lerp(Deep, Silt, Noise.Fractal(x * 1.4f, z * 0.5f, 2, 0, Seed + 4));
        return Vector3.Lerp(water, Foam, Math.Clamp((streak - 0.58f) * 5, 0, 0.8f));
    }
}
