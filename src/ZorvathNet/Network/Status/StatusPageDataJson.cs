namespace ZorvathNet.Network;

/// <summary>The summary of a status page, as far as it is used.</summary>
public sealed class StatusPageDataJson
{
    public Overall? status;
    public Entry[]? components;
    public Entry[]? incidents;
    public Entry[]? scheduled_maintenances;

    public sealed class Overall
    {
        public string? indicator;
        public string? description;
    }

    /// <summary>A component, an incident or a maintenance; each fills only some of the fields.</summary>
    public sealed class Entry
    {
        public string? id;
        public string? name;
        public string? description;
        public string? status;
        public string? impact;
        public string? scheduled_for;
        public string? scheduled_until;
        public Update[]? incident_updates;
    }

    public sealed class Update
    {
        public string? body;
        public string? updated_at;
    }
}
