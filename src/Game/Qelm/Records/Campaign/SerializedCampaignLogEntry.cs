namespace Orvik.Qelm;

/// <summary>Something that the party has behind it.</summary>
public sealed class SerializedCampaignLogEntry
{
    private const string DateFormat = "MM/dd/yyyy";

    public string EntryId = "";
    public LogEntryType EntryType;
    public string DateCompleted = "";

    private SerializedCampaignLogEntry() { }

    /// <summary>An entry without a date is one of today.</summary>
    public SerializedCampaignLogEntry(string id, LogEntryType type, string? date = null)
    {
        EntryId = id;
        EntryType = type;
        DateCompleted = date ?? DateTime.Now.ToString(DateFormat, CultureInfo.InvariantCulture);
    }

    /// <summary>The date as the players write it.</summary>
    public string LocalDate =>
        DateTime.TryParseExact(DateCompleted, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day)
            ? PlayedTimes.Day(day)
            : DateCompleted;
}
