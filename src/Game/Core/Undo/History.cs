namespace Orvik.Core;

/// <summary>The undo steps of one thing, which only says how to take a snapshot of itself and how to return to one.</summary>
/// <param name="capture">Gives a snapshot that later changes leave alone.</param>
/// <param name="restore">Returns to a snapshot without changing it: the step before may be the same one.</param>
/// <param name="comparer">Equal snapshots in a row are kept once.</param>
public sealed class History<T>(Func<T> capture, Action<T> restore, IEqualityComparer<T>? comparer = null) : IHistory where T : struct
{
    private readonly SmartStack<T> _steps = new(comparer ?? EqualityComparer<T>.Default);
    private T? _snapshot;

    public int Count => _steps.Count;

    public void Capture() => _snapshot = capture();

    /// <summary>Every step counts for everyone, also one for which nobody took a snapshot.</summary>
    public void Record() => _steps.Push(_snapshot ?? capture());

    public void Undo()
    {
        if (Count > 0) restore(_steps.Pop());
    }

    public void UndoAll()
    {
        _steps.Pop(Count - 1);
        Undo();
    }

    public void ClearSnapshot() => _snapshot = null;

    public void Clear() => _steps.Clear();
}
