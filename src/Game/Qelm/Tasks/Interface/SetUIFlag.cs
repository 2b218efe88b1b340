/*
 * Adds flags to those of the quest's interface or takes them out, and updates the visuals only
 * when the set really changes.
 */
namespace Orvik.Qelm.Tasks.UI;

/// <summary>Switches a special habit of the quest's controls.</summary>
public sealed class SetUIFlag : ActionTask
{
    [Saved] private UIGame.UIFlags _flag;
    [Saved] private Parameter<bool> _enabled = new();

    public override string Info => $"{(_enabled.Value ? "Enable" : "Disable")} UI Flags:\n" + (int)_flag switch
    {
        < 0 => "Everything",
        0 => "Nothing",
        _ => _flag.ToString()
    };

    protected override void OnExecute()
    {
        UIGame hud = UIGame.Instance;
        // From flags 5, disabling 1 leaves 4 and enabling 2 gives 7; bits outside the chosen flag
        // stay as they were.
        UIGame.UIFlags flags = _enabled.Value ? hud.Flags | _flag : hud.Flags & ~_flag;
        if (flags != hud.Flags)
        {
            hud.SetDirty();
            hud.Flags = flags;
            hud.UpdateVisuals();
        }
        EndAction();
    }
}
