/*
 * Copies a yes-or-no field of the enemy into the result variable. The base class calls GetField
 * only once it has found the enemy.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetEnemyBoolField : GetEnemyField
{
    [Saved] private SerializedEnemy.BoolFields _field = SerializedEnemy.BoolFields.HasActivated;
    [Saved, Output] private Parameter<bool> _resultBool = new();

    public override string Info => $"Store enemy <b>{_field}</b> in {_resultBool}";

    protected override void GetField(SerializedEnemy enemy) => _resultBool.Value = SerializedEnemy.GetBoolField(enemy, _field);
}
