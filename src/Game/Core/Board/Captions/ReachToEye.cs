namespace Orvik.Core;

/// <summary>
/// Turns its object towards whoever looks. So the collider of a caption, which reaches up to the eye because captions lie over all else
/// in the picture, takes the presses on the caption and none beside it.
/// </summary>
public sealed class ReachToEye : Component
{
    private (Vector3 Eye, Vector3 Place) _seen;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } eye) return;
        (Vector3 Eye, Vector3 Place) now = (eye.Transform.Position, Transform.Position);
        if (now == _seen) return;
        _seen = now;
        Vector3 away = Vector3.Normalize(now.Place - now.Eye), right = Vector3.Normalize(Vector3.Cross(eye.Transform.Up, away));
        Vector3 up = Vector3.Cross(away, right);
        Transform.Rotation = Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, away.X, away.Y, away.Z, 0, 0, 0, 0, 1));
    }
}
