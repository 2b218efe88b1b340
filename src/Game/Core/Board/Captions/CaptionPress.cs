namespace Orvik.Core;

/// <summary>
/// Takes the presses on the caption above it. Captions lie over all else in the picture, so its collider reaches towards whoever looks,
/// past what stands before the caption, and not past what stands beside it.
/// </summary>
public sealed class CaptionPress : Component
{
    /// <summary>In letters' units, like the caption itself.</summary>
    private const float Reach = 2;

    /// <summary>The near end would cover more than the caption.</summary>
    private const float PartOfPlate = 0.92f;

    private Vector2 _plate;
    private (Vector3 Eye, Vector3 Place) _seen;

    protected override void OnLateUpdate()
    {
        if (Object.Parent?.Get<WorldText>() is { } text && text.PlateSize != _plate) Cover(text.PlateSize);
        if (Camera.Main is not { } eye) return;
        (Vector3 Eye, Vector3 Place) now = (eye.Transform.Position, Transform.Position);
        if (now == _seen) return;
        _seen = now;
        TurnTo(now.Eye, eye.Transform.Up);
    }

    private void Cover(Vector2 plate)
    {
        _plate = plate;
        BoxCollider reach = Get<BoxCollider>()!;
        reach.Size = new Vector3(plate * PartOfPlate, Reach);
        reach.Center = new Vector3(0, 0, -Reach / 2);
    }

    private void TurnTo(Vector3 eye, Vector3 eyeUp)
    {
        Vector3 away = Vector3.Normalize(Transform.Position - eye), right = Vector3.Normalize(Vector3.Cross(eyeUp, away));
        Vector3 up = Vector3.Cross(away, right);
        Transform.Rotation = Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, away.X, away.Y, away.Z, 0, 0, 0, 0, 1));
    }
}
