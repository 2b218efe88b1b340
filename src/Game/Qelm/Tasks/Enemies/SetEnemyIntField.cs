/*
 * Computes a new number for one field of an enemy and writes it only if it differs from the number
 * it was computed from, so that the base class refreshes the views after a write.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Changes a number of an enemy. Immunities are a set, which takes the bit operation.</summary>
public sealed class SetEnemyIntField : SetEnemyField
{
    [Saved] private SerializedEnemy.IntFields _field = SerializedEnemy.IntFields.Health;
    [Saved] private ArithmeticOperation _operation = ArithmeticOperation.Set;
    [Saved] private BitOperation _binaryOperation = BitOperation.Or;
    [Saved] private Parameter<int> _value = new();

    /// <summary>Makes half of an odd number the greater half.</summary>
    [Saved] private Parameter<bool> _RoundUpValue = false;

    public override string Info => IsSetOfConditions
        ? $"Enemy {_field} {_binaryOperation.Symbol()} {(EnemyConditions)_value.Value}"
        : $"Enemy {_field} {_operation.Symbol()} {_value}";

    /// <summary>
    /// Info and SetField both branch on this, so the text shown to authors names the operation that
    /// really runs.
    /// </summary>
    private bool IsSetOfConditions => _field == SerializedEnemy.IntFields.ConditionImmunities;

    protected override bool SetField(SerializedEnemy enemy)
    {
        if (_value.IsNone) return false;
        int current = SerializedEnemy.GetIntField(enemy, _field);
        // With whole-number division by 2, the added one turns 5 into 6 / 2 = 3 instead of 2,
        // while 4 still gives 5 / 2 = 2.
        if (!IsSetOfConditions && _operation == ArithmeticOperation.Divide && _RoundUpValue.Value) current++;
        int result = IsSetOfConditions ? _binaryOperation.Apply(current, _value.Value) : _operation.Apply(current, _value.Value);
        if (result == current) return false;
        SerializedEnemy.SetIntField(enemy, _field, result);
        return true;
    }
}
