namespace Orvik.Qelm.WorldMap;

// A step back in the story takes the party back on its way.
public sealed partial class TravelPointController : IUndoHandler
{
    private const float FocusDuration = 0.3f;

    private readonly SmartStack<Progress> _history = new();
    private Progress _pendingSnapshot;

    public string Name => Object.Name;

    public int Priority => 0;

    public bool IgnoreUndo
    {
        get => false;
        set => OrvikDebug.LogError("Cannot set IgnoreUndo.", nameof(TravelPointController));
    }

    /// <summary>To be called before the party moves.</summary>
    public void SetDirty() => UndoController.Enrol(this);

    public int GetHistoryCount() => _history.Count;

    public void OnCaptureSnapshot() =>
        _pendingSnapshot = new Progress(CurrentPoint, _path.FirstOrDefault(), _latestLocationDT, _hasPerformedTravelEvent);

    public void OnRecordUndo() => _history.Push(_pendingSnapshot);

    public void OnUndo()
    {
        StopWalk();
        (CurrentPoint, TravelPoint? start, _latestLocationDT, _hasPerformedTravelEvent) = _history.Pop();
        List<TravelPoint> path = FindPath(start, CurrentPoint);
        HideAll();
        if (start != CurrentPoint)
            foreach (TravelPoint point in path) point.SetVisibility(true, animate: false);
        if (CurrentPoint != null)
            WorldMapSceneController.Instance.CameraWorld.OrNone()?.FocusOn(CurrentPoint.Transform.Position, FocusDuration);
    }

    public void OnUndoAll()
    {
        _history.Pop(_history.Count - 1);
        OnUndo();
    }

    public void OnClearSnapshot() => _pendingSnapshot = default;

    public void OnClearHistory() => _history.Clear();

    /// <summary>How far the party has come on its journey.</summary>
    private readonly record struct Progress(TravelPoint? CurrentPoint, TravelPoint? Start,
        TravelPoint? LatestLocation, bool HasPerformedTravelEvent);
}
