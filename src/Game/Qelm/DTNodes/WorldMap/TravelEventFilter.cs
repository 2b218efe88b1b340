using Orvik.Qelm.Extension;

namespace Orvik.Qelm.DTNodes;

/// <summary>What can happen to the party on its way at this time of the campaign.</summary>
internal static class TravelEventFilter
{
    /// <summary>How much each completed quest or story counts towards the delay of an event.</summary>
    private const int DelayPerDestination = 2;

    /// <summary>In the order of the campaign. Events with priority keep all others away.</summary>
    public static List<SerializedTravelEvent> ListEligible(SerializedGame game, bool isToQuest)
    {
        Note($"Story count before filter: {game.AvailableTravelEvents.Count}\n{game.AvailableTravelEvents.DetailedToString()}");
        int done = DelayPerDestination * (game.CompletedDestinationIds.Count + game.CompletedNarrativeEventIds.Count);
        List<SerializedTravelEvent> eligible = game.AvailableTravelEvents.FindAll(offered =>
        {
            string? obstacle = FindObstacle(offered, game, done, isToQuest);
            Note(obstacle ?? $"{offered.TravelEventId} added.");
            return obstacle == null;
        });
        if (eligible.Find(offered => offered.HasPriority) is { } first)
        {
            Note($"{first.TravelEventId} has priority. Clearing list.");
            eligible.RemoveAll(offered => !offered.HasPriority);
        }
        Note($"Story count after filter: {eligible.Count}");
        if (StartTravelEvent.IsLoggingEnabled && eligible.Count == 0)
            OrvikDebug.LogWarning("No normal travel events are eligible.", StartTravelEvent.Tag);
        return eligible;
    }

    /// <summary>Why an event can't happen now, for authors who wait for it; null when it can.</summary>
    private static string? FindObstacle(SerializedTravelEvent offered, SerializedGame game, int done, bool isToQuest)
    {
        if (offered.Model is not { } model)
            return $"Travel story ID '{offered.TravelEventId}' model not found. Was it properly assigned to a product?";
        if (offered.IsCompleted) return "Removed travel story: completed";
        if (offered.Delay > done)
            return $"Removed travel story: delay threshold of {offered.Delay} > amount of travel events done of {done}";
        if (model.RequiredHeroId != "" && game.GetPlayer(model.RequiredHeroId, activeOnly: true) == null)
            return $"Removed travel story: {model.RequiredHeroId} required.";
        if (!offered.AreRequiredEventsCompleted) return "Removed travel story: required events.";
        return model.IsPrequest && !isToQuest ? "Removed travel story: prequest." : null;
    }

    private static void Note(string text)
    {
        if (StartTravelEvent.IsLoggingEnabled) OrvikDebug.Log(text, StartTravelEvent.Tag);
    }
}
