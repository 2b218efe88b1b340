/*
 * Keeps one random state for each undo step: a capture holds the current state, a record pushes it
 * and an undo restores the newest, so a capture must precede its record.
 */
namespace Rendmark.Game.Tests.Trees;

/// <summary>Takes the draws of the rules back, as the game record does.</summary>
public sealed class Dice : IUndoHandler
{
    private readonly SmartStack<RandomState> _history = new();
    private RandomState _pending;

    public string Name => "dice";
    public int Priority => 100;
    public bool IgnoreUndo { get; set; }
    public int GetHistoryCount() => _history.Count;
    public void OnCaptureSnapshot() => _pending = RandomGenerator.Rules.State;
    public void OnRecordUndo() => _history.Push(_pending);
    public void OnUndo() => RandomGenerator.Rules.State = _history.Pop();
    public void OnClearSnapshot() => _pending = default;
    public void OnClearHistory() => _history.Clear();

    public void OnUndoAll()
    {
        // Drops all but the oldest state, which OnUndo then restores.
        _history.Pop(_history.Count - 1);
        OnUndo();
    }
}
