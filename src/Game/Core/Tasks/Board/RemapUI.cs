namespace Orvik.Core.Tasks.UI;

/// <summary>Lets one of the quest's controls act as another.</summary>
public sealed class RemapUI : ActionTask
{
    [Saved] private UIElement _from;
    [Saved] private UIElement _to;

    public override string Info => $"Remap <b>{_from}</b> -> <b>{_to}</b>";

    protected override void OnExecute() => EndAction(UIGame.Instance.Remap(_from, _to));
}
