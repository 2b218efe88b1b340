/*
 * Copies a text of the enemy into the result variable. The base class finds the enemy first, and
 * ends the action afterwards.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetEnemyStringField : GetEnemyField
{
    [Saved] private SerializedEnemy.StringFields _field = SerializedEnemy.StringFields.Name;
    [Saved, Output] private Parameter<string> _resultString = new();

    public override string Info => $"Store enemy <b>{_field}</b> in {_resultString}";

    protected override void GetField(SerializedEnemy enemy) =>
        _resultString.Value = SerializedEnemy.GetStringField(enemy, _field);
}
