/*
 * Stores a range in the enemy's RangeApproximations at the hero's index; without an enemy, or when
 * IsHero refuses the index, nothing is written and the task still ends.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Tells an enemy how far a hero is.</summary>
public sealed class SetEnemyTargetRangeApprox : EnemyActionTask
{
    [Saved] private Parameter<int> _playerIndex = new();
    [Saved] private Parameter<TargetRanges> _value = new();

    public override string Info => $"Range Approx for Index {_playerIndex} = {_value}";

    protected override void OnExecute()
    {
        if (GetEnemy() is { } enemy && IsHero(_playerIndex.Value)) enemy.RangeApproximations[_playerIndex.Value] = _value.Value;
        EndAction();
    }
}
