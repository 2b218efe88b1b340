namespace ZorvathNet.Utils;

/// <summary>Spins its object, as a sign that something is awaited.</summary>
public sealed class AutoRotate : Component
{
    private const float StepsInASecond = 50;

    /// <summary>Degrees in a fiftieth of a second.</summary>
    public float Speed = 1;

    protected override void OnUpdate() => Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(Speed * StepsInASecond * Clock.FrameTime)));
}
