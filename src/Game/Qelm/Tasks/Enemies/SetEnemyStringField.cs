/*
 * Writes a text to the chosen field of an enemy, with null stored as an empty text.
 */
namespace Orvik.Qelm.Tasks;

public sealed class SetEnemyStringField : SetEnemyField
{
    [Saved] private SerializedEnemy.StringFields _field = SerializedEnemy.StringFields.Name;
    [Saved] private Parameter<string> _value = new();

    public override string Info => $"Enemy {_field} = {_value}";

    protected override bool SetField(SerializedEnemy enemy)
    {
        if (_value.IsNone) return false;
        // Has to be read before the write, or there'd be no old text to compare.
        string? current = SerializedEnemy.GetStringField(enemy, _field);
        SerializedEnemy.SetStringField(enemy, _field, _value.Value ?? "");
        return current != _value.Value;
    }
}
