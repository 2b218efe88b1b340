using System.Globalization;
using System.Text.RegularExpressions;
using ComponentStatus = ZorvathNet.Network.InfrastructureStatusMonitor.Component.StatusType;
using IncidentImpact = ZorvathNet.Network.InfrastructureStatusMonitor.Incident.ImpactType;
using IncidentStatus = ZorvathNet.Network.InfrastructureStatusMonitor.Incident.StatusType;
using MaintenanceImpact = ZorvathNet.Network.InfrastructureStatusMonitor.ScheduledMaintenance.ImpactType;
using MaintenanceStatus = ZorvathNet.Network.InfrastructureStatusMonitor.ScheduledMaintenance.StatusType;
using StatusIndicator = ZorvathNet.Network.InfrastructureStatusMonitor.StatusIndicatorType;

namespace ZorvathNet.UserInterface;

/// <summary>Shows how the service is: in a word, then its components, its incidents and its maintenances.</summary>
public sealed partial class InfrastructureStatusController : Component
{
    [Flags]
    public enum DisplayedContent
    {
        Component = 1,
        Incident = 2,
        ScheduledMaintenance = 4,
        All = 7,
    }

    public Color redColor;
    public Color orangeColor;
    public Color yellowColor;
    public Color blueColor;
    public Color greenColor;

    [Saved] private Graphic _statusIndicator = null!;
    [Saved] private Label _statusDescription = null!;
    [Saved] private SceneObject _componentContainer = null!;
    [Saved] private SceneObject _incidentContainer = null!;
    [Saved] private SceneObject _scheduledMaintenanceContainer = null!;

    public void Setup(InfrastructureStatusMonitor monitor, DisplayedContent shown)
    {
        _statusIndicator.Color = monitor.StatusIndicator is StatusIndicator.Unknown or StatusIndicator.None
            ? greenColor
            : ColorOf(monitor.StatusIndicator);
        _statusDescription.Text = monitor.StatusDescription ?? "";
        Fill(_componentContainer, shown.HasFlag(DisplayedContent.Component) ? monitor.Components : [], (cell, component) =>
            Fill(cell, component.Name, component.Description, component.Status));
        Fill(_incidentContainer, shown.HasFlag(DisplayedContent.Incident) ? monitor.Incidents : [], (cell, incident) =>
            Fill(cell, incident.Name, LatestOf(incident.Updates), incident.Status, incident.Impact));
        Fill(_scheduledMaintenanceContainer, shown.HasFlag(DisplayedContent.ScheduledMaintenance) ? monitor.ScheduledMaintenances : [],
            (cell, work) => Fill(cell, work.Name, LatestOf(work.Updates), work.Status, work.Impact, work.IsUpcoming
                ? string.Format(CultureInfo.CurrentCulture, "Scheduled for {0:MMM dd}, {0:HH:mm}-{1:HH:mm}",
                    work.ScheduledFor, work.ScheduledUntil)
                : null));
    }

    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital();

    /// <summary>What doesn't fit into the section's cells isn't shown.</summary>
    private static void Fill<T>(SceneObject section, IReadOnlyList<T> entries, Action<InfrastructureStatusCell, T> fill)
    {
        section.IsSwitchedOn = entries.Count > 0;
        foreach ((int i, SceneObject cell) in section.Children.Index())
        {
            cell.IsSwitchedOn = i < entries.Count;
            if (i < entries.Count) fill(cell.Get<InfrastructureStatusCell>()!, entries[i]);
        }
    }

    private void Fill(
        InfrastructureStatusCell cell, string name, string description, Enum status, Enum? impact = null, string? date = null)
    {
        (cell.nameLabel.Text, cell.nameLabel.Color) = (name, ColorOf(impact));
        (cell.statusLabel.Text, cell.statusLabel.Color) = (InnerCapital().Replace($"{status}", " $0"), ColorOf(status));
        cell.descriptionLabel.ShowIfAny(description);
        cell.scheduledDateLabel.ShowIfAny(date);
    }

    private static string LatestOf(IReadOnlyList<IncidentUpdate> updates) => updates.Count > 0 ? updates[0].Body : "";

    /// <summary>Of a status or an impact. Those that say nothing good or bad are white.</summary>
    private Color ColorOf(Enum? value) => value switch
    {
        ComponentStatus.Operational or MaintenanceStatus.Verifying => greenColor,
        StatusIndicator.Maintenance => blueColor,
        StatusIndicator.Minor or IncidentImpact.Minor or MaintenanceImpact.Minor
            or ComponentStatus.DegradedPerformance or IncidentStatus.Monitoring => yellowColor,
        StatusIndicator.Major or IncidentImpact.Major or MaintenanceImpact.Major
            or ComponentStatus.PartialOutage or ComponentStatus.UnderMaintenance
            or IncidentStatus.Identified or MaintenanceStatus.InProgress => orangeColor,
        StatusIndicator.Critical or IncidentImpact.Critical or MaintenanceImpact.Critical
            or ComponentStatus.MajorOutage or IncidentStatus.Investigating => redColor,
        _ => Color.White,
    };
}
