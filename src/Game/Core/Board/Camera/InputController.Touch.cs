/*
 * Turns fingers into presses on the board, and into the pan, zoom and turn amounts that MoveCamera
 * applies later in the same frame. ProcessTouches hands one finger to a press or a push, two to a
 * pinch and a twist. A finger on the screen also keeps mouse and keys out of that frame. Two
 * resting fingers start a routine that runs across frames, tied to the gestures by
 * _isHoldingTwoFingers.
 */
namespace Orvik.Core;

// Fingers: one presses and pushes, two bring the camera closer and turn it.
public sealed partial class InputController
{
    private const float FINGER_HOLD_SENSITIVITY = 2;
    private const float FINGER_HOLD_TIME_TO_RESET = 1.25f;

    private Vector2 _fingersApart;
    private bool _isHoldingTwoFingers;

    /// <summary>
    /// More than two fingers count as over the interface, so ProcessTouches drops them.
    /// </summary>
    public static bool isTouchPointerOverGameObject()
    {
        IReadOnlyList<Touch> touches = TouchScreen.Touches;
        if (touches.Count <= 2) return touches.Any(touch => EventSystem.IsOverInterface(touch.Position));
        OrvikDebug.LogWarning($"Warning: trying to interact with an object with {touches.Count} touchpoints detected", TAG_LOG);
        return true;
    }

    private void ProcessTouches()
    {
        IReadOnlyList<Touch> touches = TouchScreen.Touches;
        _isTouching = touches.Count > 0;
        if (touches.Count != 2) _isHoldingTwoFingers = false;
        // Judged only when a finger lands: one finger on a page then blocks them all until the
        // next landing.
        if (touches.Any(touch => touch.Phase == TouchPhase.Began)) _beganOnPage = touches.Any(touch => IsOnPage(touch.Position));
        if (touches.Count is 0 or > 2 || _beganOnPage || isTouchPointerOverGameObject()) return;
        if (touches.Count == 1) ProcessFinger(touches[0]);
        else ProcessTwoFingers(touches[0], touches[1]);
    }

    private void ProcessFinger(Touch finger)
    {
        if (finger.Phase == TouchPhase.Began) Press(finger.Position, true);
        else if (finger.Phase == TouchPhase.Moved) (_isPanning, _panDelta) = (true, finger.Movement);
        else if (finger.Phase == TouchPhase.Ended) Press(finger.Position, false);
    }

    private void ProcessTwoFingers(Touch first, Touch second)
    {
        if (!_isHoldingTwoFingers)
        {
            if (IsStill(first) && IsStill(second))
            {
                Start(HoldRoutine());
                return;
            }
        }
        else if (IsStill(first)) return;
        if (IsStill(second)) return;
        // Both fingers move now, which ends the hold; pinch and twist wait for the next frame.
        if (_isHoldingTwoFingers)
        {
            _isHoldingTwoFingers = false;
            return;
        }
        Pinch(first, second);
        Twist(first, second);
    }

    private void Pinch(Touch first, Touch second)
    {
        float change = Vector2.Distance(first.Position, second.Position)
            - Vector2.Distance(first.Position - first.Movement, second.Position - second.Movement);
        bool isOpposite = first.Movement.X >= 0 != second.Movement.X >= 0 && first.Movement.Y >= 0 != second.Movement.Y >= 0;
        if (!isOpposite || change == 0) return;
        IsScrolling = true;
        _scrollDelta = change;
        _zoomPoint = new Vector3((first.Position + second.Position) / 2, 0);
    }

    private void Twist(Touch first, Touch second)
    {
        Vector2 before = _fingersApart, now = second.Position - first.Position;
        // After a landing the stored vector belongs to an earlier pair, so this call only replaces
        // it.
        if (first.Phase != TouchPhase.Began && second.Phase != TouchPhase.Began)
        {
            float lengths = before.Length() * now.Length();
            // Rounding can push the quotient past 1, where Acos gives NaN. Fingers on one point
            // count as no turn.
            float cosine = lengths < 1e-15f ? 1 : Numbers.Clamp(Vector2.Dot(before, now) / lengths, -1, 1);
            float angle = MathF.Acos(cosine) * 180 / MathF.PI;
            if (angle > OrbitThreshold)
            {
                IsOrbiting = true;
                // The cross product gives the direction: from (100, 0) to (100, 10) it is 1000, so
                // the turn is about +5.7 degrees.
                _orbitDelta = before.X * now.Y - before.Y * now.X > 0 ? angle : -angle;
            }
        }
        _fingersApart = now;
    }

    /// <summary>Two fingers that rest on the board for a while turn the camera back.</summary>
    private IEnumerator HoldRoutine()
    {
        _isHoldingTwoFingers = true;
        for (float held = 0; held < FINGER_HOLD_TIME_TO_RESET; held += Clock.FrameTime)
        {
            yield return null;
            if (!_isHoldingTwoFingers) yield break;
        }
        // The flag stays set, so fingers that rest on don't start the routine again.
        ResetCameraOrientation();
    }

    private static bool IsStill(Touch finger) =>
        finger.Phase == TouchPhase.Stationary || finger.Movement.Length() < FINGER_HOLD_SENSITIVITY;
}
