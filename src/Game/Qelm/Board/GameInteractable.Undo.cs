namespace Orvik.Qelm;

// Undo brings back whether it can be used, whether the use under way is free, and whether its price was accepted.
public sealed partial class GameInteractable : IHistoryKeeper
{
    private History<(InteractFlags, bool, bool, bool)>? _history;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<(InteractFlags, bool, bool, bool)>(
        () => (_interactFlags, BlockFeatProgress, BlockActionIcon, _isPriceAccepted),
        state => (_interactFlags, BlockFeatProgress, BlockActionIcon, _isPriceAccepted) = state);
}
