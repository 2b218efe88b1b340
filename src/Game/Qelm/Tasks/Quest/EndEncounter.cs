namespace Orvik.Qelm.Tasks;

/// <summary>Goes on to the next part of a quest, to a certain one, or to the quest's end.</summary>
public sealed class EndEncounter : ActionTask
{
    [Saved] private Parameter<bool> _endQuest = new();
    [Saved] private Parameter<bool> _isVictory = new();
    [Saved] private Parameter<bool> _specifyIndex = new();
    [Saved] private Parameter<int> _nextEncounterIndex = new();

    public override string Info => _endQuest.Value ? "End Quest" : $"End Encounter -> Start Encounter {_nextEncounterIndex}";

    protected override void OnExecute()
    {
        GameController quest = GameController.Instance;
        if (_endQuest.Value) quest.EndQuest(_isVictory.Value);
        else quest.BeginEncounter(isResuming: false, _specifyIndex.Value ? _nextEncounterIndex.Value : quest.EncounterIndex + 1);
        EndAction();
    }
}
