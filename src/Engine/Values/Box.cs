/*
 * Keeps two extreme corners, which Union, Contains and TryHit compare axis by axis, while Moved
 * works from center and half size.
 */
namespace Rendmark.Engine.Values;

/// <summary>A box along the world's axes.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Box Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    public Box Union(Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box around this one after it was moved, turned or scaled.</summary>
    public Box Moved(Matrix4x4 matrix)
    {
        Vector3 half = Size / 2;
        // Absolute values add up the farthest reach of any corner: half size 1, turned 45 degrees
        // around z, reaches 0.71 + 0.71 = 1.41 along x.
        Vector3 reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return Around(Vector3.Transform(Center, matrix), reach * 2);
    }

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    /// <summary>The distance at which a ray enters the box, 0 from inside.</summary>
    public bool TryHit(Ray ray, out float distance)
    {
        float enter = 0, leave = float.MaxValue;
        distance = 0;
        for (int axis = 0; axis < 3; axis++)
        {
            float origin = ray.Origin[axis], direction = ray.Direction[axis];
            // A ray parallel to these faces never crosses them, and 0 / 0 would give NaN, so its
            // origin alone decides.
            if (direction == 0)
            {
                if (origin < Min[axis] || origin > Max[axis]) return false;
                continue;
            }
            float a = (Min[axis] - origin) / direction, b = (Max[axis] - origin) / direction;
            // The latest entry and earliest exit over all axes count. Behind the origin, leave is
            // negative while enter stays at least 0: a miss.
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        distance = enter;
        return enter <= leave;
    }
}
