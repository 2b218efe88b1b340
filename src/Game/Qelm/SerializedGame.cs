namespace Orvik.Qelm;

/// <summary>A campaign: everything that a save or a step back must restore.</summary>
public sealed partial class SerializedGame(string campaignId)
{
    public string CampaignId = campaignId;
    public string MainMusicKey = "";
    public string SubMusicKey = "";
    public List<string> CompletedDestinationIds = [];
    public List<string> CompletedNarrativeEventIds = [];
    public List<string> CompletedCityEventIds = [];

    public Act CurrentAct => CampaignId switch
    {
        DataConstants.ACT_2_CAMPAIGN_ID => Act.ActII,
        DataConstants.ACT_3_CAMPAIGN_ID => Act.ActIII,
        _ => Act.ActI
    };

    /// <summary>The ids of the act's quests that the party has behind it, in the order of the catalogue.</summary>
    public List<string> GetCompletedQuestsByAct(Act act) => UserCollectionManager.GetQuestsByAct(true, act)
        .Select(quest => quest.Id).Where(CompletedDestinationIds.Contains).ToList();
}
