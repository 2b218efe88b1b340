namespace Orvik.Core;

/// <summary>What players call the cells: letters from left to right, numbers from front to back.</summary>
public static class CellNames
{
    public static string Column(int x) => ((char)('A' + x)).ToString();

    public static string Row(int z) => OrvikTools.GetNumeralString(z + 1);

    public static string Of(Cell3 cell) => Column(cell.X) + Row(cell.Z);

    /// <summary>The block that these cells make up.</summary>
    public static string Of(IReadOnlyCollection<Vector3> cells) =>
        Of((cells.Aggregate(Vector3.Min) + cells.Aggregate(Vector3.Max)) / 2, SizeOf(cells));

    /// <summary>How many cells wide and deep their block is.</summary>
    public static Cell SizeOf(IReadOnlyCollection<Vector3> cells)
    {
        Cell3 span = Cell3.Nearest(cells.Aggregate(Vector3.Max) - cells.Aggregate(Vector3.Min));
        return new Cell(span.X + 1, span.Z + 1);
    }

    /// <summary>A block of cells, from its near left to its far right corner: "F5–G6".</summary>
    public static string Of(Vector3 middle, Cell size)
    {
        Vector3 half = new Vector3(size.X - 1, 0, size.Y - 1) / 2;
        string first = Of(Cell3.Nearest(middle - half));
        return half == Vector3.Zero ? first : $"{first}–{Of(Cell3.Nearest(middle + half))}";
    }
}
