namespace Orvik.Core.Tasks;

/// <summary>Draws lines around several things on the board, or takes them away.</summary>
public sealed class SetOutlineBatch : ActionTask
{
    public Parameter<List<SceneObject>> gameObjects = new();
    public Parameter<bool> isEnabled = true;

    public override string Info => $"Set the outlines of {gameObjects} to {isEnabled}";

    protected override void OnExecute()
    {
        foreach (SceneObject thing in (gameObjects.Value ?? []).Where(thing => thing.Exists())) SetOutline.Set(thing, isEnabled.Value);
        EndAction();
    }
}
