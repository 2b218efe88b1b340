/*
 * Turns the state of a journey into a Progress and back, for undo. SetDirty enrols the controller;
 * the history, made on first use, is given Capture and Restore. Restore searches the way again
 * from its two ends, since Progress holds no list.
 */
namespace Orvik.Qelm.WorldMap;

// Undo takes the party back on its way.
public sealed partial class TravelPointController : IHistoryKeeper
{
    private const float FocusDuration = 0.3f;

    private History<Progress>? _history;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<Progress>(Capture, Restore);

    /// <summary>To be called before the party moves.</summary>
    public void SetDirty() => UndoController.Enrol(this);

    /// <summary>
    /// The last search left its way in _path, so its first point is the start, or null without a
    /// way.
    /// </summary>
    private Progress Capture() => new(CurrentPoint, _path.FirstOrDefault(), _latestLocationDT, _hasPerformedTravelEvent);

    private void Restore(Progress progress)
    {
        // Comes first, as a running walk would go on writing the fields set below.
        StopWalk();
        RemoveFlag();
        (CurrentPoint, TravelPoint? start, _latestLocationDT, _hasPerformedTravelEvent) = progress;
        // This also refills _path, from which a later Capture reads the start.
        List<TravelPoint> path = FindPath(start, CurrentPoint);
        HideAll();
        if (start != CurrentPoint)
            foreach (TravelPoint point in path) point.SetVisibility(true, animate: false);
        if (CurrentPoint != null)
            WorldMapSceneController.Instance.CameraWorld.OrNone()?.FocusOn(CurrentPoint.Transform.Position, FocusDuration);
    }

    /// <summary>How far the party has come on its journey.</summary>
    private readonly record struct Progress(
        TravelPoint? CurrentPoint, TravelPoint? Start, TravelPoint? LatestLocation, bool HasPerformedTravelEvent);
}
