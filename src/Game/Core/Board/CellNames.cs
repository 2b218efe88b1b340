namespace Orvik.Core;

/// <summary>What players call the cells: letters from left to right, numbers from front to back.</summary>
public static class CellNames
{
    public static string Column(int x) => ((char)('A' + x)).ToString();

    public static string Row(int z) => OrvikTools.GetNumeralString(z + 1);

    public static string Of(Cell3 cell) => Column(cell.X) + Row(cell.Z);
}
