namespace Rendmark.Engine.Interface;

/// <summary>
/// Leads between points of the screen, in pixels from its lower left corner, and the rectangles of the interface,
/// however they are turned and wherever their canvas stands.
/// </summary>
public static class ScreenSpace
{
    /// <summary>The line of sight through a point of the screen, as it meets what lies on a canvas.</summary>
    public static Ray RayOnto(Canvas? canvas, Vector2 point) =>
        EyeOf(canvas)?.ScreenRay(point) ?? new Ray(new Vector3(point, -10000), Vector3.UnitZ);

    /// <summary>The point of a rectangle that lies under a point of the screen, measured from the pivot.</summary>
    public static Vector2 ToLocalPoint(LayoutRect rect, Vector2 point) =>
        Meet(rect, RayOnto(Canvas.Of(rect.Object), point)) ?? Vector2.Zero;

    /// <summary>Whether a line of sight passes through a rectangle.</summary>
    public static bool Meets(LayoutRect rect, Ray sight) => Meet(rect, sight) is { } point && rect.Area.Contains(point);

    /// <summary>The part of the screen that a rectangle covers.</summary>
    public static Area Cover(LayoutRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        Camera? eye = EyeOf(Canvas.Of(rect.Object));
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 corner in corners)
        {
            Vector3 shown = eye?.ToScreen(corner) ?? corner;
            Vector2 seen = new(shown.X, shown.Y);
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>The camera that shows a canvas in the world; null for one whose places are pixels of the screen.</summary>
    private static Camera? EyeOf(Canvas? canvas)
    {
        // A canvas below another only groups parts.
        while (canvas?.Object.Parent?.FindAbove<Canvas>(includeInactive: true) is { } above) canvas = above;
        return canvas?.Kind == CanvasKind.World ? canvas.Camera : null;
    }

    private static Vector2? Meet(LayoutRect rect, Ray sight)
    {
        // A rectangle squeezed to nothing has no inside.
        if (!Matrix4x4.Invert(rect.ToWorld, out Matrix4x4 toLocal)) return null;
        Vector3 origin = Vector3.Transform(sight.Origin, toLocal);
        Vector3 direction = Vector3.TransformNormal(sight.Direction, toLocal);
        if (direction.Z == 0) return null;
        Vector3 met = origin - direction * (origin.Z / direction.Z);
        return new Vector2(met.X, met.Y);
    }
}
