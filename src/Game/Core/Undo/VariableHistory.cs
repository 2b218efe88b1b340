namespace Orvik.Core;

/// <summary>The earlier values of a blackboard's variables, for whoever takes a blackboard back.</summary>
public sealed class VariableHistory
{
    private const int Capacity = 16;

    private readonly Dictionary<string, SmartStack<object?>> _historyVariables = [];
    private readonly Dictionary<string, object?> _pendingVariablesSnapshot = [];

    /// <summary>How many variables have a history.</summary>
    public int Count => _historyVariables.Count;

    public void Capture(BlackboardSource source)
    {
        foreach (Variable variable in source.Variables) _pendingVariablesSnapshot[variable.Name] = variable.Value;
    }

    /// <summary>Keeps the noted values. Lists are copied here, since the game goes on changing them.</summary>
    public void Record()
    {
        foreach ((string name, object? value) in _pendingVariablesSnapshot)
        {
            if (!_historyVariables.TryGetValue(name, out SmartStack<object?>? history))
                _historyVariables[name] = history = new(Capacity, VariableValueEqualityComparer.DefaultComparer);
            history.Push(CopyIfList(value));
        }
    }

    /// <summary>Hands the newest value of every variable to the writer, in the order of the blackboard.</summary>
    public void Undo(
        BlackboardSource source, IDestroyable owner, Action<string, object?> write, Action<string>? onUnknown = null)
    {
        foreach (Variable variable in source.Variables.ToArray())
        {
            if (!_historyVariables.TryGetValue(variable.Name, out SmartStack<object?>? history)) onUnknown?.Invoke(variable.Name);
            else if (history.Count > 0) write(variable.Name, CopyIfList(history.Pop()));
            else OrvikDebug.LogWarningFormat(owner, "Variable {0} history is less than expected. Its value will not change.",
                variable.Name);
        }
    }

    /// <summary>Leaves the oldest value of every variable.</summary>
    public void KeepOldest()
    {
        foreach (SmartStack<object?> history in _historyVariables.Values) history.Pop(history.Count - 1);
    }

    public void ClearSnapshot() => _pendingVariablesSnapshot.Clear();

    public void Clear() => _historyVariables.Clear();

    /// <summary>A record stays the one that the game knows.</summary>
    private static object? CopyIfList(object? value) => value is IList ? RecordCopier.Copy(value) : value;
}
