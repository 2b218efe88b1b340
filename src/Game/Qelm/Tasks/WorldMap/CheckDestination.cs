namespace Orvik.Qelm.Tasks;

/// <summary>Finds out whether a destination is open.</summary>
public sealed class CheckDestination : ActionTask
{
    [Saved, DatabaseModelRefAttributeNC(typeof(IDestination))] private string _destinationId = "";
    [Saved, Output] private Parameter<bool> _result = new();

    public override string Info => $"Checking <b>{_destinationId}</b> is on the World Map";

    protected override void OnExecute()
    {
        if (_destinationId == "") OrvikDebug.LogError("Unable to find NULL Destination Ids as active on World Map.");
        _result.Value = GameData.Game.ActiveDestinationIds.Contains(_destinationId);
        EndAction();
    }
}
