/*
 * Reads the CSV tables below the content folder into texts, one for each filled cell under a
 * language column, and sets every other language found there against the English. Run flattens the
 * tables through Read, then Compare looks for missing terms and, with FindDifference, for
 * placeholders and tags that don't match. Terms are matched by name across all tables, so a
 * translation may stand in another file than its English.
 */
using System.Text.RegularExpressions;

namespace Rendmark.PackBuilder;

/// <summary>
/// Compares every language with the English. Players would read a missing text in English, and one with another
/// placeholder or tag without its number, its link or its style.
/// </summary>
public static partial class TranslationCheck
{
    private const int NamedTerms = 3;

    private sealed record Text(string File, int Line, string Term, string Language, string Words);

    public static IEnumerable<ContentProblem> Run(string contentFolder)
    {
        IEnumerable<string> tables = Directory.EnumerateFiles(contentFolder, "*.csv", SearchOption.AllDirectories);
        Text[] texts = [.. tables.Order(StringComparer.Ordinal).SelectMany(Read)];
        Text[] english = [.. texts.Where(text => text.Language == Languages.EnglishCode)];
        return texts.GroupBy(text => text.Language).Where(language => language.Key != Languages.EnglishCode)
            .SelectMany(language => Compare(english, language.Key, language.ToLookup(text => text.Term)));
    }

    private static IEnumerable<Text> Read(string file)
    {
        List<TableRow> rows = TableRow.ReadAll(file);
        // The code is what stands in brackets in a heading: "German [de]" gives "de". A heading
        // without one gives an empty text, and its column is skipped below.
        string[] languages = [.. rows[0].Cells.Select(cell => LanguageCode().Match(cell).Value)];
        foreach ((int line, List<string> row) in rows.Skip(1))
            for (int column = 1; column < Math.Min(row.Count, languages.Length); column++)
                if (languages[column] != "" && row[column] != "") yield return new(file, line, row[0], languages[column], row[column]);
    }

    private static IEnumerable<ContentProblem> Compare(Text[] english, string language, ILookup<string, Text> translated)
    {
        foreach (IGrouping<string, Text> table in english.GroupBy(text => text.File))
        {
            // An empty cell never became a text, so it counts as missing just like an absent row.
            string[] missing = [.. table.Where(text => !translated.Contains(text.Term)).Select(text => text.Term)];
            if (missing.Length == 0) continue;
            string names = string.Join(", ", missing.Take(NamedTerms)) + (missing.Length > NamedTerms ? "..." : ".");
            yield return new(table.Key, 1, $"[{language}] lacks {missing.Length} of {table.Count()} texts: {names}");
        }
        foreach (Text original in english)
            foreach (Text text in translated[original.Term])
                if (FindDifference(original.Words, text.Words) is { } difference)
                    yield return new(text.File, text.Line, $"[{language}] {text.Term} and the English differ in {difference}.");
    }

    /// <summary>Their order is free, since each language has its own.</summary>
    private static string? FindDifference(string english, string other)
    {
        // Each English mark strikes out one equal mark of the other text, so repeats count.
        // English "{0} <b>{1}</b>" against "{1} {0}" has lost "<b>" and "</b>", and nothing is
        // left over. The array must be filled before left is counted, since its filter is what
        // shortens left.
        List<string> left = Marks(other);
        string[] lost = [.. Marks(english).Where(mark => !left.Remove(mark))];
        return lost.Length + left.Count == 0 ? null : string.Join(' ', [.. lost, .. left]);
    }

    private static List<string> Marks(string words) => [.. Mark().Matches(words).Select(match => match.Value)];

    [GeneratedRegex(@"(?<=\[)[a-z-]+(?=\])")]
    private static partial Regex LanguageCode();

    [GeneratedRegex(@"<[^>]+>|\{[^}]*\}")]
    private static partial Regex Mark();
}
