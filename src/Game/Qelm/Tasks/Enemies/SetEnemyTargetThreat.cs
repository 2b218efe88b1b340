/*
 * Applies an arithmetic operation to the threat value that an enemy keeps for one hero, if both
 * are found.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Changes how much a hero threatens an enemy: never less than not at all.</summary>
public sealed class SetEnemyTargetThreat : EnemyActionTask
{
    [Saved] private Parameter<int> _playerIndex = new();
    [Saved] private ArithmeticOperation _operation = ArithmeticOperation.Set;
    [Saved] private Parameter<int> _value = new();

    public override string Info => $"Threat for Index {_playerIndex} {_operation.Symbol()} {_value}";

    protected override void OnExecute()
    {
        if (GetEnemy() is { } enemy && IsHero(_playerIndex.Value))
        {
            // The reference makes the assignment below write into the enemy's array, not into a
            // local copy.
            ref int threat = ref enemy.ThreatValues[_playerIndex.Value];
            // A result of -3 is stored as 0.
            threat = Math.Max(0, _operation.Apply(threat, _value.Value));
        }
        EndAction();
    }
}
