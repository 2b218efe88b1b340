namespace Orvik.Qelm;

// How far the campaign has come.
public sealed partial class SerializedGame
{
    public Act CurrentAct => CampaignId switch
    {
        DataConstants.ACT_2_CAMPAIGN_ID => Act.ActII,
        DataConstants.ACT_3_CAMPAIGN_ID => Act.ActIII,
        _ => Act.ActI
    };

    /// <summary>What the players have read and done in the present quest.</summary>
    public MasterMessageCache MessageCache { get; } = new();

    public SerializedTravelEvent? GetTravelEvent(TravelEventModel model) =>
        AvailableTravelEvents.Find(travelEvent => travelEvent.TravelEventId == model.Id);

    /// <summary>The ids of the act's quests that the party has behind it, in the order of the catalogue.</summary>
    public List<string> GetCompletedQuestsByAct(Act act) => UserCollectionManager.GetQuestsByAct(true, act)
        .Select(quest => quest.Id).Where(CompletedDestinationIds.Contains).ToList();
}
