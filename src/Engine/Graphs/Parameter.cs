namespace Rendmark.Engine.Graphs;

/// <summary>
/// A field of a node or task that holds either a fixed value or the name of a variable. The name is that of a
/// variable of the tree's own blackboard, or "Blackboard/Variable" for a global one. The variable may not exist yet:
/// the first write creates it.
/// </summary>
public abstract class Parameter : IFromText
{
    [Saved] private string? _variable;

    private IBlackboard? _blackboard;

    /// <summary>Null for a fixed value; empty for a parameter that is bound to nothing.</summary>
    public string? VariableName
    {
        get => _variable;
        set => _variable = value;
    }

    /// <summary>True when an author left it open what the parameter stands for. It reads as nothing and swallows writes.</summary>
    public bool IsNone => _variable == "";

    /// <summary>True when the parameter names a variable that does not exist yet.</summary>
    public bool IsMissing => !string.IsNullOrEmpty(_variable) && Variable == null;

    public abstract Type ValueType { get; }

    /// <summary>The value, whatever its type.</summary>
    public abstract object? AnyValue { get; set; }

    /// <summary>The variable behind the parameter, if it has one and that exists.</summary>
    public Variable? Variable =>
        string.IsNullOrEmpty(_variable) ? null : FindBoard(out string name)?.Source.GetVariable(name);

    /// <summary>The value as another type; that type's default when it can't be seen so.</summary>
    public T? As<T>() => ValueForms.TryConvert(AnyValue, typeof(T), out object? value) ? (T?)value : default;

    /// <summary>Writes the variable as the game does, so that its blackboard takes part in undo from here on.</summary>
    public void Assign(object? value)
    {
        if (!string.IsNullOrEmpty(_variable)) FindBoard(out string name)?.SetValue(name, value);
    }

    /// <summary>Says whose variables the names mean.</summary>
    public void Bind(IBlackboard blackboard) => _blackboard = blackboard;

    /// <summary>In content files, braces hold the name of a variable: {Sticks}, {Quest_BB/Round}, or {} for none.</summary>
    bool IFromText.ReadText(string text, ContentScope scope)
    {
        if (text.Length >= 2 && text[0] == '{' && text[^1] == '}') _variable = text[1..^1];
        else if (ValueType == typeof(object) && !text.StartsWith('#')) AnyValue = text;
        else scope.Read(text, ValueType, value => AnyValue = value);
        return true;
    }

    protected void Write(object? value)
    {
        if (IsNone) return;
        if (FindBoard(out string name) is not { } board)
        {
            Log.Error($"There is no blackboard for the variable {_variable}.");
            return;
        }
        // Past the board's own SetValue: only trees that begin, and the game's own writes, enrol boards for undo.
        board.Source.SetValue(name, value);
    }

    private IBlackboard? FindBoard(out string name)
    {
        int slash = _variable!.IndexOf('/');
        name = _variable[(slash + 1)..];
        return slash < 0 ? _blackboard : GlobalBlackboards.Find(_variable.AsSpan(0, slash));
    }

    public override string ToString() => _variable ?? $"{AnyValue}";
}
