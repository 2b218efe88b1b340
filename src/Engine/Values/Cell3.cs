namespace Rendmark.Engine.Values;

/// <summary>A place on a grid with levels; y is the level, as in the world.</summary>
public record struct Cell3(int X, int Y, int Z)
{
    public static Cell3 operator +(Cell3 a, Cell3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Cell3 operator -(Cell3 a, Cell3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    /// <summary>The cell that holds a world point, halves rounded to even.</summary>
    public static Cell3 Nearest(Vector3 point) =>
        new((int)MathF.Round(point.X), (int)MathF.Round(point.Y), (int)MathF.Round(point.Z));

    public readonly Vector3 ToVector() => new(X, Y, Z);
}
