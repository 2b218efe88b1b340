/*
 * Plays the arrival story of a destination, or moves straight on where there is none. OnExecute
 * looks the destination up, builds its tree through CreateTree, and Run schedules it on the
 * process stack as a child of the tree that owns this node. The controller in _dtc also steers
 * OutConnectionIndex, so it must outlive the story; it is destroyed only when the stack reports
 * that it is empty.
 */
namespace Orvik.Qelm.DTNodes.WorldMap;

/// <summary>Tells what awaits the party at its destination. The second way leads on where nothing does.</summary>
public sealed class StartDestinationArrivalDT : DTNode, IResumeData
{
    [Saved] private Parameter<string> _destId = new();

    /// <summary>It stays until nothing runs any more, since players may go back into it.</summary>
    private DialogueTreeController? _dtc;

    public override int MaxOutConnections => 2;

    public int OutConnectionIndex => _dtc == null ? WayWithoutStory : 0;

    /// <summary>
    /// With fewer than two connections both cases share index 0, so the index never points at a
    /// missing second way.
    /// </summary>
    private int WayWithoutStory => OutConnections.Count > 1 ? 1 : 0;

    private static ProcessingStack Stack => PersistentGameObject.Instance.ProcessStack;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        IDestination? destination = WorldMapSceneController.Instance.GetDestination(_destId.Value ?? "");
        if (destination == null) OrvikDebug.LogError($"Unable to find destination with Id: {_destId.Value}");
        else if (destination.HasArrivalDT)
        {
            // A controller that is still held is used again instead of building a second one.
            _dtc ??= CreateTree(destination.DTArrivalAssetPath);
            if (_dtc != null)
            {
                Run(_dtc);
                return NodeStatus.Running;
            }
            OrvikDebug.LogWarning("No destination arrival DT, skipping...");
        }
        Continue(WayWithoutStory);
        return NodeStatus.Success;
    }

    private static DialogueTreeController? CreateTree(string path) =>
        path != "" && PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(path) is { } tree
            ? OrvikTools.InstantiateDTC(tree)
            : null;

    private void Run(DialogueTreeController arrival)
    {
        var starter = (DialogueTreeController)Tree.Owner!;
        // Context and parent are set before Schedule, which asks for the tree to start running.
        arrival.Context = starter.Context;
        arrival.ParentProcess = starter;
        // Removing first keeps a single subscription when the node runs again before the stack is
        // empty; removing an absent handler does nothing.
        Stack.ProcessStackEmpty -= OnProcessingStackClearHistory;
        Stack.ProcessStackEmpty += OnProcessingStackClearHistory;
        Stack.Schedule(arrival, starter.Controller, startRunning: true);
    }

    private void OnProcessingStackClearHistory()
    {
        Stack.ProcessStackEmpty -= OnProcessingStackClearHistory;
        _dtc.OrNone()?.Object.Destroy();
        _dtc = null;
    }
}
