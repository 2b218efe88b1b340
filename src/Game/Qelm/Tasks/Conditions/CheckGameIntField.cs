/*
 * Reads the chosen number from the current game and compares it with the wanted value, the game's
 * number first, as Info shows it.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckGameIntField : ConditionTask
{
    [Saved] private SerializedGame.IntFields _field = SerializedGame.IntFields.EnemyCount;
    [Saved] private Parameter<int> _value = new();
    [Saved] private Comparison _checkType = Comparison.Equal;

    public override string Info => $"Game {_field} {_checkType.Symbol()} {_value}";

    protected override bool OnCheck() =>
        _checkType.Holds(SerializedGame.GetIntField(GameData.Game, _field), _value.Value);
}
