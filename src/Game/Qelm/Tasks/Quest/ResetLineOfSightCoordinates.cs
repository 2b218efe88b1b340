namespace Orvik.Qelm.Tasks;

/// <summary>Finds the cells of the board anew after the story has changed it.</summary>
public sealed class ResetLineOfSightCoordinates : ActionTask
{
    public override string Info => "Reset LoS Coordinates";

    protected override void OnExecute()
    {
        if (GameController.IsInitialized) GameController.Instance.ResetLineOfSightCoordinates();
        else OrvikDebug.LogError("Unable to reset line of sight coordinates, GameController missing.");
        EndAction();
    }
}
