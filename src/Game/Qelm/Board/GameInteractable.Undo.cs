namespace Orvik.Qelm;

// Undo brings back whether it can be used.
public sealed partial class GameInteractable : IHistoryKeeper
{
    private History<InteractFlags>? _history;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<InteractFlags>(() => _interactFlags, flags => _interactFlags = flags);
}
