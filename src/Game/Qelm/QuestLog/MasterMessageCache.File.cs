using System.Text;

// The log as a file: a line with the save and the quest that it belongs to, then the entries, the newest first.
public sealed partial class MasterMessageCache
{
    private string? _unreadPath;

    /// <summary>The log as it is kept with the save of that slot and time.</summary>
    public string GetText(string slotGUID, long timestamp)
    {
        ReadAgain();
        var text = new StringBuilder();
        text.Append(slotGUID).Append(UIConstants.LOG_SEPARATION_KEY).Append(timestamp).Append(UIConstants.LOG_SEPARATION_KEY);
        text.Append(_currentQuestId).Append(UIConstants.LINE_BREAK);
        for (int i = _allEntries.Count - 1; i >= 0; i--) text.Append(_allEntries[i].GetCompressedMessage());
        return text.ToString();
    }

    /// <summary>Puts the entries of a file before those that are there. A save without a log gets none.</summary>
    public void Load(string filePath)
    {
        _unreadPath = null;
        if (!IOUtility.FileExists(filePath))
        {
            OrvikDebug.LogWarning($"No file found at: {filePath}");
            return;
        }
        try
        {
            Read(IOUtility.ReadAllFromFile(filePath).Split(UIConstants.LINE_BREAK));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A virus scanner may hold the file. It is read when somebody wants to see the log.
            OrvikDebug.LogWarning($"File stream currently locked (queuing load): {filePath}");
            _unreadPath = filePath;
        }
    }

    private void ReadAgain()
    {
        if (_unreadPath != null) Load(_unreadPath);
    }

    private void Read(string[] lines)
    {
        // The first versions wrote the quest alone.
        string[] header = lines[0].Split(UIConstants.LOG_SEPARATION_KEY);
        _currentQuestId = header.Length > 1 ? header.ElementAtOrDefault(2) ?? "" : lines[0];
        var entries = new List<QuestLogEntry>();
        foreach (string line in lines.Skip(1).Where(line => line.Length > 0))
        {
            if (QuestLogEntry.DecompressMessage(line) is { } entry) entries.Add(entry);
            else OrvikDebug.LogWarning($"Skipping log entry. Error encountered on line: {line}");
        }
        entries.Reverse();
        _allEntries.InsertRange(0, entries);
        _readCount += entries.Count;
    }
}
