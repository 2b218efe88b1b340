/*
 * Passes on the game controller's flag for a running enemy activation sequence.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class IsEnemyActivationRunning : ConditionTask
{
    public override string Info => "Enemies are activating";

    protected override bool OnCheck() => GameController.Instance.IsEnemyActivationSequence;
}
