namespace Orvik.Core;

/// <summary>
/// Something whose state comes back when the players take a step back. It keeps snapshots of its own; the
/// <see cref="UndoController"/> says when. It enrols itself before its first change.
/// </summary>
public interface IUndoHandler
{
    string Name { get; }

    /// <summary>Those with a higher priority are taken back first.</summary>
    int Priority { get; }

    /// <summary>Keeps the handler out of undo.</summary>
    bool IgnoreUndo { get; set; }

    /// <summary>How many steps it can go back.</summary>
    int GetHistoryCount();

    /// <summary>Notes the present state, in place of an earlier note.</summary>
    void OnCaptureSnapshot();

    /// <summary>Restores the newest step and forgets it.</summary>
    void OnUndo();

    /// <summary>Restores the oldest step and forgets all.</summary>
    void OnUndoAll();

    /// <summary>Makes the noted state a step.</summary>
    void OnRecordUndo();

    void OnClearSnapshot();

    void OnClearHistory();
}
