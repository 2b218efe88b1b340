namespace Rendmark.Engine.Graphs;

/// <summary>The store behind a blackboard: variables in their order, found by name.</summary>
public sealed class BlackboardSource : IBlackboard, IAfterReading
{
    [Saved] private string _name = "";
    [Saved, Parts] private List<Variable> _variables = [];
    [Saved] private bool _ignoreSaveLoad;

    private readonly Dictionary<string, Variable> _byName = [];

    public event Action<Variable>? onVariableAdded;
    public event Action<Variable>? onVariableRemoved;

    public string Name
    {
        get => _name;
        set => _name = value;
    }

    public IReadOnlyList<Variable> Variables => _variables;

    public bool IgnoreSaveLoad => _ignoreSaveLoad;

    BlackboardSource IBlackboard.Source => this;

    /// <summary>The variable of this name; null when there is none, or when it holds another type than the wanted one.</summary>
    public Variable? GetVariable(string name, Type? type = null) =>
        _byName.TryGetValue(name, out Variable? found) && (type == null || found.Type.IsAssignableTo(type)) ? found : null;

    public Variable? GetVariableByID(string id) => _variables.Find(variable => variable.Id == id);

    /// <summary>The value of a variable, or the type's default when there is no such variable.</summary>
    public T? GetValue<T>(string name) =>
        GetVariable(name) is { } found && ValueForms.TryConvert(found.Value, typeof(T), out object? value) ? (T?)value : default;

    public Variable? SetValue(string name, object? value)
    {
        if (GetVariable(name) is not { } variable)
        {
            Type type = value?.GetType() ?? typeof(object);
            Log.Info($"<b>Blackboard:</b> No Variable of name '{name}' and type '{(value == null ? "null" : type.Name)}' "
                + $"exists on Blackboard '{_name}'. Adding new instead...");
            variable = new Variable(name, type, value) { IsProtected = true };
            AddVariable(variable);
            return variable;
        }
        if (variable.TrySet(value)) return variable;
        Log.Error($"<b>Blackboard:</b> Can't cast value '{value}' to blackboard variable of name '{name}' and type '{variable.Type.Name}'");
        return null;
    }

    /// <summary>Adds a variable; one of the same name makes way for it.</summary>
    public void AddVariable(Variable variable)
    {
        RemoveVariable(variable.Name);
        _variables.Add(variable);
        _byName[variable.Name] = variable;
        onVariableAdded?.Invoke(variable);
    }

    public bool RemoveVariable(string name)
    {
        if (!_byName.Remove(name, out Variable? variable)) return false;
        _variables.Remove(variable);
        onVariableRemoved?.Invoke(variable);
        return true;
    }

    void IAfterReading.AfterReading()
    {
        _byName.Clear();
        foreach (Variable variable in _variables) _byName[variable.Name] = variable;
    }
}
