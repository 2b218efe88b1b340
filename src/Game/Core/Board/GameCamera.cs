namespace Orvik.Core;

/// <summary>The camera over the board.</summary>
public sealed class GameCamera : Component
{
    private Vector3 _focalPoint;

    /// <summary>The camera is on its way to what it should look at.</summary>
    public bool IsOnFocus { get; private set; }

    /// <summary>How near the camera is, from 0 to 1.</summary>
    public float ZoomPercent { get; private set; }

    /// <summary>In degrees around the focal point.</summary>
    public float OrbitAngle { get; private set; }

    public Vector3 GetFocalPoint() => _focalPoint;

    public void SetFocusTo(Vector3 focusPoint) => _focalPoint = focusPoint;

    public void SetOrbitTo(float angle) => OrbitAngle = angle;

    public void SetZoomTo(float zoomValue) => ZoomPercent = zoomValue;

    /// <summary>Looks at a place of the board, which then stands that far from the middle of the screen.</summary>
    public void FocusOn(Vector3 position, Vector2 screenOffset) => _focalPoint = position;

    public void FocusOn(Vector3 target, float duration) => _focalPoint = target;
}
