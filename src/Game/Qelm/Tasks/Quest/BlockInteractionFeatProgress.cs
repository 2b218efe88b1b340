namespace Orvik.Qelm.Tasks;

/// <summary>Keeps the use of a thing on the board from counting as a hero's action.</summary>
public sealed class BlockInteractionFeatProgress : ActionTask
{
    [Saved] private Parameter<bool> _blockFeatProgress = true;
    [Saved] private Parameter<bool> _blockActionIcon = true;

    protected override void OnExecute()
    {
        if (Owner?.Get<GameInteractable>() is { } own)
        {
            Block(own);
            EndAction();
            return;
        }
        var process = Owner as IProcess;
        bool hasParent = process?.ParentProcess?.Controller != null;
        GameInteractable? found = hasParent
            ? process!.ParentProcess!.Controller!.Get<GameInteractable>()
            : Owner?.Object.FindAbove<GameInteractable>(includeInactive: true);
        if (found is { IsRunning: true }) Block(found);
        else
            OrvikDebug.LogWarning("No GameInteractable found via original Object and " + (hasParent ? "ParentProcess" : "Parent Object")
                + $" to set Block Interaction values, on: '{process?.Name}'.");
        EndAction(found != null);
    }

    private void Block(GameInteractable interactable) => interactable.Block(_blockFeatProgress.Value, _blockActionIcon.Value);
}
