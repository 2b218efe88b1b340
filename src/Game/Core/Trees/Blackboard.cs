namespace Orvik.Core;

/// <summary>
/// Named variables on a scene object that dialogue trees and the game share. They come back with undo: the first
/// write enrols the blackboard.
/// </summary>
public class Blackboard : Component, IBlackboard, IUndoHandler
{
    [Saved] private bool _ignoreSaveLoad;
    [Saved, Inlined] private BlackboardSource _blackboard = new();
    [Saved] private bool _ignoreUndo;

    private readonly VariableHistory _history = new();

    /// <summary>Its own name, or else that of its object with "_BB" behind it.</summary>
    public string Name => _blackboard.Name.Length > 0 ? _blackboard.Name : $"{Object.Name}_BB";

    public BlackboardSource Source => _blackboard;

    /// <summary>Saved games leave this blackboard out.</summary>
    public bool IgnoreSaveLoad => _ignoreSaveLoad;

    public int Priority => 0;

    public bool IgnoreUndo
    {
        get => _ignoreUndo;
        set => _ignoreUndo = value;
    }

    public Variable? GetVariable(string name, Type? type = null) => _blackboard.GetVariable(name, type);

    public T? GetValue<T>(string name) => _blackboard.GetValue<T>(name);

    public Variable? SetValue(string name, object? value)
    {
        UndoController.Enrol(this);
        return _blackboard.SetValue(name, value);
    }

    /// <summary>The variables as saved games hold them.</summary>
    public string Serialize() => BlackboardText.Write(_blackboard, SavedThings.NameOf);

    /// <summary>Takes the variables of a saved game over; those that it lacks stay. False for a text that can't be read.</summary>
    public bool Deserialize(string json) => BlackboardText.TryMerge(json, _blackboard, SavedThings.Find);

    public int GetHistoryCount() => _history.Count;

    public void OnCaptureSnapshot() => _history.Capture(_blackboard);

    public void OnRecordUndo() => _history.Record();

    public void OnClearSnapshot() => _history.ClearSnapshot();

    public void OnClearHistory() => _history.Clear();

    public void OnUndo() => _history.Undo(_blackboard, this, (name, value) => SetValue(name, value));

    public void OnUndoAll()
    {
        _history.KeepOldest();
        OnUndo();
    }
}
