/*
 * Runs the dialogue trees of travel events and keeps them for reuse until the processing stack is
 * empty. StartTravelEvent finds or creates a tree and passes it to StartTriggeredLocationEvent,
 * which runs it. When the stack reports that it is empty, the handler destroys the trees and lets
 * the destination nodes be clicked again.
 */
namespace Orvik.Qelm.WorldMap;

// What stops the party on its way. The journey waits below the story's tree and then goes on.
public sealed partial class TravelPointController
{
    /// <summary>They stay until nothing runs any more, since players may go back into them.</summary>
    private readonly Dictionary<TravelEventModel, DialogueTreeController> _travelTrees = [];

    public bool IsStoppedOnTheRoad => _hasPerformedTravelEvent;

    private void StartTravelEvent(TravelEventModel selectedEvent)
    {
        if (!_travelTrees.TryGetValue(selectedEvent, out DialogueTreeController? tree))
        {
            _travelTrees[selectedEvent] = tree = OrvikTools.InstantiateDTC(selectedEvent.FindTree()!);
            // Set before the tree runs, so that it can read which event it belongs to.
            tree.Blackboard?.SetValue("EventId", selectedEvent.Id);
            ProcessingStack stack = PersistentGameObject.Instance.ProcessStack;
            // Removed before it is added, so the handler is attached once however many events
            // create trees before the stack empties.
            stack.ProcessStackEmpty -= OnProcessingStackClearHistory;
            stack.ProcessStackEmpty += OnProcessingStackClearHistory;
        }
        StartTriggeredLocationEvent(tree);
    }

    public void StartTriggeredLocationEvent(DialogueTreeController? tree)
    {
        // A place without a tree is allowed and changes nothing.
        if (tree == null) return;
        GameData.Instance.SetDirty();
        SetDirty();
        tree.Run();
    }

    protected override void Shutdown()
    {
        // The stack belongs to another object and would otherwise go on calling this controller
        // after its shutdown.
        if (PersistentGameObject.IsInitialized)
            PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty -= OnProcessingStackClearHistory;
    }

    private void OnProcessingStackClearHistory()
    {
        PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty -= OnProcessingStackClearHistory;
        foreach (DialogueTreeController tree in _travelTrees.Values) tree.Object.Destroy();
        // Destroyed trees must leave the dictionary, or the next start of the same event would run
        // one of them.
        _travelTrees.Clear();
        WorldMapSceneController.Instance.PoolDestinationNodes.OrNone()?.EnableDestinationNodesClick();
    }
}
