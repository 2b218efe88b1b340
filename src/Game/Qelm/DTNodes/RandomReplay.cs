namespace Orvik.Qelm;

/// <summary>
/// Makes a step draw the same each time that it is taken: after Back, nobody gets another enemy or another treasure.
/// </summary>
internal sealed class RandomReplay
{
    private RandomState? _first;

    /// <summary>To be called before the first draw.</summary>
    public void Begin()
    {
        if (_first is { } state) RandomGenerator.Rules.State = state;
        else _first = RandomGenerator.Rules.State;
    }
}
