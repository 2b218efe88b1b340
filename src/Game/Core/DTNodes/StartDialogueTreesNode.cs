/*
 * Schedules the listed controllers that still exist on the process stack, giving them the
 * starter's context, and stays Running. They are enrolled for undo beforehand, and an empty list
 * leads straight on.
 */
namespace Orvik.Core;

/// <summary>Runs one tree at once, and further trees after this one has ended.</summary>
public sealed class StartDialogueTreesNode : DTNode
{
    public DialogueTreeController?[]? dtcs;

    protected override void OnBeforeExecute()
    {
        foreach (DialogueTreeController controller in GetControllers()) UndoController.Enrol(controller);
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (dtcs == null) return Error("Dialogue Tree Controllers cannot be null.");
        DialogueTreeController[] controllers = GetControllers().ToArray();
        if (controllers.Length == 0)
        {
            Continue();
            return NodeStatus.Success;
        }
        // With A, B and C, C is scheduled first, then B, both waiting, and A last with
        // startRunning set, so they run as A, B, C.
        var starter = (DialogueTreeController)Tree.Owner!;
        // Those that wait run from the last scheduled to the first.
        for (int i = controllers.Length - 1; i >= 0; i--)
        {
            controllers[i].Context = starter.Context;
            PersistentGameObject.Instance.ProcessStack.Schedule(controllers[i], starter.Controller, startRunning: i == 0);
        }
        return NodeStatus.Running;
    }

    /// <summary>
    /// A missing array counts as empty, and OfType drops its null entries.
    /// </summary>
    private IEnumerable<DialogueTreeController> GetControllers() =>
        (dtcs ?? []).OfType<DialogueTreeController>().Where(controller => controller.Exists());
}
