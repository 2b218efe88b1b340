/*
 * Reads the chosen number of the hero whom the base class found; without a hero, GetField isn't
 * called and the variable keeps its value.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetPlayerIntField : GetPlayerField
{
    [Saved] private SerializedPlayer.IntFields _field = SerializedPlayer.IntFields.Index;
    [Saved, Output] private Parameter<int> _resultInt = new();

    public override string Info => $"Store player <b>{_field}</b> in {_resultInt}";

    protected override void GetField(SerializedPlayer player) => _resultInt.Value = SerializedPlayer.GetIntField(player, _field);
}
