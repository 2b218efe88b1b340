namespace Orvik.Qelm;

/// <summary>Something that the party has behind it.</summary>
public sealed class SerializedCampaignLogEntry
{
    public string EntryId = "";
    public LogEntryType EntryType;
    public string DateCompleted = "";

    private SerializedCampaignLogEntry() { }

    /// <summary>An entry without a date is one of today.</summary>
    public SerializedCampaignLogEntry(string id, LogEntryType type, string? date = null)
    {
        EntryId = id;
        EntryType = type;
        DateCompleted = date ?? DateTime.Now.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);
    }
}
