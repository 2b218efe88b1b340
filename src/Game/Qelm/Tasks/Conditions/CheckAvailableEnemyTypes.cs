namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Counts the figures of a type that are still in the box.</summary>
public sealed class CheckAvailableEnemyTypes : ConditionTask
{
    [Saved] private Parameter<EnemyTypes> _enemyType = new();
    [Saved] private Parameter<int> _value = 0;
    [Saved] private Comparison _checkType = Comparison.Greater;

    public override string Info => $"Available Enemies of type {_enemyType} {_checkType.Symbol()} {_value}";

    protected override bool OnCheck() =>
        _checkType.Holds(GameData.Game.GetAvailableCount(_enemyType.Value), _value.Value);
}
