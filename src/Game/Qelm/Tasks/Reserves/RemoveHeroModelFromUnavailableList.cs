namespace Orvik.Qelm.Tasks;

/// <summary>Lets a hero join the party again.</summary>
public sealed class RemoveHeroModelFromUnavailableList : ActionTask
{
    [Saved] private HeroModel? _model;

    public override string Info => $"Remove <b>{_model?.Id ?? "NULL"}</b> from Unavailable Heroes List";

    protected override void OnExecute()
    {
        if (_model == null) OrvikDebug.LogWarning("Cannot remove NULL hero from unavailable heroes.");
        else if (GameData.Game.UnavailableHeroes.Remove(_model.Id)) GameData.Game.QuestSummary.JoinedHeroIds.Add(_model.Id);
        EndAction();
    }
}
