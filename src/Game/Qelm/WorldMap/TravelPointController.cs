namespace Orvik.Qelm.WorldMap;

/// <summary>Knows the ways across the world map, and where on them the party is.</summary>
public sealed partial class TravelPointController : SingletonBehaviour<TravelPointController>
{
    public TravelPoint? TravelPointCity;
    public TravelPoint? CurrentPoint;

    private TravelPoint[] _travelPoints = [];

    /// <summary>The nearest on the flat map; null where there are no points.</summary>
    public TravelPoint? FindClosestPoint(Vector3 position) => _travelPoints.MinBy(point =>
    {
        Vector3 way = point.Transform.LocalPosition - position;
        return way.X * way.X + way.Y * way.Y;
    });

    protected override void Initialize() => _travelPoints = [.. Object.FindAllBelow<TravelPoint>()];
}
