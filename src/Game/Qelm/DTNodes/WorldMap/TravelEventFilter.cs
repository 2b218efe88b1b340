namespace Orvik.Qelm.DTNodes;

/// <summary>What can happen to the party on its way at this time of the campaign.</summary>
internal static class TravelEventFilter
{
    /// <summary>How much each completed quest or story counts towards the delay of an event.</summary>
    private const int DelayPerDestination = 2;

    /// <summary>In the order of the campaign. Events with priority keep all others away.</summary>
    public static List<SerializedTravelEvent> ListEligible(SerializedGame game, bool isToQuest)
    {
        int done = DelayPerDestination * (game.CompletedDestinationIds.Count + game.CompletedNarrativeEventIds.Count);
        List<SerializedTravelEvent> eligible = game.AvailableTravelEvents.FindAll(offered => IsEligible(offered, game, done, isToQuest));
        return eligible.Exists(offered => offered.HasPriority) ? eligible.FindAll(offered => offered.HasPriority) : eligible;
    }

    private static bool IsEligible(SerializedTravelEvent offered, SerializedGame game, int done, bool isToQuest) =>
        offered is { IsCompleted: false, Model: { } model }
        && offered.Delay <= done
        && (model.RequiredHeroId == "" || game.GetPlayer(model.RequiredHeroId, activeOnly: true) != null)
        && offered.AreRequiredEventsCompleted
        && (isToQuest || !model.IsPrequest);
}
