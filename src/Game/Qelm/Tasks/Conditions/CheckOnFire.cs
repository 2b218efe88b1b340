/*
 * Answers with IsOnFire of the thing that the variable holds. When OrNone gives nothing, it logs
 * an error with the variable's name and the check fails.
 */
namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks whether something on the board burns.</summary>
public sealed class CheckOnFire : ConditionTask
{
    [Saved] private Parameter<GameVisibility> gameVisibility = new();

    public override string Info => $"<b>{gameVisibility}</b> is On Fire";

    protected override bool OnCheck()
    {
        if (gameVisibility.Value.OrNone() is { } thing) return thing.IsOnFire;
        OrvikDebug.LogError($"Unable to find Game Visibility component on {gameVisibility.VariableName}.");
        return false;
    }
}
