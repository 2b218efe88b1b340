/*
 * Holds while the current game's act equals the one picked for this condition.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckCurrentAct : ConditionTask
{
    [Saved] private Act _act;

    public override string Info => $"<b>Current Act</b> == <b>{_act}</b>";

    protected override bool OnCheck() => GameData.Game.CurrentAct == _act;
}
