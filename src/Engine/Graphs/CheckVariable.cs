/*
 * Lets the type of the value found in the variable choose between a numeric comparison and plain
 * equality.
 */
namespace Rendmark.Engine.Graphs;

/// <summary>Compares a variable with a value, as the variable's type asks for.</summary>
public sealed class CheckVariable : ConditionTask
{
    [Saved] private Parameter<object> _variable = new();
    [Saved] private Comparison _comparison;
    [Saved] private Parameter<object> _value = new();

    public CheckVariable() { }

    public CheckVariable(string variable, Comparison comparison, object value) =>
        (_variable, _comparison, _value) = (Parameter<object>.Of(variable), comparison, new(value));

    public override string Info => $"{_variable} {_comparison.Symbol()} {_value}";

    protected override bool OnCheck()
    {
        object? found = _variable.Value;
        // Both sides become doubles, so an int 3 is less than 3.5.
        if (found is int or float) return _comparison.Holds(_variable.As<double>(), _value.As<double>());
        // Only numbers have an order.
        return ValueForms.TryConvert(_value.Value, found?.GetType() ?? typeof(object), out object? value) && Equals(found, value);
    }
}
