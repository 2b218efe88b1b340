namespace Orvik.Qelm;

/// <summary>
/// Makes a step that was interrupted draw the same when it is taken again. Any other entry draws on from where the generator
/// stands, which undo restores with the game. Where that isn't enough, since players may do other things first, a step can be
/// told its round.
/// </summary>
internal sealed class RandomReplay
{
    private RandomState _first;
    private bool _wasInterrupted;
    private int? _round;
    private int _stepsBack;

    /// <summary>To be called before the first draw.</summary>
    /// <param name="round">Once players have gone back, the step draws the same for as long as this stays.</param>
    public void Begin(int? round = null)
    {
        int stepsBack = UndoController.StepsBack;
        bool isTakenBack = round != null && round == _round && stepsBack != _stepsBack;
        if (_wasInterrupted || isTakenBack) RandomGenerator.Rules.State = _first;
        else _first = RandomGenerator.Rules.State;
        (_wasInterrupted, _round, _stepsBack) = (false, round, stepsBack);
    }

    public void Interrupt() => _wasInterrupted = true;

    /// <summary>The tree was stopped, so the step is not taken again.</summary>
    public void Forget() => _wasInterrupted = false;
}
