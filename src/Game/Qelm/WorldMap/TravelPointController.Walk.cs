namespace Orvik.Qelm.WorldMap;

// The party on its way, which the players watch point by point.
public sealed partial class TravelPointController
{
    private const float StepDuration = 0.65f;
    private const float PauseBeforeStart = 0.3f;
    private const float PauseAfterZoom = 0.5f;
    private const float TravelZoom = 0.5f;

    private static readonly Color s_eventColor = new(1, 0, 0, 1);

    /// <summary>Marks where the party is heading.</summary>
    public SceneObject? TravelDestinationPrefab;

    /// <summary>Says that there is only something to watch.</summary>
    public SceneObject? JourneyNote;

    [NotSaved] public TravelProcess? CurrentTravelProcess;

    private SceneObject? _destinationFlag;
    private Routine? _walk;

    /// <summary>The event of this journey has begun.</summary>
    private bool _hasPerformedTravelEvent;

    /// <summary>Where the party was stopped last: its story isn't told again when the party goes on.</summary>
    private TravelPoint? _latestLocationDT;

    /// <param name="path">The way, from where the journey began.</param>
    /// <param name="process">The journey.</param>
    /// <param name="selectedEvent">What happens on the way, if anything does.</param>
    /// <param name="ptOfTravelEvent">Where it happens.</param>
    /// <param name="isResume">The party goes on after a stop.</param>
    public void StartCurrentPathAnimation(
        List<TravelPoint> path, TravelProcess process, TravelEventModel? selectedEvent, TravelPoint? ptOfTravelEvent, bool isResume)
    {
        StopWalk();
        if (!isResume) HideAll();
        CurrentTravelProcess = process;
        SetControls(false);
        if (!_destinationFlag.Exists()) _destinationFlag = TravelDestinationPrefab?.Copy(Object);
        if (_destinationFlag != null) _destinationFlag.Transform.Position = path[^1].Transform.Position;
        // The next search overwrites the list.
        path = [.. path];
        _walk = Start(CanBeTold(selectedEvent)
            ? WalkRoutine(path, process, selectedEvent, ptOfTravelEvent, isResume)
            : WalkRoutine(path, process, null, null, isResume: true));
    }

    private static bool CanBeTold(TravelEventModel? travelEvent)
    {
        if (travelEvent == null) return false;
        if (travelEvent.FindTree() != null) return true;
        OrvikDebug.LogError($"Started travel event '{travelEvent.Id}' has no dialogue tree provided.");
        return false;
    }

    private IEnumerator WalkRoutine(
        List<TravelPoint> path, TravelProcess process, TravelEventModel? travelEvent, TravelPoint? eventPoint, bool isResume)
    {
        if (!isResume) yield return Wait.Seconds(PauseBeforeStart);
        int start = isResume ? Math.Max(0, path.IndexOf(CurrentPoint!)) : 0;
        yield return LookAheadRoutine(path, start, eventPoint, isResume);

        for (int i = start; i < path.Count; i++)
        {
            TravelPoint point = path[i];
            bool meetsEvent = travelEvent != null && !_hasPerformedTravelEvent && point == eventPoint;
            bool hasStory = point.DtOnVisit.Exists() && point != _latestLocationDT;
            bool isNew = !point.IsVisible;
            if (!meetsEvent && !hasStory && !isNew) continue;

            point.SetColor(point == eventPoint ? s_eventColor : Color.White);
            point.SetVisibility(true, animate: true);
            if (isNew) yield return Wait.Seconds(StepDuration);
            CurrentPoint = point;
            if (!meetsEvent && !hasStory) continue;

            // The journey still counts as running when the story begins, or it would end here and not go on afterwards.
            EndWalk();
            if (hasStory)
            {
                _latestLocationDT = point;
                StartTriggeredLocationEvent(point.DtOnVisit);
            }
            else
            {
                _hasPerformedTravelEvent = true;
                StartTravelEvent(travelEvent!);
            }
            process.IsAnimating = false;
            yield break;
        }

        (_latestLocationDT, _hasPerformedTravelEvent) = (null, false);
        RemoveFlag();
        EndWalk();
        process.IsAnimating = false;
    }

    /// <summary>Shows the players where the party is, then where it is heading.</summary>
    private IEnumerator LookAheadRoutine(List<TravelPoint> path, int start, TravelPoint? eventPoint, bool isResume)
    {
        if (WorldMapSceneController.Instance.CameraWorld.OrNone() is not { IsOnFocus: false } camera) yield break;
        camera.ZoomTo(TravelZoom, StepDuration, cancelCurrentTweens: true);
        camera.FocusOn(path[start].Transform.Position, StepDuration);
        yield return Wait.Seconds(StepDuration + PauseAfterZoom);
        if (isResume) camera.FocusOn(path[^1].Transform.Position, StepDuration * (path.Count - 1 - start));
        else if (eventPoint != null) camera.FocusOn(eventPoint.Transform.Position, StepDuration * (path.IndexOf(eventPoint) + 1));
    }

    private void RemoveFlag()
    {
        _destinationFlag?.Destroy();
        _destinationFlag = null;
    }

    private void EndWalk()
    {
        CurrentTravelProcess = null;
        SetControls(true);
    }

    private void StopWalk()
    {
        _walk?.Stop();
        _walk = null;
        if (CurrentTravelProcess != null) EndWalk();
    }

    /// <summary>Players only watch while the party walks.</summary>
    private void SetControls(bool areEnabled)
    {
        if (JourneyNote != null) JourneyNote.IsSwitchedOn = !areEnabled;
        UIGame.Instance.SetSubmenusState(areEnabled);
        WorldMapSceneController.Instance.EnableMapInput(areEnabled);
    }
}
