namespace Orvik.Qelm.Tasks;

/// <summary>The health of the strongest enemy of a kind that so many spawn points buy, for players who choose whether to meet it.</summary>
public sealed class GetHealthForPoints : ActionTask
{
    [Saved] private EnemyModel? _model;
    [Saved] private Parameter<int> _points = new();
    [Saved] private Parameter<int> _maxTier = 1;
    [Saved, Output] private Parameter<int> _storeResult = new();

    protected override void OnExecute()
    {
        if (_model?.GetEnemyTierInfo(_model.GetHighestTier(_points.Value, _maxTier.Value)) is { } tier)
            _storeResult.Value = EnemyLineup.GetStartingHealth(tier);
        else OrvikDebug.LogWarning($"{_points.Value} points buy no {_model}.");
        EndAction();
    }
}
