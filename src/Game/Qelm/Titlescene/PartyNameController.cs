namespace Orvik.Qelm.Titlescene;

/// <summary>Names the party of a new campaign.</summary>
public sealed class PartyNameController : TitlesceneScreenTemplate
{
    public string CampaignSelection { get; set; } = DataConstants.ACT_1_CAMPAIGN_ID;
}
