namespace Orvik.Qelm.Tasks;

/// <summary>Turns the points that the party has with factions into the steps that players are shown.</summary>
public sealed class GetFactionStanding : ActionTask
{
    /// <summary>The step of a faction that the party has done nothing for and nothing to.</summary>
    private const int Indifferent = 2;

    /// <summary>The variables of the second act that count the points.</summary>
    [Saved] private string[] _reputations = [];

    [Saved, Output] private Parameter<List<int>> _result = new();

    protected override void OnExecute()
    {
        int best = DataConstants.COLOR_FACTION_REPUTATION_STATUS.Count - 1;
        _result.Value = [.. _reputations.Select(name => Math.Clamp(Indifferent + (GameData.Act2BB?.GetValue<int>(name) ?? 0), 0, best))];
        EndAction();
    }
}
