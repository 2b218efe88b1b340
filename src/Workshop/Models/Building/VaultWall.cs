namespace Rendmark.Workshop;

/// <summary>The brick end wall of a barrel vault, with the stone rib that rounds it off. Its middle is the origin.</summary>
public sealed class VaultWall : Model
{
    private const float Spring = 0.55f;

    public float Width = 3;

    /// <summary>At the crown.</summary>
    public float Height = 1.6f;

    public override void Build(MeshBuilder b)
    {
        float half = Width / 2;
        using (b.At(new Vector3(-half, 0, 0)))
            Masonry.Courses(b, Width, 0.16f, -Tile.Thickness, x => TopAt(x / half - 1), Palette.Brick, 0.17f, 0.08f);
        const int stones = 13;
        for (int i = 0; i < stones; i++)
        {
            b.Paint = Palette.Sandstone.Vary(b.Random, 0.12f);
            b.Beam(Rib((i + 0.03f) / stones), Rib((i + 0.97f) / stones), 0.25f, 0.03f);
        }
        foreach (float x in (ReadOnlySpan<float>)[-half, half])
            b.Block(new(x - 0.14f, -Tile.Thickness, -0.2f), new(x + 0.14f, Spring, 0.1f));

        Vector3 Rib(float part) => new(-MathF.Cos(part * MathF.PI) * half, Spring + MathF.Sin(part * MathF.PI) * (Height - Spring), -0.04f);
    }

    /// <param name="across">From -1 at one end to 1 at the other.</param>
    private float TopAt(float across) => Spring + (Height - Spring) * MathF.Sqrt(MathF.Max(0, 1 - across * across));
}
