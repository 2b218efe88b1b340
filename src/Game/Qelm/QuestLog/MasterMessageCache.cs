/// <summary>
/// The log of the present quest: what the players have read and done, by round. Undo takes back the entries of its step, and
/// each save of the quest has its own copy on the disk.
/// </summary>
public sealed partial class MasterMessageCache
{
    /// <summary>The key of a title over rules that take the place of those before them.</summary>
    public const string NewRulesTitle = "UI_LOG_TITLE_ANEW";

    // The oldest first.
    private readonly List<QuestLogEntry> _allEntries = [];
    private string _currentQuestId = "";

    // How many of them a file has given. No step back reaches those, also when the file was read late.
    private int _readCount;

    /// <summary>Null while the log is empty.</summary>
    public QuestLogEntry? Newest => _allEntries.Count > 0 ? _allEntries[^1] : null;

    public static int GetCurrentRoundId() => GameController.Find()?.RoundCount ?? 0;

    /// <summary>Another quest, or the same one from its beginning, has a new log.</summary>
    public void SetQuestId(string questId, bool isNew)
    {
        if (isNew || questId != _currentQuestId)
        {
            _allEntries.Clear();
            _readCount = 0;
        }
        if (isNew) _unreadPath = null;
        _currentQuestId = questId;
    }

    public void AddMessage(
        string localizedKey, QuestEntryType entryType, List<MessageArgument>? extraArgs, List<MessageArgument>? activationArgs) =>
        _allEntries.Add(new QuestLogEntry(
            localizedKey, entryType, GetResolvedMessageArguments(extraArgs), GetResolvedMessageArguments(activationArgs)));

    public void AddMessage(GamePhase phase) => _allEntries.Add(new QuestLogEntry(phase));

    /// <summary>Whether the players have read the text in this quest.</summary>
    public bool Contains(string localizedKey)
    {
        ReadAgain();
        return _allEntries.Exists(entry => entry.MessageKey == localizedKey);
    }

    /// <summary>How often the players have read the text in that round.</summary>
    public int Count(string localizedKey, int roundId)
    {
        ReadAgain();
        return _allEntries.Count(entry => entry.RoundId == roundId && entry.MessageKey == localizedKey);
    }

    /// <summary>The entries of each round, the newest on top.</summary>
    public Dictionary<int, Stack<QuestLogEntry>> GetRounds()
    {
        ReadAgain();
        return _allEntries.GroupBy(entry => entry.RoundId).ToDictionary(round => round.Key, round => new Stack<QuestLogEntry>(round));
    }

    /// <summary>Null for a round without entries.</summary>
    public Stack<QuestLogEntry>? GetEntriesForRound(int roundId) => GetRounds().GetValueOrDefault(roundId);

    /// <summary>The rules that hold now: the newest round's first, and those of one round in the order in which they were told.</summary>
    public List<QuestLogEntry> GetRules()
    {
        ReadAgain();
        int first = Math.Max(0, _allEntries.FindLastIndex(entry => entry.MessageKey == NewRulesTitle));
        return
        [
            .. _allEntries.Skip(first).Where(entry => entry.EntryType == QuestEntryType.Instruction)
                .GroupBy(entry => entry.RoundId).Reverse().SelectMany(round => round)
        ];
    }

    public bool CanUndo() => _allEntries.Count > _readCount;

    public void UndoLastMessage()
    {
        if (CanUndo()) _allEntries.RemoveAt(_allEntries.Count - 1);
    }

    /// <summary>Returns to the moment at which this entry was the newest. One step can have written many entries, or none.</summary>
    public void UndoMessagesAfter(QuestLogEntry? entry)
    {
        while (CanUndo() && !ReferenceEquals(Newest, entry)) UndoLastMessage();
    }

    /// <summary>The arguments as keys, so that the log can be read in any language; null without any.</summary>
    private static List<string>? GetResolvedMessageArguments(List<MessageArgument>? args) => args is { Count: > 0 }
        ? args.ConvertAll(argument => argument.ResolveArgument(returnAsKey: true, beginningOfSentence: true) ?? "") : null;
}
