/*
 * Supplies the reading step for texts: the base class has already found the hero, so only the
 * chosen field has to be copied into the variable.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetPlayerStringField : GetPlayerField
{
    [Saved] private SerializedPlayer.StringFields _field = SerializedPlayer.StringFields.Id;
    [Saved, Output] private Parameter<string> _resultString = new();

    public override string Info => $"Store player <b>{_field}</b> in {_resultString}";

    protected override void GetField(SerializedPlayer player) =>
        _resultString.Value = SerializedPlayer.GetStringField(player, _field);
}
