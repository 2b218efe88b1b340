/*
 * Compares a text of the enemy from GetEnemy with the wanted one, character by character and
 * minding case. Without an enemy it fails.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckEnemyStringField : EnemyConditionTask
{
    [Saved] private SerializedEnemy.StringFields _field = SerializedEnemy.StringFields.Name;
    [Saved] private Parameter<string> _value = new();

    public override string Info => $"Enemy {_field} == {_value}";

    protected override bool OnCheck() =>
        GetEnemy() is { } enemy && SerializedEnemy.GetStringField(enemy, _field) == _value.Value;
}
