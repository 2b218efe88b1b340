namespace Orvik.Qelm;

/// <summary>A place of the world map or the city that appears once the party has come far enough.</summary>
public abstract class LocationModel : ModelBase
{
    [Saved] private bool _spawnAutomatically;
    [Saved] private int _amountOfCompletedQuestsThisAct;
    [Saved] private string[] _requiredCompletedQuests = [];
    [Saved] private string[] _requiredCompletedNarrativeEvents = [];
    [Saved] private string[] _requiredCompletedCityEvents = [];
    [Saved] private List<ActBlackboardCondition> _blackboardConditions = [];

    public bool SpawnAutomatically => _spawnAutomatically;

    public int AmountOfCompletedQuestsThisAct => _amountOfCompletedQuestsThisAct;

    public string[] RequiredCompletedQuestIds => _requiredCompletedQuests;

    public string[] RequiredCompletedNarrativeEventIds => _requiredCompletedNarrativeEvents;

    public string[] RequiredCompletedCityEventIds => _requiredCompletedCityEvents;
}
