using System.Globalization;
using System.Text.RegularExpressions;
using static ZorvathNet.Network.InfrastructureStatusMonitor;
using static ZorvathNet.Network.StatusEntry;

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
        _statusIndicator.Color = monitor.StatusIndicator == StatusIndicatorType.Maintenance
            ? blueColor
            : ColorOf(monitor.StatusIndicator) ?? greenColor;
        _statusDescription.Text = monitor.StatusDescription ?? "";
        Fill(_componentContainer, shown.HasFlag(DisplayedContent.Component) ? monitor.Components : []);
        Fill(_incidentContainer, shown.HasFlag(DisplayedContent.Incident) ? monitor.Incidents : []);
        Fill(_scheduledMaintenanceContainer, shown.HasFlag(DisplayedContent.ScheduledMaintenance) ? monitor.ScheduledMaintenances : []);
    }

    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital();

    /// <summary>What doesn't fit into the section's cells isn't shown.</summary>
    private void Fill(SceneObject section, IReadOnlyList<StatusEntry> entries)
    {
        section.IsSwitchedOn = entries.Count > 0;
        foreach ((int i, SceneObject cell) in section.Children.Index())
        {
            cell.IsSwitchedOn = i < entries.Count;
            if (i < entries.Count) Fill(cell.Get<InfrastructureStatusCell>()!, entries[i]);
        }
    }

    private void Fill(InfrastructureStatusCell cell, StatusEntry entry)
    {
        (cell.nameLabel.Text, cell.nameLabel.Color) = (entry.Name, ColorOf(entry.Impact) ?? Color.White);
        (cell.statusLabel.Text, cell.statusLabel.Color) = (InnerCapital().Replace($"{entry.Status}", " $0"), ColorOf(entry.Status));
        cell.descriptionLabel.ShowIfAny(entry.Description);
        cell.scheduledDateLabel.ShowIfAny(entry.IsUpcoming
            ? string.Format(CultureInfo.CurrentCulture, "Scheduled for {0:MMM dd}, {0:HH:mm}-{1:HH:mm}",
                entry.ScheduledFor, entry.ScheduledUntil)
            : null);
    }

    private Color? ColorOf(StatusIndicatorType impact) => impact switch
    {
        StatusIndicatorType.Minor => yellowColor,
        StatusIndicatorType.Major => orangeColor,
        StatusIndicatorType.Critical => redColor,
        _ => null,
    };

    private Color ColorOf(StatusType status) => status switch
    {
        StatusType.Operational or StatusType.Verifying => greenColor,
        StatusType.DegradedPerformance or StatusType.Monitoring => yellowColor,
        StatusType.PartialOutage or StatusType.UnderMaintenance or StatusType.Identified or StatusType.InProgress => orangeColor,
        StatusType.MajorOutage or StatusType.Investigating => redColor,
        _ => Color.White,
    };
}
