namespace Orvik.Qelm.Tasks.UI;

/// <summary>Takes a control away for a while, or gives it back.</summary>
public sealed class SetUIVisibility : ActionTask
{
    [Saved] private UIElement _element;
    [Saved] private bool _isVisible = true;

    public override string Info => $"Set visibility of <b>{_element}</b> to {_isVisible}";

    protected override void OnExecute()
    {
        UIGame.Instance.SetGlobalVisibility(_element, _isVisible);
        EndAction();
    }
}
