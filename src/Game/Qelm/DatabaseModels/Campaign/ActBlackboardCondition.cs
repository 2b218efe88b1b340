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
}
