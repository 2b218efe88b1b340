namespace Orvik.Qelm;

/// <summary>Saves the game at this point of the story, and goes on once it is safe.</summary>
public sealed class SaveGame : DTNode
{
    /// <summary>The save then begins with this phase.</summary>
    [Saved] private bool _setGamePhase;
    [Saved] private GamePhase _gamePhase;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Start(SaveRoutine());
        return NodeStatus.Running;
    }

    private IEnumerator SaveRoutine()
    {
        if (_setGamePhase) SetPhase();
        yield return SaveLoadController.Instance.SaveInTurnRoutine();
        // The tree has to hear first that this node runs, also when the save fails at once.
        yield return Wait.Frame;
        Status = NodeStatus.Success;
        Continue();
    }

    /// <summary>Whatever goes wrong in the interface must cost neither the save nor the rest of the story.</summary>
    private void SetPhase()
    {
        try
        {
            UndoController.Instance.CaptureSnapshot();
            UIGame.Instance.SetGamePhase(_gamePhase, displayDialog: true, recordChange: true, fromUndo: false);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
