/*
 * Chooses and enrols the other tree in OnBeforeExecute, then OnExecute gives it the starter's
 * context and the passed variables and schedules it on the process stack. The node stays Running
 * meanwhile. When the other tree ends, OnSubGraphFinished copies the variables marked as returning
 * into this node's parameters.
 */
namespace Orvik.Core;

/// <summary>Runs another tree and goes on when that has ended. A tree of a template runs as a fresh copy each time.</summary>
public sealed class StartDialogueTreeNode : DTNode, ISubParameters
{
    public Parameter<DialogueTreeController> dialogueTreeController = new();
    [Saved, Parts] private List<SubTreeVariable> _variablesMap = [];

    private DialogueTreeController? _subDTC;

    public StartDialogueTreeNode() { }

    public StartDialogueTreeNode(DialogueTreeController controller, params List<SubTreeVariable> variables) =>
        (dialogueTreeController, _variablesMap) = (new(controller), variables);

    /// <summary>
    /// Entries without a value are left out in both directions: nothing is handed in for them, and
    /// nothing is copied back.
    /// </summary>
    private IEnumerable<SubTreeVariable> Passed => _variablesMap.Where(passed => !passed.Value.IsNone);

    public IEnumerable<Parameter> GetSubParameters() => _variablesMap.Select(passed => passed.Value);

    protected override void OnBeforeExecute()
    {
        // A controller that stands in the scene is run itself; any other counts as a template and
        // is copied.
        if (dialogueTreeController.Value.OrNone() is { } chosen)
            _subDTC = chosen.Object.IsInScene ? chosen : chosen.Object.Copy().Get<DialogueTreeController>();
        if (_subDTC != null) UndoController.Enrol(_subDTC);
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (_subDTC == null) return Error("Dialogue Tree Controller cannot be null.");
        var starter = (DialogueTreeController)Tree.Owner!;
        _subDTC.Context = starter.Context;
        _subDTC.ParentProcess = starter;
        // Values go in before scheduling, since the tree is told to start running there. A
        // variable that the tree doesn't have is passed over.
        foreach (SubTreeVariable passed in Passed) FindVariable(_subDTC.Tree, passed)?.TrySet(passed.Value.Value);
        PersistentGameObject.Instance.ProcessStack.Schedule(_subDTC, starter.Controller, startRunning: true);
        return NodeStatus.Running;
    }

    /// <summary>After Back, the tree that ends may be an earlier copy than the last one started.</summary>
    protected override void OnSubGraphFinished(DialogueTree? graph)
    {
        foreach (SubTreeVariable passed in Passed)
            if (passed.Returns && FindVariable(graph, passed) is { } variable) passed.Value.Assign(variable.Value);
    }

    private static Variable? FindVariable(DialogueTree? tree, SubTreeVariable passed) =>
        tree?.Blackboard.Source.GetVariableByID(passed.Variable);
}
