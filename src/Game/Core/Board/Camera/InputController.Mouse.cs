namespace Orvik.Core;

// The mouse: one button presses and pushes, the other turns the camera, and the wheel brings it closer.
public sealed partial class InputController
{
    private Vector2 _mouseDown;
    private bool _isDragging;

    /// <summary>Who lets go of something dragged from the interface doesn't click what lies below.</summary>
    private bool _beganOnBoard;

    private void ProcessMouse()
    {
        if (EventSystem.Current == null) return;
        bool isOverInterface = EventSystem.IsPointerOverInterface;
        if (Pointer.WentDown(0) || Pointer.WentDown(1))
            (_mouseDown, _isDragging, _beganOnPage) = (Pointer.Position, false, IsOnPage(Pointer.Position));

        if (Pointer.WentDown(0))
        {
            _isClicking = _beganOnBoard = !isOverInterface;
            if (_isClicking) Press(Pointer.Position, true);
        }
        else if (Pointer.WentUp(0) && !isOverInterface && _beganOnBoard) Press(Pointer.Position, false);
        else ProcessDrag(isOverInterface);
        ProcessWheel(isOverInterface);
    }

    private void ProcessDrag(bool isOverInterface)
    {
        if (_beganOnPage) return;
        if (Pointer.IsHeld(0) && (CanPanOverUI || !isOverInterface) && HasLeft(DragThreshold))
            (_isPanning, _panDelta) = (true, Pointer.Movement);
        if (!Pointer.IsHeld(1) || isOverInterface) return;
        IsOrbiting = true;
        if (HasLeft(OrbitThreshold)) _orbitDelta = Pointer.Movement.X;
    }

    /// <summary>Once the mouse has left the place where it went down, every small movement counts.</summary>
    private bool HasLeft(float threshold) => _isDragging |= Vector2.Distance(Pointer.Position, _mouseDown) > threshold;

    private void ProcessWheel(bool isOverInterface)
    {
        if (isOverInterface && !CanZoomOverUI) return;
        _scrollDelta = Pointer.Wheel;
        IsScrolling = _scrollDelta != 0;
        _zoomPoint = new Vector3(Pointer.Position, 0);
    }
}
