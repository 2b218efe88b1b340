namespace Orvik.Core.Tasks.Conditions;

/// <summary>Asks whether anything or anybody has this GUID now.</summary>
public sealed class CheckEntityExists : ConditionTask
{
    [Saved] private Parameter<string> _guid = new();

    public override string Info => $"<b>{_guid}</b> Exists";

    protected override bool OnCheck() => GameEntity.Exists(_guid.Value);
}
