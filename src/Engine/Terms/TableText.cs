namespace Rendmark.Engine.Terms;

/// <summary>Cuts comma-separated values into rows of cells.</summary>
public static class TableText
{
    /// <summary>Commas and line feeds between quotes belong to the cell. There is always a first row.</summary>
    public static List<List<string>> Split(string text)
    {
        List<List<string>> rows = [[]];
        bool isQuoted = false;
        int start = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '"') isQuoted = !isQuoted;
            if (isQuoted || text[i] is not (',' or '\n')) continue;
            rows[^1].Add(Unquote(text[start..i]));
            start = i + 1;
            if (text[i] == '\n') rows.Add([]);
        }
        rows[^1].Add(Unquote(text[start..]));
        return rows;
    }

    private static string Unquote(string cell)
    {
        if (cell == "\"\"") return "";
        cell = cell.Replace("\"\"", "\"");
        return cell.Length > 1 && cell[0] == '"' && cell[^1] == '"' ? cell[1..^1] : cell;
    }
}
