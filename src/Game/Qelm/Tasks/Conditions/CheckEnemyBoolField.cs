/*
 * Compares one yes-or-no field of the enemy from GetEnemy with the wanted value. Without an enemy
 * it fails, even when false is wanted.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckEnemyBoolField : EnemyConditionTask
{
    [Saved] private SerializedEnemy.BoolFields _field = SerializedEnemy.BoolFields.HasActivated;
    [Saved] private Parameter<bool> _value = true;

    public override string Info => $"Enemy {_field} == {_value}";

    protected override bool OnCheck() =>
        GetEnemy() is { } enemy && SerializedEnemy.GetBoolField(enemy, _field) == _value.Value;
}
