namespace Orvik.Qelm.WorldMap;

/// <summary>Knows the ways across the world map, and where on them the party is.</summary>
public sealed partial class TravelPointController : SingletonBehaviour<TravelPointController>
{
    public TravelPoint? TravelPointCity;
    public TravelPoint? CurrentPoint;

    // Both serve every search.
    private readonly Queue<TravelPoint> _openSet = new();
    private readonly Dictionary<TravelPoint, TravelPoint?> _cameFrom = [];

    private readonly List<TravelPoint> _path = [];
    private TravelPoint[] _travelPoints = [];

    public IReadOnlyList<TravelPoint> TravelPoints => _travelPoints;

    public void HideAll()
    {
        foreach (TravelPoint point in _travelPoints) point.SetVisibility(false, animate: false);
    }

    /// <summary>The nearest on the flat map; null where there are no points.</summary>
    public TravelPoint? FindClosestPoint(Vector3 position) => _travelPoints.MinBy(point =>
    {
        Vector3 way = point.Transform.LocalPosition - position;
        return way.X * way.X + way.Y * way.Y;
    });

    /// <summary>
    /// The way over the fewest points, both ends included; empty when there is none. The list lasts until the next search.
    /// </summary>
    public List<TravelPoint> FindPath(TravelPoint? start, TravelPoint? end)
    {
        _path.Clear();
        if (start == null || end == null) return _path;
        _openSet.Clear();
        _cameFrom.Clear();
        Reach(start, from: null);
        while (_openSet.TryDequeue(out TravelPoint? point))
        {
            if (point == end)
            {
                for (TravelPoint? step = end; step != null; step = _cameFrom[step]) _path.Add(step);
                _path.Reverse();
                break;
            }
            foreach (TravelPoint? next in point.ConnectedPoints)
                if (next.Exists()) Reach(next, point);
        }
        return _path;
    }

    /// <summary>Where something awaits the party next: the event, if it is still ahead, or else the end of the way.</summary>
    public TravelPoint? GetNextPOI(TravelPoint currPoint, TravelPoint? ptOfTravelEvent, List<TravelPoint> path) =>
        !_hasPerformedTravelEvent && path.SkipWhile(point => point != currPoint).Contains(ptOfTravelEvent)
            ? ptOfTravelEvent
            : path.LastOrDefault();

    protected override void Initialize() => _travelPoints = [.. Object.FindAllBelow<TravelPoint>()];

    private void Reach(TravelPoint point, TravelPoint? from)
    {
        if (_cameFrom.TryAdd(point, from)) _openSet.Enqueue(point);
    }
}
