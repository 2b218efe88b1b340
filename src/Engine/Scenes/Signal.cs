namespace Rendmark.Engine.Scenes;

/// <summary>
/// An event that scenes can bind. Handlers run in the order in which they were added; one that fails is logged and
/// the next one runs. A handler may add and remove handlers, itself too.
/// </summary>
public sealed class Signal : SignalBase
{
    private Action[] _handlers = [];

    public void Add(Action handler) => _handlers = [.. _handlers, handler];

    public void Remove(Action handler)
    {
        int at = Array.LastIndexOf(_handlers, handler);
        if (at >= 0) _handlers = [.. _handlers[..at], .. _handlers[(at + 1)..]];
    }

    public void Raise()
    {
        foreach (Action handler in _handlers)
        {
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Exception(error, handler.Target);
            }
        }
    }

    private protected override void Listen(BoundCall call) => Add(() => call.Invoke(null));
}
