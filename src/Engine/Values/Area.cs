/*
 * Derives edges and overlaps from a corner and a size, which Intersect keeps from going negative.
 */
namespace Rendmark.Engine.Values;

/// <summary>A flat rectangle, y up: its lower left corner and its size.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);

    /// <summary>
    /// Right and top edges lie outside, so neighbours don't both claim a point on a shared edge.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    public bool Touches(Area other) => Intersect(other) is { Width: > 0, Height: > 0 };

    public Area Intersect(Area other)
    {
        float left = MathF.Max(X, other.X), bottom = MathF.Max(Y, other.Y);
        float right = MathF.Min(Right, other.Right), top = MathF.Min(Top, other.Top);
        // X from 0 to 2 against 5 to 6 gives width max(0, 2 - 5) = 0.
        return new(left, bottom, MathF.Max(0, right - left), MathF.Max(0, top - bottom));
    }
}
