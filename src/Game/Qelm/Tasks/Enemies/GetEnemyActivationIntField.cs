/*
 * Copies a number of the activation that the base class has looked up into the result variable. If
 * none was found, the variable keeps its value.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetEnemyActivationIntField : GetEnemyActivationField
{
    [Saved] private EnemyActivationModel.IntFields _field = EnemyActivationModel.IntFields.Speed;
    [Saved, Output] private Parameter<int> _resultInt = new();

    public override string Info => $"Store activation <b>{_field}</b> in {_resultInt}";

    protected override void GetField(EnemyActivationModel activation) =>
        _resultInt.Value = EnemyActivationModel.GetIntField(activation, _field);
}
