/*
 * Computes a value and stores it through _variable in one call, then ends the action; Set hands
 * the value over as it is, the other operations go through Count.
 */
namespace Rendmark.Engine.Graphs;

/// <summary>Writes a variable of any type. Numbers can be counted with.</summary>
public sealed class SetVariable : ActionTask
{
    [Saved, Output] private Parameter<object> _variable = new();
    [Saved] private ArithmeticOperation _operation;
    [Saved] private Parameter<object> _value = new();

    public SetVariable() { }

    public SetVariable(string variable, ArithmeticOperation operation, object value) =>
        (_variable, _operation, _value) = (Parameter<object>.Of(variable), operation, new(value));

    public override string Info => $"{_variable} {_operation.Symbol()} {_value}";

    protected override void OnExecute()
    {
        // A missing variable counts in the type of the value: adding 2.5f to it starts from 0 and
        // gives 2.5.
        Type type = _variable.Variable?.Type ?? _value.Value?.GetType() ?? typeof(object);
        _variable.Value = _operation == ArithmeticOperation.Set ? _value.Value : Count(type);
        EndAction();
    }

    private object? Count(Type type)
    {
        // Any type but float counts in ints, and both sides are converted first, which rounds: an
        // int 3 plus a float 3.5 gives 7.
        if (type == typeof(float)) return _operation.Apply(_variable.As<float>(), _value.As<float>());
        return _operation.Apply(_variable.As<int>(), _value.As<int>());
    }
}
