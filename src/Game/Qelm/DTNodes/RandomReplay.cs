namespace Orvik.Qelm;

/// <summary>
/// Makes a step that was interrupted draw the same when it is taken again. Any other entry draws on from where the generator
/// stands; undo restores that with the game.
/// </summary>
internal sealed class RandomReplay
{
    private RandomState _first;
    private bool _wasInterrupted;

    /// <summary>To be called before the first draw.</summary>
    public void Begin()
    {
        if (_wasInterrupted) RandomGenerator.Rules.State = _first;
        else _first = RandomGenerator.Rules.State;
        _wasInterrupted = false;
    }

    public void Interrupt() => _wasInterrupted = true;

    /// <summary>The tree was stopped, so the step is not taken again.</summary>
    public void Forget() => _wasInterrupted = false;
}
