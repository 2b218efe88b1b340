/*
 * Copies a text of the activation that the base class has looked up into the result variable,
 * which keeps its old text if there was no such activation.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetEnemyActivationStringField : GetEnemyActivationField
{
    [Saved] private EnemyActivationModel.StringFields _field = EnemyActivationModel.StringFields.NextActivationId;
    [Saved, Output] private Parameter<string> _resultString = new();

    public override string Info => $"Store activation <b>{_field}</b> in {_resultString}";

    protected override void GetField(EnemyActivationModel activation) =>
        _resultString.Value = EnemyActivationModel.GetStringField(activation, _field);
}
