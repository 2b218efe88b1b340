/*
 * Lays one sheet over the whole tile, which runs from 0 to size with cell borders on whole
 * numbers, and then scatters plants on it. Build makes the grid lines, AddCorner adds a vertex at
 * each crossing, and Sheet joins them. HeightAt and PathAt depend on nothing but the position, the
 * tile and _seed, so corners, normals and plants agree on where the ground and the paths lie.
 */
namespace Rendmark.Workshop;

/// <summary>
/// One piece of ground for a whole tile. Cells are set apart by trodden lines that wander a little, sink in and show the
/// earth; the grass between them rises softly.
/// </summary>
internal sealed class Meadow(MeshBuilder b, Cell size, bool hasCells)
{
    /// <summary>
    /// Steps crowd near the borders, where the narrow paths need more corners. 1 is left out
    /// because the next cell begins there.
    /// </summary>
    private static readonly float[] Steps = [0, 0.035f, 0.08f, 0.16f, 0.33f, 0.5f, 0.67f, 0.84f, 0.92f, 0.965f];

    /// <summary>
    /// Drawn once at construction, which moves the builder's random sequence on by one.
    /// </summary>
    private readonly int _seed = b.Random.Next(1000);

    public void Build()
    {
        float[] columns = GetLines(size.X), rows = GetLines(size.Y);
        b.FreshTexture();
        b.Paint = Palette.Grass;
        // Sheet finds its corners by this index and the two counts, so they must be added row by
        // row with x running fastest, and nothing else in between.
        int first = b.Vertices.Count;
        foreach (float z in rows)
            foreach (float x in columns) AddCorner(x, z);
        b.Sheet(Vector3.UnitY, first, columns.Length, rows.Length);
        for (int i = 0; i < size.X * size.Y * 5; i++) Plant(i);
    }

    /// <summary>
    /// The closing border is added once at the end: 2 cells give 2 * 10 + 1 = 21 lines.
    /// </summary>
    private static float[] GetLines(int cells) =>
        [.. Enumerable.Range(0, cells).SelectMany(cell => Steps.Select(step => cell + step)), cells];

    private void AddCorner(float x, float z)
    {
        const float e = 0.03f;
        // The slope is measured between points 0.03 to either side; level ground gives a normal
        // straight up.
        Vector3 normal = Vector3.Normalize(
            new Vector3(HeightAt(x - e, z) - HeightAt(x + e, z), 2 * e, HeightAt(x, z - e) - HeightAt(x, z + e)));
        float bald = Math.Clamp((Noise.Fractal(x * 0.9f, z * 0.9f, 3, 0, _seed + 9) - 0.54f) * 5, 0, 0.85f);
        Paint paint = Palette.Grass.Towards(Palette.Moss, Noise.Value(x * 1.2f, z * 1.2f, 0, _seed + 4))
            .Towards(Palette.Soil, MathF.Max(bald, PathAt(x, z) * 0.95f));
        // Height is taken before x and z are clamped. The lines at 0 and 0.035 both land on 0.05
        // but keep their own heights, which makes a steep rim.
        b.Add(new Vector3(Math.Clamp(x, 0.05f, size.X - 0.05f), HeightAt(x, z), Math.Clamp(z, 0.05f, size.Y - 0.05f)), normal,
            Vector3.Lerp(paint.Color, paint.Edge, Noise.Value(x * 6, z * 6, 0, 3) * 0.55f));
    }

    /// <summary>1 on the line between cells, 0 well inside one.</summary>
    private float PathAt(float x, float z)
    {
        if (!hasCells) return 0;
        // The point is shifted by up to 0.025 each way before it is measured, and this makes the
        // straight borders wander.
        x += 0.05f * (Noise.Value(x * 1.7f, z * 1.7f, 0, _seed) - 0.5f);
        z += 0.05f * (Noise.Value(x * 1.7f, z * 1.7f, 0, _seed + 1) - 0.5f);
        float away = MathF.Min(MathF.Abs(x - MathF.Round(x)), MathF.Abs(z - MathF.Round(z)));
        // Full path up to 0.015 from the line, half at 0.045, none from 0.075 on.
        return 1 - Math.Clamp((away - 0.015f) / 0.06f, 0, 1);
    }

    private float HeightAt(float x, float z)
    {
        // 0 up to about 0.02 from the tile's edge and 1 from about 0.09, so the ground drops to
        // -0.06 all round.
        float inside = Math.Clamp(EdgeDistance(x, z) * 14 - 0.3f, 0, 1);
        return -0.06f + inside * (0.06f + 0.05f * (Noise.Fractal(x * 1.9f, z * 1.9f, 3, 0, _seed) - 0.5f) - 0.03f * PathAt(x, z));
    }

    private float EdgeDistance(float x, float z) => MathF.Min(MathF.Min(x, size.X - x), MathF.Min(z, size.Y - z));

    private void Plant(int number)
    {
        float x = b.Random.NextSingle() * size.X, z = b.Random.NextSingle() * size.Y;
        // Plants that fall on the sloping rim are dropped and not drawn again, so five for each
        // cell is an upper limit.
        if (EdgeDistance(x, z) < 0.1f) return;
        if (PathAt(x, z) < 0.5f) Plants.Tuft(b, new Vector3(x, HeightAt(x, z) - 0.01f, z), 0.6f + 0.6f * b.Random.NextSingle());
        // Flowers do not ask for the path, so they may also stand on one.
        if (number % 7 == 0) Plants.Flowers(b, new Vector3(x, HeightAt(x, z), z));
    }
}
