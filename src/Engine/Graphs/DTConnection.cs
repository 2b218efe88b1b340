namespace Rendmark.Engine.Graphs;

/// <summary>The way from one node to another. With a condition, it is closed while that does not hold.</summary>
public sealed class DTConnection
{
    public DTNode Source = null!;
    public DTNode Target = null!;
    public ConditionTask? Condition;

    public bool IsOpen => Condition == null || Condition.Check();
}
