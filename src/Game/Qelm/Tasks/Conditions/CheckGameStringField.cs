/*
 * Compares a text of the current game with the wanted one. Case and spaces count, and null equals
 * only null.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckGameStringField : ConditionTask
{
    [Saved] private SerializedGame.StringFields _field = SerializedGame.StringFields.CurrentObjective;
    [Saved] private Parameter<string> _value = new();

    public override string Info => $"Game {_field} == {_value}";

    protected override bool OnCheck() => SerializedGame.GetStringField(GameData.Game, _field) == _value.Value;
}
