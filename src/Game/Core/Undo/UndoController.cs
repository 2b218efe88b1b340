namespace Orvik.Core;

/// <summary>
/// Takes the whole game a step back: it tells everyone with a changing state when to note it, when to keep the note
/// as a step and when to return to one. Steps are kept only while it listens, in a quest and on the world map.
/// </summary>
public sealed class UndoController : SingletonBehaviour<UndoController>
{
    public const string TAG_LOG = "UndoController";

    private readonly List<IUndoHandler> _registeredHandlers = new(16);
    private readonly List<IUndoHandler> _pendingUnregisters = new(16);
    private readonly UndoHandlerComparer _sorter = new();

    public event Action? CaptureSnapshotFinished;
    public event Action? RecordFinished;
    public event Action? UndoFinished;

    /// <summary>Logs who comes and goes.</summary>
    public static bool IsLoggingEnabled { get; set; }

    public bool IsListening { get; set; }

    public bool IsPerformingCaptureSnapshot { get; private set; }

    public bool IsPerformingUndo { get; private set; }

    public bool IsPerformRecord { get; private set; }

    /// <summary>
    /// To be called before a handler's state changes. The first time, its history begins with the state before the
    /// change; later states become steps together with everyone else's.
    /// </summary>
    public static void Enrol(IUndoHandler handler)
    {
        if (!IsInitialized || !Instance.Register(handler)) return;
        handler.OnCaptureSnapshot();
        handler.OnRecordUndo();
    }

    public bool IsRegistered(IUndoHandler handler) => _registeredHandlers.Contains(handler);

    /// <summary>True only when the handler was added by this call.</summary>
    public bool Register(IUndoHandler handler)
    {
        if (!IsListening) return false;
        if (handler.IgnoreUndo)
        {
            OrvikDebug.Log($"Ignoring {handler}", TAG_LOG);
            return false;
        }
        if (IsRegistered(handler)) return false;
        if (IsLoggingEnabled) OrvikDebug.Log($"Registering {handler}", TAG_LOG);
        _registeredHandlers.Add(handler);
        return true;
    }

    public bool Unregister(IUndoHandler handler)
    {
        if (!IsListening) return false;
        if (IsLoggingEnabled) OrvikDebug.Log($"Unregistering {handler}", TAG_LOG);
        return _registeredHandlers.Remove(handler);
    }

    public void UnregisterAll()
    {
        if (IsLoggingEnabled)
            foreach (IUndoHandler handler in _registeredHandlers) OrvikDebug.Log($"Unregistering {handler}", TAG_LOG);
        ClearHistory();
        _registeredHandlers.Clear();
    }

    public void ClearHistory()
    {
        foreach (IUndoHandler handler in _registeredHandlers)
        {
            handler.OnClearHistory();
            handler.OnClearSnapshot();
        }
    }

    public void CaptureSnapshot()
    {
        IsPerformingCaptureSnapshot = true;
        try
        {
            foreach (IUndoHandler handler in _registeredHandlers) handler.OnCaptureSnapshot();
            CaptureSnapshotFinished?.Invoke();
        }
        finally
        {
            IsPerformingCaptureSnapshot = false;
        }
    }

    public void RecordUndo()
    {
        IsPerformRecord = true;
        try
        {
            foreach (IUndoHandler handler in _registeredHandlers)
            {
                handler.OnRecordUndo();
                handler.OnClearSnapshot();
            }
            RecordFinished?.Invoke();
        }
        finally
        {
            IsPerformRecord = false;
        }
    }

    /// <summary>One step back. Whoever is back at its beginning leaves, and enrols again with its next change.</summary>
    public void PerformUndo()
    {
        _registeredHandlers.Sort(_sorter);
        Restore(handler =>
        {
            handler.OnClearSnapshot();
            if (handler.GetHistoryCount() > 0) handler.OnUndo();
            else OrvikDebug.LogWarning($"{handler.Name}: Trying to undo when history is empty. This handler will be skipped.", TAG_LOG);
            return handler.GetHistoryCount() == 0;
        });
    }

    /// <summary>Everyone returns to where it was when it enrolled.</summary>
    public void UndoAll() => Restore(handler =>
    {
        handler.OnUndoAll();
        return true;
    });

    protected override void Shutdown() => (CaptureSnapshotFinished, RecordFinished, UndoFinished) = (null, null, null);

    private void Restore(Func<IUndoHandler, bool> isDoneAfterStep)
    {
        IsPerformingUndo = true;
        _pendingUnregisters.Clear();
        try
        {
            // What is restored may bring in others; they are at their beginning already.
            foreach (IUndoHandler handler in _registeredHandlers.ToArray())
                if (isDoneAfterStep(handler)) _pendingUnregisters.Add(handler);
            foreach (IUndoHandler handler in _pendingUnregisters) Unregister(handler);
            UndoFinished?.Invoke();
        }
        finally
        {
            IsPerformingUndo = false;
        }
    }
}
