/*
 * Keeps the saved settings of a campaign destination in private fields and shows them through
 * properties without setters.
 */
namespace Orvik.Qelm;

/// <summary>A destination that is told, not fought.</summary>
public sealed class NarrativeEventModel : LocationModel, IDestination
{
    [Saved] private string _keyName = "";
    [Saved] private string _keyDesc = "";
    [Saved] private Vector2 _mapCoordinates;
    [Saved] private bool _useDefaultTravelDT = true;
    /// <summary>
    /// True unless the saved data says otherwise, whereas a QuestModel starts with false.
    /// </summary>
    [Saved] private bool _hasArrivalDT = true;
    [Saved] private List<CampaignLogConditionalEntry> _campaignLogKeys = [];
    [Saved] private string _dtTravelAssetPath = "";
    [Saved] private string _dtArrivalAssetPath = "";

    public string NameKey => _keyName;

    public string DescKey => _keyDesc;

    public Vector2 MapCoordinates => _mapCoordinates;

    public bool UseDefaultTravelDT => _useDefaultTravelDT;

    public bool HasArrivalDT => _hasArrivalDT;

    /// <summary>
    /// Hands out the model's own list, so adding to it changes the model.
    /// </summary>
    public List<CampaignLogConditionalEntry> CampaignLogKeys => _campaignLogKeys;

    public string DTTravelAssetPath => _dtTravelAssetPath;

    public string DTArrivalAssetPath => _dtArrivalAssetPath;
}
