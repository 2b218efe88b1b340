namespace Rendmark.Workshop;

/// <summary>
/// The table below the board: long walnut planks with a fine line of shadow between them, far beyond what any camera
/// shows.
/// </summary>
public sealed class Table : Model
{
    private const float PlankWidth = 3.4f, Beyond = 26, Near = 5;

    /// <summary>The outermost planks are as wide as it takes: it is too dark there to see a joint.</summary>
    private const float End = 80;

    /// <summary>The board's cells, around which the light is finer.</summary>
    public Cell Size = new(12, 8);

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, -Tile.Thickness, -0.5f));
        float[] columns =
            [-End, -Beyond, -Beyond / 3, .. Range(-Near, Size.X + Near, 0.5f), Size.X + Beyond / 3, Size.X + Beyond, Size.X + End];
        float[] joints = [-End, .. Range(-Beyond, Size.Y + Beyond, PlankWidth), Size.Y + End];
        foreach ((float z, float end) in joints.Zip(joints.Skip(1)))
        {
            b.Paint = (Palette.Walnut with { Gloss = 0.22f, Contrast = 0.26f }).Vary(b.Random, 0.12f);
            b.FreshTexture();
            bool isNear = end > -Near && z < Size.Y + Near;
            Plank(b, columns, z, end, isNear ? 8 : 2);
        }
        // What shows between the planks.
        Vector3 dark = Palette.Mortar.Color * 0.3f;
        int first = b.Vertices.Count;
        foreach (float z in (ReadOnlySpan<float>)[-End, Size.Y + End])
            foreach (float x in (ReadOnlySpan<float>)[-End, Size.X + End]) b.Add(new(x, -0.02f, z), Vector3.UnitY, dark);
        b.Sheet(Vector3.UnitY, first, 2, 2);
    }

    private static void Plank(MeshBuilder b, float[] columns, float z, float end, int rows)
    {
        float joint = b.Fine(0.012f);
        int first = b.Vertices.Count;
        for (int row = 0; row < rows; row++)
            foreach (float x in columns)
                b.Add(new Vector3(x, 0, z + joint + (end - z - 2 * joint) * row / (rows - 1)), Vector3.UnitY, b.Paint.Color);
        b.Sheet(Vector3.UnitY, first, columns.Length, rows);
    }

    private static IEnumerable<float> Range(float from, float to, float step)
    {
        for (float x = from; x < to; x += step) yield return x;
    }
}
