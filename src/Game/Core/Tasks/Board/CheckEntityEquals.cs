namespace Orvik.Core.Tasks.Conditions;

/// <summary>Asks whether a thing on the board is the one with this GUID.</summary>
public sealed class CheckEntityEquals : ConditionTask
{
    [Saved] private Parameter<SceneObject> _gameObject = new();
    [Saved] private Parameter<string> _guid = new();

    public override string Info => $"<b>{_guid}</b> == <b>{_gameObject}</b>";

    protected override bool OnCheck() =>
        _gameObject.Value.OrNone()?.Get<IEntity>() is { } entity && entity.GUID == _guid.Value;
}
