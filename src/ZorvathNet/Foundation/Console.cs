namespace ZorvathNet.Foundation;

/// <summary>Keeps the latest lines of the log, from whichever thread, for developers to read inside the program.</summary>
public sealed class Console(int maximumSize)
{
    private readonly List<Item> _items = [];
    private readonly List<Item> _threadedItems = [];

    private Action? _consoleDidReload;
    private Action<int, Item>? _consoleDidInsertAtIndex;
    private Action<int, Item>? _consoleDidRemoveAtIndex;

    public event Action? ErrorAdded;

    public int Size => _items.Count;

    /// <summary>The newest is the first.</summary>
    public Item ItemAtIndex(int index) => _items[index];

    public void Bind(Action? didReload, Action<int, Item>? didInsert, Action<int, Item>? didRemove) =>
        (_consoleDidReload, _consoleDidInsertAtIndex, _consoleDidRemoveAtIndex) = (didReload, didInsert, didRemove);

    public void UnBind() => Bind(null, null, null);

    public void StartListening() => Log.Written += Capture;

    public void StopListening() => Log.Written -= Capture;

    /// <summary>Adds what was logged since the last call. What is logged meanwhile waits for the next one.</summary>
    public void HandleThreadedLogMessages()
    {
        Item[] captured;
        lock (_threadedItems)
        {
            captured = [.. _threadedItems];
            _threadedItems.Clear();
        }
        foreach (Item item in captured) Push(item);
    }

    /// <summary>Adds a line at once; for the game's thread only.</summary>
    public void DidReceiveLogMessage(string line, string stackTrace, LogSeverity type) => Push(Item.CreateItem(line, stackTrace, type));

    public void Clear()
    {
        _items.Clear();
        _consoleDidReload?.Invoke();
    }

    /// <summary>Only exceptions have a stack, which stands in their text.</summary>
    private void Capture(LogEntry entry)
    {
        int stack = entry.Severity == LogSeverity.Exception ? entry.Text.IndexOf("\n   at ", StringComparison.Ordinal) : -1;
        Item item = stack < 0
            ? Item.CreateItem(entry.Text, "", entry.Severity)
            : Item.CreateItem(entry.Text[..stack].TrimEnd(), entry.Text[(stack + 1)..], entry.Severity);
        lock (_threadedItems) _threadedItems.Add(item);
    }

    private void Push(Item item)
    {
        _items.Insert(0, item);
        _consoleDidInsertAtIndex?.Invoke(0, item);
        while (_items.Count > maximumSize)
        {
            Item oldest = _items[^1];
            _items.RemoveAt(_items.Count - 1);
            _consoleDidRemoveAtIndex?.Invoke(_items.Count, oldest);
        }
        if (item.Severity >= ZorvLogger.Severity.Error) ErrorAdded?.Invoke();
    }

    /// <summary>One line. Module and message are null unless it has the form that <see cref="ZorvLogger"/> writes.</summary>
    public sealed record Item(
        string CompleteLogString, string CompleteStackTrace, string? ZorvLoggerModule, string? ZorvLoggerMessage,
        ZorvLogger.Severity Severity)
    {
        /// <summary>The first line of the stack outside the logging code.</summary>
        public string? TopOfStackTrace => CompleteStackTrace.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .FirstOrDefault(line => !line.Contains(nameof(ZorvLogger)) && !line.Contains($"{typeof(Log).FullName}."));

        public static Item CreateItem(string line, string stackTrace, LogSeverity type)
        {
            ZorvLogger.Severity severity = type switch
            {
                LogSeverity.Log => ZorvLogger.Severity.Debug,
                LogSeverity.Warning => ZorvLogger.Severity.Warning,
                _ => ZorvLogger.Severity.Error,
            };
            string[] pieces = line.Split(['[', ']'], StringSplitOptions.RemoveEmptyEntries);
            if (pieces.Length < 4) return new(line, stackTrace, null, null, severity);
            severity = Enum.GetValues<ZorvLogger.Severity>().LastOrDefault(named => pieces[1].Contains(named.ToString()), severity);
            return new(line, stackTrace, pieces[2], string.Concat(pieces[3..].Select(piece => piece.Trim())), severity);
        }
    }
}
