using static ZorvathNet.Network.StatusPageDataJson;

namespace ZorvathNet.Network;

public sealed partial class InfrastructureStatusMonitor
{
    /// <summary>A part of the service.</summary>
    public sealed record Component(string Name, string Description, Component.StatusType Status)
    {
        internal Component(Entry entry) : this(entry.name ?? "", entry.description ?? "", ReadWord<StatusType>(entry.status)) { }

        public enum StatusType
        {
            Unknown = 0,
            Operational = 1,
            DegradedPerformance = 2,
            PartialOutage = 3,
            MajorOutage = 4,
            UnderMaintenance = 5,
        }
    }

    /// <summary>Something that has gone wrong. Its status is unknown once it is over.</summary>
    public sealed record Incident(
        Incident.ImpactType Impact, string Name, Incident.StatusType Status, IReadOnlyList<IncidentUpdate> Updates)
    {
        internal Incident(Entry entry)
            : this(ReadWord<ImpactType>(entry.impact), entry.name ?? "", ReadWord<StatusType>(entry.status), ReadUpdates(entry)) { }

        public enum ImpactType
        {
            Unknown = 0,
            None = 1,
            Minor = 2,
            Major = 3,
            Critical = 4,
        }

        public enum StatusType
        {
            Unknown = 0,
            Investigating = 1,
            Identified = 2,
            Monitoring = 3,
        }
    }

    /// <summary>Work on the service, to come or going on. Its status is unknown once it is over.</summary>
    public sealed record ScheduledMaintenance(
        ScheduledMaintenance.ImpactType Impact, string Name, DateTime? ScheduledFor, DateTime? ScheduledUntil,
        ScheduledMaintenance.StatusType Status, IReadOnlyList<IncidentUpdate> Updates)
    {
        internal ScheduledMaintenance(Entry entry)
            : this(ReadWord<ImpactType>(entry.impact), entry.name ?? "", WebAnswers.ReadDate(entry.scheduled_for),
                WebAnswers.ReadDate(entry.scheduled_until), ReadWord<StatusType>(entry.status), ReadUpdates(entry)) { }

        public enum ImpactType
        {
            Unknown = 0,
            None = 1,
            Maintenance = 2,
            Minor = 3,
            Major = 4,
            Critical = 5,
        }

        public enum StatusType
        {
            Unknown = 0,
            Scheduled = 1,
            InProgress = 2,
            Verifying = 3,
        }

        public bool IsUpcoming => Status == StatusType.Scheduled;

        public bool IsActive => Status is StatusType.InProgress or StatusType.Verifying;
    }

    /// <summary>The page writes "in_progress" for InProgress. A word that isn't known gives the first member.</summary>
    private static T ReadWord<T>(string? word) where T : struct, Enum =>
        Enum.GetValues<T>().FirstOrDefault(member => System.Text.Json.JsonNamingPolicy.SnakeCaseLower.ConvertName($"{member}") == word);

    private static IncidentUpdate[] ReadUpdates(Entry entry) => [.. (entry.incident_updates ?? []).OfType<Update>()
        .Select(update => new IncidentUpdate(update.body ?? "", WebAnswers.ReadDate(update.updated_at)))];
}
