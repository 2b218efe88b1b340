namespace Rendmark.Engine.Scenes;

/// <summary>What signals share: the calls that a scene bound to them, which copies of the scene take along.</summary>
public abstract class SignalBase
{
    private readonly List<BoundCall> _calls = [];

    /// <summary>The calls bound by a scene or template, in their order.</summary>
    public IReadOnlyList<BoundCall> Calls => _calls;

    public void Bind(BoundCall call)
    {
        _calls.Add(call);
        Listen(call);
    }

    internal void CopyCalls(SignalBase original, Func<object, object> findTwin)
    {
        foreach (BoundCall call in original._calls) Bind(call.For(findTwin));
    }

    private protected abstract void Listen(BoundCall call);
}
