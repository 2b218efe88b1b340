namespace Orvik.Qelm.Tasks;

/// <summary>Gives every hero of a new campaign a first goal.</summary>
public sealed class SetPartyStartingFeats : ActionTask
{
    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        if (game.FeatProgresses.Count == 0 && game.RealCompletedFeats.Count == 0) game.SetPartyStartingFeats();
        EndAction();
    }
}
