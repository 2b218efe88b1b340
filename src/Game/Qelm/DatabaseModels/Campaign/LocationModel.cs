namespace Orvik.Qelm;

/// <summary>A place of the world map or the city that appears once the party has come far enough.</summary>
public abstract class LocationModel : ModelBase
{
    [Saved] private string _face = "";
    [Saved] private bool _spawnAutomatically;
    [Saved] private int _amountOfCompletedQuestsThisAct;
    [Saved, DatabaseModelRef(typeof(QuestModel))] private string[] _requiredCompletedQuests = [];
    [Saved, DatabaseModelRef(typeof(NarrativeEventModel))] private string[] _requiredCompletedNarrativeEvents = [];
    [Saved, DatabaseModelRef(typeof(CityEventModel))] private string[] _requiredCompletedCityEvents = [];
    [Saved] private List<ActBlackboardCondition> _blackboardConditions = [];

    /// <summary>The id of the figure that its marker shows.</summary>
    public string Face => _face;

    public bool SpawnAutomatically => _spawnAutomatically;

    public int AmountOfCompletedQuestsThisAct => _amountOfCompletedQuestsThisAct;

    public string[] RequiredCompletedQuestIds => _requiredCompletedQuests;

    public string[] RequiredCompletedNarrativeEventIds => _requiredCompletedNarrativeEvents;

    public string[] RequiredCompletedCityEventIds => _requiredCompletedCityEvents;

    /// <summary>Whether the place may appear now. Only asked while a game is played.</summary>
    public bool CanLocationSpawn() =>
        _spawnAutomatically
        && GameData.Game.GetCompletedQuestsByAct(GameData.Game.CurrentAct).Count >= _amountOfCompletedQuestsThisAct
        && !RequiredQuestsNeedsCompletion()
        && !RequiredNarrativeEventsNeedsCompletion()
        && !RequiredCityEventsNeedsCompletion()
        && !RequiredActBlackboardConditionsToBeMet();

    /// <summary>Nothing else keeps the place from appearing; the events may yet decide what its other conditions ask for.</summary>
    public bool WaitsOnlyForCityEvents => _spawnAutomatically && RequiredCityEventsNeedsCompletion()
        && !RequiredQuestsNeedsCompletion() && !RequiredNarrativeEventsNeedsCompletion();

    public bool RequiredQuestsNeedsCompletion() => IsAnyMissing(_requiredCompletedQuests, GameData.Game.CompletedDestinationIds);

    public bool RequiredNarrativeEventsNeedsCompletion() =>
        IsAnyMissing(_requiredCompletedNarrativeEvents, GameData.Game.CompletedNarrativeEventIds);

    public bool RequiredCityEventsNeedsCompletion() =>
        IsAnyMissing(_requiredCompletedCityEvents, GameData.Game.CompletedCityEventIds);

    public bool RequiredActBlackboardConditionsToBeMet() => !_blackboardConditions.TrueForAll(condition => condition.IsConditionMet());

    private static bool IsAnyMissing(string[] required, List<string> completed) => !Array.TrueForAll(required, completed.Contains);
}
