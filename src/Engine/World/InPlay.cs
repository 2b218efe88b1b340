namespace Rendmark.Engine.World;

/// <summary>The base of components of which the engine must find all that run, at any moment and without a search.</summary>
/// <typeparam name="T">The kind that is listed together.</typeparam>
public abstract class InPlay<T> : Component where T : InPlay<T>
{
    /// <summary>In the order in which they became active.</summary>
    internal static readonly List<T> Running = [];

    private static readonly List<T> Pass = [];

    /// <summary>Calls each that runs. The calls may switch others on and off; who comes new waits for the next time.</summary>
    protected static void ForEach(Action<T> call)
    {
        Pass.AddRange(Running);
        foreach (T component in Pass)
            if (component.IsRunning) call(component);
        Pass.Clear();
    }

    protected override void OnEnabled() => Running.Add((T)this);

    protected override void OnDisabled() => Running.Remove((T)this);
}
