namespace Rendmark.Engine.Graphs;

/// <summary>A way on that may be closed.</summary>
public sealed class Branch : Outcome
{
    [Saved, Parts] private ConditionTask? _condition;

    public ConditionTask? Condition
    {
        get => _condition;
        init => _condition = value;
    }

    internal override ConditionTask? Gate => _condition;
}
