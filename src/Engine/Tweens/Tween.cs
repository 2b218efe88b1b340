namespace Rendmark.Engine.Tweens;

/// <summary>
/// A value on its way to another: <c>Tween.Alpha(group, 1, 0.3f).Ease(Curve.OutCubic).Then(OnShown)</c>.
/// It goes on while its object is inactive and ends silently when that is destroyed.
/// </summary>
public abstract partial class Tween
{
    private readonly float _seconds;
    private Curve _curve;
    private Action? _finished;
    private float _delay, _elapsed;
    private bool _isRunning = true, _hasBegun, _returns, _isEndless;

    private protected Tween(SceneObject owner, float seconds)
    {
        Owner = owner;
        _seconds = seconds;
        Id = ++_lastId;
    }

    /// <summary>Names the tween for as long as the program runs; ids are never used twice.</summary>
    public int Id { get; }

    private protected SceneObject Owner { get; }

    public Tween Ease(Curve curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Waits before it begins. The value to start from is read when the wait is over.</summary>
    public Tween Delay(float seconds)
    {
        _delay = seconds;
        if (seconds <= 0 || !_hasBegun) return this;
        // One without length has set its end value already.
        Show(0);
        _hasBegun = false;
        return this;
    }

    /// <summary>Goes to the end value and the same way back, once or without end; each way takes the full time.</summary>
    public Tween BackAndForth(bool endless = false)
    {
        _returns = true;
        _isEndless = endless;
        return this;
    }

    /// <summary>Called when the end is reached, in a later tween step; never after a cancel.</summary>
    public Tween Then(Action finished)
    {
        _finished += finished;
        return this;
    }

    /// <summary>Leaves the value where it is and calls nobody.</summary>
    public void Cancel() => _isRunning = false;

    /// <summary>Reads the value to start from.</summary>
    private protected abstract void Begin();

    /// <summary>Sets the value for a part of the way.</summary>
    private protected abstract void Show(float part);

    private void Advance(float seconds)
    {
        _elapsed += _isEndless ? seconds * Clock.Liveliness : seconds;
        float time = _elapsed - _delay;
        if (time < 0) return;
        BeginOnce();

        float ways = _seconds > 0 ? time / _seconds : _returns ? 2 : 1;
        bool isOver = !_isEndless && ways >= (_returns ? 2 : 1);
        if (isOver) _isRunning = false;
        Show(isOver ? (_returns ? 0 : 1) : _curve.At(PartOfWay(ways)));
        if (isOver) _finished?.Invoke();
    }

    /// <summary>Jumps to the end without calling anybody.</summary>
    private void Settle()
    {
        if (_isRunning && _hasBegun) Show(1);
        _isRunning = false;
    }

    private void BeginOnce()
    {
        if (_hasBegun) return;
        _hasBegun = true;
        Begin();
    }

    private static float PartOfWay(float ways)
    {
        float inRound = ways % 2;
        return inRound <= 1 ? inRound : 2 - inRound;
    }
}
