namespace Rendmark.Engine.Input;

/// <summary>
/// Up to 64 keys or buttons. What happens between two frames is seen whole in the next one, so that even a tap
/// shorter than a frame counts.
/// </summary>
internal sealed class Switches
{
    private ulong _held, _down, _up;
    private ulong _nextHeld, _nextDown, _nextUp;

    public bool AnyWentDown => _down != 0;

    public bool AnyIsHeld => _held != 0;

    public bool IsHeld(int number) => (_held >> number & 1) != 0;

    public bool WentDown(int number) => (_down >> number & 1) != 0;

    public bool WentUp(int number) => (_up >> number & 1) != 0;

    public void Press(int number)
    {
        _nextDown |= 1ul << number;
        _nextHeld |= 1ul << number;
    }

    public void Release(int number)
    {
        _nextUp |= _nextHeld & 1ul << number;
        _nextHeld &= ~(1ul << number);
    }

    public void BeginFrame()
    {
        (_held, _down, _up) = (_nextHeld, _nextDown, _nextUp);
        _nextDown = _nextUp = 0;
    }

    public void Clear() => _held = _down = _up = _nextHeld = _nextDown = _nextUp = 0;
}
