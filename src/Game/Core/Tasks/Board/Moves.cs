namespace Orvik.Core.Tasks;

/// <summary>Tells whether there is anything left to move.</summary>
internal static class Moves
{
    private const float Tolerance = 0.01f;

    public static bool IsThere(Transform mover, Vector3 position, Vector3 angles) =>
        Vector3.DistanceSquared(mover.Position, position) < Tolerance
        && Vector3.DistanceSquared(mover.WorldAngles, angles) < Tolerance;
}
