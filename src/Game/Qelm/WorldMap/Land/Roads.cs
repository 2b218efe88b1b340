/*
 * Lays rows of ticks along bent lines between connected travel points. OnLateUpdate watches how
 * many points are visible and calls Rebuild when that number changes. Build then goes through the
 * points and hands each road it draws to AddRoad, which sets the ticks.
 */
namespace Orvik.Qelm.WorldMap;

/// <summary>Draws the ways between the travel points as rows of ticks, in ember where the party has just come along.</summary>
public sealed class Roads : Graphic
{
    private const float Spacing = 13;

    /// <summary>How far a road may swerve, as a part of its length.</summary>
    private const float Swerve = 0.12f;

    public Picture Tick = null!;
    public Color RoadColor = Color.White, TravelledColor = Color.White;
    public Vector2 RoadSize = new(8, 4), TravelledSize = new(12, 14);

    private int _shownPoints;

    private static IReadOnlyList<TravelPoint> Points => TravelPointController.Instance.TravelPoints;

    protected override void OnLateUpdate()
    {
        int shown = 0;
        for (int i = 0; i < Points.Count; i++) shown += Points[i].IsVisible ? 1 : 0;
        if (shown != _shownPoints) Rebuild();
        _shownPoints = shown;
    }

    protected override void Build(Shape shape)
    {
        if (GetReady(Tick) is not { } ready) return;
        shape.Texture = ready;
        HashSet<TravelPoint> drawn = [];
        foreach (TravelPoint point in Points)
        {
            // Added before its connections are read, so a road named from both ends is drawn once
            // and a point gets no road to itself.
            drawn.Add(point);
            foreach (TravelPoint next in point.ConnectedPoints.OfType<TravelPoint>().Except(drawn))
                AddRoad(shape, point.Transform.LocalPosition.AsVector2(), next.Transform.LocalPosition.AsVector2(),
                    point.IsVisible && next.IsVisible);
        }
    }

    private void AddRoad(Shape shape, Vector2 from, Vector2 to, bool isTravelled)
    {
        // At right angles to the way, with a strength hashed from the coordinates, so a road keeps
        // its bend through rebuilds. For a way of (100, 0) and a hash of 1, side is (0, 12).
        Vector2 way = to - from, side = new Vector2(-way.Y, way.X) * Swerve * (Noise.Hash((int)from.X, (int)to.Y) * 2 - 1);
        Vector2 half = (isTravelled ? TravelledSize : RoadSize) / 2;
        // Rounded down: a length of 100 gives 7 ticks, and one below 13 gives none, so a way of no
        // length is never normalized.
        int count = (int)(way.Length() / Spacing);
        for (int i = 0; i < count; i++)
        {
            float part = (i + 0.5f) / count;
            (float sin, float cos) = MathF.SinCos(part * MathF.PI);
            // The slope of the sine curve at this tick, which turns the tick along the bend and
            // not along the straight way.
            Vector2 along = Vector2.Normalize(way + side * cos * MathF.PI), across = new(-along.Y, along.X);
            shape.AddTurned(from + way * part + side * sin, along * half.X, across * half.Y, isTravelled ? TravelledColor : RoadColor);
        }
    }
}
