namespace Orvik.Qelm.WorldMap;

/// <summary>Chance for birds and clouds, which must leave the draws of the rules alone.</summary>
internal static class Weather
{
    public static RandomGenerator Random { get; } = new(Environment.TickCount);

    /// <summary>A number from x to y.</summary>
    public static float Within(Vector2 range) => Random.Float(range.X, range.Y);
}
