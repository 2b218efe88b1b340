/*
 * Looks up the chosen field of the current game through SerializedGame.GetStringField, hands the
 * text to the output variable and ends at once, with no wait.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads a text of the campaign into a variable.</summary>
public sealed class GetGameStringField : ActionTask
{
    [Saved] private SerializedGame.StringFields _field = SerializedGame.StringFields.CurrentAreaGUID_NOT_USED;
    [Saved, Output] private Parameter<string> _storeResult = new();

    public override string Info => $"Store game <b>{_field}</b> in {_storeResult}";

    protected override void OnExecute()
    {
        _storeResult.Value = SerializedGame.GetStringField(GameData.Game, _field);
        EndAction();
    }
}
