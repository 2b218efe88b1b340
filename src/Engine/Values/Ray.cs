namespace Rendmark.Engine.Values;

/// <summary>A half line in the world. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>The distance to a plane; false when the ray runs beside or away from it.</summary>
    public bool TryHit(Plane plane, out float distance)
    {
        distance = 0;
        float slope = Vector3.Dot(plane.Normal, Direction);
        if (MathF.Abs(slope) < 1e-7f) return false;
        distance = -(Vector3.Dot(plane.Normal, Origin) + plane.D) / slope;
        return distance > 0;
    }

    /// <summary>The point on a plane; the ray's own origin when the ray runs beside it.</summary>
    public Vector3 PointOn(Plane plane)
    {
        TryHit(plane, out float distance);
        return At(distance);
    }
}
