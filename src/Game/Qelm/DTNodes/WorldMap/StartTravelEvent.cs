/*
 * Starts the party's journey to a destination, with at most one event on the way. OnExecute finds
 * the destination id and then either draws an event from those TravelEventFilter lists, or takes
 * the model and point set on the node. Both ways end in the static ScheduleTravelProcess, which
 * notes the destination in the game and schedules a TravelProcess. A draw that finds nothing still
 * travels, whereas a required model or point that is missing makes Skip move the tree on without a
 * journey.
 */
namespace Orvik.Qelm.DTNodes;

/// <summary>Sends the party on its way. Something may happen before it arrives.</summary>
public sealed class StartTravelEvent : DTNode
{
    internal const string Tag = "TravelEvent";

    /// <summary>Chance decides what happens, out of what this campaign has left.</summary>
    [Saved] private Parameter<bool> _randomEvent = new();
    [Saved] private Parameter<bool> _toTown = new();

    /// <summary>Nothing needs to happen.</summary>
    [Saved] private Parameter<bool> _skipEvent = new();
    /// <summary>
    /// Ignored when _toTown is set, as GetDestId then takes the city's id.
    /// </summary>
    [Saved] private Parameter<string> _dest = new();
    /// <summary>
    /// Model and point are used only when _randomEvent is off; a random draw brings its own.
    /// </summary>
    [Saved] private TravelEventModel? _model;
    [Saved] private TravelPoint? _travelEventPoint;

    /// <summary>Logs why events were left out.</summary>
    public static bool IsLoggingEnabled { get; set; }

    private static TravelPointController Travel => TravelPointController.Instance;

    /// <summary>Whether an event fits a place. Those with the trait None happen anywhere.</summary>
    public static bool IsValid(TravelEventTraits require, TravelEventTraits exclude, TravelEventModel model) =>
        model.HasAny(TravelEventTraits.None) || model.HasAll(require) && !model.HasAny(exclude);

    protected override void OnBeforeExecute() => GameData.Instance.SetDirty();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        WorldMapSceneController.Instance.HideAllDestinations();
        if (UIGame.Instance.DestinationDetails is { IsVisible: true } details) details.Hide();
        string destination = GetDestId();
        if (_randomEvent.Value)
        {
            // The filter drops prequest events unless this is true, so they can't come up on the
            // way to the city or to a place that isn't a quest.
            bool isToQuest = !_toTown.Value && UserCollectionManager.QuestExists(destination);
            return ScheduleTravelProcess(destination, TravelEventFilter.ListEligible(GameData.Game, isToQuest));
        }
        // With _skipEvent set, a missing model or point is allowed and the journey gets null for
        // it.
        if (!_skipEvent.Value && _model == null) return Skip("Travel Event Model cannot be null. Skipping...");
        if (!_skipEvent.Value && !_travelEventPoint.Exists()) return Skip("Travel Event Point cannot be null. Skipping...");
        return ScheduleTravelProcess(destination, FindTravelPoint(destination), _model, _travelEventPoint);
    }

    private string GetDestId() => (_toTown.Value ? WorldMapSceneController.Instance.CurrentWorldMapCityID : _dest.Value) ?? "";

    private NodeStatus Skip(string reason)
    {
        OrvikDebug.LogError(reason, Tag);
        Continue();
        return NodeStatus.Failure;
    }

    private NodeStatus ScheduleTravelProcess(string destination, List<SerializedTravelEvent> eligible)
    {
        TravelPoint? end = FindTravelPoint(destination);
        TravelEventModel? chosen = GetTravelEvent(end, eligible, out TravelPoint? place);
        if (chosen == null) OrvikDebug.Log("Unable to select a travel event. Skipping!", Tag);
        else OrvikDebug.Log($"Scheduling Travel Event: {chosen.Id}", Tag);
        return ScheduleTravelProcess(destination, end, chosen, place);
    }

    private static NodeStatus ScheduleTravelProcess(string destination, TravelPoint? end, TravelEventModel? travelEvent, TravelPoint? place)
    {
        // Stored before the journey is scheduled, since that asks for it to start running.
        GameData.Game.CurrentDestinationId = destination;
        var journey = new TravelProcess(Travel.CurrentPoint, end, travelEvent, place);
        PersistentGameObject.Instance.ProcessStack.Schedule(journey, null, startRunning: true);
        return NodeStatus.Running;
    }

    private TravelPoint? FindTravelPoint(string destination)
    {
        // The city has its own travel point, so its id is caught here before the search among
        // destinations.
        if (_toTown.Value || destination == WorldMapSceneController.Instance.CurrentWorldMapCityID) return Travel.TravelPointCity;
        if (WorldMapSceneController.Instance.GetDestination(destination) is { } place)
            return Travel.FindClosestPoint(new Vector3(place.MapCoordinates, 0));
        OrvikDebug.LogError($"Unable to find destination with ID: {destination}", Tag);
        return null;
    }

    /// <summary>Takes the places of the way in any order, and for each the first event that fits it.</summary>
    private static TravelEventModel? GetTravelEvent(TravelPoint? end, List<SerializedTravelEvent> eligible, out TravelPoint? place)
    {
        // Copied into an array of its own, because Randomize shuffles in place and the path itself
        // should keep its order.
        TravelPoint[] way = [.. Travel.FindPath(Travel.CurrentPoint, end)];
        if (way.Length == 0)
            OrvikDebug.LogWarning($"Unable to find path from {Travel.CurrentPoint?.Object.Name} to {end?.Object.Name}", Tag);
        OrvikTools.Randomize(way);
        foreach (TravelPoint point in way.Where(point => !point.IgnoreTravelEvents))
        {
            place = point;
            // The model can't be null here, as ListEligible leaves out events without one. If the
            // shuffled way is C, A, B and nothing fits C, the first listed event that fits A is
            // returned with A as its place, and B is not tried.
            if (eligible.Find(offered => IsValid(point.Required, point.Excluded, offered.Model!)) is { } found) return found.Model;
        }
        // Clears the last point tried, so that no event also means no place.
        place = null;
        return null;
    }
}
