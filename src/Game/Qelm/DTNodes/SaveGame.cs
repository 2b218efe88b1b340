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
        if (_setGamePhase)
        {
            UndoController.Instance.CaptureSnapshot();
            UIGame.Instance.SetGamePhase(_gamePhase, displayDialog: true, recordChange: true, fromUndo: false);
        }
        SaveLoadController saves = SaveLoadController.Instance;
        saves.SaveGame(GameData.Instance.CurrentSaveIndex, isBackup: false);
        do yield return Wait.Frame;
        while (saves.IsSaving);
        Status = NodeStatus.Success;
        Continue();
    }
}
