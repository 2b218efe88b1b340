namespace Rendmark.Workshop;

/// <summary>Snow that the wind has heaped over whole cells. Its first cell lies at the origin.</summary>
public sealed class SnowDrift : Model
{
    /// <summary>How far it spills over its cells, so that neighbours grow together.</summary>
    private const float Spill = 0.14f;

    public Cell Size = new(1, 1);
    public float Height = 0.5f;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        b.Paint = Palette.Snow;
        b.Surface(new Vector2(-Spill), new Vector2(Size.X, Size.Y) + new Vector2(Spill), b.IsCoarse ? 5 : 9, HeightAt,
            (x, z) => Vector3.Lerp(Palette.Snow.Color * new Vector3(0.8f, 0.88f, 1), Palette.Snow.Edge,
                Math.Clamp(HeightAt(x, z) / Height, 0, 1)));
    }

    private float HeightAt(float x, float z)
    {
        float inside = Math.Clamp((MathF.Min(MathF.Min(x, Size.X - x), MathF.Min(z, Size.Y - z)) + Spill) / 0.6f, 0, 1);
        float waves = 0.45f + Noise.Fractal(x * 1.1f, z * 1.3f, 3, 0, Seed);
        return MathF.Sin(inside * MathF.PI / 2) * Height * waves - 0.04f;
    }
}
