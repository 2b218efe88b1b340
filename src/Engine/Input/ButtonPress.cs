namespace Rendmark.Engine.Input;

/// <summary>One button of the pointer on its way from press to release, over the interface.</summary>
internal sealed class ButtonPress(int button)
{
    /// <summary>How far an unsteady hand may move without dragging, as a part of the screen's height.</summary>
    private const float DragThreshold = 10 / 1080f;

    private readonly PointerEvent _event = new(button);
    private SceneObject? _pressed, _clicked, _dragged;
    private bool _isHeld, _isDragging;

    public void Run(SceneObject? target)
    {
        _event.Target = target;
        _event.Position = Pointer.Position;
        _event.Movement = Pointer.Movement;

        if (_isHeld) Drag();
        if (_isHeld && Pointer.WentUp(button)) Release(isWanted: true);
        if (Pointer.WentDown(button)) Press();
        // A tap can be shorter than a frame.
        if (_isHeld && !Pointer.IsHeld(button)) Release(isWanted: true);
    }

    /// <summary>Lets go without a click or a drop, as when the interface is switched off.</summary>
    public void Abandon()
    {
        if (_isHeld) Release(isWanted: false);
    }

    private void Press()
    {
        _isHeld = true;
        _isDragging = false;
        _event.PressPosition = _event.Position;
        _event.Dragged = null;
        if (_event.Target != null && !OpacityGroup.IsInSight(_event.Target)) return;
        _pressed = PointerSender.FindListener<IPointerPress>(_event.Target);
        _clicked = IsOnLink() ? null : PointerSender.FindListener<IPointerClick>(_event.Target);
        _dragged = PointerSender.FindListener<IPointerDrag>(_event.Target);
        PointerSender.Tell<IPointerPress>(_pressed, _event, static (element, pointer) => element.OnPointerDown(pointer));
    }

    /// <summary>A linked word that reacts by itself is meant alone, not the button that the text stands on.</summary>
    private bool IsOnLink() => _pressed.Exists() && _pressed == _event.Target && _pressed.Get<IPointerClick>() == null
        && _pressed.Get<Label>()?.LinkIdAt(_event.Position) != null;

    private void Drag()
    {
        if (_event.Movement == Vector2.Zero || !_dragged.Exists()) return;
        if (!_isDragging)
        {
            float threshold = _dragged.Get<IPointerDrag>()!.DragsAtOnce ? 0 : DragThreshold * Screen.Height;
            if (Vector2.Distance(_event.Position, _event.PressPosition) < threshold) return;
            _isDragging = true;
            _event.Dragged = _dragged;
            PointerSender.Tell<IPointerDrag>(_dragged, _event, static (element, pointer) => element.OnBeginDrag(pointer));
        }
        PointerSender.Tell<IPointerDrag>(_dragged, _event, static (element, pointer) => element.OnDrag(pointer));
    }

    private void Release(bool isWanted)
    {
        _isHeld = false;
        PointerSender.Tell<IPointerPress>(_pressed, _event, static (element, pointer) => element.OnPointerUp(pointer));
        if (_isDragging)
        {
            // The target of a drop still asks for what the source holds, so the source hears last.
            if (isWanted) Drop();
            PointerSender.Tell<IPointerDrag>(_dragged, _event, static (element, pointer) => element.OnEndDrag(pointer));
        }
        else if (isWanted && _clicked != null && _clicked == PointerSender.FindListener<IPointerClick>(_event.Target))
        {
            PointerSender.Tell<IPointerClick>(_clicked, _event, static (element, pointer) => element.OnPointerClick(pointer));
        }
        _pressed = _clicked = _dragged = _event.Dragged = null;
        _isDragging = false;
    }

    private void Drop()
    {
        SceneObject? target = PointerSender.FindListener<IPointerDrop>(_event.Target);
        PointerSender.Tell<IPointerDrop>(target, _event, static (element, pointer) => element.OnDrop(pointer));
    }
}
