/*
 * Makes a request with only two callbacks the current activation, then calls the handler of the
 * interrupt button without its sound. The node keeps running until a callback answers: OnContinue
 * lets the tree go on, OnUndo goes back with the help of the snapshot captured beforehand.
 */
namespace Orvik.Qelm;

/// <summary>Gives the players a last chance to act before the enemies go on.</summary>
public sealed class PerformFinalInterrupt : DTNode, IYieldable
{
    protected override void OnBeforeExecute() => UndoController.Instance.CaptureSnapshot();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        GameController.Instance.SetCurrentEnemyActivation(new EnemyActivationRequest
        {
            CallbackContinue = IfWaiting(OnContinue),
            CallbackUndo = IfWaiting(OnUndo)
        });
        UIGame.Instance.OnInterruptEnemyActivationButtonClicked(playSound: false);
        return NodeStatus.Running;
    }

    private void OnContinue()
    {
        Status = NodeStatus.Success;
        Continue();
    }

    private void OnUndo()
    {
        Status = NodeStatus.Resting;
        UndoController.Instance.PerformUndo();
    }
}
