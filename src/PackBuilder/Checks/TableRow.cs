namespace Rendmark.PackBuilder;

/// <summary>A row of a table of terms, and the line of the file where it begins.</summary>
internal sealed record TableRow(int Line, List<string> Cells)
{
    public static List<TableRow> ReadAll(string file)
    {
        List<TableRow> rows = [];
        int line = 1;
        foreach (List<string> cells in TableText.Split(File.ReadAllText(file)))
        {
            rows.Add(new(line, cells));
            line += 1 + cells.Sum(cell => cell.Count('\n'));
        }
        return rows;
    }
}
