namespace Rendmark.Engine.Interface;

/// <summary>
/// Lets the look that a control had a moment ago fade over the new one. It stands beside the control on the same
/// object, so that no layout and no order of children notices.
/// </summary>
internal sealed class FormerLook : Panel
{
    private float _seconds, _left;

    public FormerLook()
    {
        TakesPointer = false;
        Enabled = false;
    }

    public void Show(Panel control, float seconds)
    {
        (Style, State, Detail) = (control.Style, control.State, control.Detail);
        _left = _seconds = seconds;
        Opacity = 1;
        Enabled = true;
    }

    protected override void OnUpdate()
    {
        _left -= Clock.RealFrameTime;
        if (_left <= 0) Enabled = false;
        else Opacity = 1 - Curve.OutCubic.At(1 - _left / _seconds);
    }
}
