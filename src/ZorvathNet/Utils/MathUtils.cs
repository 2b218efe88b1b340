/*
 * Compares component by component, so with an epsilon of 1 the points (0, 0) and (1, 1) match
 * although they lie 1.41 apart.
 */
namespace ZorvathNet.Utils;

/// <summary>Comparisons that forgive small differences; epsilon itself still counts as equal.</summary>
public static class MathUtils
{
    /// <summary>
    /// NaN makes this false, and so do two equal infinities, whose difference is NaN.
    /// </summary>
    public static bool Approximately(float a, float b, float epsilon) => MathF.Abs(a - b) <= epsilon;

    public static bool Approximately(Vector2 a, Vector2 b, float epsilon) =>
        Approximately(a.X, b.X, epsilon) && Approximately(a.Y, b.Y, epsilon);

    public static bool Approximately(Area a, Area b, float epsilon) =>
        Approximately(a.X, b.X, epsilon) && Approximately(a.Y, b.Y, epsilon) && Approximately(a.Size, b.Size, epsilon);
}
