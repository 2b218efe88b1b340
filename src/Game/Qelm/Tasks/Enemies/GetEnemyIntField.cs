/*
 * Copies a number of the enemy into the result variable, called by the base class, which also ends
 * the action.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetEnemyIntField : GetEnemyField
{
    [Saved] private SerializedEnemy.IntFields _field = SerializedEnemy.IntFields.Health;
    [Saved, Output] private Parameter<int> _resultInt = new();

    public override string Info => $"Store enemy <b>{_field}</b> in {_resultInt}";

    protected override void GetField(SerializedEnemy enemy) => _resultInt.Value = SerializedEnemy.GetIntField(enemy, _field);
}
