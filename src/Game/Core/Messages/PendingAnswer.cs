namespace Orvik.Core;

/// <summary>
/// An answer of the players that waits until the dialog has faded out. Each frame counts once; the answer comes in
/// the first frame that reaches the delay.
/// </summary>
public struct PendingAnswer
{
    private float _delay;

    public bool IsBack { get; private set; }

    /// <summary>The number of a choice, a hero or an enemy, or what the players entered; -1 for none.</summary>
    public int Data { get; private set; }

    /// <summary>True when the answer needs no waiting.</summary>
    public bool Submit(bool isBack, int data, float delay)
    {
        (IsBack, Data, _delay) = (isBack, data, delay);
        return delay <= 0;
    }

    /// <summary>True in the one frame in which the time is up.</summary>
    public bool IsDueAfter(float seconds)
    {
        if (_delay <= 0) return false;
        _delay -= seconds;
        return _delay <= 0;
    }
}
