/*
 * Switches to the normal view, then adds or removes the outline through Set, which SetOutlineBatch
 * calls as well.
 */
namespace Orvik.Core.Tasks;

/// <summary>Draws a line around a thing on the board, or takes it away.</summary>
public sealed class SetOutline : ActionTask
{
    public Parameter<SceneObject> gameObject = new();
    public Parameter<bool> isEnabled = true;

    public override string Info => $"{nameof(SetOutline)} of {gameObject} to {isEnabled}";

    protected override void OnExecute()
    {
        GameSceneController.Instance.View = GameView.Normal;
        Set(gameObject.Value, isEnabled.Value);
        EndAction();
    }

    /// <summary>
    /// Hands the thing on as it is, even null; SetOutlineBatch sorts missing things out before it
    /// calls.
    /// </summary>
    internal static void Set(SceneObject? thing, bool isEnabled)
    {
        if (isEnabled) GameSceneController.Instance.AddOutline(thing);
        else GameSceneController.Instance.RemoveOutline(thing);
    }
}
