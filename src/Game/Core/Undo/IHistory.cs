namespace Orvik.Core;

/// <summary>A <see cref="History{T}"/> of whatever kind of snapshot.</summary>
public interface IHistory
{
    /// <summary>How many steps it can go back.</summary>
    int Count { get; }

    /// <summary>Takes a snapshot, in place of one that has not become a step.</summary>
    void Capture();

    /// <summary>Makes the snapshot a step.</summary>
    void Record();

    /// <summary>Restores the newest step and forgets it.</summary>
    void Undo();

    /// <summary>Restores the oldest step and forgets all.</summary>
    void UndoAll();

    void ClearSnapshot();

    void Clear();
}
