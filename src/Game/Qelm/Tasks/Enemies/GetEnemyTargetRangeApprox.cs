/*
 * Copies one entry of the enemy's RangeApproximations, which is indexed by player, into the result
 * variable.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads how far an enemy judges a hero to be.</summary>
public sealed class GetEnemyTargetRangeApprox : GetEnemyField
{
    [Saved] private Parameter<int> _playerIndex = new();
    [Saved, Output] private Parameter<TargetRanges> _storeResult = new();

    public override string Info => $"Store enemy target range preference in {_storeResult}";

    protected override void GetField(SerializedEnemy enemy)
    {
        // IsHero comes first because the index is used as it is. For -1 it warns, and the result
        // stays unchanged.
        if (IsHero(_playerIndex.Value)) _storeResult.Value = enemy.RangeApproximations[_playerIndex.Value];
    }
}
