namespace Orvik.Qelm;

/// <summary>A line of the campaign log that may depend on what the party did.</summary>
public sealed class CampaignLogConditionalEntry
{
    [Saved, LocalizedPreview] private string _campaignLogKey = "";
    [Saved] private bool _isConditional;
    [Saved] private List<ActBlackboardCondition> _blackboardConditions = [];

    public string CampaignLogKey => _campaignLogKey;

    public bool CheckIfConditionsAreMet() =>
        !_isConditional || _blackboardConditions.TrueForAll(condition => condition.IsConditionMet());
}
