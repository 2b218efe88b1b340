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

    /// <summary>Whether it meets a triangle, from either side.</summary>
    public bool Hits(Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 first = b - a, second = c - a, across = Vector3.Cross(Direction, second);
        float slope = Vector3.Dot(first, across);
        if (slope == 0) return false;
        Vector3 way = Origin - a, turned = Vector3.Cross(way, first);
        float u = Vector3.Dot(way, across) / slope, v = Vector3.Dot(Direction, turned) / slope;
        return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(second, turned) / slope > 0;
    }

    /// <summary>The point on a plane; the ray's own origin when the ray runs beside it.</summary>
    public Vector3 PointOn(Plane plane)
    {
        TryHit(plane, out float distance);
        return At(distance);
    }
}
