namespace ZorvathNet.Network;

/// <summary>Something that the status page tells of: a component of the service, an incident or a maintenance.</summary>
/// <param name="Description">Of a component, or the latest word on the other two.</param>
public sealed record StatusEntry(
    string Name, string Description, StatusEntry.StatusType Status, InfrastructureStatusMonitor.StatusIndicatorType Impact,
    DateTime? ScheduledFor, DateTime? ScheduledUntil, IReadOnlyList<IncidentUpdate> Updates)
{
    public enum StatusType
    {
        Unknown,
        Operational,
        DegradedPerformance,
        PartialOutage,
        MajorOutage,
        UnderMaintenance,
        Investigating,
        Identified,
        Monitoring,
        Scheduled,
        InProgress,
        Verifying,
    }

    public bool IsUpcoming => Status == StatusType.Scheduled;

    /// <summary>A maintenance that goes on right now.</summary>
    public bool IsActive => Status is StatusType.InProgress or StatusType.Verifying;

    internal static IEnumerable<StatusEntry> Read(IEnumerable<StatusPageDataJson.Entry?>? entries) =>
        (entries ?? []).OfType<StatusPageDataJson.Entry>().Select(entry => new StatusEntry(
            entry.name ?? "", entry.description ?? entry.incident_updates?.FirstOrDefault()?.body ?? "",
            ReadWord<StatusType>(entry.status), ReadWord<InfrastructureStatusMonitor.StatusIndicatorType>(entry.impact),
            WebAnswers.ReadDate(entry.scheduled_for), WebAnswers.ReadDate(entry.scheduled_until),
            [.. (entry.incident_updates ?? []).OfType<StatusPageDataJson.Update>()
                .Select(update => new IncidentUpdate(update.body ?? "", WebAnswers.ReadDate(update.updated_at)))]));

    /// <summary>The page writes "in_progress" for InProgress. A word that isn't known gives the first member.</summary>
    internal static T ReadWord<T>(string? word) where T : struct, Enum =>
        Enum.GetValues<T>().FirstOrDefault(member => System.Text.Json.JsonNamingPolicy.SnakeCaseLower.ConvertName($"{member}") == word);
}
