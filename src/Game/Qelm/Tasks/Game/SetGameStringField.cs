/*
 * Writes a text to the chosen field of the current game, but only when a value is given and it
 * differs from the text already there.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Changes a text of the campaign.</summary>
public sealed class SetGameStringField : ActionTask
{
    [Saved] private SerializedGame.StringFields _field = SerializedGame.StringFields.CurrentObjective;

    /// <summary>For authors; texts are only ever replaced.</summary>
    [Saved] private ArithmeticOperation _operation = ArithmeticOperation.Set;

    [Saved] private Parameter<string> _value = new();

    public override string Info => $"Game {_field} {_operation.Symbol()} {_value}";

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        // The comparison uses the value as given, the write turns null into an empty text.
        if (!_value.IsNone && SerializedGame.GetStringField(game, _field) != _value.Value)
            SerializedGame.SetStringField(game, _field, _value.Value ?? "");
        EndAction();
    }
}
