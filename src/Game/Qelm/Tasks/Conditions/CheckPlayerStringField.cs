/*
 * Compares a text of the hero from GetPlayer with the wanted one, minding case. Without a hero it
 * fails, and GetPlayer logs the error.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckPlayerStringField : PlayerConditionTask
{
    [Saved] private SerializedPlayer.StringFields _field = SerializedPlayer.StringFields.Id;
    [Saved] private Parameter<string> _value = new();

    public override string Info => $"Player {_field} == {_value}";

    protected override bool OnCheck() =>
        GetPlayer() is { } player && SerializedPlayer.GetStringField(player, _field) == _value.Value;
}
