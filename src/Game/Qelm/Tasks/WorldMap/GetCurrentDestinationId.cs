namespace Orvik.Qelm.Tasks;

public sealed class GetCurrentDestinationId : ActionTask
{
    [Saved, Output] private Parameter<string> _result = new();

    protected override void OnExecute()
    {
        _result.Value = GameData.Game.CurrentDestinationId;
        EndAction();
    }
}
