namespace Orvik.Core.Tasks;

/// <summary>Takes all outlines and texts off the board. Marked cells stay.</summary>
public sealed class ClearHighlights : ActionTask
{
    protected override void OnExecute()
    {
        UndoController.Enrol(GameSceneController.Instance);
        GameSceneController.Instance.ClearAllOutlines();
        GameSceneController.Instance.ClearAllTextCallouts();
        EndAction();
    }
}
