namespace Orvik.Core;

// Moving over the board and turning around what the camera looks at.
public sealed partial class GameCamera
{
    private const float HalfTurn = 180;
    private const float ResetSecondsPerHalfTurn = 2;
    private const float LeastResetSeconds = 0.5f;

    /// <summary>Pushes the camera to the left (x) and forward (y).</summary>
    public void Move(Vector2 delta)
    {
        if (!CanMove) return;
        _duration = 0;
        Vector3 forward = Is3DCamera ? GetPlaneProjectionForwardVector() : Transform.Up;
        Vector3 left = Is3DCamera ? Vector3.Cross(forward, Vector3.UnitY) : -Transform.Right;
        Vector3 move = left * delta.X + forward * delta.Y;
        MoveVelocity += move / Clock.FrameTime;
        Transform.Position += move;
        OnCameraMove.Raise();
    }

    public void TweenTo(Transform target, float duration) => TweenTo(target.Position, target.Rotation, duration);

    public void TweenTo(Vector3 position, Quaternion rotation, float duration)
    {
        _duration = duration;
        if (duration > 0)
        {
            Tween.Move(Transform, position, duration);
            Tween.Turn(Transform, NearestAngles(Angles.FromRotation(rotation)), duration);
        }
        else (Transform.Position, Transform.Rotation) = (position, rotation);
    }

    public void CancelAllMovement()
    {
        Tween.CancelAll(Object);
        CancelFocusTween();
        IsResettingOrbit = false;
        _duration = 0;
        MoveVelocity = Vector3.Zero;
    }

    public void Orbit(float angle)
    {
        OrbitVelocity += angle / Clock.FrameTime;
        OrbitAngle += angle;
        if (OrbitAngle >= 360) OrbitAngle -= 360;
        else if (OrbitAngle < 0) OrbitAngle += 360;
        TurnAroundFocalPoint(angle);
        OnCameraMove.Raise();
    }

    public void OrbitTo(float angle, float duration)
    {
        if (duration > 0)
        {
            Tween.Number(this, OrbitAngle, angle, duration, value => Orbit(value - OrbitAngle)).Ease(Curve.InOutSine);
            return;
        }
        Orbit(angle - OrbitAngle);
        OrbitVelocity = 0;
    }

    /// <summary>For a camera that nobody has turned yet.</summary>
    public void SetOrbitTo(float angle)
    {
        OrbitAngle = angle;
        TurnAroundFocalPoint(angle);
    }

    public void ResetOrbit(float angle)
    {
        OrbitAngle += angle;
        TurnAroundFocalPoint(angle);
    }

    /// <summary>Turns back to an angle, 0 or a full turn.</summary>
    public void ResetOrientation(float angle)
    {
        if (IsResettingOrbit || GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy) return;
        IsResettingOrbit = true;
        OrbitVelocity = 0;
        float seconds = MathF.Abs(OrbitAngle - angle) / HalfTurn * ResetSecondsPerHalfTurn + LeastResetSeconds;
        Tween.Number(this, OrbitAngle, angle, seconds, value => ResetOrbit(value - OrbitAngle))
            .Ease(Curve.OutCubic)
            .Then(() => IsResettingOrbit = false);
    }

    /// <summary>
    /// Returns to a place of the scene, and as far away as it was at first; or only to its direction, still looking at the same
    /// point.
    /// </summary>
    public void ResetOrientation(Transform defaultTransform, bool keepFocalPoint, float duration)
    {
        Vector3 shift = keepFocalPoint
            ? GetFocalPoint() - GetFocalPoint(defaultTransform, FocalPlane(FocalPlanePoint))
            : Vector3.Zero;
        CancelAllMovement();
        (OrbitAngle, OrbitVelocity, ZoomVelocity) = (0, 0, 0);
        // Zooming tilts the camera, so its direction comes last.
        if (!keepFocalPoint && duration > 0) Tween.Number(this, ZoomPercent, FirstZoom, duration, SetZoomTo);
        else if (!keepFocalPoint) SetZoomTo(FirstZoom);
        TweenTo(defaultTransform.Position + shift, defaultTransform.Rotation, duration);
    }

    private void TurnAroundFocalPoint(float angle)
    {
        Vector3 middle = GetFocalPoint();
        Quaternion turn = Angles.ToRotation(new Vector3(0, angle, 0));
        Transform.Position = middle + Vector3.Transform(Transform.Position - middle, turn);
        Transform.Rotation = turn * Transform.Rotation;
    }

    /// <summary>The same direction in angles that need no more than half a turn.</summary>
    private Vector3 NearestAngles(Vector3 target)
    {
        Vector3 from = Transform.WorldAngles;
        return new Vector3(Nearest(from.X, target.X), Nearest(from.Y, target.Y), Nearest(from.Z, target.Z));

        static float Nearest(float from, float to) => from + MathF.IEEERemainder(to - from, 2 * HalfTurn);
    }
}
