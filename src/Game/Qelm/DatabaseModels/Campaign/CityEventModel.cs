namespace Orvik.Qelm;

/// <summary>A scene that waits for the party in the city.</summary>
public sealed class CityEventModel : LocationModel
{
    [Saved] private string _keyTitle = "";
    [Saved] private List<CampaignLogConditionalEntry> _campaignLogKeys = [];

    /// <summary>The event's dialogue tree.</summary>
    public string LogicAssetPath = "";

    public string TitleKey => _keyTitle;

    public List<CampaignLogConditionalEntry> CampaignLogKeys => _campaignLogKeys;
}
