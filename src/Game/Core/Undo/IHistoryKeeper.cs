namespace Orvik.Core;

/// <summary>An undo handler that leaves its steps to a <see cref="History{T}"/>, and always takes part.</summary>
public interface IHistoryKeeper : IUndoHandler
{
    IHistory History { get; }

    bool IUndoHandler.IgnoreUndo
    {
        get => false;
        set { }
    }

    int IUndoHandler.GetHistoryCount() => History.Count;

    void IUndoHandler.OnCaptureSnapshot() => History.Capture();

    void IUndoHandler.OnRecordUndo() => History.Record();

    void IUndoHandler.OnUndo() => History.Undo();

    void IUndoHandler.OnUndoAll() => History.UndoAll();

    void IUndoHandler.OnClearSnapshot() => History.ClearSnapshot();

    void IUndoHandler.OnClearHistory() => History.Clear();
}
