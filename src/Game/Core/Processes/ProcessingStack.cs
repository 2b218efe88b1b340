namespace Orvik.Core;

/// <summary>
/// Runs the game's processes one at a time; the others wait, the newest on top. Everything here is re-entrant: each
/// callback may schedule, clear or undo.
/// </summary>
public sealed class ProcessingStack : IUndoHandler
{
    public ProcessingStackDelegate? ProcessScheduled;
    public ProcessingStackDelegate? ProcessInterrupted;
    public ProcessingStackDelegate? ProcessStackEmpty;

    private readonly Stack<IProcess> _pausedProcesses = new();
    private readonly Stack<IProcess[]> _processHistory = new();

    private IProcess? _curProcess;
    private IProcess? _finishing;
    private IProcess[]? _pendingProcessStackSnapshot;

    public ProcessingStack() => UndoController.Instance.UndoFinished += OnUndoFinished;

    public bool IsProcessing => _curProcess != null;

    public IProcess? CurrentProcess => _curProcess;

    public int NumProcesses => _pausedProcesses.Count + (IsProcessing ? 1 : 0);

    public string Name => "Processing Stack";

    public int Priority => 50;

    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    /// <summary>
    /// Starts a process at once, or lets it wait when it should not start or when the current one can't be interrupted.
    /// </summary>
    public void Schedule(IProcess handle, Component? instigator, bool startRunning)
    {
        ProcessScheduled?.Invoke();
        handle.Controller = instigator;
        if (startRunning) LetGoOfEnded();
        if (_curProcess is { } current)
        {
            // A process that is just ending makes way by itself.
            if (!current.CanBeInterrupted || !startRunning || current == _finishing)
            {
                _pausedProcesses.Push(handle);
                return;
            }
            Interrupt(current);
        }
        else if (!UndoController.Instance.IsRegistered(this)) BeginHistory();
        _curProcess = handle;
        handle.OnProcessBegin(false);
    }

    /// <summary>Whether the process is current or waits for its turn.</summary>
    public bool Holds(IProcess process) => process == _curProcess || _pausedProcesses.Contains(process);

    /// <summary>
    /// The process that isn't over yet and runs for this, such as for a hero who uses something. Of several it is the first begun.
    /// </summary>
    public IProcess? FindFor(object context)
    {
        IProcess? found = _curProcess?.Context == context ? _curProcess : null;
        foreach (IProcess waiting in _pausedProcesses)
            if (waiting.Context == context) found = waiting;
        return found;
    }

    /// <summary>Once a frame. Follows a process that has ended with the next one; true while there is one.</summary>
    public bool Update(float deltaTime)
    {
        if (_curProcess is not { } current) return false;
        if (current.IsRunning) return true;

        Finish(current);
        // The callbacks may have cleared the stack and begun anew, or taken a step back.
        if (_curProcess != null && (_curProcess != current || current.IsRunning)) return true;
        _curProcess = GetNext();
        if (_curProcess != null) _curProcess.OnProcessBegin(true);
        else TellEmpty();
        return IsProcessing;
    }

    /// <summary>Takes the newest waiting process.</summary>
    public IProcess? GetNext() => _pausedProcesses.TryPop(out IProcess? next) ? next : null;

    /// <summary>Stops everything. No parent and no callback hears of it.</summary>
    public void Clear()
    {
        IProcess? current = _curProcess;
        _curProcess = null;
        current?.OnKill();
        while (GetNext() is { } waiting) waiting.OnKill();
        UndoController.Instance.UnregisterAll();
    }

    public void Reset() => Clear();

    public void OnUndoFinished()
    {
        if (_curProcess != null) _curProcess.OnProcessBegin(true);
        else TellEmpty();
    }

    public int GetHistoryCount() => _processHistory.Count;

    /// <summary>The snapshot lists the current process first, if there is one, then the waiting ones from the top.</summary>
    public void OnCaptureSnapshot() =>
        _pendingProcessStackSnapshot = _curProcess == null ? [.. _pausedProcesses] : [_curProcess, .. _pausedProcesses];

    public void OnRecordUndo() => _processHistory.Push(_pendingProcessStackSnapshot ?? []);

    public void OnClearSnapshot() => _pendingProcessStackSnapshot = null;

    public void OnClearHistory() => _processHistory.Clear();

    /// <summary>Nothing begins here: the others are still to be restored.</summary>
    public void OnUndo()
    {
        IProcess[] snapshot = _processHistory.Pop();
        _pausedProcesses.Clear();
        for (int i = snapshot.Length - 1; i > 0; i--) _pausedProcesses.Push(snapshot[i]);
        _curProcess = snapshot.Length > 0 ? snapshot[0] : null;
    }

    public void OnUndoAll()
    {
        _processHistory.Clear();
        _pausedProcesses.Clear();
        _curProcess = null;
    }

    private void BeginHistory()
    {
        if (UndoController.Instance.Register(this))
        {
            UndoController.Instance.CaptureSnapshot();
            UndoController.Instance.RecordUndo();
        }
        else OrvikDebug.LogError("Unable to register ProcessingStack to UndoController!");
    }

    /// <summary>A process that ended earlier in this frame must not be interrupted, or it would run once more.</summary>
    private void LetGoOfEnded()
    {
        if (_curProcess is not { IsRunning: false } ended || ended == _finishing) return;
        Finish(ended);
        if (_curProcess == ended) _curProcess = null;
    }

    private void Interrupt(IProcess current)
    {
        if (current.CanYield && !current.ForceYield) UndoController.Instance.RecordUndo();
        current.OnProcessPaused();
        _pausedProcesses.Push(current);
        if (!current.ForceYield) ProcessInterrupted?.Invoke();
    }

    private void Finish(IProcess process)
    {
        _finishing = process;
        try
        {
            process.ParentProcess?.OnSubProcessFinished(process);
            process.ParentProcess = null;
            process.OnProcessFinished();
            process.OnProcessFinishedCallback?.Invoke(process);
        }
        catch (Exception error)
        {
            // A process that could not say goodbye must not hold up those that wait.
            OrvikDebug.LogException(error);
        }
        _finishing = null;
    }

    private void TellEmpty()
    {
        UndoController.Instance.UnregisterAll();
        ProcessStackEmpty?.Invoke();
    }
}
