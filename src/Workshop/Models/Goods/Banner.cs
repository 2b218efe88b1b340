/*
 * Builds a brass rod and, below it, a rippled cloth made as a grid of vertices that Sheet then
 * joins into a surface. The cloth takes its hue from Color, with a brass-coloured trim at the
 * sides and hem.
 */
namespace Rendmark.Workshop;

/// <summary>A long cloth on a rod, for a wall behind it.</summary>
public sealed class Banner : Model
{
    private const float Top = 1.12f, Width = 0.34f, Length = 0.78f;

    public Color Color = new(0.43f, 0.16f, 0.15f);

    public override void Build(MeshBuilder b)
    {
        const int parts = 9;
        b.Paint = Palette.Brass;
        b.Rod(new(-Width / 2 - 0.05f, Top, -0.03f), new(Width / 2 + 0.05f, Top, -0.03f), 0.014f, 6);
        Paint cloth = Palette.Cloth("808080") with { Color = new(Color.R, Color.G, Color.B) },
            trim = Palette.Brass with { Metal = 0.3f, Gloss = 0.3f };
        b.FreshTexture();
        // Sheet finds the grid by this index, so it must be read before the first Add, and the
        // vertices must follow row by row without others between them.
        int first = b.Vertices.Count;
        for (int row = 0; row < parts; row++)
            for (int column = 0; column < parts; column++)
            {
                float u = column / (parts - 1f), v = row / (parts - 1f);
                // The hem comes to a point.
                float point = row == parts - 1 ? 0.12f * (1 - MathF.Abs(u * 2 - 1)) : 0;
                b.Paint = column is 0 or parts - 1 || row >= parts - 2 ? trim : cloth;
                (float sin, float cos) = MathF.SinCos(u * 9 + 1);
                // The ripple grows from 0.0048 at the rod to 0.0168 at the hem, yet z stays at or
                // below -0.018, in front of the wall. The tip of the hem hangs at 1.12 - 0.78 -
                // 0.12 = 0.22.
                b.Add(new Vector3((u - 0.5f) * Width, Top - v * Length - point, -0.035f + sin * 0.012f * (0.4f + v)),
                    Vector3.Normalize(new Vector3(-cos * 0.3f, 0.1f, -1)), b.Paint.Color);
            }
        b.Sheet(-Vector3.UnitZ, first, parts, parts);
    }
}
