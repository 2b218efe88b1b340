namespace Orvik.Core.Tasks.Conditions;

/// <summary>Asks whether a thing is on the board now.</summary>
public sealed class CheckVisibility : ConditionTask
{
    public Parameter<SceneObject> gameObject = new();

    public override string Info => $"<b>{gameObject}</b> is Visible";

    protected override bool OnCheck() =>
        gameObject.Value.OrNone() is { } thing && (thing.Get<GameVisibility>()?.IsVisible ?? thing.IsActive);
}
