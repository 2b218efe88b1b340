namespace Orvik.Qelm;

/// <summary>A condition on what an act remembers of the party's choices.</summary>
public sealed class ActBlackboardCondition
{
    [Saved] private Act _act;
    [Saved] private string _bbKey = "";
    [Saved] private BlackboardValueType _bbValueType;
    [Saved] private string _bbStringValue = "";
    [Saved] private bool _bbBoolValue;
    [Saved] private int _bbIntValue;

    /// <summary>What an act does not know yet counts as no.</summary>
    public bool IsConditionMet()
    {
        GlobalBlackboard? board = _act switch
        {
            Act.ActI => GameData.Act1BB,
            Act.ActII => GameData.Act2BB,
            _ => GameData.Act3BB,
        };
        if (board?.GetVariable(_bbKey) is not { } variable) return false;
        switch (_bbValueType)
        {
            case BlackboardValueType.String when variable.Type == typeof(string):
                // A save from before the variable holds none.
                return ((string?)variable.Value ?? "") == _bbStringValue;
            case BlackboardValueType.Bool when variable.Value is bool truth:
                return truth == _bbBoolValue;
            case BlackboardValueType.Int when variable.Value is int number:
                return number == _bbIntValue;
        }
        OrvikDebug.LogWarningFormat(
            "The key {0} is not found in the {1} blackboard, or is not of the type '{2}' that was specified.", _bbKey, _act, _bbValueType);
        return false;
    }
}
