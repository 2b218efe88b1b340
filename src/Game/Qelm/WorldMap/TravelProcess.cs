/*
 * Searches the way between two points and hands it to TravelPointController, which walks it. Both
 * share IsAnimating: set here when a way exists, cleared by the walk at its end or once a story
 * has begun. A resumed journey searches from the same start, and the walk skips ahead to
 * CurrentPoint.
 */
namespace Orvik.Qelm.WorldMap;

/// <summary>One journey of the party. Stories on the way interrupt it.</summary>
public sealed class TravelProcess(TravelPoint? start, TravelPoint? end, TravelEventModel? model, TravelPoint? ptOfTravelEvent) : IProcess
{
    /// <summary>The players see the party walk.</summary>
    public bool IsAnimating;

    public OnFinishedDelegate? OnProcessFinishedCallback { get; set; }

    public IProcess? ParentProcess { get; set; }

    public string Name => "";

    public object? Context { get; set; }

    public Component? Controller { get; set; }

    public bool IsRunning => IsAnimating;

    public bool CanYield => false;

    public bool CanBeInterrupted => true;

    public bool ForceYield
    {
        get => false;
        set { }
    }

    /// <summary>Without a way the journey ends at once.</summary>
    public void OnProcessBegin(bool resume)
    {
        TravelPointController travel = TravelPointController.Instance;
        // Must precede FindPath, which overwrites the list that Capture reads the start from.
        travel.SetDirty();
        List<TravelPoint> path = travel.FindPath(start, end);
        // Equal ends give a way of one point, so the walk still runs; a null end gives none.
        IsAnimating = path.Count > 0;
        if (IsAnimating) travel.StartCurrentPathAnimation(path, this, model, ptOfTravelEvent, resume);
        else WorldMapSceneController.Instance.EnableMapInput(true);
    }

    public void OnProcessPaused() => IsAnimating = false;

    public void OnProcessFinished() { }

    public void OnKill() { }

    public void OnSubProcessFinished(IProcess subProcess) { }
}
