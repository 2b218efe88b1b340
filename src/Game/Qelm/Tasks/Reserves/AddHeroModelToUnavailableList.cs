namespace Orvik.Qelm.Tasks;

/// <summary>Keeps a hero out of the party.</summary>
public sealed class AddHeroModelToUnavailableList : ActionTask
{
    [Saved] private HeroModel? _model;

    public override string Info => $"Add <b>{_model?.Id ?? "NULL"}</b> to Unavailable Heroes List";

    protected override void OnExecute()
    {
        if (_model == null) OrvikDebug.LogWarning("Cannot add NULL hero to unavailable heroes.");
        else GameData.Game.UnavailableHeroes.AddUniqueItem(_model.Id);
        EndAction();
    }
}
