/*
 * Applies a set mode to one flag of an enemy and tells the base class whether the flag changed,
 * since only a change makes it refresh the enemy's views.
 */
namespace Orvik.Qelm.Tasks;

public sealed class SetEnemyBoolField : SetEnemyField
{
    [Saved] private SerializedEnemy.BoolFields _field = SerializedEnemy.BoolFields.HasActivated;
    [Saved] private BoolSetMode _setTo = BoolSetMode.True;

    public override string Info => _setTo == BoolSetMode.Toggle ? $"Toggle enemy {_field}" : $"Set enemy {_field} to {_setTo}";

    protected override bool SetField(SerializedEnemy enemy)
    {
        bool current = SerializedEnemy.GetBoolField(enemy, _field);
        bool result = _setTo.Apply(current);
        SerializedEnemy.SetBoolField(enemy, _field, result);
        return result != current;
    }
}
