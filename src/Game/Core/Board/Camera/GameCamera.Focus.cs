namespace Orvik.Core;

// What the camera looks at, and how it gets there.
public sealed partial class GameCamera
{
    private const float FocusSecondsPerUnit = 0.25f;

    /// <summary>From its first place; less is nothing that players did.</summary>
    private const float LeastMove = 0.1f;

    /// <summary>The point of the focal plane in the middle of the view; the rig's own place when it looks beside the plane.</summary>
    public Vector3 GetFocalPoint() => GetFocalPoint(Transform, FocalPlane(FocalPlanePoint));

    public static Vector3 GetFocalPoint(Transform origin, Plane plane) => new Ray(origin.Position, origin.Forward).PointOn(plane);

    /// <summary>Forward over the ground; the shorter, the steeper the camera looks down.</summary>
    public Vector3 GetPlaneProjectionForwardVector() => Transform.Forward with { Y = 0 };

    /// <summary>Looks at a place, the longer the farther it is.</summary>
    public void FocusOn(Vector3 target) => FocusOn(target, FocusSecondsPerUnit * Vector3.Distance(target, GetFocalPoint()));

    /// <summary>
    /// Looks at what a message is about, if the players have moved the view. Otherwise all of the board is in sight, and stands still.
    /// The offset is not needed: the <see cref="BoardFrame"/> keeps clear of the message, and in a tall window shows the whole board.
    /// </summary>
    public void FocusOn(Vector3 target, Vector2 focalPointOffset)
    {
        Transform? first = GameSceneController.IsInitialized ? GameSceneController.Instance.DefaultEncounterCameraTransform.OrNone() : null;
        bool showsAll = first != null && Vector3.Distance(first.Position, Transform.Position) < LeastMove;
        if (!Screen.IsPortrait && !showsAll) FocusOn(target);
    }

    public void FocusOn(Vector3 target, float duration)
    {
        Vector3 planePoint = FocalPlanePoint;
        if (GameSceneController.IsInitialized)
            planePoint.Y += GameSceneController.Instance.View == GameView.Enemy ? _zoomInBounds.OrNone()?.Position.Y ?? 0 : target.Y;
        Vector3 move = target - GetFocalPoint(Transform, FocalPlane(planePoint));

        CancelFocusTween();
        _duration = duration;
        if (duration > 0)
        {
            IsOnFocus = true;
            MoveVelocity = Vector3.Zero;
            _tweenMoveId = Tween.Move(Transform, Transform.Position + move, duration).Ease(Curve.InOutSine).Then(EndFocus).Id;
        }
        else Transform.Position += move;
        OnCameraMove.Raise();
    }

    public void CancelFocus()
    {
        CancelFocusTween();
        EndFocus();
    }

    /// <summary>Moves the view on by that much.</summary>
    public void SetFocusTo(Vector3 vector)
    {
        Transform.Position += vector;
        OnCameraMove.Raise();
    }

    private void CancelFocusTween()
    {
        Tween.Cancel(_tweenMoveId);
        _tweenMoveId = 0;
        IsOnFocus = false;
    }

    private void EndFocus()
    {
        _tweenMoveId = 0;
        IsOnFocus = false;
        ZoomVelocity = 0;
    }

    private Plane FocalPlane(Vector3 point)
    {
        Vector3 normal = FocalPlaneNormal.Length() > 0.00001f ? Vector3.Normalize(FocalPlaneNormal) : Vector3.Zero;
        return new Plane(normal, -Vector3.Dot(normal, point));
    }
}
