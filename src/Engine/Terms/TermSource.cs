namespace Rendmark.Engine.Terms;

/// <summary>A set of terms with their texts in one or more languages.</summary>
public sealed class TermSource(string name, bool isGlobal)
{
    private readonly HashSet<string> _keys = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Dictionary<string, string>> _texts = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Tables whose path holds the name belong to this source.</summary>
    public string Name { get; } = name;

    /// <summary>Other sources leave with their scene.</summary>
    public bool IsGlobal { get; } = isGlobal;

    /// <summary>The text in exactly this language. It can be empty on purpose; null means that there is none.</summary>
    public string? Find(string key, string languageCode) =>
        _texts.TryGetValue(languageCode, out Dictionary<string, string>? texts) ? texts.GetValueOrDefault(key) : null;

    /// <summary>Takes over a table of comma-separated values; one without a proper header changes nothing.</summary>
    public void Import(string table, ImportMode mode)
    {
        List<List<string>> rows = TableText.Split(table);
        if (TermColumns.Find(rows[0]) is not { } columns) return;
        if (mode == ImportMode.Replace) Clear();
        foreach (List<string> row in rows.Skip(1)) Import(row, columns, mode);
    }

    internal void Clear()
    {
        _keys.Clear();
        _texts.Clear();
    }

    private void Import(List<string> row, TermColumns columns, ImportMode mode)
    {
        string key = TermColumns.ToKey(row[0]);
        if (key == "" || (!_keys.Add(key) && mode == ImportMode.AddNewTerms)) return;
        foreach ((int column, string language) in columns.Languages)
        {
            // An empty cell says nothing about its text; a dash says that there is to be none.
            if (column >= row.Count || row[column] == "") continue;
            if (!_texts.TryGetValue(language, out Dictionary<string, string>? texts))
                _texts[language] = texts = new Dictionary<string, string>(StringComparer.Ordinal);
            texts[key] = row[column] == "-" ? "" : row[column];
        }
    }
}
