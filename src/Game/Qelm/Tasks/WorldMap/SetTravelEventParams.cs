/*
 * Finds the saved game's entry for one travel event and writes its delay, priority and completed
 * state from the task's parameters. The action ends as successful only when that entry exists; a
 * missing model or an unknown event is logged and changes nothing.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Decides when the party can meet a travel event.</summary>
public sealed class SetTravelEventParams : ActionTask
{
    /// <summary>Delays count half destinations.</summary>
    private const int DelayPerDestination = 2;

    [Saved] private TravelEventModel? _model;
    [Saved] private Parameter<int> _delay = 0;
    [Saved] private Parameter<bool> _hasPriority = false;
    [Saved] private Parameter<bool> _isCompleted = false;

    public override string Info => $"Set Delay {_delay} and Priority {_hasPriority} to <b>{_model}</b>";

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        SerializedTravelEvent? travelEvent = _model == null ? null : game.GetTravelEvent(_model);
        if (travelEvent == null) OrvikDebug.LogError($"The Travel Event Model {_model?.Id} is not in the available Travel Events");
        else
        {
            int completed = game.CompletedDestinationIds.Count + game.CompletedNarrativeEventIds.Count;
            // Counted from the party's present progress: with a _delay of 3 and 4 completed
            // destinations and narrative events, 3 + 2 * 4 stores 11.
            travelEvent.Delay = _delay.Value + DelayPerDestination * completed;
            (travelEvent.HasPriority, travelEvent.IsCompleted) = (_hasPriority.Value, _isCompleted.Value);
        }
        EndAction(travelEvent != null);
    }
}
