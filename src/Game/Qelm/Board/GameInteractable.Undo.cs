namespace Orvik.Qelm;

// Whether it can be used comes back with a step back.
public sealed partial class GameInteractable : IUndoHandler
{
    private readonly SmartStack<InteractFlags> _historyInteractFlags = new();
    private InteractFlags _pendingInteractFlags;

    public string Name => Object.Name;

    public int Priority => 0;

    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    public int GetHistoryCount() => _historyInteractFlags.Count;

    public void OnCaptureSnapshot() => _pendingInteractFlags = _interactFlags;

    public void OnRecordUndo() => _historyInteractFlags.Push(_pendingInteractFlags);

    public void OnUndo() => _interactFlags = _historyInteractFlags.Pop();

    public void OnUndoAll()
    {
        _historyInteractFlags.Pop(_historyInteractFlags.Count - 1);
        OnUndo();
    }

    public void OnClearSnapshot() => _pendingInteractFlags = InteractFlags.None;

    public void OnClearHistory() => _historyInteractFlags.Clear();
}
