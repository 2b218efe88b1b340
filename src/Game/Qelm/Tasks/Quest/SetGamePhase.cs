namespace Orvik.Qelm.Tasks;

/// <summary>Gives the turn to the heroes or to the shadows, and waits until the players have seen it.</summary>
public sealed class SetGamePhase : ActionTask
{
    [Saved] private GamePhase _phase;

    /// <summary>In seconds.</summary>
    [Saved] private float duration = 3;

    protected override void OnExecute()
    {
        UndoController.Instance.CaptureSnapshot();
        UIGame.Instance.SetGamePhase(_phase, displayDialog: true, recordChange: true, fromUndo: false);
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= duration) EndAction();
    }
}
