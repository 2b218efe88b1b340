namespace Rendmark.Engine.Terms;

/// <summary>Which columns of a table hold which languages, by the codes of the languages.</summary>
internal sealed record TermColumns(IReadOnlyList<(int Column, string Language)> Languages)
{
    /// <summary>Reads the first row: "Key", perhaps "Type" and "Description", then languages such as "French [fr]".</summary>
    public static TermColumns? Find(IReadOnlyList<string> header)
    {
        if (header.Count < 2 || !Has(header[0], "Key")) return null;
        int first = 1;
        if (header.Count > 2 && IsNote(header[1])) first = header.Count > 3 && IsNote(header[2]) ? 3 : 2;

        var languages = new List<(int, string)>();
        for (int column = first; column < header.Count; column++)
            if (FindLanguage(header[column]) is { } language) languages.Add((column, language));
        return new TermColumns(languages);
    }

    /// <summary>
    /// A term as it is looked up. A suffix in brackets names a variant of the term, such as the text for touch screens,
    /// which is kept under the whole key.
    /// </summary>
    public static string ToKey(string cell) => cell.Replace('\\', '/').Trim();

    private static bool IsNote(string cell) => Has(cell, "Type") || Has(cell, "Desc");

    /// <summary>Null for a column without a language, and for one that a dollar sign switches off.</summary>
    private static string? FindLanguage(string cell)
    {
        cell = cell.Trim();
        if (cell == "" || cell[0] == '$') return null;
        int open = cell.IndexOf('['), close = open < 0 ? -1 : cell.IndexOf(']', open);
        return close > open + 1 ? cell[(open + 1)..close] : Terms.Languages.FindCode(cell[..(open < 0 ? cell.Length : open)].Trim());
    }

    private static bool Has(string cell, string word) => cell.Contains(word, StringComparison.OrdinalIgnoreCase);
}
