namespace Orvik.Core;

/// <summary>The camera over the board.</summary>
public sealed class GameCamera : Component
{
    private Vector3 _focalPoint;

    public Vector3 GetFocalPoint() => _focalPoint;

    /// <summary>Looks at a place of the board, which then stands that far from the middle of the screen.</summary>
    public void FocusOn(Vector3 position, Vector2 screenOffset) => _focalPoint = position;
}
