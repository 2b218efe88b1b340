using System.Text.RegularExpressions;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder;

/// <summary>
/// Finds the slips in a table of terms that lose a text without a word: an open quote, a bare comma or line feed, a key twice.
/// </summary>
public static partial class TableCheck
{
    public static IEnumerable<ContentProblem> Run(string file)
    {
        List<TableRow> rows = TableRow.ReadAll(file);
        int columns = rows[0].Cells.Count;
        var keys = new HashSet<string>();
        foreach ((int line, List<string> row) in rows)
        {
            if (AnotherRow().Match(string.Join(',', row)) is { Success: true } swallowed)
                yield return new(file, line, $"A quote stays open, and swallows the row {swallowed.Groups[1]}.");
            else if (row.Count > columns) yield return new(file, line, $"A comma cuts the text of {row[0]} short: put it in quotes.");
            else if (row[0].Contains(' ')) yield return new(file, line, "A line feed cuts the text above short: put it in quotes.");
            else if (row[0] != "" && !keys.Add(row[0])) yield return new(file, line, $"The term {row[0]} stands twice.");
        }
    }

    [GeneratedRegex(@"\n([A-Z0-9]+_[A-Z0-9_]+),")]
    private static partial Regex AnotherRow();
}
