namespace Rendmark.Engine.Values;

/// <summary>
/// The numbers of a vector by axis, 0 across and 1 up, for layouts that treat both alike. Methods with the vector's own indexer
/// can't be compiled ahead, and players would wait for them at every start.
/// </summary>
internal static class Axes
{
    public static float On(this Vector2 vector, int axis) => axis == 0 ? vector.X : vector.Y;

    public static Vector2 With(this Vector2 vector, int axis, float value) =>
        axis == 0 ? vector with { X = value } : vector with { Y = value };
}
