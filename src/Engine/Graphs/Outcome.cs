namespace Rendmark.Engine.Graphs;

/// <summary>
/// One way on from a node, as a script writes it: the steps that follow, and where to go after them. Without steps
/// or a goal, the way leads to whatever comes after the node.
/// </summary>
public abstract class Outcome
{
    [Saved, Parts] private List<DTNode> _steps = [];
    [Saved] private DTNode? _next;

    public List<DTNode> Steps
    {
        get => _steps;
        init => _steps = value;
    }

    /// <summary>Where to go after the steps. Once the tree is connected, it tells where they end.</summary>
    public DTNode? Next
    {
        get => _next;
        init => _next = value;
    }

    internal virtual ConditionTask? Gate => null;

    /// <summary>What follows the whole node, for an outcome that names no goal of its own.</summary>
    internal void EndBefore(DTNode? following) => _next ??= following;

    /// <summary>Once the tree is connected, its nodes know the way.</summary>
    internal void ForgetSteps() => _steps = [];
}
