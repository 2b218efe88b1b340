namespace ZorvathNet;

/// <summary>Decides whether the interface hears the player at all.</summary>
public sealed class UINavigationManager : Component
{
    private const string _kModuleName = "UINavigationManager";

    private readonly List<EventSystem> _silenced = [];
    private int _ignoreRequests;

    public bool IsIgnoringInteractionEvents => _ignoreRequests > 0;

    // A scene that arrives meanwhile brings an event system of its own.
    protected override void OnLateUpdate()
    {
        if (IsIgnoringInteractionEvents) Silence();
    }

    /// <summary>Nothing reacts until each such request has been ended.</summary>
    public void BeginIgnoringInteractionEvents(string requester)
    {
        _ignoreRequests++;
        LogRequest("IGNORE", requester);
        Silence();
    }

    public void EndIgnoringInteractionEvents(string requester)
    {
        _ignoreRequests = Math.Max(0, _ignoreRequests - 1);
        LogRequest("ALLOW", requester);
        if (IsIgnoringInteractionEvents) return;
        foreach (EventSystem events in _silenced) events.Enabled = true;
        _silenced.Clear();
    }

    private void Silence()
    {
        while (EventSystem.Current is { } events)
        {
            events.Enabled = false;
            _silenced.Add(events);
        }
    }

    private void LogRequest(string kind, string requester) => ZorvLogger.Trace(
        _kModuleName, $"Request to {kind} interaction events", new() { ["requester"] = requester, ["request count"] = _ignoreRequests });
}
