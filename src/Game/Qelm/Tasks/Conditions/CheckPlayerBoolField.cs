/*
 * Compares one yes-or-no field of the hero from GetPlayer with the wanted value. Without a hero it
 * fails, even when false is wanted.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckPlayerBoolField : PlayerConditionTask
{
    [Saved] private SerializedPlayer.BoolFields _field = SerializedPlayer.BoolFields.IsInjured;
    [Saved] private Parameter<bool> _value = true;

    public override string Info => $"Player {_field} == {_value}";

    protected override bool OnCheck() =>
        GetPlayer() is { } player && SerializedPlayer.GetBoolField(player, _field) == _value.Value;
}
