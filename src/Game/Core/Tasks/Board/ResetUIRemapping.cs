namespace Orvik.Core.Tasks.UI;

/// <summary>Lets one of the quest's controls act as itself again.</summary>
public sealed class ResetUIRemapping : ActionTask
{
    [Saved] private UIElement _element;

    public override string Info => $"Reset the remapping of <b>{_element}</b>";

    protected override void OnExecute()
    {
        UIGame.Instance.ClearRemapping(_element);
        EndAction();
    }
}
