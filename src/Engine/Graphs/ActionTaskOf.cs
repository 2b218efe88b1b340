namespace Rendmark.Engine.Graphs;

/// <summary>An action for a component of one class: one that the author named, or else the tree's agent.</summary>
public abstract class ActionTask<T> : ActionTask where T : class
{
    [Saved] private Parameter<T>? _agent;

    protected T? Agent => _agent is { IsNone: false } ? _agent.Value : Tree.Agent.OrNone()?.Get<T>();
}
