namespace Rendmark.Engine.Graphs;

/// <summary>A named value of a fixed type on a blackboard.</summary>
public sealed class Variable : IAfterReading, IOpenField
{
    [Saved] private string _name = "";
    [Saved] private string _id = "";
    [Saved] private Type _type = typeof(object);
    [Saved] private bool _isProtected;
    [Saved] private object? _value;

    /// <summary>Made by content files, which fill the fields.</summary>
    private Variable() { }

    public Variable(string name, Type type, object? value = null, string id = "")
    {
        (_name, _type, _id) = (name, type, id);
        Value = value ?? ValueForms.DefaultOf(type);
    }

    public string Name => _name;

    /// <summary>What other trees know the variable by. It stays when an author renames the variable.</summary>
    public string Id => _id.Length > 0 ? _id : _name;

    public Type Type => _type;

    /// <summary>Marks a variable that came by a write instead of from an author.</summary>
    public bool IsProtected
    {
        get => _isProtected;
        internal set => _isProtected = value;
    }

    /// <summary>Always of the variable's type. A value that cannot become so is refused with an error.</summary>
    public object? Value
    {
        get => _value;
        set
        {
            if (!TrySet(value)) throw new InvalidCastException($"{value} is no {_type.Name}, which {_name} holds.");
        }
    }

    public bool TrySet(object? value)
    {
        if (!ValueForms.TryConvert(value, _type, out object? converted)) return false;
        _value = converted;
        return true;
    }

    public override string ToString() => _name;

    Type IOpenField.OpenType => _type;

    void IAfterReading.AfterReading()
    {
        // A file that gives no value means the type's own zero, or an empty list.
        if (!TrySet(_value)) _value = ValueForms.DefaultOf(_type);
    }
}
