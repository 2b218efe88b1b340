namespace Orvik.Qelm.Titlescene;

/// <summary>Credits that roll by themselves. Players can take hold of them, and throw them.</summary>
public sealed class CreditScroller : UIDialogAlpha, IPointerPress, IPointerDrag
{
    public int AutoScrollSpeed = 10;

    /// <summary>What can be seen of the text. The text hangs on its upper edge.</summary>
    public LayoutRect ScrollMask = null!;
    public LayoutRect ScrollRect = null!;

    /// <summary>Marks the tab of these credits.</summary>
    public SceneObject? SelectedHighlight;

    /// <summary>Whether they stay on their last line, or begin again once it has gone by.</summary>
    public bool EndsOnLastLine;

    /// <summary>From the lower end of the text to the middle of its last line.</summary>
    public float LastLineRise;

    public float SmoothDuration = 1;
    public float ManualScrollNormalizedFactor = 20;

    private bool _canScroll;
    private bool _isUnderInertia;
    private float _currentInertiaTime;
    private float _velocity;
    private float _direction;
    private float _initialPosition;

    /// <summary>Also while they fade in.</summary>
    public bool isActiveAndVisible => Object.IsActive && (Get<OpacityGroup>() is not { Alpha: <= 0 } || (_isTweenShow && IsTweening));

    /// <summary>Where the last line stands in the middle of the window.</summary>
    private float LastLine => ScrollRect.Size.Y - LastLineRise - ScrollMask.Size.Y / 2;

    public void Initialize()
    {
        ResetTextPosition();
        _canScroll = true;
        if (SelectedHighlight != null) SelectedHighlight.IsSwitchedOn = true;
    }

    public void ResetTextPosition() => MoveTo(-ScrollMask.Size.Y);

    public void OnPointerDown(PointerEvent pointer)
    {
        _initialPosition = pointer.Position.Y;
        _canScroll = false;
        _isUnderInertia = false;
    }

    /// <summary>The farther from where the hand took hold, the faster.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        _velocity = _direction = (pointer.Position.Y - _initialPosition) / ManualScrollNormalizedFactor;
        Move(_direction);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        _canScroll = true;
        _isUnderInertia = true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isActiveAndVisible)
        {
            Object.IsSwitchedOn = false;
            return;
        }
        GlideOn();
        if (_canScroll) Roll();
    }

    private void GlideOn()
    {
        if (!_isUnderInertia || _currentInertiaTime > SmoothDuration)
        {
            _isUnderInertia = false;
            _currentInertiaTime = 0;
            return;
        }
        Move(_velocity);
        _velocity -= _velocity * Numbers.Clamp(_currentInertiaTime, 0, 1);
        _currentInertiaTime += Clock.FrameTime;
    }

    private void Roll()
    {
        FramePace.Wake();
        if (ScrollRect.AnchoredPosition.Y >= ScrollRect.Size.Y + ScrollMask.Size.Y) ResetTextPosition();
        else Move(AutoScrollSpeed * Numbers.Clamp(Clock.FrameTime * AutoScrollSpeed, 0, 1));
    }

    private void Move(float way)
    {
        float y = ScrollRect.AnchoredPosition.Y + way;
        MoveTo(EndsOnLastLine ? Math.Min(y, LastLine) : y);
    }

    private void MoveTo(float y) => ScrollRect.AnchoredPosition = ScrollRect.AnchoredPosition with { Y = y };
}
