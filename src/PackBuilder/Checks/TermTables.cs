namespace Rendmark.PackBuilder;

/// <summary>The English terms of all tables. Those of a quest's own table are there only while that quest is played.</summary>
public sealed class TermTables
{
    private const string QuestFolder = "qloc";

    private readonly TermSource _shared = new("content", isGlobal: true);
    private readonly Dictionary<string, TermSource> _ofQuests = new(StringComparer.OrdinalIgnoreCase);
    private readonly bool _isEmpty = true;

    public TermTables(string contentFolder)
    {
        foreach (string file in Directory.EnumerateFiles(contentFolder, "*.csv", SearchOption.AllDirectories))
        {
            bool isOfQuest = Path.GetRelativePath(contentFolder, file).StartsWith(QuestFolder, StringComparison.Ordinal);
            string name = Path.GetFileName(file);
            TermSource table = isOfQuest ? _ofQuests[name] = new TermSource(name, isGlobal: true) : _shared;
            table.Import(File.ReadAllText(file), ImportMode.Merge);
            _isEmpty = false;
        }
    }

    /// <param name="questTable">The path of the quest's table, or an empty text outside quests; null where that isn't known.</param>
    public string? FindFault(string term, string? questTable = null)
    {
        if (_isEmpty || Has(_shared, term)) return null;
        string[] tables = [.. _ofQuests.Where(table => Has(table.Value, term)).Select(table => table.Key)];
        if (tables.Length == 0) return $"No English table has the term \"{term}\".";
        return questTable == null || tables.Contains(Path.GetFileName(questTable), StringComparer.OrdinalIgnoreCase)
            ? null
            : $"The term \"{term}\" stands in {tables[0]}, the table of another quest.";
    }

    private static bool Has(TermSource table, string term) => table.Find(term, Languages.EnglishCode) != null;
}
