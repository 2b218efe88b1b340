/*
 * Compares a number of the enemy from GetEnemy with the wanted value, handing them over in the
 * order in which Info shows them. Without an enemy it fails, whatever the comparison.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckEnemyIntField : EnemyConditionTask
{
    [Saved] private SerializedEnemy.IntFields _field = SerializedEnemy.IntFields.Health;
    [Saved] private Parameter<int> _value = new();
    [Saved] private Comparison _checkType = Comparison.Equal;

    public override string Info => $"Enemy {_field} {_checkType.Symbol()} {_value}";

    protected override bool OnCheck() =>
        GetEnemy() is { } enemy && _checkType.Holds(SerializedEnemy.GetIntField(enemy, _field), _value.Value);
}
