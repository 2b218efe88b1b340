/*
 * Switches to the normal view, then adds or removes the cell's persistent highlight through Set,
 * which SetHighlightBatch calls as well.
 */
namespace Orvik.Core.Tasks;

/// <summary>Marks a cell of the board, or takes the mark away.</summary>
public sealed class SetHighlight : ActionTask
{
    public Parameter<SceneObject> gameObject = new();
    public Parameter<bool> isEnabled = true;

    public override string Info => $"{nameof(SetHighlight)} of {gameObject} to {isEnabled}";

    protected override void OnExecute()
    {
        GameSceneController.Instance.View = GameView.Normal;
        Set(gameObject.Value, isEnabled.Value);
        EndAction();
    }

    internal static void Set(SceneObject? cell, bool isEnabled)
    {
        // Missing cells are passed over here, so SetHighlightBatch can hand on the gaps in its
        // list unchecked.
        if (!cell.Exists()) return;
        if (isEnabled) GameSceneController.Instance.AddPersistentHighlight(cell.Transform);
        else GameSceneController.Instance.RemovePersitentHighlight(cell.Transform);
    }
}
