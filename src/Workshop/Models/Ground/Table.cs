namespace Rendmark.Workshop;

/// <summary>
/// The table below the board: long walnut planks with a fine line of shadow between them, far beyond what any camera
/// shows.
/// </summary>
public sealed class Table : Model
{
    private const float PlankWidth = 3.4f, Beyond = 26, Near = 5;

    /// <summary>The board's cells, around which the light is finer.</summary>
    public Cell Size = new(12, 8);

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, -Tile.Thickness, -0.5f));
        float[] columns = [-Beyond, -Beyond / 3, .. Range(-Near, Size.X + Near, 0.5f), Size.X + Beyond / 3, Size.X + Beyond];
        for (float z = -Beyond; z < Size.Y + Beyond; z += PlankWidth)
        {
            b.Paint = (Palette.Walnut with { Gloss = 0.22f, Contrast = 0.26f }).Vary(b.Random, 0.12f);
            b.FreshTexture();
            bool isNear = z + PlankWidth > -Near && z < Size.Y + Near;
            Plank(b, columns, z, isNear ? 8 : 2);
        }
        // What shows between the planks.
        Vector3 dark = Palette.Mortar.Color * 0.3f;
        int first = b.Vertices.Count;
        foreach (float z in (ReadOnlySpan<float>)[-Beyond, Size.Y + Beyond])
            foreach (float x in (ReadOnlySpan<float>)[-Beyond, Size.X + Beyond]) b.Add(new(x, -0.02f, z), Vector3.UnitY, dark);
        b.Sheet(Vector3.UnitY, first, 2, 2);
    }

    private static void Plank(MeshBuilder b, float[] columns, float z, int rows)
    {
        float joint = b.Fine(0.012f);
        int first = b.Vertices.Count;
        for (int row = 0; row < rows; row++)
            foreach (float x in columns)
                b.Add(new Vector3(x, 0, z + joint + (PlankWidth - 2 * joint) * row / (rows - 1)), Vector3.UnitY, b.Paint.Color);
        b.Sheet(Vector3.UnitY, first, columns.Length, rows);
    }

    private static IEnumerable<float> Range(float from, float to, float step)
    {
        for (float x = from; x < to; x += step) yield return x;
    }
}
