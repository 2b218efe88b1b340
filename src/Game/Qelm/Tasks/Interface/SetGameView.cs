namespace Orvik.Qelm.Tasks;

/// <summary>Shows the board, or the line of enemies.</summary>
public sealed class SetGameView : ActionTask
{
    [Saved] private GameView _view;

    public override string Info => $"Set Game Interaction State to <b>{_view}</b>";

    protected override void OnExecute()
    {
        if (GameSceneController.IsInitialized) GameSceneController.Instance.View = _view;
        EndAction();
    }
}
