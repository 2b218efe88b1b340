namespace Rendmark.Engine.World;

/// <summary>
/// Pictures of a left-handed space for OpenGL, whose depth runs from -1 to 1. (The runtime's own matrices end at 0
/// and would waste half of the depth buffer.)
/// </summary>
internal static class Projection
{
    /// <param name="fieldOfView">Degrees from the lower to the upper edge.</param>
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        float zoom = 1 / MathF.Tan(fieldOfView * MathF.PI / 360);
        return new Matrix4x4(
            zoom / aspect, 0, 0, 0,
            0, zoom, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    /// <param name="size">Half of the visible height.</param>
    public static Matrix4x4 Orthographic(float size, float aspect, float near, float far) => new(
        1 / (size * aspect), 0, 0, 0,
        0, 1 / size, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);
}
