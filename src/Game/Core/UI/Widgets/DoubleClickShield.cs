namespace Orvik.Core;

/// <summary>
/// Covers buttons for a moment after they have come: whoever presses twice where a button stood before would answer unread.
/// </summary>
public sealed class DoubleClickShield : Component
{
    /// <summary>In pixels. A hand that presses again and again never hits quite the same point.</summary>
    private const float HandAtRest = 24;

    public float Seconds = 0.4f;

    /// <summary>How long the buttons stay covered while the pointer rests where it was: nobody has chosen one of them yet.</summary>
    public float SecondsAtRest;

    private float _raisedAt;
    private Vector2 _pointer;

    private float SecondsNow =>
        Vector2.Distance(Pointer.Position, _pointer) < HandAtRest ? Math.Max(Seconds, SecondsAtRest) : Seconds;

    public void Raise()
    {
        _raisedAt = Clock.Now;
        _pointer = Pointer.Position;
        Object.IsSwitchedOn = !Settings.SkipAnimations;
        // An answer that comes to lie under the pointer would look chosen.
        EventSystem.Current?.IgnoreRestingPointer();
    }

    public void Lower() => Object.IsSwitchedOn = false;

    protected override void OnUpdate()
    {
        if (Clock.Now >= _raisedAt + SecondsNow) Lower();
    }
}
