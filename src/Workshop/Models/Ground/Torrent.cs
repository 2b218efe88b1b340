namespace Rendmark.Workshop;

/// <summary>White water that runs along z between boulders, just above the table. Its first cell lies at the origin.</summary>
public sealed class Torrent : Model
{
    private const float Level = 0.07f - Tile.Thickness;

    public Cell Size = new(4, 8);

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, Level, -0.5f));
        Vector3 deep = Paint.Rgb("1C4C54"), foam = Paint.Rgb("B4D0CC");
        b.Paint = Palette.Water with { Gloss = 0.6f };
        b.Surface(Vector2.Zero, new Vector2(Size.X, Size.Y), b.IsCoarse ? 6 : 12, (x, z) => 0.07f * (Streak(x, z) - 0.5f),
            (x, z) => Vector3.Lerp(deep, foam, Math.Clamp((Streak(x, z) - 0.48f) * 3.6f, 0, 1)));
        for (int i = 0; i < Size.X * Size.Y; i++)
        {
            // Most of them hide the ends of the water.
            float z = i % 3 == 0 ? b.Random.NextSingle() * Size.Y : (i % 3 - 1) * Size.Y, size = 0.13f + 0.17f * b.Random.NextSingle();
            b.Paint = Palette.DarkStone.Vary(b.Random, 0.15f) with { Gloss = 0.45f };
            b.Rock(new Vector3(b.Random.NextSingle() * Size.X, 0, z), new Vector3(size * 1.3f, size * 0.8f, size), 10, 22, 2);
        }
    }

    private float Streak(float x, float z) => Noise.Fractal(x * 3.2f + MathF.Sin(z * 1.3f), z * 0.8f, 3, 0, Seed);
}
