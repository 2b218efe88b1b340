namespace Rendmark.Engine.Graphs;

/// <summary>A <see cref="Parameter"/> for values of one type. One for objects takes the type of its variable.</summary>
public sealed class Parameter<T> : Parameter
{
    [Saved] private T? _value;

    public Parameter() { }

    public Parameter(T? value) => _value = value;

    public override Type ValueType => typeof(T);

    public T? Value
    {
        get
        {
            if (VariableName == null) return _value;
            object? value = Variable?.Value;
            if (value is T fitting) return fitting;
            return ValueForms.TryConvert(value, typeof(T), out object? converted) ? (T?)converted : default;
        }
        set
        {
            if (VariableName == null) _value = value;
            else Write(value);
        }
    }

    public override object? AnyValue
    {
        get => Value;
        set => Value = (T?)value;
    }

    public static implicit operator Parameter<T>(T value) => new(value);

    /// <summary>A parameter that stands for a variable.</summary>
    public static Parameter<T> Of(string variable) => new() { VariableName = variable };
}
