namespace Orvik.Qelm.Tasks;

/// <summary>Lets the players see what the factions think of them.</summary>
public sealed class ShowFactionReputationButton : ActionTask
{
    [Saved] private Parameter<bool> _showButton = true;

    public override string Info => $"<b>{(_showButton.Value ? "Show" : "Hide")}</b> the <b>Check Faction Button</b>";

    protected override void OnExecute()
    {
        WorldMapSceneController.FindFor(this)?.ShowFactionButton(_showButton.Value);
        EndAction();
    }
}
