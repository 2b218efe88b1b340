namespace Orvik.Core.Tasks;

/// <summary>Marks several cells of the board, or takes their marks away.</summary>
public sealed class SetHighlightBatch : ActionTask
{
    public Parameter<List<SceneObject>> gameObjects = new();
    public Parameter<bool> isEnabled = true;

    public override string Info => $"Set the highlights of {gameObjects} to {isEnabled}";

    protected override void OnExecute()
    {
        GameSceneController.Instance.View = GameView.Normal;
        foreach (SceneObject? cell in gameObjects.Value ?? []) SetHighlight.Set(cell, isEnabled.Value);
        EndAction();
    }
}
