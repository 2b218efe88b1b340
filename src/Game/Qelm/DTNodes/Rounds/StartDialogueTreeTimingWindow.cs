namespace Orvik.Qelm;

/// <summary>Runs the trees that content has hung on a moment of the quest, and goes on when they have ended.</summary>
public sealed class StartDialogueTreeTimingWindow : DTNode
{
    [Saved] private DialogueTreeControllerTimingWindows _timingWindow;

    public StartDialogueTreeTimingWindow() { }

    public StartDialogueTreeTimingWindow(DialogueTreeControllerTimingWindows timingWindow) => _timingWindow = timingWindow;

    private static DialogueTreeControllerTimingManager Timings => PersistentGameObject.Instance.DtcTimingManager;

    protected override void OnBeforeExecute()
    {
        foreach (DialogueTreeController tree in Timings.GetTrees(_timingWindow)) UndoController.Enrol(tree);
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (Timings.GetTrees(_timingWindow).Any())
        {
            Timings.Execute(_timingWindow);
            return NodeStatus.Running;
        }
        Continue();
        return NodeStatus.Success;
    }
}
