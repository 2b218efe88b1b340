namespace Rendmark.Engine.World;

/// <summary>
/// The small movement of figures that wait: they breathe and shift their weight while their feet stay where they are.
/// </summary>
internal static class IdleMovement
{
    private const float Breath = 0.012f, Lean = 0.022f;

    public static Matrix4x4 Of(MeshRenderer figure)
    {
        // Whoever stands elsewhere is at another point of the same movement.
        Vector3 place = figure.Transform.Position;
        float time = Clock.AmbientNow + place.X * 1.7f + place.Z * 2.9f;
        float breath = MathF.Sin(time * 1.9f), side = MathF.Sin(time * 0.83f), ahead = MathF.Sin(time * 0.57f + 1);
        return new Matrix4x4(
            1, 0, 0, 0,
            Lean * side, 1 + Breath * breath, Lean * 0.6f * ahead, 0,
            0, 0, 1, 0,
            0, 0, 0, 1);
    }
}
