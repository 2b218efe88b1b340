namespace Orvik.Qelm;

/// <summary>A campaign: everything that a save or a step back must restore.</summary>
public sealed partial class SerializedGame(string campaignId)
{
    public string CampaignId = campaignId;
    public string MainMusicKey = "";
    public string SubMusicKey = "";

    public Act CurrentAct => CampaignId switch
    {
        DataConstants.ACT_2_CAMPAIGN_ID => Act.ActII,
        DataConstants.ACT_3_CAMPAIGN_ID => Act.ActIII,
        _ => Act.ActI
    };
}
