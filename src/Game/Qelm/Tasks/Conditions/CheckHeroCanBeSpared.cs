namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>
/// Whether a hero of the last party could join the next one, and one can be made without that hero. Nobody would miss those who
/// stayed at home. Without a model it may be anybody.
/// </summary>
public sealed class CheckHeroCanBeSpared : ConditionTask
{
    [Saved] private HeroModel? _model;

    public override string Info => $"<b>{_model?.Id ?? "Anybody"}</b> can be spared";

    protected override bool OnCheck()
    {
        SerializedPlayer[] heroes = [.. GameData.Game.AllPlayers.Where(player => !GameData.Game.UnavailableHeroes.Contains(player.HeroId))];
        if (heroes.Length <= GameConstants.MIN_NUMBER_HEROES) return false;
        SerializedPlayer[] party = [.. heroes.Where(player => player.Index >= 0)];
        return _model == null || Array.Exists(party.Length > 0 ? party : heroes, player => player.HeroId == _model.Id);
    }
}
