/*
 * Searches upward for an ICanInteract and gives it the flags; if there is none, nothing changes
 * and the action still ends.
 */
namespace Orvik.Core.Tasks;

/// <summary>Says when a thing on the board can be used.</summary>
public sealed class SetInteractable : ActionTask
{
    [Saved] private bool _thisGameObject = true;
    [Saved] private Parameter<SceneObject> _gameObject = new();
    [Saved] private InteractFlags _flags = InteractFlags.Normal;

    public override string Info => _thisGameObject
        ? $"Set CanInteract on <b>Self/Parent</b> to {_flags}"
        : $"Set CanInteract on <b>{_gameObject.Value?.Name ?? "NULL"}</b> to {_flags}";

    protected override void OnExecute()
    {
        // By default the owner's object is taken and _gameObject is ignored.
        SceneObject? thing = _thisGameObject ? Owner?.Object : _gameObject.Value;
        // Inactive objects are included, so a thing that is switched off can be set too.
        if (thing.OrNone()?.FindAbove<ICanInteract>(includeInactive: true) is { } interactable) interactable.Flags = _flags;
        EndAction();
    }
}
