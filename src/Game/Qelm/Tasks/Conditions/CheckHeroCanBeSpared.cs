namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Whether a hero could join the next party, and one can be made without that hero. Without a model it may be anybody.</summary>
public sealed class CheckHeroCanBeSpared : ConditionTask
{
    [Saved] private HeroModel? _model;

    public override string Info => $"<b>{_model?.Id ?? "Anybody"}</b> can be spared";

    protected override bool OnCheck()
    {
        string[] heroes = [.. GameData.Game.AllPlayers.Select(player => player.HeroId).Except(GameData.Game.UnavailableHeroes)];
        return heroes.Length > GameConstants.MIN_NUMBER_HEROES && (_model == null || heroes.Contains(_model.Id));
    }
}
