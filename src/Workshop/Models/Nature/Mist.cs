namespace Rendmark.Workshop;

/// <summary>A flat layer of fog around a board: none near it, all of it far away.</summary>
public sealed class Mist : Model
{
    private const float Reach = 24;

    /// <summary>Where its outermost strips end: beyond what any camera sees.</summary>
    private const float End = 80;

    /// <summary>The cells that stay clear, from the origin on.</summary>
    public Cell Size = new(12, 8);

    /// <summary>How far from them the fog begins, and where it is thickest.</summary>
    public Vector2 Edge = new(1.2f, 5);

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        float step = b.IsCoarse ? 2 : 1;
        float[] across = Lines(Size.X, step), along = Lines(Size.Y, step);
        int columns = across.Length, rows = along.Length;
        foreach (float z in along)
            foreach (float x in across)
            {
                var beyond = new Vector2(MathF.Max(-0.5f - x, x - Size.X + 0.5f), MathF.Max(-0.5f - z, z - Size.Y + 0.5f));
                float away = Vector2.Max(beyond, Vector2.Zero).Length() + 1.1f * (Noise.Fractal(x * 0.35f + Seed, z * 0.35f, 2) - 0.5f);
                b.Paint = b.Paint with { Tint = Numbers.SmoothStep(Edge.X, Edge.Y, away) };
                b.Add(new Vector3(x, 0, z), Vector3.UnitY, Vector3.One, new Vector2(x, z));
            }
        for (int row = 1; row < rows; row++)
            for (int column = 1; column < columns; column++)
            {
                int at = row * columns + column;
                int[] corners = [at - columns - 1, at - columns, at, at - 1];
                // Drawing nothing costs as much as drawing fog.
                if (corners.Any(corner => b.Vertices[corner].Paint.Tint > 0))
                    b.Quad(Vector3.UnitY, corners[0], corners[1], corners[2], corners[3]);
            }
    }

    private static float[] Lines(int cells, float step)
    {
        int last = (int)((cells + 2 * Reach) / step);
        return [-End, .. Enumerable.Range(1, last - 1).Select(line => line * step - Reach - 0.5f), cells + End];
    }
}
