namespace Orvik.Qelm;

/// <summary>Repairs games whose data lacks what later versions expect. On a sound game nothing changes.</summary>
public static class DataValidator
{
    private const string UNKNOWN_DATE = "-";

    /// <summary>Tells of the quests that the party has behind it, where nobody wrote a log.</summary>
    public static void FillCampaignLogIfEmpty(SerializedGame data)
    {
        if (data.CampaignLogEntries.Count > 0) return;
        foreach (string id in data.CompletedDestinationIds)
            data.CampaignLogEntries.Add(new SerializedCampaignLogEntry(id, LogEntryType.Quest, UNKNOWN_DATE));
    }
}
