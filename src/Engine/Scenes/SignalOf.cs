/*
 * Calls bound by a scene join the same handler array as those added in code, so both run in one
 * order.
 */
namespace Rendmark.Engine.Scenes;

/// <summary>A <see cref="Signal"/> that tells its handlers a value.</summary>
public sealed class Signal<T> : SignalBase
{
    private Action<T>[] _handlers = [];

    public void Add(Action<T> handler) => _handlers = [.. _handlers, handler];

    public void Remove(Action<T> handler)
    {
        // Of a handler added twice the later one goes: [a, b, a] becomes [a, b].
        int at = Array.LastIndexOf(_handlers, handler);
        if (at >= 0) _handlers = [.. _handlers[..at], .. _handlers[(at + 1)..]];
    }

    public void Raise(T value)
    {
        // Add and Remove replace the array, so this loop finishes over the handlers it began with.
        foreach (Action<T> handler in _handlers)
        {
            try
            {
                handler(value);
            }
            catch (Exception error)
            {
                Log.Exception(error, handler.Target);
            }
        }
    }

    private protected override void Listen(BoundCall call) => Add(value => call.Invoke(value));
}
