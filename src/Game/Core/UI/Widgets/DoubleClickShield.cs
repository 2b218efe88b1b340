namespace Orvik.Core;

/// <summary>
/// Covers buttons for a moment after they have come: whoever presses twice where a button stood before would answer unread.
/// </summary>
public sealed class DoubleClickShield : Component
{
    public float Seconds = 0.4f;

    private float _raisedAt;

    public void Raise()
    {
        _raisedAt = Clock.Now;
        Object.IsSwitchedOn = !Settings.SkipAnimations;
    }

    public void Lower() => Object.IsSwitchedOn = false;

    protected override void OnUpdate()
    {
        if (Clock.Now >= _raisedAt + Seconds) Lower();
    }
}
