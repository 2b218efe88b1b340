namespace Rendmark.Engine.Input;

/// <summary>Turns what the pointer does into events for the elements under it.</summary>
internal sealed class PointerRouter
{
    private readonly PointerEvent _event = new(0);
    private readonly ButtonPress[] _buttons = [new(0), new(1), new(2)];
    private int _seenVersion = -1;
    private Vector2 _seenPosition;
    private List<SceneObject> _hovered = [], _nextHovered = [];
    private bool _isAside;

    /// <summary>The foremost element under the pointer.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>Looks again only when the pointer has moved or the screen has changed.</summary>
    public void FindTarget()
    {
        if (Canvas.CamerasMoved()) Drawing.Touch();
        if (_seenVersion == Drawing.Version && _seenPosition == Pointer.Position) return;
        (_seenVersion, _seenPosition) = (Drawing.Version, Pointer.Position);
        Target = Pointer.IsPresent ? HitTest.Foremost(Pointer.Position)?.Object : null;
    }

    public void Run()
    {
        _event.Target = Target;
        _event.Position = Pointer.Position;
        _event.Movement = Pointer.Movement;
        _event.Wheel = Pointer.Wheel;

        if (Pointer.Movement != Vector2.Zero || Pointer.AnyIsHeld) _isAside = false;
        Hover();
        foreach (ButtonPress button in _buttons) button.Run(Target);
        if (_event.Wheel != 0) TurnWheel();
    }

    /// <summary>Hovers over nothing until it is used again, so that nothing is lit that nobody pointed at.</summary>
    public void StepAside()
    {
        if (_isAside) return;
        _isAside = true;
        Hover();
    }

    public void Abandon()
    {
        foreach (ButtonPress button in _buttons) button.Abandon();
        Target = _event.Target = null;
        _seenVersion = -1;
        Hover();
    }

    // An element stays hovered while the pointer is over anything inside it.
    private void Hover()
    {
        _nextHovered.Clear();
        for (SceneObject? at = _isAside ? null : Target; at != null; at = at.Parent) _nextHovered.Add(at);
        foreach (SceneObject left in _hovered)
            if (!_nextHovered.Contains(left))
                PointerSender.Tell<IPointerHover>(left, _event, static (element, pointer) => element.OnPointerExit(pointer));
        foreach (SceneObject reached in _nextHovered)
            if (!_hovered.Contains(reached))
                PointerSender.Tell<IPointerHover>(reached, _event, static (element, pointer) => element.OnPointerEnter(pointer));
        (_hovered, _nextHovered) = (_nextHovered, _hovered);
    }

    private void TurnWheel()
    {
        SceneObject? listener = PointerSender.FindListener<IPointerWheel>(Target);
        PointerSender.Tell<IPointerWheel>(listener, _event, static (element, pointer) => element.OnWheel(pointer));
    }
}
