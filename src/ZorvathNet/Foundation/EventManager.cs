namespace ZorvathNet.Foundation;

/// <summary>
/// Takes actions from any thread and runs them on the game's thread in its next frame, in the order in which they came.
/// </summary>
public sealed class EventManager : Component
{
    private const string _debugModuleName = "EventManager";

    private readonly Lock _queueLock = new();
    private readonly List<(Delegate Action, Action Call)> _queuedEvents = [];
    private readonly Queue<(Delegate Action, Action Call)> _executingEvents = [];

    /// <summary>The first that was enabled.</summary>
    public static EventManager? Instance { get; private set; }

    protected override void OnEnabled() => Instance = Instance.OrNone() ?? this;

    protected override void OnUpdate()
    {
        lock (_queueLock)
        {
            foreach ((Delegate, Action) queued in _queuedEvents) _executingEvents.Enqueue(queued);
            _queuedEvents.Clear();
        }
        while (_executingEvents.TryDequeue(out (Delegate Action, Action Call) next)) Execute(next.Action, next.Call);
    }

    /// <summary>A missing action is ignored.</summary>
    public void QueueEvent(Action? action)
    {
        if (action != null) Queue(action, action);
    }

    public void QueueEvent<T>(Action<T>? action, T value)
    {
        if (action != null) Queue(action, () => action(value));
    }

    public void QueueEvent<T1, T2>(Action<T1, T2>? action, T1 first, T2 second)
    {
        if (action != null) Queue(action, () => action(first, second));
    }

    private void Queue(Delegate action, Action call)
    {
        lock (_queueLock) _queuedEvents.Add((action, call));
    }

    /// <summary>An error ends this frame's turn; the actions behind the failed one run first in the next frame.</summary>
    private static void Execute(Delegate action, Action call)
    {
        try
        {
            call();
        }
        catch
        {
            ZorvLogger.Error(_debugModuleName, $"There was an error when calling the function {action.Method.Name}");
            throw;
        }
    }
}
