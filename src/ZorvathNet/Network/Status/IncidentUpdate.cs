namespace ZorvathNet.Network;

/// <summary>What the status page tells of an incident or a maintenance at one moment.</summary>
public sealed record IncidentUpdate(string Body, DateTime? UpdatedAt);
